// A compressed sound that is unpacked while it plays: minutes of music as samples would take more than the game's
// pictures.
#pragma once

#include "platform/base/Object.h"

struct SDL_RWops;

namespace sound {

// Used by one thread at a time: after the first piece that of the sound device.
class Stream {
public:
    static Ref<Stream> open(SDL_RWops* file);  // which it closes; none when it is no Vorbis file as the device plays it
    double seconds() const;
    void prepare(double startSeconds, int rounds);         // each from there to the end; -1: for ever
    void read(void* samples, std::size_t bytes) noexcept;  // silence after the last round

private:
    struct File;
    explicit Stream(Ref<File> file) : file_(std::move(file)) {}

    Ref<File> file_;
    double start_ = 0;
    int rounds_ = 1;
};

}  // namespace sound
