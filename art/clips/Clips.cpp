/*
 * Makes the clips in parallel, one row of the table to a task. Each task fills and writes a film
 * of its own, so the threads share none.
 */
#include "art/clips/Clips.h"

#include "art/Parallel.h"

#include <filesystem>

namespace art {

// The names must differ, since each is the path of a zip that may be written while others are.
static constexpr std::pair<const char*, void (*)(Film&)> CLIPS[] = {
    {"get-bracelet-ani", braceletWon},     {"get-status-ani", statusReached},
    {"slot-button-blink-ani", slotButton}, {"halloween", puzzles},
    {"gacha-machine-ani", capsuleMachine}, {"bling", eventButton},
    {"change-chest-ani", chestChanged}};

void makeClips(const std::string& folder) {
    std::filesystem::create_directories(folder + "/clips");
    forEach(std::size(CLIPS), [&](std::size_t i) {
        Film film;
        CLIPS[i].second(film);
        film.write(folder + "/clips/" + CLIPS[i].first + ".zip");
    });
}

}  // namespace art
