/*
 * Builds a screen once it is initialized and its first pictures are there. Either may happen last,
 * so both paths end in buildOnce(), which ignores calls that come too early or again.
 */
#include "poker/popups/waiting/DynamicScreen.h"

namespace poker {

void DynamicScreen::init() {
    kit::Control::init();
    shown_ = lease(on(this, &DynamicScreen::arrived));
    waits_ = !shown_->isReady();
    if (waits_) popupManager_->openPopup("waiting-popup");
}

void DynamicScreen::initialize() {
    initialized_ = true;
    buildOnce();
}

void DynamicScreen::arrived() {
    if (std::exchange(waits_, false)) popupManager_->removePopup("waiting-popup");
    buildOnce();
}

void DynamicScreen::buildOnce() {
    if (built_ || waits_ || !initialized_) return;
    built_ = true;
    build();
    invalidate();
}

void DynamicScreen::updateAtlases(const Handler& complete) {
    next_ = lease(on(this, &DynamicScreen::refreshed).with(complete));
    if (next_->isReady()) refreshed(complete);
}

void DynamicScreen::refreshed(Handler complete) {
    // The old lease is held until this returns, so complete() can still swap pictures that are on
    // show.
    const Ref<AtlasLease> old = std::exchange(shown_, std::exchange(next_, nullptr));  // goes last
    complete();
    arrived();
}

void DynamicScreen::dispose() {
    // A screen closed while it waits has to take its waiting popup along.
    if (std::exchange(waits_, false)) popupManager_->removePopup("waiting-popup");
    shown_ = next_ = nullptr;
    kit::Control::dispose();
}

}  // namespace poker
