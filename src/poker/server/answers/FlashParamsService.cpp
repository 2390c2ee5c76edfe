/*
 * Makes changed flags count at once and sends them to the server one at a time. setFlashParams
 * merges them into the DataModel and queues them; sendNext sends the front of the queue and passes
 * itself as the callback for the next one, until the queue is empty.
 */
#include "poker/server/answers/FlashParamsService.h"

#include <fmt/chrono.h>

#include "platform/loop/Loop.h"

namespace poker {

void FlashParamsService::setFlashParams(const Value& flags) {
    flashParams().data.merge(flags);
    waiting_.push_back({mobileModel_->userId, flags});
    if (!isSaving_) sendNext();
}

FlashParamsVO& FlashParamsService::flashParams() {
    if (!dataModel_->flashParamsVO) dataModel_->flashParamsVO = std::make_shared<FlashParamsVO>();
    return *dataModel_->flashParamsVO;
}

void FlashParamsService::sendNext() {
    std::erase_if(waiting_, [&](const Save& save) { return save.userId != mobileModel_->userId(); });
    // While this is true, setFlashParams only queues, so two saves never run side by side.
    isSaving_ = !waiting_.empty();
    if (!isSaving_) return;
    const Value flags = waiting_.front().flags;
    waiting_.pop_front();
    serverConnector_->setFlashParams(flags, {}, on(this, &FlashParamsService::sendNext));
}

std::string FlashParamsService::dateFlag(double serverSeconds) {
    const std::tm date = loop::localDate(static_cast<std::int64_t>(serverSeconds));
    // The day of the month goes in as a plain int and so has no leading zero: "Jan 5", not "Jan
    // 05".
    return fmt::format("{:%a %b} {} {:%Y}", date, date.tm_mday, date);
}

std::string FlashParamsService::today() const {
    const double now = serverTime_->getServerTime(IServerTimeModel::MILLISECONDS);
    return std::isnan(now) ? "" : dateFlag(now / 1000);
}

void FlashParamsService::setToday(std::string_view key) {
    if (!isToday(key)) setFlashParams(Value::map({{std::string(key), today()}}));
}

}  // namespace poker
