// The table designs side by side. Until the player has rated the game they stay behind a lock.
#pragma once

#include "poker/popups/view/BasePopupView.h"
#include "poker/profile/Carousel.h"
#include "poker/profile/design/TableItem.h"

namespace poker {

struct IPositions;

class ChangeTableView : public BasePopupView {
public:
    static constexpr std::string_view SELECT_EVENT = "selectEvent";  // data: the TableData in the middle
    static constexpr std::string_view RATE_EVENT = "rateEvent";
    static std::vector<std::string_view> assets();

    void setLock(bool lock, bool isVip);  // begins with the first design again
    void clickNextButton() { carousel_->goTo(carousel_->currentIndex() + 1); }

protected:
    void initialize() override;
    void draw() override;
    void drawCloseButton() override;
    void clickHandler(Event& event) override;

private:
    void addLockLayer();
    void refreshButtons();

    Ref<Carousel> carousel_;
    std::vector<TableData> tables_;
    Ref<MButton> selectButton_, backButton_, nextButton_;
    std::vector<std::pair<Ref<display::DisplayObject>, double>> centred_, lockLayer_;  // with their y
    Ref<MButton> rateButton_;
    bool lock_ = false;
    Inject<IPositions> positions_;
};

}  // namespace poker
