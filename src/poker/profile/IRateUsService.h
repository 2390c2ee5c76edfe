// The table design that the player has chosen, and the game's page in the app store.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/base/Injector.h"
#include "poker/shell/FlashVars.h"

namespace poker {

struct IRateUsService : EventDispatcher {
    static constexpr std::string_view CHANGE_TABLE_EVENT = "CHANGE_TABLE_EVENT";
    virtual int getCurrentTable() { return 5; }
    bool gameTableHasShow = false;  // in this run

    std::string getAppPage() const { return flashVars_->text("gplay_page"); }  // empty: none is known

private:
    Inject<FlashVars> flashVars_;
};

}  // namespace poker
