/*
 * Draws the popup for choosing a sit-and-go: a panel with the prizes, the stake, the slider, the
 * seats toggle and the button. It decides nothing itself; its mediator listens to the public
 * controls and hands over values through the show methods. The prize panel holds a row of two
 * places and a row of three, and shows one of them at a time. Positions are given in design units
 * and go through scaleValue() where sizes of controls are mixed in.
 */
#include "poker/tournaments/settings/TournamentSettingsView.h"

#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

// The cells of one kind of tournament, in design units. Titles and amounts are centred on their points.
struct PlacesLook {
    std::string_view picture;
    // The title and amount points are measured from the left edge of a cell, and cell i begins at
    // i * width.
    double count, width, titleX, amountX, titleWidth, titleScale;
    bool isOneLine;
};

namespace {
constexpr PlacesLook TWO_PLACES{"popups/tournaments-settings/2-places", 2, 369, 96, 278, 140, 26 / 22.0, true};
constexpr PlacesLook THREE_PLACES{"popups/tournaments-settings/3-places", 3, 246, 50, 171, 70, 20 / 22.0, false};
constexpr std::string_view PLACES[] = {"sit_n_go_1st", "sit_n_go_2nd", "sit_n_go_3rd"};
constexpr double MIDDLE = 37;

// Validates first, as the size of a label is needed to find its corner. Half the size is cut to a
// whole number: a width of 51 moves the control 25 to the left of x.
void centreOn(kit::Control& control, double x, double y) {
    control.validate();
    setPosition(control, scaleValue(x) - std::trunc(control.width() / 2),
                scaleValue(y) - std::trunc(control.height() / 2));
}

}  // namespace

// One row of prize cells over its picture. The amount labels are created in initialize(), in the
// order of the places, so amount i belongs to cell i.
class Places : public kit::Control {
public:
    explicit Places(const PlacesLook& look) : look_(look) {}

    void setAmounts(const std::vector<std::string>& amounts) {
        for (std::size_t i = 0; i < amounts_.size(); ++i) {
            // Cells without an amount are emptied, so nothing stays from the stake shown before.
            // Surplus amounts are ignored.
            amounts_[i]->setText(i < amounts.size() ? amounts[i] : "");
            // Centred anew on each call, because the width changes with the text.
            centreOn(*amounts_[i], static_cast<double>(i) * look_.width + look_.amountX, MIDDLE);
        }
    }

protected:
    void initialize() override {
        addImage(*this, look_.picture, {.x = 5, .y = 5});
        for (int i = 0; i < look_.count; ++i) addPlace(i * look_.width, Strings::getString(PLACES[i]));
    }

private:
    void addPlace(double x, std::string name) {
        // The wide cells have room for the title on one line, so its first line break becomes a
        // space. The narrow cells keep the break.
        if (const auto lineBreak = name.find('\n'); look_.isOneLine && lineBreak != std::string::npos)
            name[lineBreak] = ' ';
        const auto title = LabelFactory::createMLabel(name, "tournaments-settings-place-title-label-style");
        // The style has to be applied before its format is read, since the size to be scaled comes
        // from it.
        title->applyStyle();
        text::TextFormat format = *title->properties().format;
        format.size *= look_.titleScale;
        title->setFormat(format);
        // Set before centring, because the limit can change the label's size.
        title->mMaxWidth = scaleValue(look_.titleWidth);
        centreOn(*title, x + look_.titleX, MIDDLE);
        addChild(title);
        amounts_.push_back(LabelFactory::createMLabel({}, "tournaments-settings-place-amount-label-style"));
        addChild(amounts_.back());
    }

    // Just a reference, so the look must outlive the control. Both looks are constants that last
    // as long as the program.
    const PlacesLook& look_;
    std::vector<Ref<MLabel>> amounts_;
};

