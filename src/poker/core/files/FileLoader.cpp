/*
 * Fetches a text from the web, repeats failed attempts and hands the processed result to one of
 * two handlers. Each load() makes a Request with its own UrlLoader, timers and counters, which
 * stays in the list of its FileLoader until end(). Control runs from start() to complete() or
 * fail(), and fail() either comes back to start() after a pause or ends the request. What
 * processData() throws goes to the error handler.
 */
#include "poker/core/files/FileLoader.h"

#include "platform/base/Log.h"
#include "platform/files/Xml.h"
#include "platform/loop/Loop.h"
#include "platform/net/UrlLoader.h"

namespace poker {

namespace {

constexpr std::size_t LARGEST_TEXT = 1 << 20;
constexpr int NOT_FOUND_STATUS = 404;

std::string tagOf(std::string_view url) {  // the last piece of the path, with its query
    // Without a slash rfind() gives npos, and adding 1 wraps to 0, so the whole address is the
    // tag. "a/b.json?v=3" gives "b.json?v=3", and "a/" gives "null".
    const std::string_view tail = url.substr(url.rfind('/') + 1);
    return tail.empty() ? "null" : std::string(tail);
}

}  // namespace

struct FileLoader::Request : Object {
    // The listeners are added once here and not in start(), which runs again for each repeat on
    // the same loader.
    void init() override {
        loader->addEventListener(net::HTTP_STATUS, on(this, &Request::setStatus));
        loader->addEventListener(net::COMPLETE, on(this, &Request::complete));
        loader->addEventListener(net::IO_ERROR, on(this, &Request::fail));
        loader->addEventListener(net::SECURITY_ERROR, on(this, &Request::fail));
        say(LogLevel::LOG, "REQUEST", file.url);
        start();
    }
    void start() {
        loader->load(file);
        // Each attempt gets the full deadline anew; zero or less means none.
        if (deadlineMs > 0) deadline.after(deadlineMs, on(this, &Request::timeOut));
    }
    void setStatus(int newStatus) { status = newStatus; }
    void timeOut() {
        loader->close();
        fail("Connection timeout.");
    }
    void fail(std::string reason) {
        deadline.cancel();
        // With maxRepeats 3 there are at most four attempts. With a pause of 333 ms and a deadline
        // of 5000 ms, four timeouts end after about 4 * 5000 + 3 * 333 = 20999 ms.
        if (status == NOT_FOUND_STATUS || repeats >= maxRepeats) {
            say(LogLevel::ERROR, "ERROR", "Code " + std::to_string(status) + ". " + reason);
            return end(onError, reason);
        }
        say(LogLevel::WARN, "REPEATED_REQUEST_#" + std::to_string(++repeats),
            "Code " + std::to_string(status) + ". URL: " + file.url);
        pause.after(pauseMs, on(this, &Request::start));
    }
    void complete(std::string text) {
        deadline.cancel();
        Any result;
        try {
            result = owner->processData(text);
        } catch (const std::exception& error) {
            say(LogLevel::ERROR, "ERROR", error.what());
            // A text that cannot be processed ends the request at once, whatever repeats are left.
            return end(onError, std::string(error.what()));
        }
        say(LogLevel::LOG, "LOADED", file.url);
        end(onComplete, result);
    }
    void end(const Handler& handler, const Any& outcome) {
        // The list may hold the last reference, and the handler is a member of this request.
        // Without this one the erase could destroy both before the call.
        const Ref<Object> kept = self(this);
        std::erase_if(owner->requests_, [&](const auto& request) { return request.get() == this; });
        handler(outcome);
    }
    void say(LogLevel level, const std::string& what, const std::string& about) {
        base::log(owner->channel_, level, "[" + what + "::" + tagOf(file.url) + "]", about);
    }

    FileLoader* owner;  // holds this one
    net::Request file;
    Handler onComplete, onError;
    int maxRepeats;
    double pauseMs, deadlineMs;
    Ref<net::UrlLoader> loader = make<net::UrlLoader>();
    loop::Timer deadline, pause;
    int repeats = 0, status = -1;

    Request(FileLoader* of, std::string url, Handler complete, Handler error, int most, double pause, double longest)
        : owner(of),
          file{.url = std::move(url), .mostBytes = LARGEST_TEXT, .timeoutMs = 1e9},
          onComplete(std::move(complete)),
          onError(std::move(error)),
          maxRepeats(most),
          pauseMs(pause),
          deadlineMs(longest) {}
};

void FileLoader::load(const std::string& url, const Handler& complete, const Handler& error, int maxRepeats,
                      double pauseMs, double deadlineMs) {
    requests_.push_back(make<Request>(this, url, complete, error, maxRepeats, pauseMs, deadlineMs));
}

Any JSONFileLoader::processData(const std::string& text) const {
    if (const auto value = Value::tryParse(text)) return *value;
    throw std::runtime_error("The file is no JSON.");
}

Any XMLFileLoader::processData(const std::string& text) const {
    if (auto root = files::readXml(text)) return std::make_shared<const files::XmlElement>(std::move(*root));
    throw std::runtime_error("The file is no XML.");
}

}  // namespace poker
