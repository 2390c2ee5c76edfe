// What went wrong, and all texts of a report about it.
#pragma once

#include "platform/base/Object.h"

namespace poker {

// An error with as much as is known of it.
struct ErrorText {
    std::string name, message = {}, stackTrace = {};
};

// Title, description and details come from the kind of failure, the rest from the report. Values that may come from
// outside are escaped wherever they enter a page or a mail.
class BaseErrorInfo : public Object {
public:
    using Text = std::optional<std::string>;  // none shows as "null"
    enum class Mails { DEFAULT, SERVER_DATA, LOGIN };

    BaseErrorInfo();

    Text errorName, reportId, reportPagePath, logFilePath, userId, socId, server, erlang;
    std::string errorReportMails;  // addresses, separated by commas
    const Text& errorDescription();
    void setErrorDescription(std::string description) { description_ = std::move(description); }
    std::string errorDetails() const { return details_; }  // markup
    void setErrorDetails(std::string markup) { details_ = std::move(markup); }

    void initDetails();  // adds what is known of the build; only the first call counts
    bool needSendMailsBodyAndSubject() const { return complete_; }
    std::string getDescriptionHtmlBody();
    std::string mailsBody();
    std::string mailSubject() const;

protected:
    struct Kind {
        std::string_view name, description = {}, details = {};
        bool idInSubject = false;
        Mails mails = Mails::DEFAULT;
    };
    explicit BaseErrorInfo(const Kind& kind);
    void addLine(std::string_view text);  // to the details
    void setError(ErrorText error) { error_ = std::move(error); }
    void describeByName() { describesItself_ = true; }

private:
    Text description_;
    std::string details_, subject_;
    std::optional<ErrorText> error_;
    bool idInSubject_ = false, describesItself_ = false, complete_ = false;
};
using IErrorInfo = BaseErrorInfo;

struct NewErrorInTestingProcess : BaseErrorInfo {
    NewErrorInTestingProcess();
};
struct UncaughtErrorAutoInfo : BaseErrorInfo {
    explicit UncaughtErrorAutoInfo(ErrorText error, std::string_view name = "AutoReport");
};
struct UncaughtErrorInfo : UncaughtErrorAutoInfo {
    explicit UncaughtErrorInfo(ErrorText error) : UncaughtErrorAutoInfo(std::move(error), "Uncaught Error") {}
};
struct StatusErrorAutoInfo : UncaughtErrorAutoInfo {
    explicit StatusErrorAutoInfo(ErrorText error) : UncaughtErrorAutoInfo(std::move(error), "StatusErrorAutoReport") {}
};
struct ConnectionErrorAutoInfo : BaseErrorInfo {
    ConnectionErrorAutoInfo();
};
struct ServerFailure {  // what was asked of a server, and what came of it
    std::string typeError, textError, request, response;
};
struct PHPServerErrorAutoInfo : BaseErrorInfo {
    explicit PHPServerErrorAutoInfo(const ServerFailure& failure);
};
struct GameLinkServerErrorAutoInfo : BaseErrorInfo {
    explicit GameLinkServerErrorAutoInfo(const ServerFailure& failure);
};
struct ExitEventAutoInfo : BaseErrorInfo {
    ExitEventAutoInfo();
};
struct PressSupportInfo : BaseErrorInfo {
    PressSupportInfo();
};
struct SRMServerErrorsInfo : BaseErrorInfo {
    SRMServerErrorsInfo(std::string_view errorKey, std::string_view errorText);
};
struct CountSpinsErrorsInfo : BaseErrorInfo {
    CountSpinsErrorsInfo(int freeSpins, int spins);
};
struct FbLoginErrorsInfo : BaseErrorInfo {
    FbLoginErrorsInfo();
};
struct FbLoginGuestStateConflictErrorsInfo : BaseErrorInfo {
    FbLoginGuestStateConflictErrorsInfo(bool fbLogin, bool guest);
};
struct SocIdErrorsInfo : BaseErrorInfo {
    SocIdErrorsInfo();
};
struct FriendsListInitializeErrorsInfo : BaseErrorInfo {
    // Each of the five as a text; "null" for what is missing.
    FriendsListInitializeErrorsInfo(std::string_view friendsPopupView, std::string_view friendsPopupViewTabFrame,
                                    std::string_view params, std::string_view coreLoaderFacade,
                                    std::string_view socIdGetter);
};

}  // namespace poker
