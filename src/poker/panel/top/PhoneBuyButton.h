// The phone's way to the store. While there is a discount, a sticker on it says so.
#pragma once

#include "poker/model/DataModel.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/pictures/ImageLoader.h"

namespace poker {

class PhoneBuyButtonActionLabelComponent : public display::Container {
public:
    void update();
    void upDownChange(bool isDownState);

private:
    void addPicture(const Ref<gpu::Texture>& texture);

    Ref<display::Image> background_;
    Ref<ImageLoader> loader_;  // of a picture of the season
    Inject<IDataModelReader> dataModel_;
};

class PhoneBuyButton : public MButton {
public:
    void onLabelUpdate() { sticker_->update(); }

protected:
    void initialize() override;
    void layoutContent() override;

private:
    const Ref<PhoneBuyButtonActionLabelComponent> sticker_ = make<PhoneBuyButtonActionLabelComponent>();
};

}  // namespace poker
