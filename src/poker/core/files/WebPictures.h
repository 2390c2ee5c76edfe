// What the pictures of the web take of the memory.
#pragma once

#include "platform/gpu/Texture.h"
#include "platform/loop/Loop.h"

namespace poker {

// Their packed bytes stay for the whole run, so that nothing is fetched twice. Of pixels and textures the least
// recently used go when all together take too much; who shows a picture keeps it.
class WebPictures : public Object {
public:
    static WebPictures& current() { return loop::shared<WebPictures>(); }

    void add(const std::string& url, const Ref<const std::string>& packed, const Ref<gpu::Bitmap>& pixels);
    void remove(std::string_view url);
    Ref<const std::string> packed(std::string_view url) const;  // none when it has not arrived
    Ref<gpu::Bitmap> pixels(std::string_view url);              // none when they have gone

    // One for all who show it. The first bitmap of an address is the one that counts.
    Ref<gpu::Texture> texture(std::string_view url, const Ref<gpu::Bitmap>& bitmap);
    void dropTextures();

    void setMostBytes(std::size_t bytes);

private:
    struct Entry {
        Ref<const std::string> packed;
        Ref<gpu::Bitmap> pixels;
        Ref<gpu::Texture> texture;
        std::uint64_t used = 0;  // the higher, the later

        std::size_t bytes() const;
    };
    Entry& use(std::string_view url);
    void makeRoom();

    std::map<std::string, Entry, std::less<>> entries_;
    std::uint64_t uses_ = 0;
    std::size_t mostBytes_ = 32 << 20;
};

}  // namespace poker
