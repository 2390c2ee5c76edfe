/*
 * Turns a list of tabs into a row of buttons and keeps one index in step with them. Before
 * initialization setTabs only stores the list; afterwards it rebuilds the buttons at once. A
 * triggered button is looked up in buttons_, and its position goes to setSelectedIndex, which
 * emits CHANGE.
 */
#include "platform/kit/TabBar.h"

namespace kit {

void TabBar::setTabs(std::vector<Tab> tabs) {
    tabs_ = std::move(tabs);
    selected_ = tabs_.empty() ? -1 : 0;
    if (isInitialized()) rebuild();
}

// The names are read while buttons are built, so names given later wait for the next rebuild.
void TabBar::setTabNames(std::string_view name, std::string_view first, std::string_view last) {
    name_ = name, firstName_ = first.empty() ? name : first, lastName_ = last.empty() ? name : last;
}

void TabBar::setGap(double gap) {
    gap_ = gap;
    invalidate(SIZE);
}

void TabBar::setSelectedIndex(int index) {
    if (index == selected_) return;
    selected_ = index;
    // The buttons change before the event, so listeners find them up to date. An index without a
    // button, such as -1, leaves them all unselected.
    showSelected();
    emit(CHANGE);
}

void TabBar::rebuild() {
    for (const auto& button : std::exchange(buttons_, {})) button->removeFromParent(true);
    for (std::size_t i = 0; i < tabs_.size(); ++i) {
        const Ref<Button> button = makeTab();
        // Three tabs get the first, the middle and the last name; a single tab counts as the
        // first.
        button->addStyleName(i == 0 ? firstName_ : i + 1 == tabs_.size() ? lastName_ : name_);
        button->setLabel(tabs_[i].label);
        if (tabs_[i].icon) button->setIcon(tabs_[i].icon);
        if (tabs_[i].selectedIcon) button->setIcon(tabs_[i].selectedIcon, ButtonState::UP, true);
        button->addEventListener(TRIGGERED, on(this, &TabBar::onTab));
        buttons_.push_back(button);
        addChild(button);
    }
    showSelected();
    invalidate(DATA);
}

void TabBar::showSelected() {
    for (std::size_t i = 0; i < buttons_.size(); ++i) buttons_[i]->setSelected(static_cast<int>(i) == selected_);
}

void TabBar::onTab(Event& event) {
    const auto found =
        std::ranges::find(buttons_, event.target, [](const auto& button) -> Object* { return button.get(); });
    if (found != buttons_.end()) setSelectedIndex(static_cast<int>(found - buttons_.begin()));
}

void TabBar::draw() {
    const Layout row{.kind = Layout::HORIZONTAL, .gap = gap_};
    const display::Point size = row.arrange(*this, explicitWidth(), explicitHeight());
    setMeasuredSize(size.x, size.y);
}

}  // namespace kit
