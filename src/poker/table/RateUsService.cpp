/*
 * Stores the chosen table design in the flash params and announces it, and works out from the data
 * model whether the rating task is complete.
 */
#include "poker/table/RateUsService.h"

#include "platform/base/Log.h"
#include "platform/device/Application.h"
#include "poker/server/answers/FlashParamsService.h"

namespace poker {

int RateUsService::getCurrentTable() {
    const auto chosen = [this] { return flashParams_->flashParams().data[CURRENT_USERS_TABLE]; };
    // A first read with no stored choice writes 5, which also emits the change event. The value is
    // then read again, so setFlashParams() must have put it into data by that time.
    if (!base::isThere(chosen())) setCurrentTable(DEFAULT_TABLE);
    const int id = base::integer(chosen());
    base::log("crash_vip", LogLevel::LOG, "getCurrentTable", id);
    return id;
}

void RateUsService::setCurrentTable(int tableId) {
    base::log("crash_vip", LogLevel::LOG, "setCurrentTable", tableId);
    flashParams_->setFlashParams(Value::map({{std::string(CURRENT_USERS_TABLE), tableId}}));
    emit(CHANGE_TABLE_EVENT);
}

std::string RateUsService::getAppPage() const { return flashVars_->text("gplay_page"); }

bool RateUsService::hasRated() const {
    const auto task = dataModel_->getFreeChipsVO(FreeChipsId::RATE);
    return task && task->complete;
}

RequestId RateUsService::rate(const Reply& reply) {
    const std::string page = getAppPage();
    if (page.empty() || !device::Application::current().openAddress(page)) return 0;
    return serverConnector_->freeChips_completeItem(std::string(FreeChipsId::RATE), reply);
}

}  // namespace poker
