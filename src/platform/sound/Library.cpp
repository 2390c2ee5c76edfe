/*
 * Plays sounds by name and keeps a list of voices whose end is reckoned from the loop's clock, not
 * asked of the mixer. play() computes that end and hands the sound to the shared Mixer; pausing,
 * stopping and volume changes go through each(), which first drops voices whose time is over.
 * Paused by name and suspended as a whole are kept apart, so that restore() leaves alone what was
 * paused by name.
 */
#include "platform/sound/Library.h"

#include "platform/base/Log.h"
#include "platform/files/Files.h"

namespace sound {

Library::~Library() {
    if (loop::Loop::exists()) stopAll();
}

bool Library::load(const std::string& path, std::string_view name) {
    const std::size_t bytes = files::size(path);
    if (bytes == 0) return false;
    add(make<Sound>(path, bytes), name);
    return true;
}

void Library::prepare(std::string_view name) {
    if (const auto found = sounds_.find(name); found != sounds_.end()) Mixer::current().prepare(found->second);
}

void Library::remove(std::string_view name) {
    stop(name);
    if (const auto found = sounds_.find(name); found != sounds_.end()) sounds_.erase(found);
}

void Library::removeAll() {
    stopAll();
    sounds_.clear();
}

// Only voices that have not ended by now; an empty name means all.
template <class Action> void Library::each(std::string_view name, Action&& action) {
    // The endsAt of a paused voice may lie in the past, so such a voice is kept. The action must
    // not add or remove voices, as the loop below runs over them.
    std::erase_if(voices_, [](const Voice& voice) { return !voice.paused && voice.endsAt <= loop::now(); });
    for (Voice& voice : voices_)
        if (name.empty() || voice.name == name) action(voice);
}

void Library::play(std::string_view name, const Play& how) {
    const auto found = sounds_.find(name);
    if (found == sounds_.end()) return base::logOnce("Sound", LogLevel::WARN, "No sound " + std::string(name));
    // Comes before stop(name), so a single sound dropped during a suspension leaves a paused copy
    // of that name as it is.
    if (suspended_ && how.loops >= 0) return;
    if (!how.allowMultiple) {
        if (!how.allowInterrupt && isPlaying(name)) return;
        stop(name);
    }
    const Ref<Sound> sound = found->second;
    // Repeats also begin at startMs: a sound of 2000 ms with startMs 500 and loops 2 lasts 1500 *
    // 3 = 4500 ms.
    const double once = std::max(0.0, sound->seconds() * 1000 - std::max(0.0, how.startMs));
    const double length = how.loops < 0 ? INFINITY : once * (how.loops + 1);
    const Mixer::Voice playing = Mixer::current().play(sound, how.startMs / 1000, how.loops, output(how.volume));
    voices_.push_back({std::string(name), playing, how.volume, loop::now() + length});
    if (suspended_) suspend(voices_.back());
}

void Library::pause(Voice& voice) {
    // Pausing by name during a suspension clears the mark, so restore() does not wake the voice.
    // One that is paused already returns before left is computed from a stale endsAt.
    voice.suspended = false;
    if (std::exchange(voice.paused, true)) return;
    voice.left = voice.endsAt - loop::now();
    Mixer::current().pause(voice.playing);
}

void Library::suspend(Voice& voice) {
    if (voice.paused) return;
    pause(voice);
    voice.suspended = true;
}

void Library::resume(Voice& voice) {
    // During a suspension the voice is merely marked for restore(). Otherwise one with 2000 ms
    // left that is resumed at 9000 ends at 11000.
    if (suspended_) voice.suspended = true;
    else if (std::exchange(voice.paused, false)) {
        voice.endsAt = loop::now() + voice.left;
        Mixer::current().resume(voice.playing);
    }
}

void Library::pause(std::string_view name) {
    each(name, [&](Voice& voice) { pause(voice); });
}
void Library::resume(std::string_view name) {
    each(name, [&](Voice& voice) { resume(voice); });
}
void Library::pauseAll() { pause(std::string_view()); }
void Library::resumeAll() { resume(std::string_view()); }
void Library::stopAll() { stop({}); }

void Library::stop(std::string_view name) {
    each(name, [](const Voice& voice) { Mixer::current().stop(voice.playing); });
    // Erased after each() is through, as its loop must not run over a changing vector.
    std::erase_if(voices_, [&](const Voice& voice) { return name.empty() || voice.name == name; });
}

void Library::suspend() {
    if (std::exchange(suspended_, true)) return;
    each({}, [&](Voice& voice) { suspend(voice); });
}

void Library::restore() {
    if (!std::exchange(suspended_, false)) return;
    each({}, [&](Voice& voice) {
        // suspended_ is false by now, so resume() starts the voice instead of marking it again.
        if (std::exchange(voice.suspended, false)) resume(voice);
    });
}

bool Library::isPlaying(std::string_view name) const {
    return std::ranges::any_of(voices_,
                               [&](const Voice& v) { return v.name == name && !v.paused && v.endsAt > loop::now(); });
}

bool Library::isPaused(std::string_view name) const {
    return std::ranges::any_of(voices_, [&](const Voice& voice) { return voice.name == name && voice.paused; });
}

std::size_t Library::bytes(std::string_view name) const {
    const auto found = sounds_.find(name);
    return found == sounds_.end() ? 0 : found->second->bytes();
}

double Library::output(double soundVolume) const {
    // A sound of 0.8 with volume 0.5 and factor 0.5 comes out at 0.2.
    return muted_ || std::isnan(soundVolume) ? 0 : std::clamp(soundVolume * volume_ * factor_, 0.0, 1.0);
}

void Library::apply() {
    each({}, [&](const Voice& voice) { Mixer::current().setVolume(voice.playing, output(voice.volume)); });
}

void Library::setVolume(double volume) {
    if (std::isnan(volume)) return;
    volume_ = volume;
    apply();
}

void Library::setFactor(double factor) {
    if (std::isnan(factor)) return;
    factor_ = factor;
    apply();
}

void Library::setMuted(bool muted) {
    muted_ = muted;
    apply();
}

}  // namespace sound
