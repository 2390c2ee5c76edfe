// The tasks that bring free chips, and the bonus for doing them all.
#pragma once

#include "poker/popups/view/BasePopupView.h"
#include "poker/store/freechips/FreeChipsListItem.h"
#include "poker/toolkit/controls/MSlider.h"
#include "poker/toolkit/pictures/ProgressBars.h"

namespace poker {

// The events of its rows pass through it.
class FreeChipsView : public BasePopupView {
public:
    static constexpr std::string_view COLLECT = "collect";

    void update(const std::vector<FreeChipsOptionVO>& options, double progress, const CollectAllVO& collectAll);

protected:
    void initialize() override;

private:
    Ref<MList> list_;
    Ref<MChipsStyleProgressBar> progressBar_;
    Ref<MButton> collectButton_;
    Ref<display::DisplayObject> check_;
    Ref<MLabel> complete_;
};

}  // namespace poker
