// Opens the form of the support desk, which then knows the report that the game has just sent.
#pragma once

#include "poker/model/DataModel.h"
#include "poker/tracking/reports/ErrorsLoggerService.h"

namespace poker {

class SupportService : public Object {
public:
    void callSupportForm() { errorsLogger_->supportButtonLogged(on(this, &SupportService::openForm)); }

private:
    void openForm(const Value& answer);

    Inject<ErrorsLoggerService> errorsLogger_;
    Inject<IDataModelReader> dataModel_;
    Inject<FlashVars> flashVars_;
};

}  // namespace poker
