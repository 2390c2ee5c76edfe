// One value of any kind: the data of events and the arguments of handlers.
#pragma once

#include "platform/base/Object.h"

namespace base {

// These match the bare type only: a const Ref<T> or a reference to one gives false.
template <class T> constexpr bool IS_REF = false;
template <class T> constexpr bool IS_REF<Ref<T>> = true;
template <class T> constexpr bool IS_OPTIONAL = false;
template <class T> constexpr bool IS_OPTIONAL<std::optional<T>> = true;

// Numbers and flags are kept as double, texts and records shared, an optional value as itself or nothing.
// Asked for another kind, it is empty: 0, "", none.
class Any {
public:
    Any() = default;
    Any(std::string&& text) : value_(std::make_shared<std::string>(std::move(text))) {}
    // The order of the branches decides the kind. Whatever reads as a text is copied into a shared
    // string before the Ref cases are tried, and a Ref to a class derived from Object is kept as
    // Ref<Object>, so that as() can cast it to any class it really has. An optional holding 3 is
    // kept as 3.0, just like a plain 3.
    template <class T> Any(const T& value) {
        if constexpr (std::is_arithmetic_v<T>) value_ = static_cast<double>(value);
        else if constexpr (std::convertible_to<T, std::string_view>)
            value_ = std::make_shared<std::string>(std::string_view(value));
        else if constexpr (IS_OPTIONAL<T>) value_ = value ? Any(*value).value_ : Kept();
        else if constexpr (std::convertible_to<T, Ref<Object>>) value_ = Ref<Object>(value);
        else if constexpr (std::same_as<T, Ref<std::string>>) value_ = value;
        else if constexpr (IS_REF<T>) value_ = std::any(std::const_pointer_cast<Plain<T>>(value));
        else value_ = std::any(value);
    }

    template <class T> T as() const {
        // An incomplete class would not count as convertible to Ref<Object> and would silently
        // take a wrong branch below; sizeof turns that into a compile error.
        if constexpr (requires { typename T::element_type; }) static_assert(sizeof(typename T::element_type));
        // bool comes before the integral types, because whole() would cut 0.5 to 0 where a flag
        // must be true. An optional is none only when nothing is kept: a text asked for as an
        // optional int gives 0, not none.
        if constexpr (std::same_as<T, Any>) return *this;
        else if constexpr (IS_OPTIONAL<T>) return isEmpty() ? T() : T(as<typename T::value_type>());
        else if constexpr (std::same_as<T, bool>) return get<double>() != 0;
        else if constexpr (std::floating_point<T>) return static_cast<T>(get<double>());
        else if constexpr (std::integral<T>) return whole<T>(get<double>());
        else if constexpr (std::convertible_to<T, Ref<Object>>)
            return std::dynamic_pointer_cast<typename T::element_type>(get<Ref<Object>>());
        else if constexpr (IS_REF<T>) return get<Ref<Plain<T>>>();
        else if constexpr (std::same_as<T, std::string>) return text();
        else return get<T>();
    }

    // Index 0 is std::monostate, which a default-made Any holds. A null Ref that was put in still
    // counts as a value.
    bool isEmpty() const { return value_.index() == 0; }

private:
    // std::any_cast needs the exact type, so const is stripped both on storing and on asking; a
    // Ref<const T> and a Ref<T> then find each other.
    template <class T> using Plain = std::remove_const_t<typename T::element_type>;

    // Cuts towards zero and goes through 64 bits, so narrower types wrap: 4294967297 becomes 1 as
    // a 32-bit integer. NaN, the infinities and numbers beyond the range give 0, since casting
    // them directly would be undefined.
    template <class T> static T whole(double number) {
        const double cut = std::trunc(number);
        return cut >= -9.2e18 && cut <= 9.2e18 ? static_cast<T>(static_cast<std::int64_t>(cut)) : T{};
    }
    template <class T> T get() const {
        if constexpr (std::same_as<T, double> || std::same_as<T, Ref<Object>> || std::same_as<T, Ref<std::string>>) {
            const T* value = std::get_if<T>(&value_);
            return value ? *value : T{};
        } else {
            const auto* other = std::get_if<std::any>(&value_);
            // The pointer form returns null instead of throwing, both for another type and when
            // other itself is null.
            const T* value = std::any_cast<T>(other);
            return value ? *value : T{};
        }
    }

    std::string text() const {
        const auto shared = get<Ref<std::string>>();
        return shared ? *shared : std::string();
    }

    using Kept = std::variant<std::monostate, double, Ref<Object>, Ref<std::string>, std::any>;
    Kept value_;  // the common kinds ask for no memory
};

}  // namespace base

using base::Any;
