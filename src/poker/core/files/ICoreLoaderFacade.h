// Pictures from the web and people of the social network, for all views.
#pragma once

#include "platform/base/Handler.h"
#include "platform/base/Picture.h"

namespace poker {

// A picture is fetched once a run, however many ask. Each handler gets a Ref<Picture> of its own, before loadImage()
// returns when the picture is there already: have your members ready. Nobody hears of a failure. What the network has
// cost is asked for again at the next login, what the server has refused never.
struct ICoreLoaderFacade : Object {
    virtual void loadUserSNInfo(std::string_view userId, const Handler& info) = 0;  // Ref<const UserSNInfoVO>
    virtual void removeUserSNInfoHandler(std::string_view userId, const Handler& info) = 0;
    virtual void removeUserSNInfoHandlerForAllUids(const Handler& info) = 0;
    virtual void loadImage(std::string_view url, const Handler& picture) = 0;
    virtual void removeLoadImageHandler(std::string_view url, const Handler& picture) = 0;
    virtual void removeLoadImageHandlerForAllUrls(const Handler& picture) = 0;
};

}  // namespace poker
