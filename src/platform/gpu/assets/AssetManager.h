// Loads files from the package, the disk and the web, and finds what is in them by name.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/gpu/Texture.h"
#include "platform/gpu/assets/Atlas.h"

namespace gpu {

inline constexpr std::string_view FILE_ARRIVED =
    "fileArrived";  // Ref<const ArrivedFile>, before the ratio that counts it
inline constexpr std::string_view FILE_FAILED = "fileFailed";  // missing or broken; the address as queued

struct ArrivedFile {
    std::string address, extension, bytes;
};

// An asset is named after its file, without folder and extension. One that is loaded again replaces the old one.
// Pictures are decoded one at a time, beside the game.
class AssetManager : public EventDispatcher {
public:
    explicit AssetManager(double scale = 1, bool mipmaps = false) : scale_(scale), mipmaps_(mipmaps) {}
    void init() override;

    // Package paths, "file://" paths and web addresses. One that is only for its bytes is reported and then dropped.
    void enqueue(const std::string& address, bool bytesOnly = false);
    // Rising ratios, exactly 1 once at the end, also after failures. Loads may run side by side, each with its own.
    void load(const Handler& progress);
    std::size_t filesPending() const { return files_.size(); }
    void end();  // no further report of what is running

    Ref<Texture> texture(std::string_view name) const;                  // also regions of atlases; none when unknown
    std::vector<Ref<Texture>> textures(std::string_view prefix) const;  // ascending
    std::vector<std::string> textureNames(std::string_view prefix) const;
    Ref<const Atlas> atlas(std::string_view name) const;    // none while its picture is not here
    const std::string* bytes(std::string_view name) const;  // of files that are neither pictures nor atlases
    // Descriptions whose picture was not loaded with them, by the names in them. Entries stay.
    const std::map<std::string, Ref<const Atlas>, std::less<>>& atlasesWithoutImage() const { return withoutImage_; }

    void addTexture(std::string_view name, const Ref<Texture>& texture);
    void removeTexture(std::string_view name);
    void removeAtlas(std::string_view name);
    void purge();

    double scale() const { return scale_; }
    void setScale(double scale) { scale_ = scale; }  // for files loaded from now on
    bool hasMipmaps() const { return mipmaps_; }     // as asked for; pictures are drawn near their own size here
    void setVerbose(bool verbose) { verbose_ = verbose; }

private:
    struct File;
    struct Load;
    struct Region {
        Ref<const Atlas> atlas;
        Ref<Texture> texture;
    };
    struct NameHash : std::hash<std::string_view> {
        using is_transparent = void;
    };
    template <class T> using Named = std::unordered_map<std::string, T, NameHash, std::equal_to<>>;

    void start();
    void arrived(Ref<File> file, std::string bytes);
    void failed(Ref<File> file);
    void work();
    void decoded(Ref<Bitmap> picture, Ref<File> file);
    void finish(const Ref<File>& file, bool works);  // false: it is not what its name says
    void addPicture(const File& file, const Ref<Bitmap>& picture);
    bool take(const File& file);
    void join(const std::string& atlas);
    void dropRegions(std::string_view atlas);
    void tellProgress(const File& file);

    std::vector<Ref<File>> queue_, files_, ready_;
    Ref<File> decoding_;
    std::vector<Ref<Load>> loads_;
    Named<Ref<Texture>> images_;
    Named<Region> regions_;
    Named<Ref<const Atlas>> descriptions_;
    Named<std::string> bytes_;
    std::map<std::string, Ref<const Atlas>, std::less<>> withoutImage_;
    double scale_;
    bool mipmaps_, verbose_ = false;
};

}  // namespace gpu
