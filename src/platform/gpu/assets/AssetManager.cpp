/*
 * Turns queued addresses into textures, atlas regions and bytes that are found by name. load()
 * moves the queue into files_, start() sets a few of them going, and each is read and decoded
 * beside the loop and comes back through finish(). There the content is stored, a picture is
 * joined with its description, the event goes out and the ratio is told, in this order. Pictures
 * queued for later are stored without pixels, and makeNextReady() decodes them one by one while no
 * file is loading. Work beside the loop gets copies of what it needs and leaves the manager's maps
 * alone.
 */
#include "platform/gpu/assets/AssetManager.h"

#include "platform/base/Log.h"
#include "platform/files/Files.h"
#include "platform/gpu/bitmap/Codec.h"
#include "platform/loop/Loop.h"
#include "platform/net/UrlLoader.h"

namespace gpu {

namespace {

// The limit for files under way at one time, counted over all loads together.
constexpr std::size_t AT_ONCE = 4;

// The case of the letters counts: a file that ends in "PNG" is kept as plain bytes.
bool isPicture(std::string_view extension) { return extension == "png" || extension == "jpg" || extension == "jpeg"; }

// Splits "pictures/hero.png?v=2" into "hero" and "png". The query goes first, so that a slash or
// dot in it does not count.
struct FileName {
    explicit FileName(std::string_view address) {
        const std::string_view path = address.substr(0, address.find('?'));
        // Without a slash rfind() gives npos, and adding 1 makes it 0, so the whole path is the
        // file.
        const std::string_view file = path.substr(path.rfind('/') + 1);
        // No dot gives npos, cut here to the length, so the whole file is the name. A dot at the
        // very start belongs to the name, too, and "a.tar.gz" splits into "a.tar" and "gz".
        const std::size_t dot = std::min(file.rfind('.'), file.size());
        name = dot > 0 ? file.substr(0, dot) : file;
        if (dot > 0 && dot < file.size()) extension = file.substr(dot + 1);
    }
    std::string name, extension;
};

}  // namespace

// Where the bytes of a file are: on the disk, or here because they came from the web.
struct AssetManager::Source {
    std::string path;
    Ref<const std::string> fetched;

    // Gives a copy even of fetched bytes: the caller moves its string away, while the source still
    // needs its own for a reload.
    std::optional<std::string> read() const { return fetched ? *fetched : files::read(path); }
    // The function holds its own copy of the source, so it works long after the File is gone. For
    // a picture from the web this is what keeps the bytes in memory.
    TexturePage::Reload reload() const {
        return [source = *this] { return decodePicture(source.read().value_or("")); };
    }
};

// One call of load(). loads_ owns it and the files only point to it weakly, so taking it out of
// loads_ silences their reports. Failed files add to "done" as well.
struct AssetManager::Load {
    Handler progress;
    std::size_t all, done = 0;
};

// What is made of a file beside the loop.
struct AssetManager::Content {
    Source source;
    Ref<const ArrivedFile> file;
    Ref<const Atlas> atlas;
    std::optional<std::pair<int, int>> size;  // of a picture
    Ref<const GpuPixels> pixels;              // none: they follow

    // Runs beside the loop and so uses nothing but its arguments. The result is null when the file
    // cannot be read or is not the picture or atlas that its extension promises, and finish()
    // takes null as failure.
    static Ref<const Content> read(const Source& source, const std::string& address, Use use) {
        auto bytes = source.read();
        if (!bytes) return nullptr;
        const auto [name, extension] = FileName(address);
        Content content;
        content.source = source;
        if (use != Use::BYTES && extension == "xml") {
            content.atlas = readAtlas(name, *bytes);
            if (!content.atlas) return nullptr;
        } else if (use != Use::BYTES && isPicture(extension)) {
            // The size comes from the head of the file alone. That is enough for PIXELS_LATER,
            // while ALL also needs the pixels decoded here.
            content.size = pictureSize(*bytes);
            if (content.size && use == Use::ALL) content.pixels = decodeForGpu(*bytes);
            if (!content.size || (use == Use::ALL && !content.pixels)) return nullptr;
        }
        // The bytes are moved only now, after the atlas or picture has been read from them.
        content.file = std::make_shared<const ArrivedFile>(ArrivedFile{address, extension, std::move(*bytes)});
        return std::make_shared<const Content>(std::move(content));
    }
};

// A picture that waits for its pixels. The page is held weakly, so one that is dropped before its
// turn is not decoded for nothing.
struct AssetManager::Later {
    std::weak_ptr<TexturePage> page;
    Source source;
};

// One address on its way: it waits in queue_, moves to files_ with load(), and leaves in finish()
// or end(). "started" marks those that count against the limit.
struct AssetManager::File : Object {
    File(AssetManager* asker, std::string from, Use how)
        : manager(asker), address(std::move(from)), name(FileName(address).name), use(how) {}

