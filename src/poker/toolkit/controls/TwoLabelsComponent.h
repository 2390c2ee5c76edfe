// A name and its value.
#pragma once

#include "platform/kit/Label.h"

namespace poker {

class TwoLabelsComponent : public kit::Control {
public:
    // With their places and looks, as LabelFactory makes them.
    TwoLabelsComponent(const Ref<kit::Label>& name, const Ref<kit::Label>& value) : value_(value) {
        addChild(name);
        addChild(value);
    }
    void setValue(std::string_view text) { value_->setText(text); }

private:
    Ref<kit::Label> value_;
};

}  // namespace poker
