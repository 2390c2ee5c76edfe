/*
 * Shows a box that can be tapped and later fades over to its content. init() stacks the closed
 * picture, four hidden open ones and a button. A tap marks the box and bubbles SELECT;
 * showResults() then picks the open picture by that mark and by the discount, and writes the
 * numbers on it.
 */
#include "poker/events/boxes/ChristmasChooseItem.h"

#include "platform/base/Texts.h"
#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/toolkit/format/Numbers.h"

namespace poker {

namespace {

constexpr double TURN_TIME = 1, VALUE_Y = 2, WORD_Y = 27, DISCOUNT_Y = 158, SLANT = -30;
constexpr PictureBox BOX{.x = 0, .y = 0, .width = ChristmasChooseItem::WIDTH, .height = ChristmasChooseItem::HEIGHT};

// Twice as wide as the box, so that any number fits. It turns round its middle.
void addResult(display::Container& box, std::string_view text, const std::string& style, double y, double degrees = 0) {
    const double width = scaleValue(2 * ChristmasChooseItem::WIDTH);
    const auto label = LabelFactory::createMLabel(text, style);
    label->setWidth(width);
    // The height is known only after this, and the pivot and position below need it.
    label->validate();
    label->setPivotX(width / 2);
    label->setPivotY(label->height() / 2);
    label->setRotation(gradeToRadians(degrees));
    // The label is 460 wide before scaling and its pivot is at 230. Placed at a quarter of the
    // width, 115, its middle meets that of the box, which is 230 wide.
    setPosition(*label, width / 4, scaleValue(y) + label->height() / 2);
    box.addChild(label);
}

}  // namespace

void ChristmasChooseItem::init() {
    closed_ = addEventPicture(*this, BOX, eventPictureUrl("winning_image_choose"));
    closed_->load();
    // showResults() counts on this order: taken boxes before the others, and in each pair the one
    // with a discount first.
    for (const auto name : {"winning_image_win", "winning_image_win_without_discount", "winning_image_lose",
                            "winning_image_lose_without_discount"}) {
        open_.push_back(addEventPicture(*this, BOX, eventPictureUrl(name)));
        open_.back()->image()->setVisible(false);
        open_.back()->load();
    }
    // Added last, so that it lies over the pictures and receives the tap.
    button_ = addButton(*this, on(this, &ChristmasChooseItem::onTap), "", "CHOOSE_ITEM_BUTTON_STYLE", BOX);
    Container::init();
}

void ChristmasChooseItem::onTap() {
    // Set before the event bubbles, so that listeners already find the box selected.
    selected_ = true;
    lock();
    bubble(SELECT);
}

void ChristmasChooseItem::showResults(const ChristmasDailyEventBoxResultItemVO& content) {
    // NaN stands for a box without a discount.
    const bool hasDiscount = !std::isnan(content.discount);
    const std::string style = selected_ ? "SELECTED_" : "UNSELECTED_";
    const auto result = make<display::Container>();
    // A box that was not taken and has no discount gives 2 + 1 = 3, the last picture.
    const auto& picture = open_[(selected_ ? 0 : 2) + (hasDiscount ? 0 : 1)]->image();
    picture->setVisible(true);
    // Moves the picture from the box into the result, so that it fades in together with the
    // labels.
    result->addChild(picture);
    addResult(*result, numberToString(content.chips), style + "CHIPS_VALUE_LABEL_STYLE", VALUE_Y);
    // The word is asked for 1000 whatever the number of chips, so it has the same form on each
    // box.
    addResult(*result, base::upperCase(Strings::getPluralString("chips_plural", 1000)), style + "CHIPS_LABEL_STYLE",
              WORD_Y);
    if (hasDiscount)
        addResult(*result, "+" + numberToString(content.discount) + "%", style + "DISCOUNT_LABEL_STYLE", DISCOUNT_Y,
                  SLANT);
    addChild(result);
    result->setAlpha(0);
    motion::animate(closed_->image(), TURN_TIME, "easeIn").to(display::ALPHA, 0);
    motion::animate(result, TURN_TIME, "easeIn").to(display::ALPHA, 1);
}

}  // namespace poker
