/*
 * Moves the lobby's real Play Now button into the popup and leaves an invisible quad in its place.
 * The button follows the quad from frame to frame until free() puts it back. A change of screen
 * hides the popup, and so does a lobby that has no such button.
 */
#include "poker/lobby/LobbyTutorialPopup.h"

#include "platform/kit/Navigator.h"
#include "platform/loop/Loop.h"
#include "poker/lobby/LobbyScreen.h"
#include "poker/model/TutorialModel.h"

namespace poker {

void LobbyTutorialMediator::initialize() {
    PopupOf::initialize();
    const auto navigator = inject<kit::Navigator>();
    navigator->addEventListener(kit::CHANGE, on(this, &LobbyTutorialMediator::hideNotify));
    inject<TutorialModel>()->passedTutorial = true;
    const auto lobby = std::dynamic_pointer_cast<LobbyScreen>(navigator->activeScreen());
    if (lobby && lobby->playNowBtn) borrowButton(lobby->playNowBtn);
    else hideNotify();
}

void LobbyTutorialMediator::borrowButton(const Ref<MButton>& button) {
    // Validated first so that the size is final. The quad takes the scaled size: a width of 200 at
    // scale 0.5 gives 100.
    button->validate();
    display::Container& row = *button->parent();
    dummy_ = make<display::Quad>(button->width() * button->scaleX(), button->height() * button->scaleY(), 0);
    dummy_->setAlpha(0);
    // Inserted at the button's own index before the button leaves, so the row keeps its order.
    row.addChildAt(dummy_, row.getChildIndex(button.get()));
    playNowBtn_ = button;
    view_->addChild(button);
    placeButton();
    loop::frame().add(on(this, &LobbyTutorialMediator::placeButton));
}

void LobbyTutorialMediator::placeButton() {
    // Nothing is left to follow once free() has cleared the quad or the quad has lost its parent.
    if (!dummy_ || !dummy_->parent()) return;
    // Measured in the view's coordinates, since the button is now a child of the view.
    const display::Rectangle place = dummy_->getBounds(view_.get());
    setPosition(*playNowBtn_, place.x, place.y);
}

void LobbyTutorialMediator::free() {
    // Cleared at once, so a second call finds no quad and does not move the button again.
    const auto dummy = std::exchange(dummy_, nullptr);
    if (display::Container* row = dummy ? dummy->parent() : nullptr) {  // the lobby is still there
        // The button returns before the quad is removed, because the quad's index marks the place.
        row->addChildAt(playNowBtn_, row->getChildIndex(dummy.get()));
        dummy->removeFromParent(true);
    }
    playNowBtn_ = nullptr;
    PopupOf::free();
}

}  // namespace poker
