// A value of the device's store under a key of its own. It reads and writes like a plain member.
#pragma once

#include "poker/core/files/IVeltoStorage.h"

namespace poker {

// Read once, written at every change.
template <class T> class Stored {
public:
    Stored(std::string_view key, T missing = {}) : key_(key), value_(read(key, std::move(missing))) {}
    Stored(const Stored&) = delete;

    Stored& operator=(const T& value) {
        if (value_ != value) storage_->putData(key_, value_ = value);
        return *this;
    }
    operator const T&() const { return value_; }
    const T& operator()() const { return value_; }
    template <class U> friend bool operator==(const Stored& stored, const U& value) { return stored.value_ == value; }

private:
    T read(std::string_view key, T missing) {
        if constexpr (std::same_as<T, bool>) return storage_->getFlag(key, missing);
        else return storage_->getData(key).value_or(std::move(missing));
    }

    Inject<IVeltoStorage> storage_;
    std::string_view key_;
    T value_;
};

}  // namespace poker
