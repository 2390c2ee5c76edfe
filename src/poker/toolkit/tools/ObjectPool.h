// Objects that rest until they are needed again; the last one returned comes out first.
#pragma once

#include "platform/base/Object.h"

namespace poker {

template <class T> class ObjectPool {
public:
    ObjectPool(std::size_t size, std::function<Ref<T>()> creator) : size_(size), creator_(std::move(creator)) {}

    Ref<T> from() {
        if (resting_.empty()) return creator_();
        const Ref<T> object = resting_.back();
        resting_.pop_back();
        return object;
    }
    void to(const Ref<T>& object) {  // not kept when all places are taken
        if (resting_.size() < size_) resting_.push_back(object);
    }
    bool contains(const Ref<T>& object) const { return std::ranges::find(resting_, object) != resting_.end(); }
    std::size_t size() const { return size_; }  // places, not objects
    void free() { resting_.clear(); }

private:
    std::size_t size_;
    std::function<Ref<T>()> creator_;
    std::vector<Ref<T>> resting_;
};

}  // namespace poker
