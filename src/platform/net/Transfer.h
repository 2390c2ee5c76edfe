// One request on its way, by whichever road. Its loader hears of it only while it is the loader's present one.
#pragma once

#include "platform/loop/Loop.h"
#include "platform/net/UrlLoader.h"

namespace net {

inline constexpr std::string_view TOO_LONG = "The answer is too long.";

struct UrlLoader::Transfer : Object {
    Transfer(UrlLoader* asker, const Request& wanted) : request(wanted), loader(asker->lifetime()) {}
    void init() override {
        const double longest = request.silenceMs > 0 ? request.silenceMs : request.timeoutMs;
        timer = loop::after(longest, on(this, &Transfer::end).with(0, IO_ERROR, "The server does not answer."));
    }
    void heard() {  // something arrived
        if (request.silenceMs > 0) timer.restart();
    }
    void end(int status, std::string_view event, std::string text);  // the status where there is one, then the outcome
    void endLater(int status, std::string_view event, std::string_view text, double ms = 0) {
        loop::after(ms, on(this, &Transfer::end).with(status, event, text));
    }
    virtual void cancel() { timer.cancel(); }

    Request request;
    std::weak_ptr<Object*> loader;
    loop::Timer timer;

private:
    Ref<UrlLoader> asker() const;
};

Ref<UrlLoader::Transfer> startCurl(UrlLoader* loader, const Request& request);

}  // namespace net
