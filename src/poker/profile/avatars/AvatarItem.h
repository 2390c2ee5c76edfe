// An avatar in the shop's carousel: its picture, and what stands between it and the player.
#pragma once

#include "poker/model/records/Inbox.h"
#include "poker/toolkit/controls/BaseListItem.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/toolkit/pictures/ImageLoader.h"

namespace poker {

// Full and bright in the middle; the further away, the smaller and darker.
class AvatarItem : public BaseListItem {
public:
    static constexpr double WIDTH = 260, HEIGHT = 335;  // design units
    void onPlaced() override;

    static bool isFree(const AvatarBundleVO& avatar) { return avatar.owned || avatar.price == 0; }

protected:
    void initialize() override;
    void update() override;

private:
    void showPrice(const AvatarBundleVO& avatar);

    const Ref<display::Container> card_ = make<display::Container>(), lock_ = make<display::Container>();
    Ref<ImageLoader> picture_;
    Ref<MLabel> nameAside_, nameInMiddle_, level_, owned_;
    Ref<kit::Label> selected_;
    Ref<MButton> price_;
};

}  // namespace poker
