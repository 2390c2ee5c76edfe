// Reports that leave the game by themselves, each kind behind a switch of the configuration.
#pragma once

#include "poker/core/FlashVars.h"
#include "poker/core/files/IVeltoStorage.h"
#include "poker/tracking/ILoggerService.h"
#include "poker/tracking/reports/ErrorReport.h"

namespace poker {

class ErrorsLoggerService : public Object {
public:
    void init() override;

    void connectionErrorsLogged();
    void phpServerErrorsLogged(std::string typeError, std::string textError, std::string request, std::string response);
    void gameLinkServerErrorsLogged(std::string typeError, std::string textError, std::string request,
                                    std::string response);
    void uncaughtErrorsLogged(const ErrorText& error);  // once a run
    void supportButtonLogged(const Handler& callback);  // the storage's answer; an empty record with the switch off
    void statusErrorsLogged(const ErrorText& error);
    void exitEventLogged(const std::string& log);  // of the run before

private:
    void send(const std::function<Ref<IErrorReport>()>& report, const Handler& callback = {}, bool async = true);

    Inject<FlashVars> flashVars_;
    Inject<IVeltoStorage> storage_;
    Inject<ILoggerService> logger_;
};

}  // namespace poker
