// The first tab of the inbox: all requests, and a button that takes everything at once.
#pragma once

#include "poker/inbox/InboxFreeGiftsListItem.h"
#include "poker/toolkit/controls/BaseView.h"
#include "poker/toolkit/controls/MSlider.h"

namespace poker {

// The events of its rows pass through it.
class InboxFreeGiftsTabView : public BaseView {
public:
    static constexpr std::string_view COLLECT_ALL = "collectAll";

    void setRows(const std::vector<Ref<InboxFreeGiftsVO>>& rows);  // stays where the player has scrolled to
    void setCollectAllButtonEnabled(bool isEnabled) { collectAll_->setEnabled(isEnabled); }

protected:
    void initialize() override;

private:
    void onCollectAll();

    const Ref<kit::ListData> rows_ = make<kit::ListData>();
    Ref<MList> list_;
    Ref<MButton> collectAll_;
    Ref<MLabel> nothing_;
};

}  // namespace poker
