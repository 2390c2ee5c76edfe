#include "platform/gpu/assets/AssetManager.h"

#include "platform/base/Log.h"
#include "platform/files/Files.h"
#include "platform/gpu/bitmap/Codec.h"
#include "platform/loop/Loop.h"
#include "platform/net/UrlLoader.h"

namespace gpu {

namespace {

constexpr std::size_t AT_ONCE = 4;
constexpr double SILENCE_MS = 15000;  // large pictures may take as long as they need

bool isPicture(std::string_view extension) { return extension == "png" || extension == "jpg" || extension == "jpeg"; }

}  // namespace

struct AssetManager::Load {
    Handler progress;
    std::size_t all, done = 0;
};

struct AssetManager::File : Object {
    File(AssetManager* asker, std::string from, bool onlyBytes)
        : manager(asker), address(std::move(from)), bytesOnly(onlyBytes) {
        const std::string path = address.substr(0, address.find('?'));
        const std::size_t slash = path.rfind('/'), start = slash == std::string::npos ? 0 : slash + 1;
        const std::size_t dot = std::min(path.rfind('.'), path.size());
        name = path.substr(start, dot > start ? dot - start : std::string::npos);
        extension = dot > start && dot < path.size() ? path.substr(dot + 1) : "";
    }

    void start() {
        if (address.starts_with("http://") || address.starts_with("https://")) {
            loader = make<net::UrlLoader>();
            loader->addEventListener(net::COMPLETE, on(this, &File::loaded));
            for (const std::string_view failure : {net::IO_ERROR, net::SECURITY_ERROR})
                loader->addEventListener(failure, on(this, &File::broken));
            loader->load({.url = address, .mostBytes = 64 << 20, .silenceMs = SILENCE_MS});
        } else {
            loop::after(0, on(this, &File::readFromDisk));
        }
    }
    bool isOfAtlas() const { return !bytesOnly && (isPicture(extension) || extension == "xml"); }
    std::string path() const {
        if (!address.starts_with("file://")) return files::inside(files::Folder::PACKAGE, address);
        const std::size_t first = address.find_first_not_of('/', 7);  // any number of slashes means the root
        return "/" + address.substr(std::min(first, address.size()));
    }
    void readFromDisk() {
        auto content =
            files::isSafeName(address) || address.starts_with("file://") ? files::read(path()) : std::nullopt;
        if (content) loaded(std::move(*content));
        else broken();
    }
    void loaded(std::string content) { manager->arrived(self(this), std::move(content)); }
    void broken() { manager->failed(self(this)); }

