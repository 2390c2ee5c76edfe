/*
 * Hands each frame of the loop to the handlers of one shared signal, guarding each handler by
 * itself.
 */
#include "poker/core/time/EnterFrameManager.h"

namespace poker {

// A second manager is refused only on the same loop.
EnterFrameManager::EnterFrameManager() : before_(std::exchange(home_, &loop::Loop::current())) {
    if (before_ != home_) return;
    throw std::logic_error("EnterFrameManager is singletone class and cannot be created more than once.");
}

EnterFrameManager::~EnterFrameManager() { home_ = before_; }

void EnterFrameManager::tell() {
    signal_.visit([](const Handler& handler) { loop::Loop::current().guard([&] { handler(); }); });
}

}  // namespace poker
