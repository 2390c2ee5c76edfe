/*
 * Takes a report from editing to the storage's answer in one window. init() shows name and
 * description as inputs, send() writes them back into the shared info and uploads, and onAnswer()
 * ends with the page's address or the reason for a failure. The report must have been through
 * setDefaultInfo() before, since init() reads its info.
 */
#include "poker/tracking/reports/SendBugReportWindow.h"

#include "platform/base/Convert.h"
#include "platform/base/Texts.h"
#include "platform/device/Application.h"
#include "platform/loop/Loop.h"
#include "platform/net/Address.h"
#include "poker/tracking/Secrets.h"
#include "poker/tracking/reports/ErrorsLogger.h"

namespace poker {

namespace {

constexpr double FIELD_WIDTH = 340, SHOWN_FIRST_MS = 500;  // the upload may hold up a frame or two
constexpr const char* HEAD_LINE = "Error report";

// Turns an exception into a failed answer, so onAnswer() handles an upload that could not start
// like one that failed later.
void upload(IErrorReport& report, const Handler& answered) try {
    report.sendReport(answered);
} catch (const std::exception& error) {  // makes no report of its own
    answered(Value(error.what()), true);
}

}  // namespace

void SendBugReportWindow::init() {
    PlainWindow::init();
    const Ref<IErrorInfo>& info = report_->errorInfo();
    const std::string description = info->errorDescription().value_or("");  // completes the rest
    const std::string name = info->errorName.value_or("");
    // The name is emptied on focus as long as it is unchanged, whereas a description is emptied
    // only while it is the placeholder.
    name_ = field(name, name, 24);
    description_ = field(description.empty() ? std::string(PLACEHOLDER) : description, PLACEHOLDER, 110);
    const auto buttons = row({button("Close", on(this, &SendBugReportWindow::close)),
                              button("Send report", on(this, &SendBugReportWindow::send))});
    show(HEAD_LINE, column({name_, description_, buttons}, kit::Place::MIDDLE));
}

Ref<kit::TextInput> SendBugReportWindow::field(const std::string& text, std::string_view emptied, double height) {
    const auto result = input(text, FIELD_WIDTH, height);
    result->addEventListener(kit::FOCUS_IN, on(this, &SendBugReportWindow::onFocus).with(std::string(emptied)));
    result->addEventListener(kit::FOCUS_OUT, on(this, &SendBugReportWindow::onLeave).with(text));
    return result;
}

void SendBugReportWindow::onFocus(Event& event, std::string emptied) {
    auto& written = dynamic_cast<kit::TextInput&>(*event.target);
    if (written.text() == emptied) written.setText("");
}

void SendBugReportWindow::onLeave(Event& event, std::string text) {
    auto& written = dynamic_cast<kit::TextInput&>(*event.target);
    if (written.text().empty()) written.setText(text);
}

void SendBugReportWindow::send() {
    // Taking the focus away first lets onLeave() fill an emptied input again before its text is
    // read.
    for (const auto& written : {name_, description_}) written->clearFocus();
    report_->errorInfo()->errorName = name_->text();
    report_->errorInfo()->setErrorDescription(description_->text());
    showEnd("Sending...", {});
    const Handler answered = on(this, &SendBugReportWindow::onAnswer);  // the window may have been closed by then
    // The lambda holds the report, so the upload still takes place when the window is closed
    // during the delay.
    loop::after(SHOWN_FIRST_MS, base::later([report = report_, answered] { upload(*report, answered); }));
}

void SendBugReportWindow::onAnswer(Value answer, bool isFailure) {
    if (!parent()) return;
    // A failure is itself the reason. Otherwise result_text holds the reason for a refusal or, on
    // success, the report's folder: "abc" leads to the storage address followed by
    // "abc/index.html".
    const std::string text =
        isFailure ? answer.asText() ? *answer.asText() : "" : base::text(answer, "result_text").value_or("");
    if (isFailure || base::text(answer, "result") == "error") return showEnd(text, {});
    page_ = ErrorsLogger::pathToErrorStorage() + text + "/index.html";
    showEnd(page_, {button("Copy and open", on(this, &SendBugReportWindow::openPage)),
                    button("Mail", on(this, &SendBugReportWindow::mailPage))});
}

void SendBugReportWindow::showEnd(const std::string& text, const std::vector<Ref<display::DisplayObject>>& buttons) {
    // Close is added to whatever is given, so an empty list still leaves a way out.
    const auto all = row(buttons);
    all->addChild(button("Close", on(this, &SendBugReportWindow::close)));
    show(HEAD_LINE,
         column({label(text, format(TEXT, WHITE, false, text::Align::CENTER), FIELD_WIDTH), all}, kit::Place::MIDDLE));
}

void SendBugReportWindow::openPage() {
    device::Application::current().setClipboard(page_);
    device::Application::current().openAddress(page_);
}

void SendBugReportWindow::mailPage() {
    device::Application::current().openAddress(mailAddress(*report_->errorInfo(), page_));
}

// What the developer wrote adds no receivers.
std::string SendBugReportWindow::mailAddress(const IErrorInfo& info, std::string_view page) {
    std::string receivers;
    // Encoding turns a "?" within an address into "%3F", so it cannot begin further mail fields.
    // Only "@" is put back, and the commas between addresses are added here.
    for (const std::string& address : base::split(info.errorReportMails, ","))
        receivers += (receivers.empty() ? "" : ",") + base::replaceAll(net::percentEncode(address), "%40", "@");
    return "mailto:" + receivers + "?subject=" + net::percentEncode(Secrets::clean(info.mailSubject())) +
           "&body=" + net::percentEncode(page);
}

void SendBugReportWindow::close() {
    // A second call does nothing, so closed_ runs once; ErrorsLogger's handler would otherwise
    // unlock the app under the next report.
    if (!parent()) return;
    // Removed before closed_(), which may open the next window at once.
    removeFromParent(true);
    closed_();
}

}  // namespace poker
