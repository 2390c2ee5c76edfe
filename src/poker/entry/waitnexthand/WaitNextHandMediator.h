// Tells a new player who has just sat down that he waits for the next deal, and goes away by itself.
#pragma once

#include "poker/entry/waitnexthand/WaitNextHandView.h"
#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"

namespace poker {

class WaitNextHandMediator : public PopupOf<WaitNextHandView> {
public:
    static constexpr double SHOW_TIME = 3000;
    explicit WaitNextHandMediator(const WaitNextHandPopupParamsVO& params) : table_(params.table) {}

protected:
    void initialize() override;

private:
    void refresh();
    void onStart();

    const Ref<TableEntity> table_;
};

}  // namespace poker
