// How every call of the HTTP server travels: signed, repeated when it fails, its answer first to the game, then to the
// caller.
#pragma once

#include "platform/net/UrlLoader.h"
#include "poker/core/FlashVars.h"
#include "poker/core/time/ServerTimeModel.h"
#include "poker/model/DataModel.h"
#include "poker/model/MobileModel.h"

namespace poker {

using RequestId = std::uint32_t;  // never 0

// Callbacks get the whole answer; error callbacks a text.
struct Reply {
    Handler callback = {}, errorCallback = {};
    bool useDataHandler = true, useErrorHandler = true;
};

// What goes along with the fields.
struct RequestOptions {
    bool sessionKey = true, socID = false, userId = true;
    bool encrypt = true;         // else a plain form
    bool sendFlashVars = false;  // the whole configuration
    Handler finished = {};       // once, when the request is answered, has failed or was cleared
};

// Shared with the HTTP server. It never enters the configuration, which travels with each login.
struct SigningSalt : Object {
    explicit SigningSalt(std::string text) : value(std::move(text)) {}
    const std::string value;
};

class BaseServerConnector : public Object {
public:
    BaseServerConnector();
    ~BaseServerConnector() override;

    Handler dataHandler;   // gets each answer before its caller
    Handler errorHandler;  // kind of failure, message, path, raw answer

    // What was asked before is dropped, whatever comes of it.
    void clearResponses();
    void clearResponse(RequestId id);
    void clearCallback(RequestId id);  // the game still hears the answer
    void clearErrorCallback(RequestId id);

protected:
    // The fields begin with "method", the path.
    RequestId load(Value data, const Reply& reply = {}, const RequestOptions& options = {});

    Inject<FlashVars> flashVars_;
    Inject<MobileModel> mobileModel_;

private:
    struct Request;

    void addSession(Value& data, const RequestOptions& options) const;
    net::Fields signedFields(const Value& data) const;
    RequestId getUniqueId() const;
    Ref<Request> find(RequestId id) const;

    void sendOrRefuse(RequestId id);
    void sendAgain(std::string reason, RequestId id);
    void onStatus(int status, RequestId id);
    void onComplete(std::string body, RequestId id);
    void onFailure(Event& event, std::string message, RequestId id);
    void fail(std::string kind, std::string message, std::string answer, RequestId id);
    void remove(RequestId id);

    Inject<DataModel> dataModel_;
    Inject<IServerTimeModel> serverTime_;
    Inject<SigningSalt> salt_;
    std::map<RequestId, Ref<Request>> requests_;
};

}  // namespace poker
