#include "poker/events/simple/DailyEventView.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

constexpr std::string_view CAPTION = "LABEL_MULLER_EXTRA_BOLD_22_FDA802_LEFT",
                           VALUE = "LABEL_MULLER_EXTRA_BOLD_22_FFFFFF_LEFT",
                           ACTIVE = "LABEL_MULLER_EXTRA_BOLD_22_55E200_LEFT",
                           NOT_ACTIVE = "LABEL_MULLER_EXTRA_BOLD_22_E82C0C_LEFT";
constexpr double BUTTON_WIDTH = 220, BUTTON_Y = 484, GAP = 20;

const ChoiceLook CARDS{225,
                       223,
                       {{"choose_no_1", 0, 18, "0"},
                        {"choose_false_1", 0, 18, "2"},
                        {"choose_true_1", 0, 18, "1"},
                        {"choose_no_2", 245, 18, "0"},
                        {"choose_false_2", 245, 18, "1"},
                        {"choose_true_2", 245, 18, "2"}},
                       {{{7, 18, 210, 223}, {252, 18, 210, 223}}}};
const ChoiceLook MATCH{470,
                       211,
                       {{"choose_no", 0, 24, "0"}, {"choose_1", 0, 24, "1"}, {"choose_2", 0, 24, "2"}},
                       {{{20, 44, 185, 170}, {265, 44, 185, 170}}}};

// Four of them fit into a line in every language.
Ref<MLabel> addTo(kit::LayoutGroup& line, std::string_view text, std::string_view style) {
    const auto label = LabelFactory::createMLabel(text, style);
    label->mMaxWidth = scaleValue(160);
    line.addChild(label);
    return label;
}

}  // namespace

const DailyEventLook DEFAULT_LOOK{false, true, CARDS}, BURST_LOOK{true, true, CARDS},
    EURO_2016_LOOK{false, false, MATCH};

void DailyEventView::build() {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    if (event && event->displayChose) {
        choice_ = make<EventChoice>(look_.choice);
        setPosition(*choice_, scaleValue(115), scaleValue(196));
        contentLayer_->addChild(choice_);
    }
    if (event && event->displayShips) addPrizePool();
    addState();
    addButtons();
    update();
}

Ref<kit::LayoutGroup> DailyEventView::addLine(double y) {
    const auto line = make<kit::LayoutGroup>();
    line->setLayout({.kind = kit::Layout::HORIZONTAL, .gap = scaleValue(8)});
    line->setY(scaleValue(y));
    contentLayer_->addChild(line);
    lines_.push_back(line);
    return line;
}

void DailyEventView::addPrizePool() {
    const auto line = addLine(look_.hasBigCountdown ? 446 : 22);
    line->addChild(LabelFactory::createMLabel(Strings::getString("PRIZE_POOL"), CAPTION));
    const std::string chips = numberToString(dataModel_->dailyEventVO()->displayShipsAmount);
    line->addChild(LabelFactory::createMLabel(fill(Strings::getString("PRIZE_POOL_CHIPS"), chips), VALUE));
}

void DailyEventView::addState() {
    if (look_.hasBigCountdown) {
        const auto time = LabelFactory::createMLabel("", "LABEL_MULLER_EXTRA_BOLD_50_FFFFFF_LEFT");
        addLine(10)->addChild(time);
        return countDownOn(time, "ms");
    }
    const auto line = addLine(446);
    addTo(*line, Strings::getString("daily_event_time_left"), CAPTION);
    const auto time = addTo(*line, "", VALUE);
    addTo(*line, Strings::getString("daily_event_status"), CAPTION);
    state_ = addTo(*line, "", {});
    countDownOn(time);
}

void DailyEventView::addButtons() {
    constexpr std::string_view GREEN = "BasePurpleStylePopupView.GREEN_H55PX_BUTTON_STYLE",
                               PURPLE = "BasePurpleStylePopupView.PURPLE_H55PX_BUTTON_STYLE";
    for (const auto& button : {yesButton, noButton}) button->mMaxWidth = scaleValue(BUTTON_WIDTH - 20);
    ButtonFactory::prepare(yesButton, {}, Strings::getString("daily_event_buy_chips"), GREEN);
    ButtonFactory::prepare(noButton, {}, Strings::getString("daily_event_lobby"), PURPLE);
    std::vector<Ref<MButton>> buttons{yesButton};
    if (look_.hasLobbyButton) buttons.push_back(noButton);
    const double count = static_cast<double>(buttons.size());
    double x = (700 - count * BUTTON_WIDTH - (count - 1) * GAP) / 2;
    for (const auto& button : buttons) {
        place(*button, {.x = std::exchange(x, x + BUTTON_WIDTH + GAP), .y = BUTTON_Y, .width = BUTTON_WIDTH});
        contentLayer_->addChild(button);
    }
}

void DailyEventView::drawPopup() {
    EventPopupView::drawPopup();
    for (const auto& line : lines_) {
        line->validate();
        line->setX(std::trunc((width() - line->width()) / 2));
    }
}

// An event with states has a picture for each choice, unless the choice stands on it.
std::string DailyEventView::backgroundName() const {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    const bool hasOwn = event->hasState && !event->displayChose;
    return "event_popup_bg" + (hasOwn ? event->choose.value_or("") : "");
}

void DailyEventView::update() {
    const Ref<const DailyEventVO> event = dataModel_->dailyEventVO;
    if (choice_ && event) choice_->show(event->choose.value_or(""));
    if (state_) {
        const bool isActive = system_->state() == IDailyEventsSystem::ENABLE;
        state_->setStyleName(isActive ? ACTIVE : NOT_ACTIVE);
        state_->setText(Strings::getString(isActive ? "daily_event_enable" : "daily_event_disable"));
    }
    invalidate();
}

}  // namespace poker
