// Commands that the others are put together with.
#pragma once

#include "platform/base/Injector.h"
#include "poker/core/sound/ISoundManager.h"
#include "poker/tableview/commands/AnimationCommand.h"

namespace poker {

// Several side by side. Over with the last of the list; the others may go on.
class MacroAnimationCommand : public AnimationCommand {
public:
    explicit MacroAnimationCommand(std::vector<Ref<AnimationCommand>> commands) : commands_(std::move(commands)) {}

    void execute() override {
        for (const auto& command : commands_) command->execute();
    }
    void executeWithAnimation() override {
        if (commands_.empty()) return complete();
        commands_.back()->once(COMPLETE, on(this, &MacroAnimationCommand::complete));
        for (const auto& command : std::vector(commands_)) {
            command->setJuggler(juggler());
            command->executeWithAnimation();
        }
    }
    void clear() override {
        for (const auto& command : commands_) command->clear();
    }

private:
    std::vector<Ref<AnimationCommand>> commands_;
};

class PauseAnimationCommand : public AnimationCommand {
public:
    explicit PauseAnimationCommand(double time) : time_(time) {}
    void executeWithAnimation() override {
        play({[this] { wait(time_); }});
    }

private:
    double time_;  // seconds
};

// Silent when it is skipped.
class SoundAnimationCommand : public AnimationCommand {
public:
    explicit SoundAnimationCommand(std::string_view soundId, double preDelay = 0, double delay = 0)
        : soundId_(soundId), preDelay_(preDelay), delay_(delay) {}
    void executeWithAnimation() override {
        play({[this] { wait(preDelay_); },
              [this] {
                  soundManager_->play(soundId_);
                  wait(delay_);
              }});
    }

private:
    std::string soundId_;
    double preDelay_, delay_;  // seconds, before and after
    Inject<ISoundManager> soundManager_;
};

}  // namespace poker
