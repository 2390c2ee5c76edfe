// headless_player [--hands 3] [--deployment FILE]: signs in, plays so many hands and leaves. The servers are those of
// the file, or stand in the same process.
#include <iostream>

#include "backend/Backend.h"
#include "headless/HeadlessPlayer.h"
#include "platform/files/Files.h"

namespace {

// Gives the word after the first occurrence of name, or missing if name is absent or the last
// word. "--hands 5" gives "5", a closing "--hands" gives "3" in main.
std::string option(std::span<char*> arguments, std::string_view name, std::string missing) {
    const auto found = std::ranges::find(arguments, name, [](const char* text) { return std::string_view(text); });
    return found == arguments.end() || found + 1 == arguments.end() ? missing : *(found + 1);
}

// One evening: down to a table, so many hands, and home.
struct Evening : Object {
    Evening(const Value& deployment, int count) : player(make<poker::HeadlessPlayer>(deployment)), hands(count) {}
    void init() override {
        // Both listeners are in place before signIn, so what the player tells while signing in is
        // printed too.
        player->told.add(on(this, &Evening::print));
        loop::frame().add(on(this, &Evening::onFrame));
        player->signIn();
    }
    void print(const std::string& line) { std::cout << line << std::endl; }
    void onFrame() {
        using enum poker::HeadlessPlayer::Place;
        // OFFLINE counts only after isLeaving is set, so being offline earlier does not end the
        // evening.
        if (!player->error().empty() || (isLeaving && player->place() == OFFLINE)) return loop::Loop::current().quit();
        // The exchange sets isSeated when the seat is asked for, so playNow is not repeated on
        // later frames in the lobby.
        if (player->place() == LOBBY && !std::exchange(isSeated, true)) player->playNow();
        // Covers a sign-in that leads straight to a table: coming back to the lobby then does not
        // start another game.
        if (player->place() == TABLE) isSeated = true;
        if (player->hands() >= hands && !std::exchange(isLeaving, true)) player->leave();
    }

    Ref<poker::HeadlessPlayer> player;
    int hands;
    bool isSeated = false, isLeaving = false;
};

}  // namespace

int main(int count, char** texts) {
    using namespace poker;
    const std::span arguments(texts, count);
    const std::string own = files::path(files::Folder::PACKAGE) + "/assets/deployment.json";
    const std::string file = option(arguments, "--deployment", own);
    const int hands = std::atoi(option(arguments, "--hands", "3").c_str());
    const auto deployment = Value::tryParse(files::read(file).value_or(""));
    if (!deployment) {
        std::cerr << "No settings of the servers in " << file << std::endl;
        return 1;
    }

    // The loop comes before the Evening, whose init adds a frame listener, and is destroyed after
    // it.
    const auto loop = make<loop::Loop>();
    std::optional<backend::Backend> backend;
    // The backend in this process starts only for the packaged settings, also when their path is
    // given by hand.
    if (file == own) backend.emplace();
    const auto evening = make<Evening>(*deployment, hands);
    loop->run();
    return evening->player->error().empty() ? 0 : 1;
}
