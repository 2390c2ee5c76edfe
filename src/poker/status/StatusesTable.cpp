/*
 * Draws a table with a column for each status and a row for each benefit. init() builds what
 * stays: backgrounds, head, row titles and hint buttons. fillTable() clears and rebuilds cells_
 * alone, so it can run again whenever the points change. The index of a benefit ties together its
 * row, its string keys, its hint and its id in analytics.
 */
#include "poker/status/StatusesTable.h"

#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"
#include "poker/tracking/Tracker.h"

namespace poker {

namespace {

// Sizes are unscaled. The time is in milliseconds: a hint stays for six seconds.
constexpr double TITLES_WIDTH = 220, COLUMN_WIDTH = 109, ROW_HEIGHT = 36, HINT_TIME = 6000;

// The third status, index 2, starts at 220 + 2 * 109 = 438.
double columnX(std::size_t status) { return TITLES_WIDTH + COLUMN_WIDTH * static_cast<double>(status); }
double rowY(std::size_t row) { return ROW_HEIGHT * static_cast<double>(row); }  // 0: the head

std::string ticketOf(const SimpleStatusData& status) { return status.ticket; }
std::string nameOf(const SimpleStatusData& status) { return Strings::getString(StatusCardType::nameKey(status.id)); }

// The text may come from a member function or a free one; std::function calls either with the
// tier's data.
struct Benefit {
    std::string_view id;  // in analytics
    std::function<std::string(const SimpleStatusData&)> text;
    // False puts a dash in the first column in place of the text.
    bool isForBronze = true;
    std::string_view style = "LABEL_MULLER_BOLD_19_FFFFFF_CENTER";
};
// The order is that of the rows and also numbers the string keys, so an entry that moves takes
// over the title and hint texts of its new place.
const Benefit BENEFITS[] = {
    {"chips_package", &SimpleStatusData::getChipsMultString, false},
    {"status_points", &SimpleStatusData::getPointsMultString},
    {"free_spins", &SimpleStatusData::getSpinsMultString},
    {"free_golden_skip", ticketOf, false},
    {"support", nameOf, true, "LABEL_MULLER_BOLD_18_FFFFFF_CENTER"},
};

// Keys count from 1: the kind "HINT_" with benefit 0 gives STATUS_INFO_BONUS_HINT_1_TEXT, an empty
// kind STATUS_INFO_BONUS_1_TEXT.
std::string textKey(std::string_view kind, std::size_t benefit) {
    return "STATUS_INFO_BONUS_" + std::string(kind) + std::to_string(benefit + 1) + "_TEXT";
}

template <class T> void centreInRow(const Ref<T>& cell, std::size_t row) {
    centreInHeight(*cell, scaleValue(ROW_HEIGHT), scaleValue(rowY(row)));
}

}  // namespace

void StatusesTable::init() {
    const auto& levels = StatusCardType::TYPES_LIST;
    addImage(*this, "popups/status-info/table/table-bg-part1", {.width = TITLES_WIDTH});
    // Four columns wide, from 220 to 656, which is where the last strip begins when there are five
    // statuses.
    addImage(*this, "popups/status-info/table/table-bg-part2", {.x = columnX(0), .width = 4 * COLUMN_WIDTH});
    addPiece(*this, ImageFactory::createByTextureId("popups/status-info/table/table-bg-part1", true),
             {.x = columnX(levels.size() - 1), .width = COLUMN_WIDTH});
    addHead();
    addChild(cells_);
    addBenefits();
    Container::init();
}

void StatusesTable::addHead() {
    centreInRow(addLabel(*this, Strings::getString("STATUS_INFO_BONUSES_TEXT"), "LABEL_MULLER_BOLD_17_FFFFFF_LEFT",
                         {.x = 12}, 196),
                0);
    for (std::size_t i = 0; i < StatusCardType::TYPES_LIST.size(); ++i) {
        const std::string id(StatusCardType::TYPES_LIST[i]);
        centreInRow(addImage(*this, "popups/status-info/table/label-" + id + "-bg", {.x = columnX(i) + 4}), 0);
        centreInRow(addLabel(*this, Strings::getUpperCaseString(StatusCardType::nameKey(id)),
                             "LABEL_MULLER_EXTRA_BOLD_12_FFFFFF_CENTER", {.x = columnX(i), .width = COLUMN_WIDTH}, 92),
                    0);
    }
}

void StatusesTable::addBenefits() {
    for (std::size_t i = 0; i < std::size(BENEFITS); ++i) {
        centreInRow(
            addLabel(*this, Strings::getString(textKey("", i)), "LABEL_MULLER_BOLD_17_FDA802_LEFT", {.x = 12}, 158),
            i + 1);
        centreInRow(
            addButton(*this, on(this, &StatusesTable::showHint).with(i), "", "STATUSES_TABLE_HINT_BUTTON", {.x = 176}),
            i + 1);
    }
}

void StatusesTable::fillTable(const StatusInfoViewData& status) {
    // The frame is a child of cells_ too, so it goes with the old texts and is placed anew below.
    cells_->removeChildren(true);
    for (std::size_t level = 0; level < status.simpleStatusDataList.size(); ++level)
        for (std::size_t row = 0; row < std::size(BENEFITS); ++row) {
            const Benefit& benefit = BENEFITS[row];
            const bool isGiven = benefit.isForBronze || level > 0;
            centreInRow(addLabel(*cells_, isGiven ? benefit.text(status.simpleStatusDataList[level]) : "-",
                                 benefit.style, {.x = columnX(level), .width = COLUMN_WIDTH}, 97),
                        row + 1);
        }
    // currentStatusIndex() gives 0 below the first tier as well; without this check the frame
    // would stand round a column the player has not reached.
    if (status.currentStatus.empty()) return;
    const std::size_t own = status.currentStatusIndex();
    const bool isLast = own + 1 == StatusCardType::TYPES_LIST.size();
    // The frame begins 14 before the column and ends 13 past it, or 10 past it at the last one.
    addSliced(*cells_, "popups/status-info/table/selector", display::Grid::three(19, 2),
              {.x = columnX(own) - 14, .y = -12, .width = isLast ? 133 : 136});
}

void StatusesTable::showHint(Event& event, std::size_t benefit) {
    // One hint at a time: the one before closes first.
    if (hint_) hint_->close();
    const auto text =
        LabelFactory::createMLabel(Strings::getString(textKey("HINT_", benefit)), "LABEL_MULLER_BOLD_16_140C1E_LEFT");
    text->mMaxWidth = scaleValue(380);
    hint_ =
        kit::Callout::show(text, self(static_cast<MButton*>(event.currentTarget)), {kit::Direction::RIGHT}, false, [] {
            const auto balloon = make<kit::Callout>();
            balloon->addStyleName("STATUS_HINT_BALLOON");
            return balloon;
        });
    hint_->setAlpha(0);
    motion::animate(hint_, 0.2).to(display::ALPHA, 1);
    // Bound to this very callout and not to whatever hint_ holds later, so an old timer does not
    // cut short a newer hint.
    loop::after(HINT_TIME, on(hint_.get(), &kit::Callout::close).with(true));
    Tracker::track("status_info_popup_info_btn_click", {},
                   Value::map({{"status_opening_place", openingReason_}, {"clicked_info_btn", BENEFITS[benefit].id}}));
}

}  // namespace poker
