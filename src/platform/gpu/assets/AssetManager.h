// Loads files from the package, the disk and the web, and finds what is in them by name.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/gpu/Texture.h"

namespace gpu {

inline constexpr std::string_view FILE_ARRIVED =
    "fileArrived";  // Ref<const ArrivedFile>, before the ratio that counts it
inline constexpr std::string_view FILE_FAILED = "fileFailed";  // missing or broken; the address as queued

struct ArrivedFile {
    std::string address, extension, bytes;
};

// One picture that holds many, and where they are in it.
struct Atlas {
    std::string name, image;                                 // image: the picture's file name
    std::vector<std::pair<std::string, Rectangle>> regions;  // in pixels of the image
};

// An asset is named after its file, without folder and extension. At most one picture is decoded between two frames.
class AssetManager : public EventDispatcher {
public:
    explicit AssetManager(double scale = 1) : scale_(scale) {}
    void init() override;

    // Package paths, "file://" paths and web addresses. One that is only for its bytes is reported and then dropped.
    void enqueue(const std::string& address, bool bytesOnly = false);
    void load(const Handler& progress);  // rising ratios, exactly 1 once at the end, also after failures
    std::size_t filesPending() const { return files_.size(); }
    void end();  // no further report of the running load

    Ref<Texture> texture(std::string_view name) const;                  // also regions of atlases; none when unknown
    std::vector<Ref<Texture>> textures(std::string_view prefix) const;  // ascending
    std::vector<std::string> textureNames(std::string_view prefix) const;
    Ref<const Atlas> atlas(std::string_view name) const;
    const std::string* bytes(std::string_view name) const;  // of files that are neither pictures nor atlases
    // Descriptions whose picture was not loaded with them, by the names in them. Entries stay.
    const std::map<std::string, Ref<const Atlas>, std::less<>>& atlasesWithoutImage() const { return withoutImage_; }

    void addTexture(std::string_view name, const Ref<Texture>& texture);
    void removeTexture(std::string_view name);
    void removeAtlas(std::string_view name);
    void purge();

    double scale() const { return scale_; }
    void setScale(double scale) { scale_ = scale; }  // for files loaded from now on
    void setVerbose(bool verbose) { verbose_ = verbose; }

private:
    struct File;
    struct NameHash : std::hash<std::string_view> {
        using is_transparent = void;
    };
    template <class T> using Named = std::unordered_map<std::string, T, NameHash, std::equal_to<>>;

    void start();
    void arrived(Ref<File> file, std::string bytes);
    void failed(Ref<File> file);
    void work();
    bool take(const File& file);  // false: it is not what its name says
    void addAtlas(const Ref<const Atlas>& atlas, const Ref<Texture>& image);
    void tellProgress();

    std::vector<Ref<File>> queue_, files_, ready_;
    std::size_t total_ = 0;
    Handler progress_;
    Named<Ref<Texture>> images_, regions_;  // whole pictures; parts of atlases
    Named<Ref<const Atlas>> atlases_;
    Named<std::string> bytes_;
    std::map<std::string, Ref<const Atlas>, std::less<>> withoutImage_;
    double scale_;
    bool verbose_ = false;
};

// Regions outside their image are refused with a log line. None when it is no atlas description.
Ref<const Atlas> readAtlas(std::string_view name, std::string_view xml);

}  // namespace gpu
