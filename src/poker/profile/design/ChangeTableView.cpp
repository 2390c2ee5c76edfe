#include "poker/profile/design/ChangeTableView.h"

#include "poker/assets/AssetID.h"
#include "poker/layout/IPositions.h"
#include "poker/strings/Strings.h"
#include "poker/table/RateUsService.h"
#include "poker/toolkit/controls/Factories.h"

namespace poker {

static constexpr int DESIGNS[] = {0, 1, 2, 5, 4, 3};
static constexpr int LOCKED_DESIGN = 2;  // the place of the one that shows behind the lock

std::vector<std::string_view> ChangeTableView::assets() {
    std::vector<std::string_view> ids(std::begin(AssetID::TABLE_TEXTURES), std::end(AssetID::TABLE_TEXTURES));
    ids.insert(ids.end(), {"popups/avatars/bg-shadow", "popups/avatars/bg", "popups/rate-us/lock"});
    return ids;
}

void ChangeTableView::initialize() {
    initBg("popups/avatars/bg");
    coverScreen(*bg_);  // the popup itself keeps its size
    initCloseButton("top-game-screen-panel-menu-button-style");
    initWaitingAnimationMC();

    const double margin = screenMargin(*this);
    carousel_ = make<Carousel>(width() + 2 * margin, scaleValue(TableItem::WIDTH));
    carousel_->setX(-margin);
    carousel_->setHeight(scaleValue(604));
    carousel_->setRowFactory([] { return make<TableItem>(); });
    carousel_->addEventListener(Carousel::EVENT_CHANGE_CURRENT_ITEM_POSITION,
                                on(this, &ChangeTableView::refreshButtons));
    carousel_->setY(positions_->changeTableListY);
    contentLayer_->addChild(carousel_);

    const auto addButton = [this](std::string_view style, std::string_view text = {}) {
        const auto button = ButtonFactory::create(on(this, &ChangeTableView::clickHandler), text, style);
        contentLayer_->addChild(button);
        return button;
    };
    const auto addTitle = [this](std::string_view key, double y) {
        centred_.emplace_back(LabelFactory::create(Strings::getString(key), "ChangeTableView.TITLE_STYLE"), y);
        contentLayer_->addChild(centred_.back().first);
    };
    selectButton_ = addButton("ChangeAvatarView.BUTTON_STYLE", Strings::getString("change_table_button_text"));
    centred_.emplace_back(selectButton_, positions_->changeTableButtonY);
    for (const auto& shadow : edgeShadows(*this)) contentLayer_->addChild(shadow);
    backButton_ = addButton("navigation_back_button");
    nextButton_ = addButton("navigation_next_button");
    addTitle("change_table_title1_text", positions_->changeTableTitleY);
    addTitle("change_table_title2_text", positions_->changeTableTitleY + scaleValue(29));
    addLockLayer();
    hideDuringAnimation();
}

void ChangeTableView::addLockLayer() {
    const auto add = [this](const Ref<display::DisplayObject>& child, double y) {
        lockLayer_.emplace_back(child, positions_->changeTableListY + scaleValue(y));
        contentLayer_->addChild(child);
    };
    rateButton_ = ButtonFactory::create(on(this, &ChangeTableView::clickHandler),
                                        Strings::getString("change_table_rate_us_button_text"),
                                        "ChangeTableView.RATE_BUTTON_STYLE");
    add(ImageFactory::createByTextureId("popups/rate-us/lock"), 155);
    add(rateButton_, 263);
    add(LabelFactory::create(Strings::getString("change_table_rate_us_title_text"), "ChangeTableView.RATE_TITLE_STYLE"),
        340);
    add(LabelFactory::create(Strings::getString("change_table_rate_us_title_description_text"),
                             "ChangeTableView.RATE_DESCRIPTION_STYLE"),
        364);
}

void ChangeTableView::draw() {
    BasePopupView::draw();
    for (const auto* layer : {&centred_, &lockLayer_})
        for (const auto& [child, y] : *layer) {
            if (auto* control = dynamic_cast<kit::Control*>(child.get())) control->validate();
            setPosition(*child, std::trunc((width() - child->width()) / 2), y);
        }
    setPosition(*backButton_, scaleValue(250), positions_->changeTableNavigationButtonY);
    setPosition(*nextButton_, scaleValue(1047), positions_->changeTableNavigationButtonY);
}

void ChangeTableView::drawCloseButton() {
    setPosition(*closeBtn_, positions_->changeTableCloseButtonDisplayInfo.x,
                positions_->changeTableCloseButtonDisplayInfo.y);
}

void ChangeTableView::setLock(bool lock, bool isVip) {
    lock_ = lock;
    tables_.clear();
    std::vector<Any> items;
    for (const int id : DESIGNS) {
        tables_.push_back({id, id == RateUsService::VIP_TABLE && !isVip && !lock});
        items.emplace_back(tables_.back());
    }
    carousel_->setDataProvider(make<kit::ListData>(items));
    carousel_->setTouchable(!lock);
    carousel_->showItem(lock ? LOCKED_DESIGN : 0);
    for (const auto& [child, y] : lockLayer_) child->setVisible(lock);
    refreshButtons();
}

// None of them can be tapped while a design slides.
void ChangeTableView::refreshButtons() {
    if (tables_.empty()) return;
    const auto index = static_cast<std::size_t>(carousel_->currentIndex());
    const bool isResting = carousel_->nearness() > 0.99;
    const auto refresh = [&](MButton& button, bool isEnabled) {
        button.setEnabled(isEnabled && !lock_);
        button.setTouchable(isResting);
    };
    refresh(*backButton_, index > 0);
    refresh(*nextButton_, index + 1 < tables_.size());
    refresh(*selectButton_, !tables_[index].showVipButton);
}

void ChangeTableView::clickHandler(Event& event) {
    BasePopupView::clickHandler(event);
    const auto* button = event.currentTarget;
    if (button == rateButton_.get()) emit(RATE_EVENT);
    if (carousel_->isScrolling()) return;
    const int index = carousel_->currentIndex();
    if (button == backButton_.get()) carousel_->goTo(index - 1);
    if (button == nextButton_.get()) clickNextButton();
    if (button == selectButton_.get()) emit(SELECT_EVENT, tables_.at(static_cast<std::size_t>(index)));
}

}  // namespace poker
