/*
 * Turns rows of the sound table into files. makeSounds renders the whole table, spread by forEach,
 * while makeSound renders the first row with a given id; both go through make, which picks the
 * renderer and the file format.
 */
#include "art/sounds/Sounds.h"

#include "art/Parallel.h"
#include "art/Table.h"
#include "art/sounds/Export.h"
#include "art/sounds/Music.h"

#include <filesystem>

namespace art {

static std::string make(const SoundRow& row, const std::string& folder) {
    const Sound sound = row.isLoop() ? renderLoop(row) : row.isBand() ? renderBand(row) : renderEffect(row);
    // The number of channels decides the format, not the kind of row, so a renderer that changes
    // it also changes the file's ending.
    const bool isStereo = sound.size() == 2;
    const std::string file = folder + "/" + row.id + (isStereo ? ".ogg" : ".wav");
    if (isStereo) writeOgg(sound, file);
    else writeWav(sound[0], file);
    return file;
}

void makeSounds(const std::string& folder) {
    std::vector<SoundRow> rows = parseSounds(readTable("sounds.txt"));
    std::ranges::stable_partition(rows, &SoundRow::isLoop);  // the long ones first, so that no core waits for them
    // The folder must be there before the first row is written, as make does not create it.
    // makeSound leaves that to its caller.
    std::filesystem::create_directories(folder + "/sounds");
    forEach(rows.size(), [&](std::size_t i) { make(rows[i], folder + "/sounds"); });
}

std::string makeSound(std::string_view id, const std::string& folder) {
    for (const SoundRow& row : parseSounds(readTable("sounds.txt")))
        if (row.id == id) return make(row, folder);
    throw std::invalid_argument("No such sound: " + std::string(id));
}

}  // namespace art
