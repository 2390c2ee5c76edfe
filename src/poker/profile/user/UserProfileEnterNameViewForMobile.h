// Asks for a new name, over everything else.
#pragma once

#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/controls/MSlider.h"

namespace poker {

// Puts itself on top of the stage as soon as it is made.
class UserProfileEnterNameViewForMobile : public kit::Control {
public:
    UserProfileEnterNameViewForMobile(std::size_t maxLength, const Handler& save)
        : maxLength_(maxLength), save_(save) {}
    void init() override;

    static void hide();  // the open one

protected:
    void initialize() override;

private:
    void onInput() { saveButton_->setEnabled(!input_->text().empty()); }
    void onSave();
    void close();
    void leave() { removeFromParent(true); }

    const std::size_t maxLength_;
    const Handler save_;  // (name)
    const Ref<MTextInput> input_ = make<MTextInput>();
    Ref<MButton> saveButton_;
};

}  // namespace poker
