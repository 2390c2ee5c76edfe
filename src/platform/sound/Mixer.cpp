/*
 * Plays voices on a fixed set of SDL_mixer channels. play() files an order and has the Sound
 * decode; then startWaiting() moves the orders that are ready to a channel, where start() takes
 * either decoded samples or a Stream that the audio thread reads through an effect. Until then the
 * calls for a voice change its order, afterwards its channel. A Channel holds what SDL reads, so
 * it must be halted before those references go.
 */
#include "platform/sound/Mixer.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include "platform/base/Log.h"

namespace sound {

namespace {

constexpr int RATE = Mixer::RATE, BYTES_A_FRAME = 4;  // two channels of 16 bits

struct Device {
    Device() {
        if (open()) return;
        SDL_QuitSubSystem(SDL_INIT_AUDIO);  // or the same driver would be tried again
        SDL_SetHint(SDL_HINT_AUDIODRIVER, "dummy");
        if (!open()) base::log("Sound", LogLevel::WARN, "No sound:", SDL_GetError());
    }
    ~Device() {
        Mix_CloseAudio();
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }
    static bool open() {
        // SDL chooses its converters at the first use, which fails when two threads come at once.
        SDL_AudioCVT converter;
        SDL_BuildAudioCVT(&converter, AUDIO_S16SYS, 1, RATE, AUDIO_S16SYS, 2, RATE);
        // No change of format is allowed, so the mixer runs with 44100 frames of 4 bytes a second,
        // which start() and Stream rely on.
        return Mix_OpenAudioDevice(RATE, AUDIO_S16SYS, 2, 1024, nullptr, 0) == 0 && Mix_AllocateChannels(Mixer::VOICES);
    }
};

// The static opens the device at the first call, also when two threads come at once, and closes it
// when the program ends.
void openOnce() { static const Device device; }

// What a channel plays whose samples come from a stream.
constexpr int SILENT_FRAMES = 1024;
Mix_Chunk* silence() {
    static std::array<Uint8, SILENT_FRAMES * BYTES_A_FRAME> samples{};
    static Mix_Chunk chunk{0, samples.data(), samples.size(), MIX_MAX_VOLUME};
    return &chunk;
}

void unpack(int, void* samples, int bytes, void* stream) {
    static_cast<Stream*>(stream)->read(samples, static_cast<std::size_t>(bytes));
}

}  // namespace

Sound::Sound(std::string bytes)
    : source_(std::make_shared<const Source>(Source{{}, std::move(bytes)})), size_(source_->bytes.size()) {}

Sound::Sound(std::string path, std::size_t bytes)
    : source_(std::make_shared<const Source>(Source{std::move(path), {}})), size_(bytes) {}

// SDL reads the bytes in place without a copy, so the Source must outlive the handle.
SDL_RWops* Sound::Source::open() const {
    return path.empty() ? SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()))
                        : SDL_RWFromFile(path.c_str(), "rb");
}

double Sound::seconds() const {
    if (seconds_) return *seconds_;
    if (const auto unpacked = stream()) return *(seconds_ = unpacked->seconds());
    openOnce();
    const std::unique_ptr<Mix_Music, void (*)(Mix_Music*)> music(Mix_LoadMUS_RW(source_->open(), 1), Mix_FreeMusic);
    return *(seconds_ = music ? std::max(0.0, Mix_MusicDuration(music.get())) : 0);
}

bool Sound::isStreamed() const {
    // The answer is kept, as stream() opens the file and reads its headers anew.
    if (!isStreamed_) isStreamed_ = stream() != nullptr;
    return *isStreamed_;
}

void Sound::decode(const Handler& done) {
    if (isReady()) return done();
    done_.once(done);
    // One piece of work serves the callers that come while it runs; they wait in done_.
    if (std::exchange(isDecoding_, true)) return;
    openOnce();
    // Holding source_ and not the Sound keeps path and bytes valid for the work, even if the Sound
    // goes first.
    const auto work = [source = source_] {
        const std::unique_ptr<SDL_RWops, int (*)(SDL_RWops*)> file(source->open(), SDL_RWclose);
        const Ref<Mix_Chunk> samples(Mix_LoadWAV_RW(file.get(), 0), Mix_FreeChunk);
        SDL_TLSCleanup();  // SDL does this only for threads of its own
        return Any(samples);
    };
    loop::Loop::current().beside(work, on(this, &Sound::decoded));
}

void Sound::decoded(Ref<Mix_Chunk> samples) {
    isDecoding_ = false;
    samples_ = samples;
    // samples_ is weak, so whoever wants the samples must take them during this dispatch. Both
    // fields are set before it, because startWaiting() reads them and drops an order whose sound
    // is neither ready nor decoding.
    done_.dispatch();
}

Mixer::Mixer() { openOnce(); }

Mixer::~Mixer() {
    for (int i = 0; i < VOICES; ++i) halt(i);
}

