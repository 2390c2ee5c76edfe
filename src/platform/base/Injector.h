// Services that find each other by their type.
#pragma once

#include "platform/base/Object.h"

namespace base {

// Serves one instance for each mapped type, made at the first request. Owns them and frees the latest first.
class Injector : public Object {
public:
    using Key = const char* (*)();
    struct Service {
        std::function<Ref<Object>()> create;
        Ref<Object> instance = nullptr;
        int level = 0;  // not 0: waits for its init() until the constructor at this level is done
    };

    ~Injector() override;

    // Inject members and inject<T>() ask the current one. Each start of the game sets its own.
    static void setCurrent(Injector* injector) { current_ = injector; }
    static Injector* current() { return current_; }
    static Ref<Service> find(Key type) { return current_ ? current_->request(type) : nullptr; }

    template <class T> static const char* key() { return __PRETTY_FUNCTION__; }  // also for a type only declared

    template <class T, class Implementation = T> void map() {
        services_[key<T>] = std::make_shared<Service>(Service{[] { return std::make_shared<Implementation>(); }});
    }
    // An object that is neither made nor filled here.
    template <class T> void map(std::type_identity_t<Ref<T>> value) {
        services_[key<T>] = std::make_shared<Service>(Service{{}, std::dynamic_pointer_cast<Object>(value)});
    }
    // The same instance under another type.
    template <class T, class Source> void mapShared() { services_[key<T>] = services_.at(key<Source>); }
    template <class T> bool has() const { return services_.contains(key<T>); }
    template <class T> Ref<T> get() { return serve<T>(request(key<T>)); }

    // None when nothing is mapped to the type.
    Ref<Service> request(Key type);

    template <class T> static Ref<T> serve(const Ref<Service>& service) {
        if (auto found = service ? std::dynamic_pointer_cast<T>(service->instance) : nullptr) return found;
        throw std::logic_error(std::string("Not mapped, or still being built: ") + key<T>());
    }

private:
    void build(const Ref<Service>& service);

    inline static Injector* current_ = nullptr;
    std::map<Key, Ref<Service>> services_;
    std::vector<Ref<Service>> made_;
    int level_ = 0, outermost_ = 0;
};

// A member that is the service of its type. It looks at the mapping, not at the instance: so a circle closes by
// itself and keeps nobody alive, and after a restart the member finds the new service.
template <class T> class Inject {
public:
    Inject() : service_(Injector::find(Injector::key<T>)) {}  // makes the service
    T* operator->() const {
        if (!service_ || !service_->instance) service_ = Injector::find(Injector::key<T>);
        if (auto* result = service_ ? dynamic_cast<T*>(service_->instance.get()) : nullptr) return result;
        return Injector::serve<T>(nullptr).get();  // says what is missing
    }
    T& operator*() const { return *operator->(); }

private:
    mutable Ref<Injector::Service> service_;
};

// The service of the current start, for those who ask now and then.
template <class T> Ref<T> inject() { return Injector::serve<T>(Injector::find(Injector::key<T>)); }

}  // namespace base

using base::inject;
using base::Inject;
using base::Injector;
