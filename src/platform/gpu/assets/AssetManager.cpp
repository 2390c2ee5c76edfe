#include "platform/gpu/assets/AssetManager.h"

#include "platform/base/Log.h"
#include "platform/base/Numbers.h"
#include "platform/files/Files.h"
#include "platform/files/Xml.h"
#include "platform/gpu/bitmap/Codec.h"
#include "platform/loop/Loop.h"
#include "platform/net/UrlLoader.h"

namespace gpu {

namespace {

constexpr std::size_t AT_ONCE = 4;
constexpr double SILENCE_MS = 15000;  // large pictures may take as long as they need

bool isPicture(std::string_view extension) { return extension == "png" || extension == "jpg" || extension == "jpeg"; }

}  // namespace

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
    Ref<net::UrlLoader> loader;
};

void AssetManager::init() { loop::frame().add(on(this, &AssetManager::work)); }

void AssetManager::enqueue(const std::string& address, bool bytesOnly) {
    queue_.push_back(make<File>(this, address, bytesOnly));
}

void AssetManager::load(const Handler& progress) {
    progress_ = progress;
    files_.insert(files_.end(), queue_.begin(), queue_.end());
    queue_.clear();
    total_ = files_.size();
    if (files_.empty()) return progress(1.0);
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
    for (const auto& file : files_) file->release();
    files_.clear();
    ready_.clear();
    progress_ = {};
}

void AssetManager::arrived(Ref<File> file, std::string bytes) {
    file->bytes = std::move(bytes);
    file->loader = nullptr;
    ready_.push_back(file);
}

void AssetManager::failed(Ref<File> file) {
    if (!std::erase(files_, file)) return;
    base::log("Assets", LogLevel::WARN, "Cannot load", file->address);
    dispatchEventWith(FILE_FAILED, false, file->address);
    tellProgress();
}

void AssetManager::work() {
    const Ref<Object> kept = self(this);
    for (bool hasDecoded = false; !ready_.empty() && !hasDecoded;) {
        const Ref<File> file = ready_.front();
        ready_.erase(ready_.begin());
        hasDecoded = isPicture(file->extension) && !file->bytesOnly;
        if (verbose_) base::log("Assets", LogLevel::DEBUG, "Loaded", file->address);
        if (!take(*file)) {
            failed(file);
            continue;
        }
        if (!std::erase(files_, file)) return;  // the load was ended
        dispatchEventWith(
            FILE_ARRIVED, false,
            std::make_shared<const ArrivedFile>(ArrivedFile{file->address, file->extension, std::move(file->bytes)}));
        tellProgress();
    }
}

void AssetManager::tellProgress() {
    if (progress_.isDead()) return start();
    const Handler progress = progress_;
    const double ratio = files_.empty() ? 1 : 1 - static_cast<double>(files_.size()) / static_cast<double>(total_);
    if (files_.empty()) progress_ = {};
    else start();
    progress(ratio);
}

bool AssetManager::take(const File& file) {
    if (file.bytesOnly) return true;
    if (isPicture(file.extension)) {
        const Ref<Bitmap> picture = decodePicture(file.bytes);
        if (!picture) return false;
        const bool isOnDisk = !file.loader && !file.address.starts_with("http");
        TexturePage::Reload reload;
        if (isOnDisk) reload = [path = file.path()] { return decodePicture(files::read(path).value_or("")); };
        const Ref<Texture> image = Texture::fromBitmap(picture, scale_, std::move(reload));
        images_[file.name] = image;
        if (const Ref<const Atlas> known = atlas(file.name)) addAtlas(known, image);
    } else if (file.extension == "xml") {
        const Ref<const Atlas> found = readAtlas(file.name, file.bytes);
        if (!found) return false;
        const auto isComing = [&](const Ref<File>& other) {
            return other->name == file.name && isPicture(other->extension) && !other->bytesOnly;
        };
        const auto image = images_.find(file.name);
        atlases_[file.name] = found;
        if (image != images_.end()) addAtlas(found, image->second);
        else if (std::ranges::none_of(files_, isComing))
            for (const auto& [name, region] : found->regions) withoutImage_[name] = found;
    } else {
        bytes_[file.name] = file.bytes;
    }
    return true;
}

void AssetManager::addAtlas(const Ref<const Atlas>& atlas, const Ref<Texture>& image) {
    const Rectangle page{0, 0, static_cast<double>(image->page().width()), static_cast<double>(image->page().height())};
    for (const auto& [name, box] : atlas->regions) {
        if (box.united(page) != page || box.width <= 0 || box.height <= 0)
            base::log("Assets", LogLevel::ERROR, "Outside its atlas:", name);
        else regions_[name] = image->region({box.x / scale_, box.y / scale_, box.width / scale_, box.height / scale_});
    }
}

Ref<Texture> AssetManager::texture(std::string_view name) const {
    for (const auto* textures : {&images_, &regions_})
        if (const auto found = textures->find(name); found != textures->end()) return found->second;
    return nullptr;
}

std::vector<std::string> AssetManager::textureNames(std::string_view prefix) const {
    std::vector<std::string> names;
    for (const auto* textures : {&images_, &regions_})
        for (const auto& [name, texture] : *textures)
            if (name.starts_with(prefix)) names.push_back(name);
    std::ranges::sort(names);
    return names;
}

std::vector<Ref<Texture>> AssetManager::textures(std::string_view prefix) const {
    std::vector<Ref<Texture>> found;
    for (const std::string& name : textureNames(prefix)) found.push_back(texture(name));
    return found;
}

Ref<const Atlas> AssetManager::atlas(std::string_view name) const {
    const auto found = atlases_.find(name);
    return found == atlases_.end() ? nullptr : found->second;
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
    const auto found = atlases_.find(name);
    if (found == atlases_.end()) return;
    for (const auto& [region, box] : found->second->regions) regions_.erase(region);
    atlases_.erase(found);
    removeTexture(name);
}

void AssetManager::purge() {
    end();
    queue_.clear();
    images_.clear(), regions_.clear(), atlases_.clear(), bytes_.clear(), withoutImage_.clear();
}

Ref<const Atlas> readAtlas(std::string_view name, std::string_view xml) {
    const auto root = files::readXml(xml, 8 << 20);
    if (!root || !root->attribute("imagePath")) return nullptr;
    const std::string& path = root->text("imagePath");
    const auto atlas = std::make_shared<Atlas>(Atlas{std::string(name), path.substr(path.rfind('/') + 1), {}});
    for (const files::XmlElement& region : root->children) {
        const auto number = [&](std::string_view key) { return base::toNumber(region.text(key)); };
        const Rectangle box{number("x"), number("y"), number("width"), number("height")};
        const double sum = box.x + box.y + box.width + box.height;
        if (std::isfinite(sum)) atlas->regions.emplace_back(region.text("name"), box);
        else base::log("Assets", LogLevel::ERROR, "No place for", region.text("name"));
    }
    return atlas;
}

}  // namespace gpu
