// Pictures of the web that come when the test says so.
#pragma once

#include "platform/gpu/bitmap/Bitmap.h"
#include "poker/core/files/ICoreLoaderFacade.h"

namespace poker {

struct SlowLoader : ICoreLoaderFacade {
    void loadUserSNInfo(std::string_view, const Handler&) override {}
    void removeUserSNInfoHandler(std::string_view, const Handler&) override {}
    void removeUserSNInfoHandlerForAllUids(const Handler&) override {}
    // The handler is kept and not called until answer() names its url. Asking twice with the same
    // pair keeps it twice.
    void loadImage(std::string_view url, const Handler& picture) override { asked.emplace_back(url, picture); }
    void removeLoadImageHandler(std::string_view url, const Handler& picture) override {
        std::erase(asked, std::pair(std::string(url), picture));
    }
    void removeLoadImageHandlerForAllUrls(const Handler& picture) override {
        std::erase_if(asked, [&](const auto& one) { return one.second == picture; });
    }
    void answer(std::string_view url, const Ref<gpu::Bitmap>& picture) {
        // The loop runs over a copy, since a handler may load or remove pictures and so change
        // asked while it is called. Answered requests stay in asked, so a second answer reaches
        // them again.
        for (const auto& [wanted, handler] : std::vector(asked))
            if (wanted == url) handler(picture);
    }
    std::vector<std::pair<std::string, Handler>> asked;
};

}  // namespace poker
