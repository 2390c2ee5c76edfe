// A name and its value.
#pragma once

#include "platform/kit/Label.h"

namespace poker {

class TwoLabelsComponent : public kit::Control {
public:
    // With their places and looks, as LabelFactory makes them.
    TwoLabelsComponent(Ref<kit::Label> name, Ref<kit::Label> value)
        : name_(std::move(name)), value_(std::move(value)) {}
    void init() override {
        addChild(name_);
        addChild(value_);
        Control::init();
    }
    void setValue(std::string_view text) { value_->setText(text); }

private:
    Ref<kit::Label> name_, value_;
};

}  // namespace poker