// Builds both rows at the start and switches between them by visibility, so moving the slider
// creates no new controls.
class TournamentSettingsView::PrizesInfo : public kit::Control {
public:
    void init() override {
        const auto panel = addImage(*this, "popups/tournaments-settings/panel");
        // Takes its size from the panel picture, which lets the popup centre it whichever row is
        // visible.
        setMeasuredSize(panel->width(), panel->height());
        for (const auto& places : {two_, three_}) {
            places->setVisible(false);
            addChild(places);
        }
        Control::init();
    }
    void show(const std::vector<std::string>& amounts, bool isTwoPlaces) {
        two_->setVisible(isTwoPlaces);
        three_->setVisible(!isTwoPlaces);
        const auto& places = isTwoPlaces ? two_ : three_;
        // The row must have its labels before setAmounts() runs, as that loops over the existing
        // labels and would write nothing to a row without them.
        places->validate();
        places->setAmounts(amounts);
    }

private:
    const Ref<Places> two_ = make<Places>(TWO_PLACES), three_ = make<Places>(THREE_PLACES);
};

TournamentSettingsView::TournamentSettingsView()
    : BasePopupView(false),
      playersToggle(make<PreferenceToggle>(Strings::getUpperCaseString("user_table_preferences_players"), "5", "9", 5,
                                           9, "tournaments-settings-title-label",
                                           "tournaments-settings-left-button-style",
                                           "tournaments-settings-right-button-style")),
      actionBtn(ButtonFactory::create(emitting(kit::TRIGGERED), {}, "BUTTON_YELLOW_386_136_STYLE")),
      prizesInfo_(make<PrizesInfo>()),
      stakeHeader_(LabelFactory::createMLabel(Strings::getString("sit_n_go_buyin_and_fee"),
                                              "tournaments-settings-buyin-and-rake-label-style")),
      stake_(LabelFactory::createMLabel({}, "tournaments-settings-buyin-and-rake-value-label-style")) {
    // The limits for both labels are 10 units below the widths of their columns, 360 and 330.
    stakeHeader_->mMaxWidth = scaleValue(350);
    stake_->mMaxWidth = scaleValue(320);
}

void TournamentSettingsView::initialize() {
    initBg("popups/_stuff/style5/popup_background");
    initRoundCloseButton({5, -4});
    contentLayer_->addChild(prizesInfo_);
    // The columns adjoin: the header begins at 70 and is 360 wide, so the stake begins at 430.
    addPiece(*contentLayer_, stakeHeader_, {.x = 70, .width = 360});
    addPiece(*contentLayer_, stake_, {.x = 430, .width = 330});
    contentLayer_->addChild(sliderGroup);
    contentLayer_->addChild(playersToggle);
    addPiece(*contentLayer_, actionBtn, {.width = 386});
    hideDuringAnimation();
}

void TournamentSettingsView::draw() {
    BasePopupView::draw();
    for (const auto& [part, y] : std::initializer_list<std::pair<Ref<kit::Control>, double>>{
             {prizesInfo_, 46}, {sliderGroup, 214}, {playersToggle, 290}, {actionBtn, 405}}) {
        centre(*part, width(), y);
    }
    for (const auto& label : {stakeHeader_, stake_}) {
        label->validate();
        label->setY(scaleValue(115 + 72 / 2) - std::trunc(label->height() / 2));
    }
}

void TournamentSettingsView::showStake(double buyin, double fee) {
    // Both numbers are formatted in one call, and the texts come back in the order buy-in, fee.
    const auto numbers = numbersToOneSmartFormat({buyin, fee}, 9);
    stake_->setText(fill("{0} + {1}", numbers[0], numbers[1]));
}

void TournamentSettingsView::showPrizes(const std::vector<double>& amounts, bool isTwoPlaces) {
    prizesInfo_->show(numbersToOneSmartFormat(amounts, 7), isTwoPlaces);
}

void TournamentSettingsView::showAction(bool isCovered) {
    // The same button serves both cases. What a tap does is decided by the mediator, from the same
    // condition as this label.
    actionBtn->setLabel(Strings::getString(isCovered ? "sit_n_go_play" : "sit_n_go_buy_chips"));
}

}  // namespace poker
