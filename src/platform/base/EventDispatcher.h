// Events that are named by texts and outlive their source.
#pragma once

#include "platform/base/HandlerList.h"

namespace base {

struct Event {
    explicit Event(std::string_view eventType = {}, bool bubbling = false, Any value = {})
        : type(eventType), data(std::move(value)), bubbles(bubbling) {}
    virtual ~Event() = default;

    std::string type;
    Any data;
    bool bubbles = false;
    Object* target = nullptr;         // who raised it
    Object* currentTarget = nullptr;  // whose listener is being called
};

// Calls its listeners at once, with the event and its data. They may add, remove, dispatch again and free the source.
class EventDispatcher : public Object {
public:
    // Listening is const: who may only read a model still hears it.
    void addEventListener(std::string_view type, const Handler& handler) const { listeners_.add(type, handler); }
    void once(std::string_view type, const Handler& handler) const { listeners_.add(type, handler, true); }
    void removeEventListener(std::string_view type, const Handler& handler) const { listeners_.remove(type, handler); }
    void removeEventListeners(std::string_view type) const { listeners_.removeAll(type); }
    void removeEventListeners() const { listeners_.clear(); }
    bool hasEventListener(std::string_view type) const { return listeners_.has(type); }

    // Only display objects bubble.
    virtual void dispatchEvent(Event& event) {
        event.target = this;
        callListeners(event);
    }
    virtual void dispatchEventWith(std::string_view type, bool bubbles = false, const Any& data = {}) {
        Event event(type, bubbles, data);
        dispatchEvent(event);
    }
    void emit(std::string_view type, const Any& data = {}) { dispatchEventWith(type, false, data); }
    void bubble(std::string_view type, const Any& data = {}) { dispatchEventWith(type, true, data); }
    // For who only passes something on: raises the event, with the data given here, whatever has called.
    Handler emitting(std::string_view type, const Any& data = {}) {
        return on(this, &EventDispatcher::passOn).with(std::string(type), false, data);
    }
    Handler bubbling(std::string_view type, const Any& data = {}) {
        return on(this, &EventDispatcher::passOn).with(std::string(type), true, data);
    }

protected:
    void callListeners(Event& event) {
        const Ref<Object> source = weak_from_this().lock();  // stays until the last listener was called
        event.currentTarget = this;
        listeners_.call(event.type, &event, event.data);
    }

private:
    void passOn(const std::string& type, bool bubbles, const Any& data) { dispatchEventWith(type, bubbles, data); }

    HandlerList listeners_;
};

}  // namespace base

using base::Event;
using base::EventDispatcher;
