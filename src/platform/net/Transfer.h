// One request on its way, by whichever road. Its loader hears of it only while it is the loader's present one.
#pragma once

#include "platform/loop/Loop.h"
#include "platform/net/UrlLoader.h"

namespace net {

struct UrlLoader::Transfer : Object {
    Transfer(UrlLoader* asker, const Request& wanted) : request(wanted), loader(asker->lifetime()) {}

    void finish(int status, std::string body);  // tells the status, then the outcome
    void fail(std::string_view event, std::string reason);
    void failLater(std::string event, std::string reason) {
        loop::after(0, on(this, &Transfer::fail).with(event, reason));
    }
    void timeOut() { fail(IO_ERROR, "The server does not answer."); }
    virtual void cancel() { timer.cancel(); }

    Request request;
    std::weak_ptr<Object*> loader;
    loop::Timer timer;

protected:
    Ref<UrlLoader> asker();
};

Ref<UrlLoader::Transfer> startCurl(UrlLoader* loader, const Request& request);

}  // namespace net
