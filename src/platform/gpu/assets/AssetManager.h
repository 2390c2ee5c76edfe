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
// Files are read and decoded beside the loop.
class AssetManager : public EventDispatcher {
public:
    explicit AssetManager(double scale = 1, bool mipmaps = false) : scale_(scale), mipmaps_(mipmaps) {}
    // Package paths, "file://" paths and web addresses. One that is only for its bytes is reported and then dropped.
    void enqueue(const std::string& address, bool bytesOnly = false);
    // A picture that the next screen does not draw: it counts as soon as it is read, and its pixels follow.
    void enqueueForLater(const std::string& address);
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

    // Pictures are made again after a loss of the GPU. One from the web keeps its bytes for that, until it is told that
    // they lie in this file of the same name.
    void setCopy(const std::string& path);

    void addTexture(std::string_view name, const Ref<Texture>& texture);
    void removeTexture(std::string_view name);
    void removeAtlas(std::string_view name);
    void purge();

    double scale() const { return scale_; }
    void setScale(double scale) { scale_ = scale; }  // for files loaded from now on
    bool hasMipmaps() const { return mipmaps_; }     // as asked for; pictures are drawn near their own size here
    void setVerbose(bool verbose) { verbose_ = verbose; }

private:
    enum class Use { BYTES, ALL, PIXELS_LATER };
    struct Source;
    struct Content;
    struct Later;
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
    void finish(const Ref<File>& file, const Ref<const Content>& content);  // none: missing, or not what its name says
    void take(const File& file, const Content& content);
    void makeNextReady();  // once nothing is loading
    void madeReady(Ref<const GpuPixels> pixels, Ref<TexturePage> page);
    void join(const std::string& atlas);
    void dropRegions(std::string_view atlas);
    void tellProgress(const File& file);

    std::vector<Ref<File>> queue_, files_;
    std::deque<Ref<Later>> later_;
    bool makesReady_ = false;
    std::vector<Ref<Load>> loads_;
    Named<Ref<Texture>> images_;
    Named<Region> regions_;
    Named<Ref<const Atlas>> descriptions_;
    Named<Ref<const ArrivedFile>> bytes_;
    std::map<std::string, Ref<const Atlas>, std::less<>> withoutImage_;
    double scale_;
    bool mipmaps_, verbose_ = false;
};

}  // namespace gpu