    AssetManager* manager;  // which owns it
    std::string address, name, extension, bytes;
    bool bytesOnly, started = false;
    std::weak_ptr<Load> load;  // none once it was ended
    Ref<net::UrlLoader> loader;
};

void AssetManager::init() { loop::frame().add(on(this, &AssetManager::work)); }

void AssetManager::enqueue(const std::string& address, bool bytesOnly) {
    queue_.push_back(make<File>(this, address, bytesOnly));
}

void AssetManager::load(const Handler& progress) {
    if (queue_.empty()) return progress(1.0);
    loads_.push_back(std::make_shared<Load>(Load{progress, queue_.size()}));
    for (const auto& file : queue_) file->load = loads_.back();
    files_.insert(files_.end(), queue_.begin(), queue_.end());
    queue_.clear();
    start();
}

void AssetManager::start() {
    std::size_t running = 0;
    for (const auto& file : std::vector(files_)) {
        running += file->started;
        if (running >= AT_ONCE) return;
        if (std::exchange(file->started, true)) continue;
        ++running;
        file->start();
    }
}

void AssetManager::end() {
    loads_.clear();
    ready_.clear();
    decoding_ = nullptr;
    for (const auto& file : std::exchange(files_, {})) {
        file->release();
        join(file->name);
    }
}

void AssetManager::arrived(Ref<File> file, std::string bytes) {
    file->bytes = std::move(bytes);
    file->loader = nullptr;
    ready_.push_back(file);
}

void AssetManager::failed(Ref<File> file) {
    if (!std::erase(files_, file)) return;
    join(file->name);
    base::log("Assets", LogLevel::WARN, "Cannot load", file->address);
    dispatchEventWith(FILE_FAILED, false, file->address);
    tellProgress(*file);
}

// Pictures are decoded beside the game, one after the other.
void AssetManager::work() {
    const Ref<Object> kept = self(this);
    while (!decoding_ && !ready_.empty()) {
        const Ref<File> file = ready_.front();
        ready_.erase(ready_.begin());
        if (verbose_) base::log("Assets", LogLevel::DEBUG, "Loaded", file->address);
        if (!isPicture(file->extension) || file->bytesOnly) {
            finish(file, take(*file));
            continue;
        }
        decoding_ = file;
        loop::Loop::current().beside([file] { return Any(decodeOnThread(file->bytes)); },
                                     on(this, &AssetManager::decoded).with(file));
    }
}

void AssetManager::decoded(Ref<Bitmap> picture, Ref<File> file) {
    if (file != decoding_) return;  // the load was ended
    decoding_ = nullptr;
    if (picture) addPicture(*file, picture);
    finish(file, picture != nullptr);
    work();
}

void AssetManager::finish(const Ref<File>& file, bool works) {
    if (!works) return failed(file);
    std::erase(files_, file);
    join(file->name);
    dispatchEventWith(
        FILE_ARRIVED, false,
        std::make_shared<const ArrivedFile>(ArrivedFile{file->address, file->extension, std::move(file->bytes)}));
    tellProgress(*file);
}

void AssetManager::tellProgress(const File& file) {
    const Ref<Load> load = file.load.lock();
    if (!load) return;
    if (++load->done == load->all) std::erase(loads_, load);
    start();
    load->progress(static_cast<double>(load->done) / static_cast<double>(load->all));
}

void AssetManager::addPicture(const File& file, const Ref<Bitmap>& picture) {
    const bool isOnDisk = !file.loader && !file.address.starts_with("http");
    TexturePage::Reload reload;
    if (isOnDisk) reload = [path = file.path()] { return decodePicture(files::read(path).value_or("")); };
    images_[file.name] = Texture::fromBitmap(picture, scale_, std::move(reload));
}

bool AssetManager::take(const File& file) {
    if (file.bytesOnly) return true;
    if (file.extension == "xml") {
        const Ref<const Atlas> description = readAtlas(file.name, file.bytes);
        if (!description) return false;
        descriptions_[file.name] = description;
    } else {
        bytes_[file.name] = file.bytes;
    }
    return true;
}

// Picture and description come in any order, and one of them may be here from before.
void AssetManager::join(const std::string& name) {
    const auto isComing = [&](const Ref<File>& file) { return file->name == name && file->isOfAtlas(); };
    const auto found = descriptions_.find(name);
    if (found == descriptions_.end() || std::ranges::any_of(files_, isComing)) return;
    const Ref<const Atlas>& atlas = found->second;
    const auto image = images_.find(name);
    dropRegions(name);
    if (image == images_.end()) {
        for (const auto& [region, box] : atlas->regions) withoutImage_[region] = atlas;
        return;
    }
    const Texture& whole = *image->second;
    const Rectangle page{0, 0, static_cast<double>(whole.page().width()), static_cast<double>(whole.page().height())};
    const double scale = whole.scale();
    for (const auto& [region, box] : atlas->regions) {
        if (page.holds(box))
            regions_[region] = {atlas,
                                whole.region({box.x / scale, box.y / scale, box.width / scale, box.height / scale})};
        else base::log("Assets", LogLevel::ERROR, "Outside its atlas:", region);
    }
}

void AssetManager::dropRegions(std::string_view atlas) {
    std::erase_if(regions_, [&](const auto& region) { return region.second.atlas->name == atlas; });
}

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

const std::string* AssetManager::bytes(std::string_view name) const {
    const auto found = bytes_.find(name);
    return found == bytes_.end() ? nullptr : &found->second;
}

void AssetManager::addTexture(std::string_view name, const Ref<Texture>& texture) {
    images_[std::string(name)] = texture;
}

void AssetManager::removeTexture(std::string_view name) {
    if (const auto found = images_.find(name); found != images_.end()) images_.erase(found);
}

void AssetManager::removeAtlas(std::string_view name) {
    const auto found = descriptions_.find(name);
    if (found == descriptions_.end()) return;
    dropRegions(name);
    removeTexture(name);
    descriptions_.erase(found);
}

void AssetManager::purge() {
    end();
    queue_.clear();
    images_.clear(), regions_.clear(), descriptions_.clear(), bytes_.clear(), withoutImage_.clear();
}

}  // namespace gpu
