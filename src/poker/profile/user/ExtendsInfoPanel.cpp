/*
 * Stacks three pages in one place and shows the one that matches the selected tab of the strip
 * above them. A page's index ties everything together: the order of the addTab calls, of NAMES and
 * of the cases in addShape has to stay the same. When the strip reports a change, onTab first
 * switches the pages and then bubbles the tab's name up to whoever listens on the profile view.
 */
#include "poker/profile/user/ExtendsInfoPanel.h"

#include "poker/profile/user/InfoTabView.h"
#include "poker/profile/user/StatusesTabView.h"
#include "poker/profile/user/UserProfileControlEventType.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

namespace {

constexpr std::string_view NAMES[] = {"PROFILE_STATISTICS", "PROFILE_BRACELETS", "PROFILE_STATUS"};
constexpr std::string_view FRAME = "popups/user-profile/extension-info/tabs/tab-frame",
                           LINE = "popups/user-profile/extension-info/tabs/tab-frame-line",
                           LEFT_TAB = "popups/user-profile/extension-info/tabs/left-selected-tab",
                           CENTRE_TAB = "popups/user-profile/extension-info/tabs/center-selected-tab";

// The selected tab opens into the page below it; a line closes the page under the others.
void addShape(display::Container& page, std::size_t index) {
    // The line pieces reach slightly under the selected tab so that no gap shows. With index 1 the
    // tab spans 165 to 338, and the lines span 2 to 167 and 336 to 501, an overlap of 2 at both
    // sides.
    const auto addLine = [&](double x, double width) {
        addSliced(page, LINE, display::Grid::three(1, 1), {.x = x, .y = 55, .width = width});
    };
    const auto addOuter = [&](double x) {
        return addSliced(page, LEFT_TAB, display::Grid::three(5, 5), {.x = x, .y = 2, .width = 169});
    };
    if (index == 0) {
        addOuter(2);
        addLine(170, 331);
    } else if (index == 1) {
        addSliced(page, CENTRE_TAB, display::Grid::three(9, 3), {.x = 165, .y = 2, .width = 173});
        addLine(2, 165);
        addLine(336, 165);
    } else {
        // The right tab is the left one flipped horizontally, so both share a texture.
        addOuter(332)->mirror(true, false);
        addLine(2, 331);
    }
}

}  // namespace

void ExtendsInfoPanel::initialize() {
    addTab(make<InfoTabView>(profile_));
    addTab(tournaments_);
    addTab(make<StatusesTabView>(profile_));

    strip_ = make<TabFrame>(TabFrameInfo{.frameTextureId = FRAME,
                                         .frameRect = {6, 6, 10, 10},
                                         .firstTabStyleName = "ExtendsInfoPanel.TAB_FRAME_FIRST_TAB_STYLE",
                                         .tabStyleName = "ExtendsInfoPanel.TAB_FRAME_TAB_STYLE",
                                         .overlap = 2});
    strip_->setFrame({.x = -3, .y = -3, .width = 509, .height = 449});
    strip_->setWidth(scaleValue(503)), strip_->setHeight(scaleValue(56));  // the page takes its own touches
    strip_->useFinalTab = true;
    std::vector<std::string> names;
    for (const std::string_view name : NAMES) names.push_back(Strings::getString(name));
    strip_->addTabs(names);
    strip_->addEventListener(kit::CHANGE, on(this, &ExtendsInfoPanel::onTab));
    addChild(strip_);
    showTab();
}

void ExtendsInfoPanel::addTab(const Ref<kit::Control>& content) {
    const auto page = addPiece(*this, make<display::Container>());
    // The size is read before the page is pushed, so it is the index this page is about to get: 0,
    // 1, then 2.
    addShape(*page, tabs_.size());
    page->addChild(content);
    tabs_.push_back(page);
}

void ExtendsInfoPanel::showTab() {
    for (std::size_t i = 0; i < tabs_.size(); ++i)
        tabs_[i]->setVisible(static_cast<int>(i) == strip_->selectedTabIndex());
}

void ExtendsInfoPanel::onTab() {
    showTab();
    const std::string_view name = NAMES[static_cast<std::size_t>(strip_->selectedTabIndex())];
    // The name comes from the English table, whatever language the tabs are shown in, so the
    // mediator tracks the same tab_name for all players.
    bubble(UserProfileControlEventType::CHANGE_TAB_PROFILE_EVENT, StringTable::english().getString(name));
}

}  // namespace poker
