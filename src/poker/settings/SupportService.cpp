/*
 * Opens the address of the support form, with the result text of the logged report added when
 * there is one. With no support address nothing opens.
 */
#include "poker/settings/SupportService.h"

#include "platform/device/Application.h"
#include "platform/net/Address.h"

namespace poker {

void SupportService::openForm(const Value& answer) {
    // Must already contain a query, because the fields are appended with "&".
    std::string address = dataModel_->support().value_or("");
    if (address.empty()) return;
    const std::string report = net::percentEncode(base::text(answer, "result_text").value_or(""));
    const std::string field = "ticket_fields_" + flashVars_->text("support_report_field");
    if (!report.empty()) address += "&" + field + "=" + report + "&" + report + "=" + field;
    device::Application::current().openAddress(address);
}

}  // namespace poker
