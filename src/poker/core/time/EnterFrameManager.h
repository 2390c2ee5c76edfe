// One call for each frame, for whoever counts frames.
#pragma once

#include "platform/loop/Loop.h"

namespace poker {

// Shared by many, so that nobody may clear it.
struct EnterFrameSignal : Signal<> {
    void removeAll() const override { throw std::logic_error("It's unsafe to remove all handlers from this signal."); }
};

// There is one for the life of the loop.
class EnterFrameManager : public Object {
public:
    static EnterFrameManager& getInstance() { return loop::shared<EnterFrameManager>(); }
    EnterFrameManager();
    ~EnterFrameManager() override;
    void init() override { loop::frame().add(on(this, &EnterFrameManager::tell)); }

    const EnterFrameSignal& enterFrameSignal() const { return signal_; }

private:
    void tell();

    inline static const loop::Loop* home_ = nullptr;
    const loop::Loop* before_;
    EnterFrameSignal signal_;
};

}  // namespace poker
