/*
 * Covers the stage with a dimmed layer and a text bar at the bottom, where the user types a new
 * name. The view adds itself to the stage in init() and records itself in a shared slot, through
 * which the static hide() can find it later. The save button passes the text to the handler given
 * at construction and then closes; the other ways out close without saving. Closing is a short
 * fade, after which the view removes itself.
 */
#include "poker/profile/user/UserProfileEnterNameViewForMobile.h"

#include "platform/display/Properties.h"
#include "platform/display/Screen.h"
#include "platform/display/Stage.h"
#include "platform/motion/Clock.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

// Holds the view weakly, so this record does not keep it alive after it has left the stage.
struct Open : Object {
    std::weak_ptr<UserProfileEnterNameViewForMobile> view;
};

}  // namespace

void UserProfileEnterNameViewForMobile::init() {
    Control::init();
    // This needs a shared pointer to the view, which is not available yet in the constructor.
    loop::shared<Open>().view = self(this);
    display::Screen::current().stage()->addChild(self(this));
}

void UserProfileEnterNameViewForMobile::hide() {
    // Does nothing if the view was destroyed or has already been taken off the stage.
    if (const auto view = loop::shared<Open>().view.lock(); view && view->parent()) view->close();
}

void UserProfileEnterNameViewForMobile::initialize() {
    const double width = RelativePlacer::forUI().baseWidth(), height = RelativePlacer::forUI().baseHeight();
    setMeasuredSize(width, height);
    addPiece(*this, make<display::Quad>(width, height, 0))->setAlpha(0.75);
    const auto bar = addSliced(*this, "game/chat/panel/panel", display::Grid::three(222, 5));
    bar->setWidth(width);
    const double top = height - bar->height();
    bar->setY(top);

    constexpr double SIDE = 222;
    input_->addStyleName("chat-and-dealer-view-for-mobile-resize-input-style");
    input_->setMaxChars(maxLength_);
    // The caret excludes the characters after it, here the space.
    input_->setRestrict("^ ");
    input_->setReturnLabel("done");
    input_->addEventListener(kit::CHANGE, on(this, &UserProfileEnterNameViewForMobile::onInput));
    // The enter key closes without saving; a name is passed on through the save button alone.
    input_->addEventListener(kit::ENTER, on(this, &UserProfileEnterNameViewForMobile::close));
    addPiece(*this, input_, {.x = SIDE});
    input_->setY(top);
    // Leaves 222 free at both sides, for the back button on the left and the save button on the
    // right.
    input_->setWidth(width - 2 * scaleValue(SIDE));  // its look brings a size of its own
    input_->setHeight(scaleValue(103));

    const auto back =
        addButton(*this, on(this, &UserProfileEnterNameViewForMobile::close), Strings::getString("chat_back"),
                  "chat-and-dealer-view-for-mobile-resize-back-button-style", {.x = 6});
    saveButton_ = addButton(*this, on(this, &UserProfileEnterNameViewForMobile::onSave),
                            Strings::getUpperCaseString("user_profile_save_name"),
                            "chat-and-dealer-view-for-mobile-resize-send-button-style", {}, 160);
    for (const auto& button : {back, saveButton_}) {
        // The buttons' sizes come from their styles, so they are validated before height and width
        // are used to align them to the bottom and right edges.
        button->validate();
        button->setY(height - button->height());
    }
    saveButton_->setX(width - saveButton_->width() - scaleValue(7));
    // Sets the save button to match the initial text: while the field is empty it is disabled.
    onInput();
}

void UserProfileEnterNameViewForMobile::onSave() {
    // The text is handed over before the fade begins, so the request does not wait for the
    // animation.
    save_(input_->text());
    close();
}

void UserProfileEnterNameViewForMobile::close() {
    setTouchable(false);  // or a second tap would save it twice
    input_->clearFocus();
    motion::animate(self(this), 0.25)
        .to(display::ALPHA, 0)
        .onComplete(on(this, &UserProfileEnterNameViewForMobile::leave));
}

}  // namespace poker
