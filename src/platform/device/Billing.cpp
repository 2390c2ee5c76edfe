#include "platform/device/Billing.h"

#include "platform/base/Convert.h"
#include "platform/device/DeviceServer.h"
#include "platform/loop/Loop.h"

namespace device {

Billing& Billing::current() { return loop::shared<Billing>(); }

void Billing::initialize(std::string_view, bool) {
    record("initialize");
    loop::after(0, on(this, &Billing::tellEnabled));
}

void Billing::purchase(std::string_view product) {
    record("purchase", product);
    askServer("store", {{"do", "sell"}, {"bundleId", std::string(product)}}, on(this, &Billing::sold));
}

void Billing::sold(Value answer) {
    if (answer.has("receipt")) emit(PURCHASE_SUCCESS, answer.write());
    else emit(PURCHASE_ERROR, base::text(answer, "error").value_or("The store does not answer."));
}

void Billing::restore() {
    record("restore");
    askServer("store", {{"do", "open"}}, on(this, &Billing::restored));
}

void Billing::restored(Value answer) {
    if (answer["purchases"].isList()) emit(RESTORE_INFORMATION, answer.write());
}

void Billing::remove(std::string_view product, std::string_view receipt) {
    record("remove", product);
    const Value signedData = base::mapInText(Value::tryParse(receipt).value_or(Value()), "signedData");
    askServer("store", {{"do", "consume"}, {"orderId", base::text(signedData, "orderId").value_or("")}}, {});
}

}  // namespace device
