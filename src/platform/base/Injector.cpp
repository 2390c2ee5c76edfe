/*
 * Makes services on demand: a constructor run by build() comes back to request() for what it
 * needs, one level deeper each time. outermost_ carries the lowest level met on the way, so that
 * init() waits until a circle is closed.
 */
#include "platform/base/Injector.h"

namespace base {

Injector::~Injector() {
    if (current_ == this) current_ = nullptr;
    // Emptied, not only dropped: Inject members may still hold the Service.
    for (; !made_.empty(); made_.pop_back()) made_.back()->instance = nullptr;
    for (const auto& [type, service] : services_) service->instance = nullptr;
}

Ref<Injector::Service> Injector::request(Key type) {
    const auto found = services_.find(type);
    if (found == services_.end()) return nullptr;
    const Ref<Service> service = found->second;
    if (!service->instance && !service->level) build(service);
    if (service->level) outermost_ = std::min(outermost_, service->level);
    return service;
}

void Injector::build(const Ref<Service>& service) {
    const std::size_t first = made_.size();
    const int level = service->level = ++level_, before = std::exchange(outermost_, level);
    try {
        service->instance = service->create();  // its Inject members come back to request()
        made_.push_back(service);
        for (std::size_t i = first; i < made_.size(); ++i)
            if (int& waits = made_[i]->level) {
                // If A at level 1 needs B and B needs A, B ends with outermost_ 1 below its own 2
                // and waits. The end of A then calls init() of B, then of A.
                waits = outermost_ < level ? outermost_ : 0;  // a circle is complete with its first constructor
                if (!waits) made_[i]->instance->init();
            }
    } catch (...) {  // takes back what it began: the next request starts anew
        for (; made_.size() > first; made_.pop_back()) *made_.back() = Service{made_.back()->create};
        service->level = 0, level_ = level - 1, outermost_ = before;
        throw;
    }
    outermost_ = std::min(before, outermost_);
    --level_;
}

}  // namespace base
