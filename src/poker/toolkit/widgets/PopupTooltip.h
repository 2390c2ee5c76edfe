// A text over a curly bracket, which explains what lies below.
#pragma once

#include "poker/toolkit/controls/BaseView.h"

namespace poker {

class PopupTooltip : public BaseView {
public:
    explicit PopupTooltip(std::string_view text) : text_(text) {}

protected:
    void initialize() override;

private:
    std::string text_;
};

}  // namespace poker
