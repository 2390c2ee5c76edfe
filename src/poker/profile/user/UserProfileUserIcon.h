// The large photo of a profile.
#pragma once

#include "platform/base/Injector.h"
#include "platform/display/Container.h"
#include "platform/display/Image.h"
#include "poker/core/files/ICoreLoaderFacade.h"

namespace poker {

class UserProfileUserIcon : public display::Container {
public:
    UserProfileUserIcon();
    void load(std::string_view url);  // only the latest counts

private:
    void onPhoto(const Ref<gpu::Bitmap>& photo);

    Ref<display::Image> photo_;
    Inject<ICoreLoaderFacade> loader_;
};

}  // namespace poker
