// The avatar shop: three shelves, each a carousel, and a button for the avatar in the middle.
#pragma once

#include "poker/layout/IPositions.h"
#include "poker/model/records/Inbox.h"
#include "poker/popups/view/BasePopupView.h"
#include "poker/profile/Carousel.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

class ChangeAvatarView : public BasePopupView {
public:
    using Avatar = Ref<const AvatarBundleVO>;
    static constexpr std::string_view BUY_EVENT = "buyEvent", SELECT_EVENT = "selectEvent";  // data: the Avatar
    static std::vector<std::string_view> assets();

    void setChips(double chips);
    void setLevel(int level) { level_->setText(std::to_string(level)); }
    void setAvatarBundleVOs(const std::vector<Avatar>& avatars);  // the carousel stays where it is
    void setBuyButtonEnabled(bool isEnabled);

protected:
    void initialize() override;
    void draw() override;
    void drawCloseButton() override;
    void clickHandler(Event& event) override;

private:
    static constexpr std::size_t SHELVES = 3;

    void addCarousel();
    void addTabs();
    void addShadows();
    void addColumn(std::string_view titleKey, const Ref<kit::Label>& amount,
                   const ItemDisplayInfo<ChangeAvatarColumnExtra>& place);
    Ref<MButton> addButton(std::string_view style, double y);
    void showShelf();
    void refreshButtons();
    Avatar current() const;  // none on an empty shelf

    Ref<Carousel> carousel_;
    const Ref<kit::ListData> shown_ = make<kit::ListData>();
    std::array<std::vector<Any>, SHELVES> shelves_;
    std::array<int, SHELVES> places_{};  // where the player left each
    std::size_t shelf_ = 0;
    Ref<MTabBar> tabs_;
    Ref<MLabel> chips_;
    Ref<kit::Label> level_;
    Ref<MButton> actionButton_, backButton_, nextButton_;
    double ownChips_ = 0;
    bool canBuy_ = true;
    Inject<IPositions> positions_;
};

}  // namespace poker
