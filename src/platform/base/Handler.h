// The one type for everything that is called later: a method bound to its receiver.
#pragma once

#include "platform/base/Any.h"

namespace base {

struct Event;

// Listeners of events take (event, data), one of the two, or nothing. Two are equal when receiver and method are the
// same. Does nothing once the receiver is gone or released.
class Handler {
public:
    Handler() = default;
    template <class T, class Owner, class Result, class... Params>
    Handler(T* receiver, Result (Owner::*method)(Params...))
        : call_(std::make_shared<Method<Owner, Result, Params...>>(receiver, method)), life_(receiver->lifetime()) {}

    // Own values fill the last parameters of the method; what the call brings fills the first ones.
    template <class... Values> Handler with(const Values&... values) const {
        Handler result = *this;
        result.own_ = std::make_shared<const std::vector<Any>>(std::initializer_list<Any>{values...});
        return result;
    }

    template <class... Args> void operator()(const Args&... args) const {
        const Ref<Object*> life = life_.lock();
        const Ref<Object> receiver = life ? (*life)->weak_from_this().lock() : nullptr;
        if (!receiver) return;
        const Handler kept = *this;  // the call may free whoever holds this handler
        const Any given[] = {args..., Any()};
        kept.call_->run({given, sizeof...(Args)}, kept.own_ ? std::span(*kept.own_) : std::span<const Any>());
    }

    bool isDead() const { return life_.expired(); }
    explicit operator bool() const { return !isDead(); }

    bool operator==(const Handler& other) const {  // a new object at a dead one's address is another receiver
        return !life_.owner_before(other.life_) && !other.life_.owner_before(life_) &&
               (call_ == other.call_ || (call_ && other.call_ && call_->equals(*other.call_)));
    }

private:
    friend class LaterCall;

    struct Call {
        virtual ~Call() = default;
        virtual void run(std::span<const Any> given, std::span<const Any> own) const = 0;
        virtual bool equals(const Call& other) const = 0;
    };
    template <class Owner, class Result, class... Params> struct Method : Call {
        Method(Owner* o, Result (Owner::*m)(Params...)) : owner(o), method(m) {}
        void run(std::span<const Any> given, std::span<const Any> own) const override {
            if (!TAKES_EVENT && !given.empty() && given[0].as<Event*>()) given = given.subspan(1);
            const std::size_t first = sizeof...(Params) - std::min(sizeof...(Params), own.size());
            const auto at = [&](auto i) { return i >= first ? own[i - first] : i < given.size() ? given[i] : Any{}; };
            const auto call = [&]<std::size_t... I>(std::index_sequence<I...>) {
                (owner->*method)(take<std::remove_cvref_t<Params>>(at(I))...);
            };
            call(std::index_sequence_for<Params...>());
        }
        template <class T> static decltype(auto) take(const Any& data) {
            if constexpr (std::same_as<T, std::string_view>) return data.as<std::string>();
            else if constexpr (!std::derived_from<T, Event>) return data.as<T>();
            else if (auto* event = dynamic_cast<T*>(data.as<Event*>())) return *event;
            else throw std::logic_error("A handler wants an event that its caller does not send.");
        }
        bool equals(const Call& other) const override {
            const auto* same = dynamic_cast<const Method*>(&other);
            return same && same->owner == owner && same->method == method;
        }
        static constexpr bool TAKES_EVENT = [] {  // the first parameter is some kind of event
            if constexpr (sizeof...(Params) == 0) return false;
            else return std::derived_from<std::remove_cvref_t<std::tuple_element_t<0, std::tuple<Params...>>>, Event>;
        }();
        Owner* owner;
        Result (Owner::*method)(Params...);
    };

    Ref<const Call> call_;
    Ref<const std::vector<Any>> own_;
    Ref<Object> keeps_;  // only a later() owns its receiver
    std::weak_ptr<Object*> life_;
};

template <class T, class Method> Handler on(T* receiver, Method method) { return {receiver, method}; }

class LaterCall : public Object {
public:
    explicit LaterCall(std::function<void(const Any&)> function) : function_(std::move(function)) {}
    static Handler handler(std::function<void(const Any&)> function) {
        const auto call = make<LaterCall>(std::move(function));
        Handler result(call.get(), &LaterCall::run);
        result.keeps_ = call;
        return result;
    }

private:
    void run(Any data) { function_(data); }
    std::function<void(const Any&)> function_;
};

// For the few calls that must outlive their asker. Captures services and values, never a view; equals only itself.
template <class Function> Handler later(Function function) {
    if constexpr (std::invocable<Function, const Any&>) return LaterCall::handler(std::move(function));
    else return LaterCall::handler([call = std::move(function)](const Any&) mutable { call(); });
}

}  // namespace base

using base::Handler;
using base::on;
