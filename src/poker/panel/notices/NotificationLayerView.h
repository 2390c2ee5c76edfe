// The layer over the table on which one notice slides in from above, stays a while and slides out to the right.
#pragma once

#include "platform/base/Picture.h"
#include "platform/loop/Loop.h"
#include "poker/core/files/ICoreLoaderFacade.h"
#include "poker/layout/IPositions.h"
#include "poker/toolkit/controls/BaseView.h"

namespace poker {

class NotificationLayerView : public BaseView {
public:
    static constexpr std::string_view TICK = "tick";  // data: hideTimeout()

    // How often the notice ticks before its last tick, which hides it.
    struct Stay {
        double ticks = 0, msPerTick = 1000;
    };

    explicit NotificationLayerView(const Ref<BaseView>& notice);

    // Waits for the picture, which the handler puts into the notice. Until then the notice before stays as it is.
    void showNotification(std::string_view pictureUrl, const Handler& fill, const Stay& stay);
    void hideNotification();
    double hideTimeout() const { return stay_.ticks; }  // what is left

private:
    void freeNotice();
    void onPicture(const Ref<Picture>& picture, const Handler& fill, const Stay& stay);
    void tick();
    void onHidden() { notice_->setVisible(false); }

    Ref<BaseView> notice_;
    Stay stay_;
    loop::Timer deadline_, ticks_;
    Inject<ICoreLoaderFacade> loader_;
    Inject<IPositions> positions_;
};

}  // namespace poker
