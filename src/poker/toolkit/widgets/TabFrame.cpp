/*
 * Builds a row of toggle buttons over the edge of a frame and keeps one of them selected.
 * addTabs() replaces the whole row and selects through setTabByIndex(), as a tap does by way of
 * onTab(), so the event is raised in one place. draw() then sets the tabs side by side.
 */
#include "poker/toolkit/widgets/TabFrame.h"

#include "poker/core/sound/Sounds.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr double TAB_TEXT_INDENT = 12;

void mirrorSkins(MButton& tab) {
    // The style has to be applied first, or there would be no skins to mirror.
    tab.applyStyle();
    using enum kit::ButtonState;
    for (const auto state : {UP, HOVER, DOWN, DISABLED})
        for (const bool selected : {false, true})
            if (auto* skin = dynamic_cast<display::Picture*>(tab.skin(state, selected).get()))
                skin->mirror(true, false);
}

}  // namespace

TabFrame::TabFrame(const TabFrameInfo& info)
    : info_(info), frame_(addSliced(*this, info.frameTextureId, display::Grid::nine(info.frameRect))) {}

void TabFrame::initialize() {
    setMeasuredSize(frame_->width(), frame_->height());
    if (tabs_.empty()) addTabs({"Tab 1"});
}

void TabFrame::addTabs(const std::vector<std::string>& labels, int selectedIndex) {
    // The list is emptied before the old tabs go, so nothing called meanwhile finds them in it.
    for (const auto& tab : std::exchange(tabs_, {})) tab->removeFromParent(true);
    // Forgets the old choice; otherwise the same index would count as unchanged and the new tab
    // would not be selected.
    selected_ = -1;
    for (const std::string& label : labels) {
        // A single tab counts as the first, not the final one. Of four labels, the last is reached
        // when three tabs stand: 3 + 1 == 4.
        const bool isFirst = tabs_.empty(), isFinal = useFinalTab && !isFirst && tabs_.size() + 1 == labels.size();
        const auto tab = ButtonFactory::create(on(this, &TabFrame::onTab), label,
                                               isFirst || isFinal ? info_.firstTabStyleName : info_.tabStyleName);
        tab->setTriggeredSoundId("");
        tab->setChangedSoundId("");
        if (isFinal) mirrorSkins(*tab);
        addChildAt(tab, tabs_.size());  // the frame covers their feet
        tabs_.push_back(tab);
    }
    invalidate();
    const auto added = tabs_;  // a listener may bring others
    setTabByIndex(selectedIndex);
    // Given only after the first selection, which thus does without these sounds.
    for (const auto& tab : added) tab->setChangedSoundId(Sounds::getRandomSoundIdForTab());
}

void TabFrame::setTabByIndex(int index) {
    // The negative check must come first, as at() would turn -1 into a huge index.
    if (index < 0 || at(index) >= tabs_.size() || index == selected_) return;
    selected_ = index;
    // Buttons and selected_ agree before the event goes out, so a listener can read either.
    for (std::size_t i = 0; i < tabs_.size(); ++i) tabs_[i]->setSelected(i == at(index));
    emit(kit::CHANGE, selectedTabLabel());
}

void TabFrame::onTab(Event& event) {
    const auto found = std::ranges::find(tabs_, event.currentTarget, &Ref<MButton>::get);
    if (isEnabled() && found != tabs_.end()) setTabByIndex(static_cast<int>(found - tabs_.begin()));
}

void TabFrame::setTabsStart(double x, double y) {
    start_ = {scaleValue(x), scaleValue(y)};
    invalidate();
}

void TabFrame::draw() {
    double x = start_.x;
    for (const auto& tab : tabs_) {
        tab->validate();
        // NaN marks a tab whose text has no limit yet. At a scale of 1, a tab 100 wide leaves 76
        // for the text, and the second validation lays it out within that.
        if (std::isnan(tab->mMaxWidth)) {  // the look has told how wide it is
            tab->mMaxWidth = tab->width() - 2 * scaleValue(TAB_TEXT_INDENT);
            tab->forgetBaseFormats();
            tab->invalidate();
            tab->validate();
        }
        setPosition(*tab, x, start_.y);
        x += tab->width() - info_.overlap;
    }
}

}  // namespace poker
