// What one table shows, in the order in which it happened, however fast the events come.
#pragma once

#include "platform/base/Injector.h"
#include "poker/tableview/commands/AnimationCommand.h"
#include "poker/tracking/ILoggerService.h"

namespace poker {

// One command at a time, each to its end. All run by the queue's own clock, which its owner advances once a frame.
class AnimationCommandQueue : public Object {
public:
    static constexpr std::string_view CC_CHANNEL = "AnimationList";

    std::uint32_t add(const Ref<AnimationCommand>& command);  // its id
    void executeNow(const Ref<AnimationCommand>& command);    // beside the order
    void forceExecute(std::uint32_t id);                      // now, when it still waits

    void clear() { end(true); }     // all that waits has its end state
    void dispose() { end(false); }  // only what outlives the table has it
    void update(double passedTime);
    std::string toString() const;

private:
    void next();
    void onComplete();
    void onOutsideComplete(Event& event);
    void end(bool withEndStates);

    Ref<motion::Clock> clock_ = make<motion::Clock>();
    std::deque<Ref<AnimationCommand>> pending_;
    Ref<AnimationCommand> current_;
    std::vector<Ref<AnimationCommand>> outside_;
    Inject<ILoggerService> logger_;
};

}  // namespace poker
