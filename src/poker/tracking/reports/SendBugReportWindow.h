// Where developers look at an error report, edit it and send it.
#pragma once

#include "platform/base/Value.h"
#include "poker/core/device/PlainWindow.h"
#include "poker/tracking/reports/ErrorReport.h"

namespace poker {

// Shows the report first, then that it is on its way, and at last where it can be read or why it cannot. It may be
// closed at any time.
class SendBugReportWindow : public PlainWindow {
public:
    static constexpr std::string_view PLACEHOLDER = "Please, add description here...";

    SendBugReportWindow(Ref<IErrorReport> report, Handler closed)
        : report_(std::move(report)), closed_(std::move(closed)) {}
    void init() override;

    const Ref<kit::TextInput>& errorName() const { return name_; }
    const Ref<kit::TextInput>& errorDescription() const { return description_; }
    void send();
    void close();
    static std::string mailAddress(const IErrorInfo& info, std::string_view page);

private:
    // An input that is emptied for who begins to write, and filled again when nothing was written.
    Ref<kit::TextInput> field(const std::string& text, std::string_view emptied, double height);
    void onFocus(Event& event, std::string emptied);
    void onLeave(Event& event, std::string text);

    void onAnswer(Value answer, bool isFailure);
    void showEnd(const std::string& text, const std::vector<Ref<display::DisplayObject>>& buttons);
    void openPage();
    void mailPage();

    Ref<IErrorReport> report_;
    Handler closed_;
    Ref<kit::TextInput> name_, description_;
    std::string page_;  // of the stored report
};

}  // namespace poker