    void start() {
        if (address.starts_with("http://") || address.starts_with("https://")) {
            loader = make<net::UrlLoader>();
            loader->addEventListener(net::COMPLETE, on(this, &File::fetched));
            // Either failure reaches finish() with null content, just like a file that cannot be
            // read.
            for (const std::string_view failure : {net::IO_ERROR, net::SECURITY_ERROR})
                loader->addEventListener(failure, on(this, &File::finish).with(Ref<const Content>()));
            loader->load({.url = address, .mostBytes = 64 << 20, .silenceMs = net::SILENCE_MS});
        } else {
            read({path(), nullptr});
        }
    }
    // Whether this file could bring one half of an atlas, its picture or its description. join()
    // waits for such files; one wanted for its bytes alone is stored in neither map.
    bool isOfAtlas() const {
        const std::string extension = FileName(address).extension;
        return use != Use::BYTES && (isPicture(extension) || extension == "xml");
    }
    std::string path() const {  // empty, and so not to be read, when it would leave the package
        if (!address.starts_with("file://"))
            return files::isSafeName(address) ? files::inside(files::Folder::PACKAGE, address) : "";
        const std::size_t first = address.find_first_not_of('/', 7);  // any number of slashes means the root
        return "/" + address.substr(std::min(first, address.size()));
    }
    void fetched(Ref<const std::string> bytes) {
        loader = nullptr;
        read({"", std::move(bytes)});
    }
    // The work captures copies instead of this File, whose members belong to the loop.
    void read(const Source& source) {
        const auto work = [source, address = address, use = use] { return Any(Content::read(source, address, use)); };
        loop::Loop::current().beside(work, on(this, &File::finish));
    }
    void finish(Ref<const Content> content) { manager->finish(self(this), content); }

