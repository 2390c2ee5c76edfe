// Small files from the web: configuration and texts. Tries again, and never waits for ever.
#pragma once

#include "platform/base/Handler.h"

namespace poker {

// Calls exactly one of the two handlers, once, on a later turn: the first with the text, the second with the reason.
// A file that is not there (404) or not readable is not asked for again. One loader serves any number of requests.
class FileLoader : public Object {
public:
    explicit FileLoader(std::string_view channel = "FileLoader") : channel_(channel) {}
    void load(const std::string& url, const Handler& complete, const Handler& error, int maxRepeats = 3,
              double pauseMs = 333, double deadlineMs = 5000);

protected:
    virtual Any processData(const std::string& text) const { return text; }  // throws when it makes no sense

private:
    struct Request;
    std::string channel_;  // of the log
    std::vector<Ref<Request>> requests_;
};

struct JSONFileLoader : FileLoader {  // the first handler gets a Value
    JSONFileLoader() : FileLoader("JSONFileLoader") {}
    Any processData(const std::string& text) const override;
};

struct XMLFileLoader : FileLoader {  // the first handler gets a Ref<const files::XmlElement>, the root
    XMLFileLoader() : FileLoader("XMLFileLoader") {}
    Any processData(const std::string& text) const override;
};

}  // namespace poker
