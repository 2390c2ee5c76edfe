// One player, person or computer: all that is known about him but his chips, under the names that the game uses.
#pragma once

#include "platform/base/Object.h"
#include "platform/base/Value.h"

namespace backend {

class Account : public Object {
public:
    // Enters itself in the list as soon as something in it changes.
    Account(std::string id, Value data, std::vector<Account*>& unsaved)
        : id(std::move(id)), data_(std::move(data)), unsaved_(unsaved) {}

    const std::string id;

    const Value& operator[](std::string_view key) const { return data_[key]; }
    double number(std::string_view key) const { return data_[key].asNumber().value_or(0); }
    std::string text(std::string_view key) const { return data_[key].asText() ? *data_[key].asText() : ""; }
    bool flag(std::string_view key) const { return data_[key].asFlag() && *data_[key].asFlag(); }
    bool isPerson() const { return !data_.has("temper"); }

    void set(std::string_view key, Value value) {
        if (changed_.empty()) unsaved_.push_back(this);
        data_.set(key, std::move(value));
        changed_.emplace(key);
    }
    void add(std::string_view key, double amount) { set(key, number(key) + amount); }

    // A list or map to be changed in place. The account counts as unsaved first, so that what fails half-way is undone.
    Value edit(std::string_view key, const Value& empty = Value::map()) {
        const Value value = data_[key].isList() || data_[key].isMap() ? data_[key] : empty;
        set(key, value);
        return value;
    }

    const std::set<std::string, std::less<>>& changed() const { return changed_; }  // since it was last saved

private:
    friend class Accounts;
    Value data_;
    std::vector<Account*>& unsaved_;
    std::set<std::string, std::less<>> changed_;
    double asked_ = 0;         // when somebody asked for it last
    double clock_ = INFINITY;  // the time of day at that moment
};

}  // namespace backend
