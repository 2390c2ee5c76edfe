/*
 * Fills a tiled list with a cell for each day of the daily bonus and marks the days up to the
 * current step. setBonus() turns the bonus into records and puts them into days_, which
 * initialize() gives to the list; days_ exists from the start, so a bonus may come before the list
 * is built. A cell creates its layers once, fills them from its record in update(), and moves
 * itself in onPlaced() if its row is not full.
 */
#include "poker/inbox/InboxDailyBonusTabView.h"

#include "platform/base/Texts.h"
#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

std::string textureOf(const Text& imageId) {
    static constexpr std::pair<std::string_view, std::string_view> NAMES[] = {
        {"normal", "bg_normalday"}, {"bonus", "bg_bonusday"}, {"spins", "slot"},    {"vip", "vip"},
        {"chips1", "chips1"},       {"chips2", "chips2"},     {"chips3", "chips3"}, {"chips4", "chips4"}};
    // "spins" leads to the texture "slot"; an unknown id, or none at all, falls back to the
    // picture of a normal day.
    const auto name =
        std::ranges::find(NAMES, imageId.value_or(""), &std::pair<std::string_view, std::string_view>::first);
    return "popups/inbox/daily-bonus/" + std::string(name == std::end(NAMES) ? "bg_normalday" : name->second);
}

constexpr int DAYS_IN_ROW = 4;
constexpr double GAP = 16;

}  // namespace

void InboxDailyBonusListItem::initialize() {
    setMeasuredSize(scaleValue(WIDTH), scaleValue(HEIGHT));
    const auto addLayer = [this](std::string_view name, const PictureBox& box = {}) {
        return addImage(*this, "popups/inbox/daily-bonus/" + std::string(name), box);
    };
    const auto addText = [this](std::string_view style, double y) {
        return addLabel(*this, "", style, {.x = 0, .y = y, .width = WIDTH}, WIDTH - 16);
    };
    picture_ = addLayer("bg_normalday");
    step_ = addText("LABEL_HELVETICA_NEUE_BOLD_FONT_14_FFECE2_CENTER", 8);
    // This label and the next share one place. showReward() fills at most one of them and empties
    // the other.
    chips_ = addText("LABEL_HELVETICA_NEUE_BOLD_FONT_14_FFFFFF_CENTER", 141);
    other_ = addText("LABEL_HELVETICA_NEUE_BOLD_FONT_15_FFF881_CENTER", 141);
    // Added after the picture and the texts so that it darkens them, while the check and the
    // stroke, added later, lie over it.
    shadow_ = addLayer("shadow");
    check_ = addLayer("cheked_arrow", {.x = 44, .y = 60});
    stroke_ = addLayer("stroke");
}

void InboxDailyBonusListItem::update() {
    const auto day = data().as<InboxDailyBonusVO>();
    const DailyBonusConfigItemVO& item = *day.dailyBonusConfigItemVO;
    step_->setText(std::to_string(item.step));
    picture_->setTexture(inject<AssetsProxy>()->getTexture(textureOf(item.imageId)));
    showReward(item);
    // With currentStep 3, days 1 to 3 get the shadow and the check, and day 3 gets the stroke as
    // well.
    stroke_->setVisible(day.currentStep == item.step);
    for (const auto& mark : {shadow_, check_}) {
        mark->setVisible(day.currentStep >= item.step);
        // An earlier update may have left a fade running on this cell. It has to go before the
        // alpha is set, or it would go on changing it.
        motion::mainClock().removeTweens(mark);
        mark->setAlpha(day.needAnimation ? 0 : 1);
        if (day.needAnimation) motion::animate(mark, 1).delay(1).to(display::ALPHA, 1);
    }
}

// A last row that is not full stands in the middle.
void InboxDailyBonusListItem::onPlaced() {
    // Ten days leave a rest of 2, so the cells at index 8 and 9 move right by (4 - 2) * (148 + 16)
    // / 2 = 164 design units. The shift is added to the x that the cell has now, so it has to
    // follow a fresh placing; twice on the same x would move the cell twice.
    const int days = owner()->dataProvider()->length(), rest = days % DAYS_IN_ROW;
    if (rest > 0 && index() >= days - rest) setX(x() + (DAYS_IN_ROW - rest) * scaleValue(WIDTH + GAP) / 2);
}

void InboxDailyBonusListItem::showReward(const DailyBonusConfigItemVO& item) {
    // Seven spins become "+7 " and the plural word in capitals. A product other than chips, spins
    // and vip leaves both labels empty.
    const std::string number = "+" + numberToSmartFormat(item.amount) + " ";
    chips_->setText(item.product == "chips" ? numberToSmartFormat(item.amount, 11) : "");
    std::string word;
    if (item.product == "spins") word = Strings::getSpinsPlural(item.amount);
    if (item.product == "vip") word = Strings::getDayPlural(item.amount, false);
    other_->setText(word.empty() ? "" : number + base::upperCase(word));
}

void InboxDailyBonusTabView::initialize() {
    setMeasuredSize(scaleValue(796), scaleValue(462));
    addLabel(*this, Strings::getString("inbox_daily_bonus_title"), "LABEL_HELVETICA_7_BOLD_FONT_36_fff881_CENTER",
             {.x = 0, .y = 10, .width = 796}, 740);
    const auto list = makeList([] { return make<InboxDailyBonusListItem>(); }, kit::BarDisplay::FLOATING);
    list->setLayout({.kind = kit::Layout::TILED_ROWS, .gap = scaleValue(GAP)});
    list->setDataProvider(days_);
    // The width is 4 * (148 + 16) = 656: room for four cells with their three gaps, 640 in all,
    // but not for a fifth.
    addPiece(*this, list,
             {.x = 78, .y = 62, .width = DAYS_IN_ROW * (InboxDailyBonusListItem::WIDTH + GAP), .height = 358});
    centre(*addPiece(*this, LabelFactory::create(Strings::getString("inbox_daily_reward_footer_text"),
                                                 "inbox_daily_reward_footer_text")),
           width(), 432);
}

void InboxDailyBonusTabView::setBonus(const DailyBonusVO& bonus, bool needAnimation) {
    std::vector<Any> days;
    // The animation is asked for on the current step alone; the days before it show their marks at
    // once.
    for (const auto& item : bonus.config)
        days.emplace_back(InboxDailyBonusVO{item, bonus.step, needAnimation && item->step == bonus.step});
    days_->replace(days);
}

}  // namespace poker
