// Tabs that stand on the frame of a page.
#pragma once

#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

struct TabFrameInfo {
    std::string_view frameTextureId = "popups/_stuff/style5/tab-frame/frame";
    display::Rectangle frameRect{12, 15, 10, 330};  // what is stretched of it, in design units
    std::string_view firstTabStyleName = "tab-frame-first-tab-style", tabStyleName = "tab-frame-tab-style";
    double overlap = 0;  // of neighbours, in pixels
};

// Raises "change" with the label of the tab that is now selected, also for the first one.
class TabFrame : public kit::Control {
public:
    explicit TabFrame(const TabFrameInfo& info = {});

    void addTabs(const std::vector<std::string>& labels, int selectedIndex = 0);  // in the place of the old ones
    void setTabByIndex(int index);
    int selectedTabIndex() const { return selected_; }  // -1: none
    std::string selectedTabLabel() const { return selected_ < 0 ? "" : tabs_[at(selected_)]->label(); }
    const std::vector<Ref<MButton>>& tabs() const { return tabs_; }

    void setFrame(const PictureBox& box) { place(*frame_, box); }
    void setTabsStart(double x, double y);  // design units
    bool useFinalTab = false;               // the last tab is the first one's mirror image, from the next addTabs() on

protected:
    void initialize() override;
    void draw() override;

private:
    static std::size_t at(int index) { return static_cast<std::size_t>(index); }
    void onTab(Event& event);

    TabFrameInfo info_;
    Ref<display::DisplayObject> frame_;
    std::vector<Ref<MButton>> tabs_;
    display::Point start_;
    int selected_ = -1;
};

}  // namespace poker
