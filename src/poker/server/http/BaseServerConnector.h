// How every call of the HTTP server travels: signed, repeated when it fails, its answer first to the game, then to the
// caller.
#pragma once

#include "platform/base/Handler.h"
#include "platform/base/Injector.h"
#include "poker/model/records/Record.h"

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

class BaseServerConnector : public Object {
public:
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
};

}  // namespace poker
