/*
 * Sorts avatars by type onto shelves, gives each shelf a tab and refills a single carousel from
 * the shelf in use. setAvatarBundleVOs fills the shelves and showShelf changes between them; both
 * put the result into shown_, the list behind the carousel. refreshButtons then works out the
 * action button from the avatar in the middle, and act turns a press into an event that carries
 * this avatar. The setters write to controls that initialize creates, so they need an initialized
 * view.
 */
#include "poker/profile/avatars/ChangeAvatarView.h"

#include "poker/profile/avatars/AvatarItem.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

struct Shelf {
    std::string_view type, text, icon;
};
// The order counts: a row's index is also the index of its tab, of its list in shelves_ and of its
// entry in places_. A new row needs SHELVES raised with it.
constexpr Shelf SHELF_ROWS[] = {
    {AvatarType::FACE, "change_avatar_faces_tab_text", "popups/avatars/tabs/icons/face"},
    {AvatarType::FLAG, "change_avatar_flags_tab_text", "popups/avatars/tabs/icons/flag"},
    {AvatarType::LUXURY, "change_avatar_luxury_tab_text", "popups/avatars/tabs/icons/luxury"}};

}  // namespace

std::vector<std::string_view> ChangeAvatarView::assets() { return {"popups/avatars/bg"}; }

void ChangeAvatarView::initialize() {
    ShopView::initialize();
    setPosition(*closeBtn_, positions_->changeAvatarCloseButtonDisplayInfo.x,
                positions_->changeAvatarCloseButtonDisplayInfo.y);
    addRow();
    addTabs();
    const auto& left = positions_->changeAvatarLeftColumnDisplayInfo;
    addButtons("", positions_->changeAvatarButtonY,
               std::min(positions_->changeAvatarNavigationButtonY, left.y - scaleValue(94)));  // above the columns
    actionButton_->mMaxWidth = scaleValue(244);
    chips_ = LabelFactory::createMLabel("", "ChangeAvatarView.AMOUNT_CHIPS_STYLE");
    chips_->mMaxWidth = scaleValue(165);
    level_ = LabelFactory::create("", "ChangeAvatarView.AMOUNT_LEVEL_STYLE");
    addColumn("change_avatar_chips_title_text", chips_, left);
    addColumn("change_avatar_level_title_text", level_, positions_->changeAvatarRightColumnDisplayInfo);
    hideDuringAnimation();
}

void ChangeAvatarView::addRow() {
    for (const std::string_view id : {"popups/avatars/center-item-bg", "popups/avatars/center-item-light"})
        centre(*addImage(*contentLayer_, id, {.y = 175}), width());
    addCarousel(scaleValue(5 * AvatarItem::WIDTH), scaleValue(AvatarItem::WIDTH), scaleValue(AvatarItem::HEIGHT),
                scaleValue(193));
    carousel_->setRowFactory([] { return make<AvatarItem>(); });
    // Handed over once, while still empty. Later changes replace the contents of shown_, not the
    // provider.
    carousel_->setDataProvider(shown_);
}

void ChangeAvatarView::addTabs() {
    const auto icon = [](const Shelf& shelf, std::string_view state) {
        const auto picture = ImageFactory::createByTextureId(std::string(shelf.icon) + std::string(state));
        picture->setScale(0.85);  // beside long words
        picture->setPivotY(-scaleValue(6));
        return picture;
    };
    std::vector<kit::Tab> tabs;
    for (const Shelf& shelf : SHELF_ROWS)
        tabs.push_back({Strings::getString(shelf.text), icon(shelf, "-up"), icon(shelf, "-select")});
    tabs_ = TabBarFactory::create(on(this, &ChangeAvatarView::showShelf), "custom-tab", "custom-first-tab",
                                  "custom-last-tab");
    tabs_->setGap(scaleValue(2));
    tabs_->setTabs(tabs);
    addAt(*contentLayer_, tabs_, positions_->changeAvatarTabBarDisplayInfo);
}

