// Console, panel and statistics for developers and testers, and who may open them.
#pragma once

#include "platform/display/TwoFingers.h"
#include "poker/app/debug/DebugConsole.h"
#include "poker/app/debug/DebugPanel.h"
#include "poker/app/debug/PassHook.h"
#include "poker/app/debug/Statistics.h"

namespace poker {

// Belongs to the loop: a restart in place takes its views away, and finds all open again that was open. The console's
// password works for everybody who knows it, since the log is needed most by those who cannot sign in. The rest is for
// accounts that the server has marked.
class DebugTools : public Object {
public:
    static bool isForThisUser();

    void start(const Value& deployment);  // at each start, when the screen is there
    void onLoginData();                   // shows statistics, or hides everything

    void setConsole(bool isShown);
    void setPanel(bool isShown);
    bool isPanelShown() const { return panel_ != nullptr; }
    bool showsStatistics() const { return statistics_ != nullptr; }

private:
    template <class View> void set(Ref<View>& view, bool isShown);
    void excludeTouches() const;
    void onConsolePassword() { setConsole(!console_); }
    void onPanelSequence();
    void onZoom(double factor);
    void onPan(double down);

    Ref<DebugConsole> console_;
    Ref<DebugPanel> panel_;
    Ref<Statistics> statistics_;
    std::vector<Ref<display::TwoFingers>> fingers_;  // of each layer: those on the console do not reach the game
};

}  // namespace poker
