// The sign that something is on its way. It has no buttons: whoever waits removes it by its id.
#pragma once

#include "platform/display/FrameClip.h"
#include "platform/kit/Label.h"
#include "poker/toolkit/controls/BaseView.h"

namespace poker {

class WaitingView : public BaseView {
public:
    explicit WaitingView(std::string text) : text_(std::move(text)) {}
    void dispose() override;

protected:
    void initialize() override;

private:
    const std::string text_;
    Ref<display::FrameClip> clip_;
};

}  // namespace poker
