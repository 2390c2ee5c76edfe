// What stands between one view and the models and services.
#pragma once

#include "platform/base/EventDispatcher.h"
#include "platform/display/DisplayObject.h"

namespace poker {

class Mediator : public EventDispatcher {
public:
    explicit Mediator(Ref<display::DisplayObject> view = nullptr) : given_(std::move(view)) {}
    void init() override {
        if (given_) setView(std::exchange(given_, nullptr));
    }
    const Ref<display::DisplayObject>& view() const { return view_; }
    virtual void setView(const Ref<display::DisplayObject>& view) { view_ = view; }
    // Called by the owner when the view goes. Overrides do their own work first.
    virtual void free() { view_ = nullptr; }

private:
    Ref<display::DisplayObject> view_, given_;
};

}  // namespace poker
