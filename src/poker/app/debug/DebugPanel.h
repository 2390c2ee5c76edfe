// What developers and testers do to a running game: clean up, reach any table, open popups, find mistakes.
#pragma once

#include "platform/base/Value.h"
#include "platform/kit/ScrollContainer.h"
#include "poker/core/device/PlainWindow.h"

namespace poker {

class DebugPanel : public PlainWindow {
public:
    void init() override;
    void update();  // what it tells about storage and table

private:
    using Action = void (DebugPanel::*)();
    Ref<kit::Button> action(const char* name, Action action);
    void run(Action action);

    void cleanUpData();
    void clearStorage();
    void cleanUpFiles();
    void clearFiles();
    void sendReport();
    void sendRequest();
    void goToTable();
    void onSeat(Value answer, std::string manager, std::string croupier);
    void showStatusGet();
    void showStatusInfo();
    void findCombination();
    void loseContext();
    void testHands();
    void testPockets();

    Ref<kit::ScrollContainer> infoTextArea_;
    Ref<kit::Label> info_;
    Ref<kit::TextInput> managerId_, croupierId_, cards_;
};

}  // namespace poker
