/*
 * Gives the user's own seat a ringing timer and keeps his picture up to date. When the data model
 * reports a new photo, the profile is set again with that photo in it.
 */
#include "poker/tableview/player/PlayerYouView.h"

#include "poker/tableview/player/TimerForYou.h"

namespace poker {

PlayerYouView::PlayerYouView() {
    dataModel_->addEventListener(DataModelEventType::USER_PHOTO_UPDATE, on(this, &PlayerYouView::onPhotoUpdate));
}

Ref<RoundedRectTimer> PlayerYouView::createProgress() const {
    return make<TimerForYou>(scaleValue(101), scaleValue(146), scaleValue(16), scaleValue(6));
}

void PlayerYouView::setChildIndexForPlayCard() {
    arrange({waiting_, plate_, avatar_, name_, stack_, card1_, card2_, status_, profileButton_, giftButton_, level_,
             bracelet_});
}

void PlayerYouView::onPhotoUpdate() {
    if (!model() || !model()->profile().isMap()) return;
    // Has to come before setProfile, so that the reload does not meet the old icon in the cache.
    removeIconFromCache(model()->userId().value_or(model()->id));
    Value profile = model()->profile();
    // Only this entry changes; a missing photo becomes empty text.
    profile.set("photo", dataModel_->photo().value_or(""));
    model()->setProfile(profile);  // loads the new one
}

}  // namespace poker
