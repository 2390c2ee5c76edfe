// What players see before there is any picture: drawn with forms and letters alone.
#pragma once

#include "platform/kit/Button.h"
#include "platform/kit/Label.h"

namespace poker {

// Runs from frame 1 to frame 480, which is the full bar.
class FlashProgressBar : public display::Container {
public:
    static constexpr int TOTAL_FRAMES = 480;
    FlashProgressBar();
    int currentFrame() const { return frame_; }
    void setCurrentFrame(int frame);
    void setText(std::string_view text) { text_->setText(text); }
    const std::string& text() const { return text_->text(); }

private:
    Ref<display::DisplayObject> fill_;
    Ref<kit::Label> text_;
    int frame_ = 1;
};

// Twice as large as the design, 1920 to 1280, with a background that reaches beyond it.
class FlashLoaderScreen : public display::Container {
public:
    FlashLoaderScreen();
    void fill(double screenWidth, double screenHeight, double scaleFactor);
    display::Rectangle getBounds(const display::DisplayObject* space) const override;
    void showUpdate(bool isUpdate);  // the text of the download with its button, in place of the other text

    const Ref<FlashProgressBar> progressBar = make<FlashProgressBar>();
    const Ref<kit::Label> textField, textFieldUpdate;
    const Ref<kit::Button> btnCancel;
};

}  // namespace poker
