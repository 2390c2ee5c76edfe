// A card with the light that shows behind it when it belongs to the user's best hand.
#pragma once

#include "platform/base/Injector.h"
#include "platform/display/Container.h"
#include "poker/model/SettingsModel.h"
#include "poker/tableview/cards/Card.h"

namespace poker {

// Its origin is the card's centre. The light stays as it is while the card turns, sinks and darkens.
class CardView : public display::Container {
public:
    explicit CardView(const Ref<gpu::Texture>& back);

    // Shows only while the player's settings allow it.
    void showHighlight() { highlight(true); }
    void hideHighlight() { highlight(false); }

    const Ref<gpu::Texture>& face() const { return card_->face; }
    void setFace(const Ref<gpu::Texture>& face) { card_->face = face; }
    const Ref<gpu::Texture>& back() const { return card_->back; }
    double rotationY() const { return card_->rotationY(); }
    void setRotationY(double degrees) { card_->setRotationY(degrees); }
    double blackout() const { return card_->blackout(); }
    void setBlackout(double ratio) { card_->setBlackout(ratio); }
    void openWith(const Handler& complete = {}, double timeTo90 = 0.3, double timeTo180 = 0.5, double scale = 0.8,
                  double blackout = 0.8) {
        card_->openWith(complete, timeTo90, timeTo180, scale, blackout);
    }

private:
    void highlight(bool isInBestHand);
    void refreshHighlight();

    Ref<display::Image> highlight_;
    Ref<Card> card_;
    Inject<SettingsModel> settings_;
    bool isInBestHand_ = false;
};

// For tweens, beside those of every display object.
inline constexpr std::pair ROTATION_Y{&CardView::rotationY, &CardView::setRotationY};
inline constexpr std::pair BLACKOUT{&CardView::blackout, &CardView::setBlackout};

}  // namespace poker
