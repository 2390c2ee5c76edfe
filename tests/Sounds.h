// Sounds for tests.
#pragma once

#include "platform/sound/Mixer.h"

// Silence of this length, as a WAV file.
inline std::string wav(double seconds) {
    // Whole samples are counted first, then two bytes for each, so the length stays even: 0.5
    // seconds give 22050 samples and 44100 bytes.
    const auto bytes = static_cast<std::uint32_t>(seconds * 44100) * 2;
    std::string file;
    // Lowest byte first, as WAV wants its numbers.
    const auto number = [&](std::uint32_t value, int length) {
        for (int i = 0; i < length; ++i) file += static_cast<char>(value >> (8 * i));
    };
    file += "RIFF", number(36 + bytes, 4), file += "WAVEfmt ", number(16, 4), number(1, 2), number(1, 2);
    number(44100, 4), number(88200, 4), number(2, 2), number(16, 2), file += "data", number(bytes, 4);
    return file + std::string(bytes, '\0');
}
