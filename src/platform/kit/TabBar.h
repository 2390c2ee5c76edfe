// Buttons of which one is chosen.
#pragma once

#include "platform/kit/Layout.h"

namespace kit {

struct Tab {
    std::string label;
    Ref<display::DisplayObject> icon = nullptr, selectedIcon = nullptr;
};

// Giving the tabs selects the first one silently. Every other real change raises "change".
class TabBar : public Control {
public:
    void setTabs(std::vector<Tab> tabs);
    void setTabNames(std::string_view name, std::string_view first = {}, std::string_view last = {});
    void setGap(double gap);
    int selectedIndex() const { return selected_; }
    void setSelectedIndex(int index);
    const std::vector<Ref<Button>>& buttons() const { return buttons_; }

protected:
    virtual Ref<Button> makeTab() { return make<Button>(); }
    void initialize() override { rebuild(); }
    void draw() override;

private:
    void rebuild();
    void showSelected();
    void onTab(Event& event);

    std::vector<Tab> tabs_;
    std::vector<Ref<Button>> buttons_;
    std::string name_, firstName_, lastName_;
    double gap_ = 0;
    int selected_ = -1;
};

}  // namespace kit
