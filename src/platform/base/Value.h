// A JSON value: what comes from outside before it becomes a record, and what goes out.
#pragma once

namespace base {

class Value;
using List = std::vector<Value>;
using Entry = std::pair<std::string, Value>;

// Lists and maps are shared: a copy of the value sees the same content, deepCopy() has its own. Keys keep their order.
class Value {
public:
    enum class Kind { MISSING, NONE, FLAG, NUMBER, TEXT, LIST, MAP };
    static constexpr int DEEPEST = 64;
    static constexpr std::size_t LONGEST = 8 << 20;

    Value() = default;  // missing
    Value(std::nullptr_t) : data_(nullptr) {}
    template <class T>
    requires std::is_arithmetic_v<T> Value(T number) {
        if constexpr (std::same_as<T, bool>) data_ = number;
        else data_ = static_cast<double>(number);
    }
    template <class T>
    requires std::convertible_to<T, std::string_view> Value(const T& text)
        : data_(std::string(std::string_view(text))) {}

    static Value list(List items = {});
    static Value map(std::initializer_list<Entry> entries = {});

    // Strict JSON, nothing behind it, no deeper than 64 and no longer than 8 MB. None when it is not; for who has
    // written it, the line where it breaks off.
    static std::optional<Value> tryParse(std::string_view json, std::ptrdiff_t* brokenLine = nullptr);
    // Ordered keys, whole numbers without a fraction, NaN and infinities as null.
    std::string write() const;
    Value deepCopy() const;

    Kind kind() const { return static_cast<Kind>(data_.index() == 7 ? 3 : data_.index()); }
    bool isMissing() const { return kind() == Kind::MISSING; }
    bool isNull() const { return kind() == Kind::NONE; }
    bool isList() const { return kind() == Kind::LIST; }
    bool isMap() const { return kind() == Kind::MAP; }
    bool isText() const { return kind() == Kind::TEXT; }

    // Exactly this kind, else none. Conversions from one kind to another are in Convert.h.
    const bool* asFlag() const { return std::get_if<bool>(&data_); }
    std::optional<double> asNumber() const;
    const std::string* asText() const { return std::get_if<std::string>(&data_); }
    // A number as it was written, when a double cannot hold all of its digits.
    const std::string* longDigits() const;

    // Empty for everything that is not a list or a map.
    const List& items() const;
    const std::vector<Entry>& entries() const;
    std::size_t size() const { return isMap() ? entries().size() : items().size(); }

    // Missing when there is no such key or place.
    const Value& operator[](std::string_view key) const;
    const Value& operator[](std::size_t index) const;
    bool has(std::string_view key) const { return !(*this)[key].isMissing(); }

    // Change the shared content. A missing value becomes a map or a list by it.
    Value& set(std::string_view key, Value value);
    Value& add(Value item);
    void erase(std::string_view key);
    void merge(const Value& other);  // each key of the other over what is here
    void clear();

    bool operator==(const Value& other) const;  // same content

private:
    struct LongNumber {
        double value;
        std::string digits;
    };
    friend struct ValueReader;

    std::variant<std::monostate, std::nullptr_t, bool, double, std::string, std::shared_ptr<List>,
                 std::shared_ptr<std::vector<Entry>>, std::shared_ptr<const LongNumber>>
        data_;
};

}  // namespace base

using base::Value;
