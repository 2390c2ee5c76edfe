// Base of everything that is shared, called back or injected, and the two steps that build it.
#pragma once

namespace base {

template <class T> using Ref = std::shared_ptr<T>;

// Built by make<T>() or the injector, never on the stack.
class Object : public std::enable_shared_from_this<Object> {
public:
    Object() = default;
    Object(const Object&) = delete;
    Object& operator=(const Object&) = delete;
    virtual ~Object() = default;

    // Ends the construction: virtual calls and self() are safe from here on. Whoever joins a parent in it
    // is shown at once, so an override does its own work first and calls the base's init() last.
    virtual void init() {}

    // Kills every handler bound so far, and with them timers and tweens. The object may live on and bind new ones.
    void release() { life_.reset(); }

    // Expires with the object or at release(), whichever is first. For whoever keeps an object only while it takes
    // part.
    std::weak_ptr<Object*> lifetime() {
        if (!life_) life_ = std::make_shared<Object*>(this);
        return life_;
    }

private:
    Ref<Object*> life_;  // unlike a Ref to the object, it is there while the constructor runs
};

template <std::derived_from<Object> T, class... Args> Ref<T> make(Args&&... args) {
    auto object = std::make_shared<T>(std::forward<Args>(args)...);
    object->init();
    return object;
}

template <class T> Ref<T> self(T* object) { return std::static_pointer_cast<T>(object->shared_from_this()); }

}  // namespace base

using base::make;
using base::Object;
using base::Ref;
using base::self;
