/*
 * Composes the title, description, details and mail of an error report for each kind of failure. A
 * kind's constructor fixes its name, texts and mail addresses, and the reporter fills in the ids
 * and paths afterwards. initDetails then completes the details once, and the page and the mail are
 * put together from the fields on each call. The description is stored raw and escaped on the
 * page, whereas the details are stored as markup and must be escaped before they go in.
 */
#include "poker/tracking/reports/ErrorInfo.h"

#include <fmt/format.h>

#include "platform/base/Injector.h"
#include "platform/base/Texts.h"
#include "platform/device/Application.h"
#include "poker/core/FlashVars.h"
#include "poker/tracking/BuildInfo.h"

namespace poker {

namespace {

constexpr std::string_view NO_DETAILS = "Not detail for this",
                           CONNECTION = "В приложении возникла Ошибка соединения с сервером";

std::string mailsOf(BaseErrorInfo::Mails mails) {
    // In the order of the enum Mails, whose value is the index: LOGIN is 2 and gives
    // "report_mails_login". A new value needs its key at the same position.
    static constexpr std::string_view KEYS[] = {"report_mails", "report_mails_server", "report_mails_login"};
    return inject<FlashVars>()->text(KEYS[static_cast<std::size_t>(mails)]);
}

std::string escaped(const BaseErrorInfo::Text& text) { return base::escapeMarkup(text.value_or("null")); }

std::string paragraph(const std::string& content) { return "<p align=\"justify\"> " + content + "</p>"; }
// Escapes the address but not the text, so pass only fixed words as text.
std::string link(const BaseErrorInfo::Text& address, std::string_view text) {
    return fmt::format("<a href=\"{}\">{}</a>", escaped(address), text);
}

std::string withBreaks(std::string trace) {  // before each "at ", also inside words
    for (std::size_t i = 0; i + 2 < trace.size(); ++i) {
        // In ASCII, | 32 turns a capital into its small letter: 'A' is 65 and becomes 97, 'a'. So
        // "At " matches as well.
        if ((trace[i] | 32) != 'a' || (trace[i + 1] | 32) != 't' || trace[i + 2] != ' ') continue;
        trace.replace(i, 3, "<br> at ");
        // The new text has 8 characters; 7 here and one from the loop step past it. Otherwise the
        // "at " inside it would be found again and the loop would never end.
        i += 7;
    }
    return trace;
}

// The result goes into the details as markup, so each field is escaped here, one by one.
std::string detailsOf(const ServerFailure& failure) {
    return fmt::format("typeError : {}<br>textError : {}<br>request : {}<br>response : {}<br>",
                       escaped(failure.typeError), escaped(failure.textError), escaped(failure.request),
                       escaped(failure.response));
}

std::string mailPlease(std::string_view what, std::string_view bug) {
    return fmt::format("{}\nFor bugs {}.\nPlease send mail to developers.\n", what, bug);
}

}  // namespace

// errorName stays empty here and shows as "null" until somebody sets it.
BaseErrorInfo::BaseErrorInfo() : errorReportMails(mailsOf(Mails::DEFAULT)) {}

// Kind only points to its texts. They are copied here, while temporaries such as the result of
// detailsOf still live. A kind without a description gets an empty text, which does not show as
// "null".
BaseErrorInfo::BaseErrorInfo(const Kind& kind)
    : errorName(kind.name),
      errorReportMails(mailsOf(kind.mails)),
      description_(kind.description),
      details_(kind.details),
      idInSubject_(kind.idInSubject) {}

const BaseErrorInfo::Text& BaseErrorInfo::errorDescription() {
    // For these two cases initDetails writes the description, so it has to run first. Other kinds
    // return what is stored and stay incomplete, which needSendMailsBodyAndSubject reports.
    if (error_ || describesItself_) initDetails();
    return description_;
}

void BaseErrorInfo::initDetails() {
    // Sets the flag and returns its old value, so a second call adds no lines twice.
    if (std::exchange(complete_, true)) return;
    // Replaces any description set before. "Uncaught Error" with an error "TypeError" and message
    // "no table" gives "Uncaught Error :TypeError: no table".
    if (error_) description_ = errorName.value_or("null") + " :" + error_->name + ": " + error_->message;
    if (describesItself_) description_ = errorName;
    for (const char* line : {"CONFIG::release", "TARGET::mobile", "SN::fb", "OS::android", ""}) addLine(line);
    // Fixed at this moment: a later change of errorName no longer reaches this subject, though it
    // does reach the one with the id.
    subject_ = errorName.value_or("null");
    // Escaping comes first; the other way round the inserted breaks would be escaped, too, and
    // show as text.
    if (error_) addLine(withBreaks(escaped(error_->stackTrace)));
}

void BaseErrorInfo::addLine(std::string_view markup) { details_.append(markup).append("<br>"); }

std::string BaseErrorInfo::getDescriptionHtmlBody() {
    // A direct call completes the info as well, so from here on a report sends its mail fields.
    initDetails();
    const device::Application& application = device::Application::current();
    return fmt::format("<h2 align=\"center\">{}</h2>", escaped(description_)) +
           paragraph("App version: " + escaped(BuildInfo::appVersion()) +
                     "<br>Compile date: " + escaped(BuildInfo::compileDate())) +
           "Git message: " + escaped(BuildInfo::gitMessage()) + "<br>Git hash: " + escaped(BuildInfo::gitHash()) +
           "<br>Git author date: " + escaped(BuildInfo::gitAuthorDate()) + "</p>" +
           paragraph("Server: " + escaped(server) + "<br>Erlang: " + escaped(erlang)) +
           paragraph("User Id: " + escaped(userId) + "<br>Soc Id: " + escaped(socId)) +
           paragraph("OS: " + escaped(application.systemText()) +
                     "<br>Runtime version: " + escaped(application.platformText())) +
           paragraph(details_) + paragraph(link(logFilePath, " log file "));
}

// Built anew on each call from the present fields. Set reportPagePath and logFilePath before, or
// their links lead to "null".
std::string BaseErrorInfo::mailsBody() {
    return "<html><head><title> ZO Viriz Error Report </title>"
           "<META http-equiv=\"Content-Type\" content=\"text/html; charset=utf-8\"></head><body>" +
           getDescriptionHtmlBody() + paragraph(link(reportPagePath, " report page ")) + "</html>";
}

std::string BaseErrorInfo::mailSubject() const {
    // Without the id the subject is the one kept by initDetails, and empty before that. With it,
    // "Press support log" and report 42 give "Press support log (42)".
    if (!idInSubject_) return subject_;
    return errorName.value_or("null") + " (" + reportId.value_or("null") + ")";
}

NewErrorInTestingProcess::NewErrorInTestingProcess()
    : BaseErrorInfo({.name = "Unregistered bug", .details = NO_DETAILS}) {}

// Gives no description, as initDetails makes it from the error. The derived kinds differ only in
// the name they pass.
UncaughtErrorAutoInfo::UncaughtErrorAutoInfo(ErrorText error, std::string_view name)
    : BaseErrorInfo({.name = name, .idInSubject = true}) {
    setError(std::move(error));
}

ConnectionErrorAutoInfo::ConnectionErrorAutoInfo()
    : BaseErrorInfo(
          {.name = "Ошибка соединения с сервером (auto report)", .description = CONNECTION, .idInSubject = true}) {}

// What the server sent goes into the details, already escaped by detailsOf; the description is a
// fixed text.
PHPServerErrorAutoInfo::PHPServerErrorAutoInfo(const ServerFailure& failure)
    : BaseErrorInfo({.name = "Ошибка соединения с PHP Server (auto report)",
                     .description = CONNECTION,
                     .details = detailsOf(failure),
                     .idInSubject = true}) {}

GameLinkServerErrorAutoInfo::GameLinkServerErrorAutoInfo(const ServerFailure& failure)
    : BaseErrorInfo({.name = "Ошибка соединения с Game Link Server (auto report)",
                     .description = "В приложении возникла Ошибка соединения с Game Link сервером",
                     .details = detailsOf(failure),
                     .idInSubject = true}) {}

ExitEventAutoInfo::ExitEventAutoInfo() : BaseErrorInfo({.name = "ExitEventAutoInfo", .idInSubject = true}) {
    // Makes initDetails use the name as description, so the report is titled "ExitEventAutoInfo".
    describeByName();
}

PressSupportInfo::PressSupportInfo()
    : BaseErrorInfo({.name = "Press support log", .details = NO_DETAILS, .idInSubject = true}) {}

// Key and text go in raw because the description is escaped when the page is built; escaping them
// here would do it twice.
SRMServerErrorsInfo::SRMServerErrorsInfo(std::string_view errorKey, std::string_view errorText)
    : BaseErrorInfo({.name = "CRM Server Error",
                     .description = fmt::format("Это ошибка сервера. Детали в логе. Сохраните отчет и пошлите по почте "
                                                "разработкам\nerrorKey = {};errorText = {};",
                                                errorKey, errorText),
                     .mails = Mails::SERVER_DATA}) {}

CountSpinsErrorsInfo::CountSpinsErrorsInfo(int freeSpins, int spins)
    : BaseErrorInfo({.name = "Count spins don't valid",
                     .description = mailPlease("This is server error.", "POK-1426,POK-1427,POK-1533") +
                                    fmt::format("freeSpins = {};\nspins = {};", freeSpins, spins),
                     .mails = Mails::SERVER_DATA}) {}

FbLoginErrorsInfo::FbLoginErrorsInfo()
    : BaseErrorInfo({.name = "Facebook login don't valid",
                     .description = mailPlease("Facebook login don't valid.", "POK-2568"),
                     .mails = Mails::LOGIN}) {}

// The flags appear as true or false. They hold no markup and may enter the details unescaped.
FbLoginGuestStateConflictErrorsInfo::FbLoginGuestStateConflictErrorsInfo(bool fbLogin, bool guest)
    : BaseErrorInfo({.name = "Facebook login and guest state don't valid",
                     .description = mailPlease("Facebook login and guest state don't valid.", "POK-2568"),
                     .details = fmt::format("fbLogin = {};\nguest = {};\n", fbLogin, guest),
                     .mails = Mails::LOGIN}) {}

SocIdErrorsInfo::SocIdErrorsInfo()
    : BaseErrorInfo({.name = "Social Id don't valid",
                     .description = mailPlease("Social Id don't valid.", "POK-2568"),
                     .mails = Mails::LOGIN}) {}

// The five texts belong in the description, where the page escapes them; in the details they would
// count as markup.
FriendsListInitializeErrorsInfo::FriendsListInitializeErrorsInfo(std::string_view friendsPopupView,
                                                                 std::string_view friendsPopupViewTabFrame,
                                                                 std::string_view params,
                                                                 std::string_view coreLoaderFacade,
                                                                 std::string_view socIdGetter)
    : BaseErrorInfo({.name = "Friends List Initialize Error",
                     .description =
                         fmt::format("Не хватает данных для инициализации окна друзей.\nFor bug POK-1660.\n"
                                     "Please send mail to developers.\nfriendsPopupView = {};\n"
                                     "friendsPopupView_tabFrame = {};\nparams = {};\n"
                                     "coreLoaderFacade = {};\nsocIdGetter = {};\n",
                                     friendsPopupView, friendsPopupViewTabFrame, params, coreLoaderFacade, socIdGetter),
                     .mails = Mails::SERVER_DATA}) {}

}  // namespace poker