Mixer::Voice Mixer::play(const Ref<Sound>& sound, double startSeconds, int loops, double volume) {
    const Voice voice = ++last_;
    // Filed before decode(), which calls back at once for a ready sound.
    waiting_.push_back({sound, startSeconds, loops, volume, voice});
    sound->decode(on(this, &Mixer::startWaiting));
    return voice;
}

void Mixer::startWaiting() {
    for (const Order& order : std::exchange(waiting_, {})) {
        if (order.sound->isReady()) start(order);
        else if (order.sound->isDecoding()) waiting_.push_back(order);
    }
}

void Mixer::start(const Order& order) {
    const double from = std::clamp(order.startSeconds, 0.0, 3600.0);
    // Cut to whole frames before it becomes bytes, so that a start does not split a frame: 0.5 s
    // is 22050 frames or 88200 bytes.
    const auto skipped = static_cast<Uint32>(from * RATE) * BYTES_A_FRAME;
    Channel next{order.sound->samples(), nullptr, order.sound->stream(), order.voice, order.loops < 0};
    Mix_Chunk* chunk = next.samples.get();
    int loops = order.loops;
    if (next.stream) {
        const double seconds = next.stream->seconds() - from;
        if (seconds <= 0) return;
        next.stream->prepare(from, next.endless ? -1 : loops + 1);
        // The silent pieces must last as long as the stream: 10 s played once are 441000 frames,
        // or 430 pieces and a rest, so loops is 431 and 432 pieces play. read() fills the surplus
        // with silence.
        if (!next.endless) loops = static_cast<int>(seconds * (loops + 1) * RATE / SILENT_FRAMES) + 1;
        chunk = silence();
    } else {
        if (!next.endless) order.sound->keepSamples();
        if (skipped >= chunk->alen) return;
        if (skipped > 0) {
            // The part points into chunk->abuf without a copy, so the channel holds the samples
            // beside it.
            next.part = {Mix_QuickLoad_RAW(chunk->abuf + skipped, chunk->alen - skipped), Mix_FreeChunk};
            chunk = next.part.get();
        }
    }
    const int chosen = freeChannel();
    if (chosen < 0) return;
    halt(chosen);
    Channel& channel = channels_[static_cast<std::size_t>(chosen)] = next;
    Mix_PlayChannel(chosen, chunk, loops);
    // SDL_mixer drops the effects of a channel when it ends or is halted, so a streamed voice
    // registers its own after starting.
    if (channel.stream) Mix_RegisterEffect(chosen, unpack, nullptr, channel.stream.get());
    setVolume(order.voice, order.volume);
    if (order.paused) Mix_Pause(chosen);
}

// One that is silent, else that of the oldest effect.
int Mixer::freeChannel() const {
    int chosen = -1;
    for (int i = 0; i < VOICES; ++i) {
        const Channel& channel = channels_[static_cast<std::size_t>(i)];
        // A paused channel counts as playing and is not taken for a silent one.
        if (!Mix_Playing(i)) return i;
        if (!channel.endless && (chosen < 0 || channel.voice < channels_[static_cast<std::size_t>(chosen)].voice))
            chosen = i;
    }
    return chosen;
}

void Mixer::prepare(const Ref<Sound>& effect) {
    ahead_.push_back(effect);
    if (ahead_.size() == 1) effect->decode(on(this, &Mixer::prepared));
}

void Mixer::prepared() {
    ahead_.front()->keepSamples();
    ahead_.pop_front();
    // The copy keeps the effect alive: if it is ready, decode() calls prepared() at once, which
    // pops it from the queue.
    if (!ahead_.empty()) Ref<Sound>(ahead_.front())->decode(on(this, &Mixer::prepared));
}

Mixer::Order* Mixer::waiting(Voice voice) {
    const auto found = std::ranges::find(waiting_, voice, &Order::voice);
    return found == waiting_.end() ? nullptr : &*found;
}

int Mixer::channelOf(Voice voice) const {
    const auto found = std::ranges::find(channels_, voice, &Channel::voice);
    return found == channels_.end() ? -1 : static_cast<int>(found - channels_.begin());
}

void Mixer::setVolume(Voice voice, double volume) {
    if (Order* order = waiting(voice)) order->volume = volume;
    else if (const int channel = channelOf(voice); channel >= 0)
        Mix_Volume(channel, static_cast<int>(std::lround(volume * MIX_MAX_VOLUME)));
}

void Mixer::pause(Voice voice) {
    if (Order* order = waiting(voice)) order->paused = true;
    else if (const int channel = channelOf(voice); channel >= 0) Mix_Pause(channel);
}

void Mixer::resume(Voice voice) {
    if (Order* order = waiting(voice)) order->paused = false;
    else if (const int channel = channelOf(voice); channel >= 0) Mix_Resume(channel);
}

void Mixer::stop(Voice voice) {
    std::erase_if(waiting_, [&](const Order& order) { return order.voice == voice; });
    if (const int channel = channelOf(voice); channel >= 0) halt(channel);
}

void Mixer::halt(int channel) {
    // Halted before the references go, as the audio thread may be reading the stream until then.
    Mix_HaltChannel(channel);
    channels_[static_cast<std::size_t>(channel)] = {};
}

}  // namespace sound
