// The backend as a program of its own, for several people who play each other.
#include <csignal>
#include <cstdio>
#include <filesystem>

#include "backend/Doors.h"
#include "backend/SettingsFile.h"
#include "backend/transport/Listeners.h"

namespace {

using namespace backend;

struct Options {
    std::string settings = "backend.json", deployment;
};

Options readOptions(std::span<char*> words) {
    Options options;
    for (std::size_t i = 1; i < words.size(); i += 2) {
        const std::string_view name = words[i];
        if (i + 1 == words.size() || (name != "--settings" && name != "--deployment"))
            throw std::invalid_argument("Usage: backend [--settings FILE] [--deployment FILE]");
        (name == "--settings" ? options.settings : options.deployment) = words[i + 1];
    }
    return options;
}

// What differs from the backend within the game: files lie where it was started, and addresses are real.
Value programSettings(const Options& options, const Value& file) {
    const std::string here = std::filesystem::current_path();
    Settings settings(file);
    Value result = Value::map({{"deployment", options.deployment}});
    for (const std::string_view key : {"data", "reports"})
        if (const std::string path = settings.text(key); !path.empty() && !path.starts_with('/'))
            result.set(key, here + "/" + path);
    if (settings.text("public_url").empty())
        result.set("public_url",
                   "http://127.0.0.1:" + std::to_string(static_cast<int>(settings.number("listen.http"))));
    Value all = Value::map();
    all.merge(file);
    all.merge(result);
    return all;
}

void listen(const Settings& settings, const Ref<net::Server>& server) {
    const std::string host = settings.text("listen.host");
    const Certificate certificate{settings.text("listen.certificate"), settings.text("listen.key")};
    if (!isOwnMachine(host) && certificate.chain.empty())
        throw std::runtime_error(
            "Whoever serves other machines needs a certificate: listen.certificate and listen.key.");
    listenForCalls({host, static_cast<int>(settings.number("listen.http"))}, certificate, server);
    listenForLinks({host, static_cast<int>(settings.number("listen.link"))}, server);
}

struct Program : net::Server {
    explicit Program(const Options& chosen) : options(chosen) {}
    void init() override {
        file = make<SettingsFile>(options.settings);
        const Settings settings(programSettings(options, file->values()));
        listen(settings, std::dynamic_pointer_cast<Program>(shared_from_this()));  // before the accounts are touched
        doors = make<Doors>(settings.values());
        std::printf("Serving calls at %s:%d and game links at port %d.\n", settings.text("listen.host").c_str(),
                    static_cast<int>(settings.number("listen.http")), static_cast<int>(settings.number("listen.link")));
        file->changed.add(on(this, &Program::onSettings));
        loop::every(200, on(this, &Program::onTime));
    }
    void request(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& answer) override {
        doors->request(request, answer);
    }
    void connected(int port, const Ref<net::Peer>& peer) override { doors->connected(port, peer); }
    void onSettings(const Value& settings) { doors->casino().set(programSettings(options, settings)); }
    void onTime() {
        if (isOver) loop::Loop::current().quit();
    }

    Options options;
    Ref<SettingsFile> file;
    Ref<Doors> doors;
    inline static volatile std::sig_atomic_t isOver = 0;
};

}  // namespace

int main(int count, char** words) {
    try {
        const auto loop = make<loop::Loop>();
        loop->setInBackground(true);
        const auto program = make<Program>(readOptions({words, static_cast<std::size_t>(count)}));
        for (const int signal : {SIGINT, SIGTERM}) std::signal(signal, [](int) { Program::isOver = 1; });
        loop->run();
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
