// What a report tells about the moment in which it was made.
#pragma once

#include "platform/base/Picture.h"
#include "platform/loop/Loop.h"

namespace poker {

// The game overrides what it knows.
struct ReportContext : Object {
    virtual std::string getLog() const { return "This is log"; }
    virtual Ref<Picture> getScreenShot() const;
    virtual double getServerTimeSeconds() const { return 254732273897 + loop::now(); }
    virtual std::optional<std::string> getUserId() const { return "this_is_id"; }
    virtual std::optional<std::string> getSocId() const { return "this_is_soc"; }
    virtual std::string getServer() const { return "this_is_server"; }
    virtual std::string getErlang() const { return "this_is_erlang"; }

    // While a report window is open nothing below it can be touched. What the first gives, the second gets.
    virtual Ref<Object> lockApp() { return nullptr; }
    virtual void unlockApp(const Ref<Object>&) {}
};

}  // namespace poker
