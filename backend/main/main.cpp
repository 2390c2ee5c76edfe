// The backend as a program of its own, for several people who play each other.
#include <sys/resource.h>

#include <csignal>
#include <cstdio>
#include <filesystem>

#include "backend/Doors.h"
#include "backend/SettingsFile.h"
#include "backend/accounts/Rescue.h"
#include "backend/transport/Listeners.h"
#include "platform/base/Texts.h"
#include "platform/files/Files.h"

namespace {

using namespace backend;

// An empty string means that the option was not given.
struct Options {
    std::string settings, deployment, rescue;
};

Options readOptions(std::span<char*> words) {
    Options options;
    const std::map<std::string_view, std::string*> all{
        {"--settings", &options.settings}, {"--deployment", &options.deployment}, {"--rescue", &options.rescue}};
    // Words go in pairs after the program's name. A lone "--rescue" makes two words, so i + 1
    // equals the size at i = 1 and the usage is shown. Of an option given twice, the last value
    // counts.
    for (std::size_t i = 1; i < words.size(); i += 2) {
        const auto option = all.find(words[i]);
        if (i + 1 == words.size() || option == all.end())
            throw std::invalid_argument("Usage: backend [--settings FILE] [--deployment FILE] [--rescue ACCOUNTS]");
        *option->second = words[i + 1];
    }
    // A mistyped name ends the program here, before any database or port is opened.
    for (const std::string& file : {options.settings, options.rescue})
        if (!file.empty() && !files::exists(file)) throw std::runtime_error("There is no file " + file + ".");
    return options;
}

void rescue(const std::string& accounts) {
    try {
        // Opening it is the test. Only DamagedFile leads to a rescue; any other exception goes on
        // to main() and leaves the file alone.
        const Database whole(accounts);
        std::printf("%s is not damaged.\n", accounts.c_str());
    } catch (const DamagedFile&) {
        rescueAccounts(accounts);
        std::printf("%s holds what could still be read. The old file is %s.damaged.\n", accounts.c_str(),
                    accounts.c_str());
    }
}

// Whoever serves others learns of a slip before anybody comes.
Ref<SettingsFile> readSettings(const std::string& named) {
    const auto file = make<SettingsFile>(named.empty() ? "backend.json" : named);
    // All faults come in one message, a line for each, so they can be mended in one go.
    if (!file->faults().empty()) throw std::runtime_error(base::join(file->faults(), "\n"));
    return file;
}

// What differs from the backend within the game: files lie where it was started, and addresses are real.
Value programSettings(const Options& options, const Value& file) {
    const std::string here = std::filesystem::current_path();
    Settings settings(file);
    Value result = Value::map({{"deployment", options.deployment}});
    // Started in /srv, "files" becomes "/srv/files". Absolute paths stay as they are, and an empty
    // one stays empty instead of turning into the directory itself.
    for (const std::string_view key : {"data", "reports", "heard"})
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

// The ports come first: who finds them taken has touched nothing.
Ref<Doors> open(const Value& all) {
    const Settings settings(all);
    const std::string host = settings.text("listen.host"), linkHost = settings.text("listen.link_host");
    const Certificate certificate{settings.text("listen.certificate"), settings.text("listen.key")};
    // Checked before the ports are taken, so a refusal leaves nothing to undo.
    if (!isOwnMachine(host) && certificate.chain.empty())
        throw std::runtime_error(
            "Whoever serves other machines needs a certificate: listen.certificate and listen.key.");
    const int http = static_cast<int>(settings.number("listen.http")),
              link = static_cast<int>(settings.number("listen.link"));
    const auto calls = takePort({host, http}), links = takePort({linkHost, link});
    // Both kinds of listeners get the same doors and the same crowd, so calls and game links meet
    // at the same casino.
    const auto doors = make<Doors>(all);
    const auto crowd = make<Crowd>(doors->casino().settings);
    listenForCalls(calls, certificate, doors, crowd);
    listenForLinks(links, doors, crowd);
    std::printf("Serving calls at %s:%d and game links at %s:%d.\n", host.c_str(), http, linkHost.c_str(), link);
    std::fflush(stdout);  // whoever waits for this line may read it in a log file
    return doors;
}

// Raises the soft limit to the hard one, which needs no special rights. Each connection takes a
// file descriptor. If the system refuses, the program goes on with the limit it has.
void openMoreFiles() {
    rlimit limit{};
    if (getrlimit(RLIMIT_NOFILE, &limit)) return;
    limit.rlim_cur = limit.rlim_max;
    setrlimit(RLIMIT_NOFILE, &limit);
}

// Holds the settings file and the doors for as long as the loop runs. A signal only sets isOver,
// and the timer turns that into an orderly end of the loop.
struct Program : Object {
    explicit Program(const Options& chosen) : options(chosen) {}
    void init() override {
        file = readSettings(options.settings);
        // The doors must be there before the next line subscribes, since onSettings() uses them
        // without a check.
        doors = open(programSettings(options, file->values()));
        file->changed.add(on(this, &Program::onSettings));
        loop::every(200, on(this, &Program::onTime));
    }
    // New settings take the same way as the first ones; otherwise relative paths and an empty
    // public_url would reach the casino unchanged.
    void onSettings(const Value& settings) { doors->casino().set(programSettings(options, settings)); }
    void onTime() {
        if (isOver) loop::Loop::current().quit();
    }

    Options options;
    Ref<SettingsFile> file;
    Ref<Doors> doors;
    // Of this type because a signal handler may write little else.
    inline static volatile std::sig_atomic_t isOver = 0;
};

}  // namespace

int main(int count, char** words) {
    try {
        openMoreFiles();
        // Made before the program, whose init() sets a timer on it.
        const auto loop = make<loop::Loop>();
        loop->setInBackground(true);
        const Options options = readOptions({words, static_cast<std::size_t>(count)});
        // A rescue ends here: no port is taken and no settings are read.
        if (!options.rescue.empty()) return rescue(options.rescue), 0;
        const auto program = make<Program>(options);
        // Set only after the doors are open. A signal before that ends the process in the usual
        // way, as no loop would yet look at the flag.
        for (const int signal : {SIGINT, SIGTERM}) std::signal(signal, [](int) { Program::isOver = 1; });
        loop->run();
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
