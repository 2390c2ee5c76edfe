// The log of the running game, the last line at the bottom.
#pragma once

#include "platform/kit/List.h"
#include "poker/core/device/PlainWindow.h"
#include "poker/tracking/LogStore.h"

namespace poker {

class DebugConsole : public PlainWindow {
public:
    void init() override;

private:
    void follow();  // in each frame, so that a burst of lines is drawn once
    void add(const LogLine& line);

    const Ref<kit::List> list_ = make<kit::List>();
    const Ref<kit::ListData> rows_ = make<kit::ListData>();
    std::uint64_t last_ = 0;   // line that is shown
    std::size_t longest_ = 0;  // row, in characters
};

}  // namespace poker