    AssetManager* manager;  // which owns it
    std::string address, name;
    Use use;
    bool started = false;
    std::weak_ptr<Load> load;  // none once it was ended
    Ref<net::UrlLoader> loader;
};

void AssetManager::enqueue(const std::string& address, bool bytesOnly) {
    queue_.push_back(make<File>(this, address, bytesOnly ? Use::BYTES : Use::ALL));
}

void AssetManager::enqueueForLater(const std::string& address) {
    queue_.push_back(make<File>(this, address, Use::PIXELS_LATER));
}

void AssetManager::load(const Handler& progress) {
    // With nothing queued the final ratio is told at once, before load() returns.
    if (queue_.empty()) return progress(1.0);
    loads_.push_back(std::make_shared<Load>(Load{progress, queue_.size()}));
    for (const auto& file : queue_) file->load = loads_.back();
    files_.insert(files_.end(), queue_.begin(), queue_.end());
    queue_.clear();
    start();
}

// Counts the running files from the front and fills up with waiting ones. With two running and
// five waiting, two more start. It may be called at any time, as "started" keeps a file from
// starting twice.
void AssetManager::start() {
    std::size_t running = 0;
    // Walks a copy, so that files_ may change while a file is being started.
    for (const auto& file : std::vector(files_)) {
        running += file->started;
        if (running >= AT_ONCE) return;
        if (std::exchange(file->started, true)) continue;
        ++running;
        file->start();
    }
}

// Without its Load a file has nobody to report to. files_ is emptied before the loop, so join() no
// longer waits for files that will not arrive and pairs what is already stored.
void AssetManager::end() {
    loads_.clear();
    for (const auto& file : std::exchange(files_, {})) {
        file->release();
        join(file->name);
    }
}

void AssetManager::finish(const Ref<File>& file, const Ref<const Content>& content) {
    // Holds the manager to the end, because a listener may give up the last reference to it.
    const Ref<Object> kept = self(this);
    // The file leaves the list first: join() would otherwise wait for it, and start() would still
    // count it as running.
    std::erase(files_, file);
    if (content) take(*file, *content);
    join(file->name);
    if (!content) base::log("Assets", LogLevel::WARN, "Cannot load", file->address);
    else if (verbose_) base::log("Assets", LogLevel::DEBUG, "Loaded", file->address);
    loop::Loop::current().guard([&] {  // whatever its listeners do, the file counts
        if (content) emit(FILE_ARRIVED, content->file);
        else emit(FILE_FAILED, file->address);
    });
    makeNextReady();
    tellProgress(*file);
}

// Files of an ended load find no Load here and stay silent. Three files give 1/3, 2/3 and 3/3, and
// the last division is exactly 1.
void AssetManager::tellProgress(const File& file) {
    const Ref<Load> load = file.load.lock();
    if (!load) return;
    // The finished load is gone and the free place is filled before the handler runs, so it may
    // call load() or end() itself. The local reference keeps the Load alive until then.
    if (++load->done == load->all) std::erase(loads_, load);
    start();
    load->progress(static_cast<double>(load->done) / static_cast<double>(load->all));
}

// Files each kind of content under its name, replacing an older entry. A file wanted only for its
// bytes is not stored; the event is all that carries it.
void AssetManager::take(const File& file, const Content& content) {
    if (content.size) {
        const auto [width, height] = *content.size;
        const auto page = make<TexturePage>(width, height, content.source.reload(), content.pixels);
        images_[file.name] = make<Texture>(page, scale_);
        if (!content.pixels) later_.push_back(std::make_shared<Later>(Later{page, content.source}));
    } else if (content.atlas) {
        descriptions_[file.name] = content.atlas;
    } else if (file.use != Use::BYTES) {
        bytes_[file.name] = content.file;
    }
}

// Starts at most one decoding: the flag that it sets ends the loop. Pages that are gone or were
// made ready by being drawn are passed over.
void AssetManager::makeNextReady() {
    while (!makesReady_ && files_.empty() && !later_.empty()) {
        const Ref<Later> next = std::move(later_.front());
        later_.pop_front();
        const Ref<TexturePage> page = next->page.lock();
        if (!page || page->isReady()) continue;
        makesReady_ = true;
        // Whether half is enough is asked here on the loop, and the halving itself is done beside
        // it.
        const auto work = [source = next->source, half = page->keepsHalf()] {
            const Ref<const GpuPixels> pixels = decodeForGpu(source.read().value_or(""));
            return Any(pixels && half ? std::make_shared<const GpuPixels>(pixels->halved()) : pixels);
        };
        loop::Loop::current().beside(work, on(this, &AssetManager::madeReady).with(page));
    }
}

// The flag falls even when decoding failed, so that one broken picture does not hold up those
// behind it.
void AssetManager::madeReady(Ref<const GpuPixels> pixels, Ref<TexturePage> page) {
    makesReady_ = false;
    if (pixels) page->setReady(pixels);
    makeNextReady();
}

// Picture and description come in any order, and one of them may be here from before.
void AssetManager::join(const std::string& name) {
    // A file of the same name still under way may replace the picture or the description. The last
    // of them to finish calls join() again.
    const auto isComing = [&](const Ref<File>& file) { return file->name == name && file->isOfAtlas(); };
    const auto found = descriptions_.find(name);
    if (found == descriptions_.end() || std::ranges::any_of(files_, isComing)) return;
    const Ref<const Atlas>& atlas = found->second;
    const auto image = images_.find(name);
    // Regions of an earlier description go first, or names missing from the new one would remain.
    dropRegions(name);
    if (image == images_.end()) {
        for (const AtlasRegion& region : atlas->regions) withoutImage_[region.name] = atlas;
        return;
    }
    const Texture& whole = *image->second;
    // With a region scale of 2, a texture scale of 1 gives 2 and passes, while 0.5 gives 1 and
    // keeps the full size.
    const auto isHalfEnough = [&](const AtlasRegion& region) {  // a screen so small needs no more
        return region.scale >= 2 && region.scale * whole.scale() > std::numbers::sqrt2;
    };
    // The regions share one page, so a single region that needs full size keeps it for all.
    if (std::ranges::all_of(atlas->regions, isHalfEnough)) whole.page().keepHalf();
    for (const auto& [region, box, scale] : atlas->regions) {
        if (const Ref<Texture> picture = whole.picture(box, scale)) regions_[region] = {atlas, picture};
        else base::log("Assets", LogLevel::ERROR, "Outside its atlas:", region);
    }
}

// Compares by name because each region holds the description it was made from, which may already
// be replaced in descriptions_.
void AssetManager::dropRegions(std::string_view atlas) {
    std::erase_if(regions_, [&](const auto& region) { return region.second.atlas->name == atlas; });
}

// A whole picture goes before a region of the same name.
Ref<Texture> AssetManager::texture(std::string_view name) const {
    if (const auto image = images_.find(name); image != images_.end()) return image->second;
    const auto region = regions_.find(name);
    return region == regions_.end() ? nullptr : region->second.texture;
}

std::vector<std::string> AssetManager::textureNames(std::string_view prefix) const {
    std::vector<std::string> names;
    const auto collect = [&](const auto& textures) {
        for (const auto& [name, texture] : textures)
            if (name.starts_with(prefix)) names.push_back(name);
    };
    collect(images_), collect(regions_);
    std::ranges::sort(names);
    return names;
}

std::vector<Ref<Texture>> AssetManager::textures(std::string_view prefix) const {
    std::vector<Ref<Texture>> found;
    for (const std::string& name : textureNames(prefix)) found.push_back(texture(name));
    return found;
}

Ref<const Atlas> AssetManager::atlas(std::string_view name) const {
    const auto found = descriptions_.find(name);
    return found == descriptions_.end() || !images_.contains(name) ? nullptr : found->second;
}

// The pointer leads into the stored file, so do not keep it beyond a reload of that name or
// purge().
const std::string* AssetManager::bytes(std::string_view name) const {
    const auto found = bytes_.find(name);
    return found == bytes_.end() ? nullptr : &found->second->bytes;
}

// The new reload reads the path and takes the place of the one that held the fetched bytes. Other
// extensions are ignored, so "hero.xml" does not become the source of the picture "hero".
void AssetManager::setCopy(const std::string& path) {
    const auto [name, extension] = FileName(path);  // a picture's description has the same name
    const auto image = images_.find(name);
    if (image != images_.end() && isPicture(extension)) image->second->page().setReload(Source{path, nullptr}.reload());
}

void AssetManager::addTexture(std::string_view name, const Ref<Texture>& texture) {
    images_[std::string(name)] = texture;
}

void AssetManager::removeTexture(std::string_view name) {
    if (const auto found = images_.find(name); found != images_.end()) images_.erase(found);
}

// Without a description of this name nothing happens, and a plain picture of that name stays. The
// description is erased last, since the name passed in may be a view into it.
void AssetManager::removeAtlas(std::string_view name) {
    const auto found = descriptions_.find(name);
    if (found == descriptions_.end()) return;
    dropRegions(name);
    removeTexture(name);
    descriptions_.erase(found);
}

// end() must come first: it calls join(), which can still add regions that are then cleared here.
void AssetManager::purge() {
    end();
    queue_.clear(), later_.clear();
    images_.clear(), regions_.clear(), descriptions_.clear(), bytes_.clear(), withoutImage_.clear();
}

}  // namespace gpu
