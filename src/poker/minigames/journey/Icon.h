// A photo on a pin that stands on the globe.
#pragma once

#include "platform/base/Injector.h"
#include "poker/core/files/ICoreLoaderFacade.h"
#include "poker/toolkit/pictures/PlayerIcon.h"

namespace poker {

class Icon : public display::Container {
public:
    enum class Kind { YOU, FRIEND };

    Icon(Kind kind, std::string_view photoUrl);
    void init() override;

private:
    void showPhoto(const Ref<gpu::Bitmap>& photo);

    const std::string photoUrl_;
    const Ref<display::Image> pin_;
    const Ref<PlayerIcon> photo_;
    Inject<ICoreLoaderFacade> loader_;
};

}  // namespace poker