void ChangeAvatarView::addColumn(std::string_view titleKey, const Ref<kit::Label>& amount,
                                 const ItemDisplayInfo<ChangeAvatarColumnExtra>& place) {
    const ChangeAvatarColumnExtra& sizes = place.extra;
    const auto title = LabelFactory::create(Strings::getString(titleKey), "ChangeAvatarView.TITLE_STYLE");
    addAt(*contentLayer_, title, place)->setWidth(sizes.width);
    const auto plate = addSliced(*contentLayer_, "popups/avatars/balance-bg", display::Grid::three(23, 2));
    setPosition(*plate, place.x, place.y + sizes.label_title_height);
    plate->setWidth(sizes.width);
    plate->setHeight(sizes.height);
    addAt(*contentLayer_, amount,
          display::Point{place.x + (sizes.icon ? scaleValue(50) : 0), place.y + sizes.label_amount_height})
        ->setWidth(sizes.width);
    // The icon is optional. With one, the amount has already moved 50 design units to the right to
    // leave room for it; without one, the column ends here.
    if (!sizes.icon) return;
    const auto chip = addImage(*contentLayer_, "popups/avatars/chip");
    setPosition(*chip, place.x + sizes.icon->x, place.y + sizes.icon->y);
    chip->setWidth(sizes.icon->width);
    chip->setHeight(sizes.icon->height);
}

// The shelves.

void ChangeAvatarView::setAvatarBundleVOs(const std::vector<Avatar>& avatars) {
    // Each shelf is emptied first, so a second call replaces the avatars instead of adding to
    // them. They keep their incoming order within a shelf, and one whose type has no row in
    // SHELF_ROWS is dropped.
    for (std::size_t i = 0; i < SHELVES; ++i) {
        shelves_[i].clear();
        for (const Avatar& avatar : avatars)
            if (avatar->avatarVO->type == SHELF_ROWS[i].type) shelves_[i].emplace_back(avatar);
    }
    shown_->replace(shelves_[shelf_]);
    // Comes before refreshButtons, which reads the carousel's current index.
    carousel_->validate();
    refreshButtons();
}

void ChangeAvatarView::showShelf() {
    // The place must be saved before shelf_ and shown_ change, or it would be filed under the
    // wrong shelf. Leaving shelf 0 at item 4 for tab 2 sets places_[0] to 4, then shows
    // places_[2], which is 0 on a first visit.
    places_[shelf_] = carousel_->currentIndex();
    shelf_ = static_cast<std::size_t>(tabs_->selectedIndex());
    shown_->replace(shelves_[shelf_]);
    carousel_->showItem(places_[shelf_]);
    refreshButtons();
}

ChangeAvatarView::Avatar ChangeAvatarView::current() const {
    return shown_->at(carousel_->currentIndex()).as<Avatar>();
}

// The controls.

void ChangeAvatarView::setChips(double chips) {
    // Kept as a number beside the label's formatted text, because refreshButtons compares it with
    // the price.
    ownChips_ = chips;
    chips_->setText(numberToString(chips));
    refreshButtons();
}

void ChangeAvatarView::setBuyButtonEnabled(bool isEnabled) {
    canBuy_ = isEnabled;
    refreshButtons();
}

void ChangeAvatarView::refreshButtons() {
    // Done before the check for an avatar, so that the arrows are brought up to date on an empty
    // shelf too.
    refreshArrows();
    const Avatar avatar = current();
    actionButton_->setVisible(avatar != nullptr);
    if (!avatar) return;
    const bool isFree = AvatarItem::isFree(*avatar);
    // With 300 chips, an available avatar for 500 chips gives "buy_chips"; with exactly 500 it
    // gives "buy". Lack of chips changes only the label, not whether the button is enabled.
    const bool needsChips = avatar->available && avatar->buyForChips && avatar->price > ownChips_;
    actionButton_->setEnabled(avatar->available && (isFree || canBuy_));
    actionButton_->setLabel(Strings::getString(isFree       ? "change_avatar_select_button"
                                               : needsChips ? "buy_chips"
                                                            : "buy"));
}

void ChangeAvatarView::act() {
    // BUY_EVENT also goes out when the label is "buy_chips", so its listener can't take it as
    // proof that the chips suffice.
    if (const Avatar avatar = current()) emit(AvatarItem::isFree(*avatar) ? SELECT_EVENT : BUY_EVENT, avatar);
}

}  // namespace poker
