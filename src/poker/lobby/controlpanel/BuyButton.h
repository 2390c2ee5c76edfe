// The button that sells chips, with a sticker when there is more for the same money.
#pragma once

#include "poker/layout/IPositions.h"
#include "poker/model/DataModel.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/pictures/ImageLoader.h"

namespace poker {

// The percents of the running event, or a picture of the network that says it instead.
class BuyButtonActionLabelComponent : public display::Container {
public:
    explicit BuyButtonActionLabelComponent(const ChipsInfoDescription::ActionLabel& place) : place_(place) {}
    void update();
    void setPressed(bool isPressed);

private:
    void add(const Ref<display::DisplayObject>& part, display::Point position);

    struct Part {
        Ref<display::DisplayObject> view;
        display::Point position;
    };
    ChipsInfoDescription::ActionLabel place_;
    std::vector<Part> parts_;
    Ref<ImageLoader> loader_;
    Inject<IDataModelReader> dataModel_;
    Inject<UrlFactory> urlFactory_;
};

class BuyButton : public MButton {
public:
    explicit BuyButton(const ChipsInfoDescription::ActionLabel& place)
        : actionLabel_(make<BuyButtonActionLabelComponent>(place)) {}
    ClassNames styleClasses() const override { return {"BuyButton", "MButton"}; }
    void init() override;

    void onLabelUpdate() { actionLabel_->update(); }

protected:
    void layoutContent() override;

private:
    const Ref<BuyButtonActionLabelComponent> actionLabel_;
};

}  // namespace poker
