// What runs in the game for some days, with its own picture and the time that is left.
#pragma once

#include "platform/kit/Label.h"
#include "poker/layout/Descriptions.h"
#include "poker/toolkit/pictures/ImageLoader.h"

namespace poker {

// Hidden until its picture has come from the network.
class PictureButton : public kit::Control {
public:
    explicit PictureButton(const PictureButtonExtra& settings) : settings_(settings) {}
    void init() override;

protected:
    virtual std::string pictureUrl() const = 0;  // empty: nothing runs
    virtual double leftTime() const = 0;         // seconds; NaN: not measured yet
    virtual void onTriggered() = 0;

    virtual void refresh();  // something began or ended
    void refreshTime();
    Ref<kit::Label> addLabel(std::string_view text, std::string_view style, const Point& place);

    const PictureButtonExtra settings_;

private:
    void show() { setVisible(true); }

    Ref<ImageLoader> picture_;
    Ref<kit::Label> time_;
};

}  // namespace poker
