// What the loudspeaker plays. All libraries share it; without a sound device it is silent and nobody notices.
#pragma once

#include "platform/loop/Loop.h"
#include "platform/sound/Stream.h"

struct Mix_Chunk;
struct SDL_RWops;

namespace sound {

// One sound, as the bytes of a file or lying in it. Music and other Vorbis files are unpacked while they play; the
// samples of all others are made beside the loop when they are first played.
class Sound : public Object {
public:
    explicit Sound(std::string bytes);
    Sound(std::string path, std::size_t bytes);
    std::size_t bytes() const { return size_; }
    double seconds() const;  // told without the samples; 0 for a broken file

    void decode(const Handler& done);  // at once when it is ready; afterwards only a broken file is not
    bool isReady() const { return isStreamed() || samples(); }
    bool isDecoding() const { return isDecoding_; }
    Ref<Mix_Chunk> samples() const { return samples_.lock(); }  // they go with who plays them
    void keepSamples() { kept_ = samples(); }                   // unless this was called
    bool isStreamed() const;
    Ref<Stream> stream() const { return Stream::open(source_->open()); }  // a new one for each voice

private:
    struct Source {
        std::string path, bytes;
        SDL_RWops* open() const;
    };
    void decoded(Ref<Mix_Chunk> samples);

    Ref<const Source> source_;
    std::size_t size_;
    mutable std::optional<double> seconds_;
    mutable std::optional<bool> isStreamed_;
    std::weak_ptr<Mix_Chunk> samples_;
    Ref<Mix_Chunk> kept_;
    bool isDecoding_ = false;
    Signal<> done_;
};

class Mixer : public Object {
public:
    static constexpr int VOICES = 32, RATE = 44100;
    static Mixer& current() { return loop::shared<Mixer>(); }
    Mixer();
    ~Mixer() override;

    // A number for the calls below, which do nothing once the voice has ended or given way to another. It is heard as
    // soon as there are samples; those of an effect stay, those of a loop go when it is stopped. While every channel
    // plays a loop nothing is heard, else the oldest effect gives way.
    using Voice = std::uint64_t;
    Voice play(const Ref<Sound>& sound, double startSeconds, int loops, double volume);
    void setVolume(Voice voice, double volume);
    void pause(Voice voice);
    void resume(Voice voice);
    void stop(Voice voice);

    void prepare(const Ref<Sound>& effect);  // decodes it ahead, one after the other

private:
    static constexpr Voice NONE = 0;
    struct Order {
        Ref<Sound> sound;
        double startSeconds;
        int loops;
        double volume;
        Voice voice;
        bool paused = false;
    };
    struct Channel {
        Ref<Mix_Chunk> samples, part;  // the part begins later than the sound
        Ref<Stream> stream;
        Voice voice = NONE;  // a later one has a higher number
        bool endless = false;
    };
    void startWaiting();
    void start(const Order& order);
    int freeChannel() const;
    void prepared();
    Order* waiting(Voice voice);       // none: it is on a channel, or over
    int channelOf(Voice voice) const;  // -1: none
    void halt(int channel);

    std::vector<Order> waiting_;  // for their samples
    std::deque<Ref<Sound>> ahead_;
    std::array<Channel, VOICES> channels_;
    Voice last_ = NONE;
};

}  // namespace sound
