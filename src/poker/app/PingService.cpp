/*
 * A ping asked for while ping_enabled is off does not use up its one chance, and a second ping
 * sent before the first is answered carries an empty id.
 */
#include "poker/app/PingService.h"

#include "platform/base/Convert.h"

namespace poker {

void PingService::ping1() {
    if (!isFirstTime(firstSent_)) return;
    serverConnector_->ping(
        {}, false, {.callback = on(this, &PingService::onAnswer), .useDataHandler = false, .useErrorHandler = false});
}

void PingService::ping2(bool loginSuccess) {
    if (isFirstTime(secondSent_)) serverConnector_->ping(id_, loginSuccess);
}

bool PingService::isFirstTime(bool& sent) const {
    return flashVars_->getBoolean("ping_enabled") && !std::exchange(sent, true);
}

void PingService::onAnswer(const Value& answer) {
    id_ = base::text(answer["response"]["pingModel"], "id").value_or("");
}

}  // namespace poker
