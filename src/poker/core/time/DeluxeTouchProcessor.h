// Keeps what is meant for the developer tools away from the game below them.
#pragma once

#include "platform/display/TouchProcessor.h"

namespace poker {

// While it excludes, a finger that comes down right after the pointer moved over the overlay reaches the overlay alone,
// until the pointer moves over the game again.
class DeluxeTouchProcessor : public display::TouchProcessor {
public:
    // The last layer is the overlay.
    explicit DeluxeTouchProcessor(const std::vector<Ref<display::Stage>>& layers, bool exclude = false)
        : TouchProcessor(layers), overlay_(layers.back()), excludes_(exclude) {}

    bool excludeTouchUnderNativeDisplayObject() const { return excludes_; }
    void setExcludeTouchUnderNativeDisplayObject(bool exclude);
    void processTouches(const std::vector<display::RawTouch>& touches, bool shiftDown, bool controlDown) override;

private:
    bool isForGame(const display::RawTouch& touch) const;

    Ref<display::Stage> overlay_;
    bool excludes_, skips_ = false;
};

}  // namespace poker
