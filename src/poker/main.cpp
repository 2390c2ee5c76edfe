// The game in a window. Dealer, other players and content server run in the same process.
#include <fmt/format.h>

#include "backend/Backend.h"
#include "platform/base/Convert.h"
#include "platform/base/Numbers.h"
#include "platform/device/Alert.h"
#include "platform/device/Application.h"
#include "platform/display/Screen.h"
#include "platform/files/Files.h"
#include "platform/files/Xml.h"
#include "poker/app/Memory.h"
#include "poker/app/PokerBase.h"
#include "poker/strings/Strings.h"
#include "poker/tracking/BuildInfo.h"

namespace {

// What the command line decides. Without any words the game gets a 1136 by 640 window and no link.
struct Options {
    device::Settings settings{.version = poker::BuildInfo::appVersion(), .screenWidth = 1136, .screenHeight = 640};
    std::string link;
};

// Takes the words from left to right, so a later one wins: "--tablet --size 800x600" gives a
// tablet of 800 by 600, the reverse order one of 1024 by 768.
Options read(const std::vector<std::string>& words) {
    Options options;
    device::Settings& settings = options.settings;
    for (std::size_t i = 0; i < words.size(); ++i) {
        // Moves the loop's own index on, so that the value is not read as an option afterwards. An
        // option at the very end gets an empty string.
        const auto next = [&] { return ++i < words.size() ? words[i] : std::string(); };
        if (words[i] == "--tablet") {
            settings.tablet = true, settings.screenWidth = 1024, settings.screenHeight = 768;
        } else if (words[i] == "--locale") {
            settings.language = next();
        } else if (words[i] == "--size") {
            const std::string size = next();
            // For "1136x640" this is 4, which gives "1136" and "640". Without an x both limits
            // stop at the end of the text, because substr throws when it starts beyond that.
            const std::size_t by = std::min(size.find('x'), size.size());
            settings.screenWidth = base::toNumber(size.substr(0, by));
            settings.screenHeight = base::toNumber(size.substr(std::min(by + 1, size.size())));
        } else if (words[i] == "--link") {
            options.link = next();
        } else {
            throw std::invalid_argument("Usage: poker [--tablet] [--size 1136x640] [--locale de] [--link \"a=1&b=2\"]");
        }
    }
    // Written as a negation so that NaN would be refused too, as it fails both comparisons.
    if (!(settings.screenWidth >= 1 && settings.screenHeight >= 1)) throw std::invalid_argument("No such size.");
    return options;
}

void play(Options options) {
    const auto storage = files::lock(files::path(files::Folder::STORAGE));  // two games would undo what the other saves
    if (!storage) throw std::runtime_error("The game is running already.");
    device::Settings& settings = options.settings;
    const auto file = files::read(files::inside(files::Folder::PACKAGE, "assets/deployment.json"));
    // A deployment file that is missing or does not parse counts as an empty map, and the server's
    // address is then empty.
    const Value deployment = Value::tryParse(file.value_or("")).value_or(Value::map());
    settings.server = base::text(deployment, "server_main").value_or("");  // it stands in for the app store, too
    const auto loop = make<loop::Loop>();
    device::Application::current().setSettings(settings);
    if (!options.link.empty()) device::Application::current().startWith(options.link);
    auto& screen = display::Screen::current();
    screen.open({.width = static_cast<int>(settings.screenWidth),
                 .height = static_cast<int>(settings.screenHeight),
                 .leastWidth = 480,
                 .leastHeight = 320});
    // The driver is known only once the screen is open.
    if (screen.context()->driver() == "offscreen") throw std::runtime_error("This machine has no screen to play on.");
    // Made before the game and destroyed after it, so the game has its servers for its whole life.
    const backend::Backend backend;
    const auto game = make<poker::PokerBase>(deployment);
    loop->run();
}

// A player sees no terminal. The texts that servers add lie in the package, too.
void explain(const device::Settings& settings, const std::string& error) {
    constexpr std::uint64_t LITTLE = 10 << 20;
    // play may have failed before it came to this, and the strings are loaded right afterwards.
    device::Application::current().setSettings(settings);
    poker::Strings::init();
    const std::string added =
        files::path(files::Folder::PACKAGE) + "/backend/texts-" + poker::Strings::getLocale() + ".xml";
    // If the added texts cannot be read, those that init loaded have to do.
    if (const auto texts = files::readXml(files::read(added).value_or("")))
        poker::mergeStrings(*texts, poker::Strings::stringStorage());

    const std::string storage = files::path(files::Folder::STORAGE);
    std::string reason = poker::Strings::getString("start_failed") + "\n\n" + error;
    // Works as a test because play has given up its own lock by now. Both special cases replace
    // the general text together with the error; less than 10 << 20 = 10,485,760 free bytes count
    // as a full disk.
    if (!files::lock(storage)) reason = poker::Strings::getString("start_running");
    else if (files::freeSpace(storage) < LITTLE) reason = poker::Strings::getString("start_disk_full");
    device::showPlainly(settings.name, reason);
}

}  // namespace

// Returns 0 when the loop has ended and 1 after a failure. As long as options is empty the words
// themselves were wrong, and then the message is only printed.
int main(int count, char** words) {
    poker::keepMemorySmall();
    std::optional<Options> options;
    try {
        options = read({words + 1, words + count});
        play(*options);
        return 0;
    } catch (const std::exception& error) {
        fmt::print("{}\n", error.what());  // the other stream is the log
        // The loop that play made is gone once its exception arrives here, so the message needs
        // another.
        if (options) make<loop::Loop>()->guard([&] { explain(options->settings, error.what()); });
        return 1;
    }
}
