// A value of a model that tells when it changes. It reads and writes like a plain member.
#pragma once

#include "poker/core/BaseModel.h"

namespace poker {

enum PropertyRule : unsigned {
    EVERY_SET = 1,     // announced also when the value is the old one
    WITHOUT_DATA = 2,  // who listens reads the model
    SURVIVES = 4,      // a new login leaves it as it is
};

class AnyProperty {
public:
    AnyProperty(const AnyProperty&) = delete;
    AnyProperty& operator=(const AnyProperty&) = delete;
    virtual void reset() = 0;

protected:
    AnyProperty() = default;
    ~AnyProperty() = default;
};

// The model whose properties go back to their first values together.
class PropertyModel : public BaseModel {
protected:
    void resetProperties() {
        for (AnyProperty* property : properties_) property->reset();
    }

private:
    template <class T> friend class Property;
    std::vector<AnyProperty*> properties_;
};

// Numbers are NaN, whole ones 0, everything else none until they are set. NaN differs from itself, so the first set
// always counts as a change. Records are compared by identity, and a new list is always another one.
template <class T> class Property : public AnyProperty {
public:
    // Defined beside the model alone: else every file that reads it would build all its properties.
    explicit Property(PropertyModel* model, std::string_view event = {}, unsigned rules = 0);
    Property(PropertyModel* model, std::string_view event, unsigned rules, T first);

    Property& operator=(T value) {
        const bool changes = differs(value_, value);
        value_ = std::move(value);
        if (!event_.empty() && (changes || rules_ & EVERY_SET)) announce(value_);
        return *this;
    }
    void store(T value) { value_ = std::move(value); }  // says nothing
    void reset() override;
    T& edit() { return value_; }  // in place, without an announcement

    operator const T&() const { return value_; }
    const T& operator()() const { return value_; }  // where a template would take the property itself
    explicit operator bool() const requires(!std::is_arithmetic_v<T> && std::constructible_from<bool, const T&>) {
        return bool(value_);
    }
    decltype(auto) operator->() const {
        if constexpr (requires { value_.operator->(); }) return (value_);
        else return &value_;
    }
    decltype(auto) operator*() const requires requires(const T& value) { *value; }
    { return *value_; }
    auto begin() const requires requires(const T& value) { value.begin(); }
    { return value_.begin(); }
    auto end() const requires requires(const T& value) { value.end(); }
    { return value_.end(); }
    template <class U> friend bool operator==(const Property& property, const U& value) {
        return property.value_ == value;
    }

private:
    static bool differs(const T& a, const T& b) {
        if constexpr (std::ranges::range<T> && !std::convertible_to<T, std::string_view>) return true;
        else return a != b;
    }
    void announce(const T& data) { model_.dispatchProperty(event_, rules_ & WITHOUT_DATA ? Any() : Any(data)); }

    std::string_view event_;
    unsigned rules_;
    T first_, value_;

protected:
    PropertyModel& model_;
};

// One with more to do than to announce itself: each set goes to a method of its model, which stores the value.
template <class Model, class T, void (Model::*SETTER)(T)> class OwnProperty : public Property<T> {
public:
    using Property<T>::Property;
    OwnProperty& operator=(T value) {
        (static_cast<Model&>(this->model_).*SETTER)(std::move(value));
        return *this;
    }
};

}  // namespace poker
