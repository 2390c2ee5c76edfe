// What error reports tell about the running game.
#pragma once

#include "poker/tracking/reports/ReportContext.h"

namespace poker {

// Overrides the base answers of an error report with those of the running game; the object that
// lockApp returns has to be kept and handed to unlockApp, or its screen stays untouchable.
struct GameReportContext : ReportContext {
    std::string getLog() const override;
    Ref<Picture> getScreenShot() const override;
    double getServerTimeSeconds() const override;
    std::optional<std::string> getUserId() const override;
    std::optional<std::string> getSocId() const override;
    std::string getServer() const override;
    std::string getErlang() const override;
    Ref<Object> lockApp() override;
    void unlockApp(const Ref<Object>& screen) override;
};

}  // namespace poker
