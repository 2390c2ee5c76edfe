// The painted pictures of the VIP club, which come from the network.
#pragma once

#include "platform/display/Container.h"
#include "platform/loop/Loop.h"
#include "poker/toolkit/pictures/ImageFactory.h"
#include "poker/toolkit/pictures/ImageLoader.h"

namespace poker {

// Tells when all of them are there, or when it has waited long enough: texts and buttons do without them.
class VipPictures : public EventDispatcher {
public:
    static constexpr std::string_view READY = "ready";

    Ref<display::Image> add(display::Container& parent, std::string_view name, const PictureBox& box);
    void load();

private:
    void onLoaded();
    void ready();

    std::vector<Ref<ImageLoader>> loaders_;
    loop::Timer patience_;
    Inject<UrlFactory> urlFactory_;
};

}  // namespace poker
