// The buttons that sell chips, with a sticker when there is more for the same money.
#pragma once

#include "poker/layout/Descriptions.h"
#include "poker/model/DataModel.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/pictures/ImageLoader.h"

namespace poker {

// The percents of the running event, or a picture of the network that says it instead.
class DiscountSticker : public display::Container {
public:
    struct Look {
        ChipsInfoDescription::ActionLabel place;
        std::string_view plateId;  // behind the percents
        std::string (UrlFactory::*url)(const UrlPart& id) const;
        double scale = 1;  // of plate and picture
    };
    explicit DiscountSticker(const Look& look) : look_(look) { setTouchable(false); }
    void update();
    void setPressed(bool isPressed) { setY(isPressed ? look_.place.offsetY : 0); }

private:
    const Look look_;
    Ref<ImageLoader> loader_;
    Inject<IDataModelReader> dataModel_;
    Inject<UrlFactory> urlFactory_;
};

class BuyButton : public MButton {
public:
    explicit BuyButton(const DiscountSticker::Look& look) : sticker_(make<DiscountSticker>(look)) {}
    ClassNames styleClasses() const override { return {"BuyButton", "MButton"}; }
    void init() override;
    void onLabelUpdate() { sticker_->update(); }

protected:
    void initialize() override;
    void layoutContent() override;

private:
    const Ref<DiscountSticker> sticker_;
};

}  // namespace poker
