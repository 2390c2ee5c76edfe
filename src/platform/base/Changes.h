// Sets a value and tells whether it was another one before.
#pragma once

namespace base {

template <class T, class Value> bool changes(T& field, Value&& value) {
    if (field == value) return false;
    field = std::forward<Value>(value);
    return true;
}

}  // namespace base

using base::changes;
