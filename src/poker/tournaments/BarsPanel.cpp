/*
 * Lays four rows of bar pictures over each other and shows as many of each as the counts ask for.
 * The plain setters move count and goal together, while the animated ones set only the goal and
 * let a shared timer bring the count there bar by bar. After each change show() works out the
 * visible pictures anew.
 */
#include "poker/tournaments/BarsPanel.h"

#include "poker/core/sound/Sounds.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr double STEP = 66;  // milliseconds from bar to bar

}  // namespace

BarsPanel::BarsPanel() {
    panel_ = addImage(*this, "popups/bracelet_tournaments_cabinet/bg_you_have_gold", {.x = -6, .y = -30});
    // Not kept, because these empty places stay visible; the rows added later cover them.
    addRow("bar_off");
    maybe_.pictures = addRow("bar_probability");
    have_.pictures = addRow("bar_you_have");
    new_.pictures = addRow("bar_new");
    countLabel_ = addLabel(*this, {}, "bracelet_tournaments_cabinet_bars_count_label", {.y = -27, .width = 137}, 137);
    setPanelVisible(false);
    setBarsCountVisible(false);
    reset();
}

std::vector<Ref<display::DisplayObject>> BarsPanel::addRow(std::string_view picture) {
    std::vector<Ref<display::DisplayObject>> row;
    for (int i = 0; i < BARS_FOR_BRACELET; ++i)
        row.push_back(addImage(*this, "popups/bracelet_tournaments_cabinet/" + std::string(picture), {.x = 50.0 * i}));
    return row;
}

void BarsPanel::reset() {
    animation_.cancel();
    // Cleared before setHaveBars(), whose show() reads these counts too.
    maybe_.count = maybe_.goal = new_.count = new_.goal = 0;
    setHaveBars(0);
}

void BarsPanel::setHaveBars(int count) {
    have_.count = count;
    countLabel_->setText(fill(Strings::getHaveBarsPlural(count), count));
    show();
}

void BarsPanel::setMaybeBars(int count) {
    maybe_.count = maybe_.goal = count;
    show();
}

void BarsPanel::setNewBars(int count) {
    new_.count = new_.goal = count;
    show();
}

void BarsPanel::show() {
    for (int i = 0; i < BARS_FOR_BRACELET; ++i) {
        const auto place = static_cast<std::size_t>(i);
        have_.pictures[place]->setVisible(i < have_.count);
        // With 4 owned, 3 possible and 2 new bars, the owned row shows 0 to 3, this one 0 to 6
        // with its first four covered, and the new one 4 and 5.
        maybe_.pictures[place]->setVisible(i < have_.count + maybe_.count);
        new_.pictures[place]->setVisible(i >= have_.count && i < have_.count + new_.count);
    }
}

void BarsPanel::startAnimation(Bars& bars, int count) {
    // With 7 owned bars a count of 5 becomes 3. The inner max() keeps the upper bound from falling
    // below 0, which std::clamp() does not allow.
    bars.goal = std::clamp(count, 0, std::max(0, BARS_FOR_BRACELET - have_.count));
    // A running timer already serves both rows, so a second start just joins it.
    if (!animation_.running()) animation_.every(STEP, on(this, &BarsPanel::animate));
}

void BarsPanel::animate() {
    // Both rows are stepped before either result is tested, so they move in the same tick.
    const bool maybeMoves = step(maybe_), newMoves = step(new_);
    // Reported in the tick that adds the last bar. A start whose goal is already reached reports
    // nothing.
    if (newMoves && new_.count == new_.goal) onNewBarsAnimationComplete(have_.count + new_.count);
    // The timer ends one tick after the last move: 3 bars take three ticks, and the fourth
    // cancels.
    if (!maybeMoves && !newMoves) animation_.cancel();
}

// The sounds rise with the number of bars.
bool BarsPanel::step(Bars& bars) {
    if (bars.count == bars.goal) return false;
    bars.count += bars.count < bars.goal ? 1 : -1;
    show();
    // The first bar takes sound 0. Going down from 3 to 2 plays sound 1, and reaching 0 has none.
    if (bars.count > 0)
        bubble(BARS_PANEL_EVENT_SOUND,
               std::string(Sounds::GOLD_BLOCKS_RATE_SOUNDS[static_cast<std::size_t>(bars.count - 1)]));
    return true;
}

void BarsPanel::dispose() {
    // The timer calls back into this panel, so it must stop before the panel is taken apart.
    animation_.cancel();
    Container::dispose();
}

}  // namespace poker
