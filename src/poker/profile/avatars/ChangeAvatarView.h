// The avatar shop: three shelves, each a carousel, and a button for the avatar in the middle.
#pragma once

#include "poker/model/records/Inbox.h"
#include "poker/profile/ShopView.h"
#include "poker/toolkit/controls/MLabel.h"

namespace poker {

class ChangeAvatarView : public ShopView {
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
    void refreshButtons() override;
    void act() override;

private:
    static constexpr std::size_t SHELVES = 3;

    void addRow();
    void addTabs();
    void addColumn(std::string_view titleKey, const Ref<kit::Label>& amount,
                   const ItemDisplayInfo<ChangeAvatarColumnExtra>& place);
    void showShelf();
    Avatar current() const;  // none on an empty shelf

    const Ref<kit::ListData> shown_ = make<kit::ListData>();
    std::array<std::vector<Any>, SHELVES> shelves_;
    std::array<int, SHELVES> places_{};  // where the player left each
    std::size_t shelf_ = 0;
    Ref<MTabBar> tabs_;
    Ref<MLabel> chips_;
    Ref<kit::Label> level_;
    double ownChips_ = 0;
    bool canBuy_ = true;
};

}  // namespace poker
