/*
 * Reads JSON into trees of Value, changes them and writes them back. tryParse() lets the parser
 * drive a ValueReader, which keeps the open containers on a stack and puts each finished one into
 * its parent; write() walks the tree. Lists and maps sit behind shared pointers, so copies of a
 * Value see each other's changes until deepCopy() parts them. A map is a vector in the order of
 * insertion, searched from the front.
 */
#include "platform/base/Value.h"

#include <nlohmann/json.hpp>

#include "platform/base/Numbers.h"

namespace base {

namespace {

// Returned by reference where nothing is found, so lookups can be chained without checks: a key
// and then an index, asked of a number, give MISSING.
const Value MISSING;
const List NO_ITEMS;
const std::vector<Entry> NO_ENTRIES;
constexpr double LARGEST_EXACT = 9007199254740992;  // 2^53

// Looking for each key at every set() would take minutes for a huge map. So from here on keys are put behind the
// others, and joined in the end.
constexpr std::size_t FEW = 64;

// The last value of a key counts, at its first place.
void joinRepeatedKeys(std::vector<Entry>& entries) {
    // The views point into the keys of the entries, so nothing may be added or moved before the
    // loop is done.
    std::unordered_map<std::string_view, Value*> known;
    for (auto& [key, value] : entries) {
        const auto [found, isNew] = known.try_emplace(key, &value);
        // From a 1, b 2, a 3 comes a 3, b 2: the later value moves to the first place and leaves
        // its own entry missing, for the sweep below.
        if (!isNew) *found->second = std::exchange(value, {});
    }
    if (known.size() < entries.size()) std::erase_if(entries, [](const Entry& e) { return e.second.isMissing(); });
}

void writeText(std::string& out, std::string_view text) {
    // Taken as unsigned, so that bytes beyond ASCII are large and go to the JSON library, which
    // replaces broken UTF-8 instead of throwing.
    const auto isPlain = [](unsigned char c) { return c >= ' ' && c < 128 && c != '"' && c != '\\'; };
    if (std::ranges::all_of(text, isPlain)) {
        out.append(1, '"').append(text).append(1, '"');
        return;
    }
    using Json = nlohmann::json;
    out += Json(text).dump(-1, ' ', false, Json::error_handler_t::replace);
}

void writeValue(std::string& out, const Value& value) {
    switch (value.kind()) {
        // In a list a missing item becomes null, so that those behind it keep their index. A map
        // leaves its entry out.
        case Value::Kind::MISSING:
        case Value::Kind::NONE: out += "null"; break;
        case Value::Kind::FLAG: out += *value.asFlag() ? "true" : "false"; break;
        case Value::Kind::NUMBER:
            if (const std::string* digits = value.longDigits()) out += *digits;
            else out += std::isfinite(*value.asNumber()) ? numberText(*value.asNumber()) : "null";
            break;
        case Value::Kind::TEXT: writeText(out, *value.asText()); break;
        case Value::Kind::LIST: {
            // The first item takes the bracket, later ones a comma. If the bracket is still there
            // at the end, nothing was written.
            char separator = '[';
            for (const Value& item : value.items()) {
                out += std::exchange(separator, ',');
                writeValue(out, item);
            }
            out += separator == '[' ? "[]" : "]";
            break;
        }
        case Value::Kind::MAP: {
            char separator = '{';
            for (const auto& [key, item] : value.entries()) {
                if (item.isMissing()) continue;
                out += std::exchange(separator, ',');
                writeText(out, key);
                out += ':';
                writeValue(out, item);
            }
            out += separator == '{' ? "{}" : "}";
            break;
        }
    }
}

}  // namespace

// Builds the value while the JSON is read, so that a deep or broken text stops the reading at once.
struct ValueReader : nlohmann::json_sax<nlohmann::json> {
    // The containers not yet closed, the outermost first. keys has one place for each of them,
    // which stays empty for a list.
    std::vector<Value> open;
    std::vector<std::string> keys;
    Value root;
    std::size_t brokenAt = 0;

    std::vector<Entry>& map() { return *std::get<std::shared_ptr<std::vector<Entry>>>(open.back().data_); }
    bool put(Value value) {
        if (open.empty()) root = std::move(value);
        else if (open.back().isList()) open.back().add(std::move(value));
        else if (map().size() < FEW) open.back().set(keys.back(), std::move(value));
        else map().emplace_back(keys.back(), std::move(value));
        return true;
    }
    bool begin(Value container) {
        if (open.size() >= Value::DEEPEST) return false;
        open.push_back(std::move(container));
        keys.emplace_back();
        return true;
    }
    bool end() {
        // Taken off both stacks before put(), which then sees the parent and the key that the
        // parent waits to fill.
        Value done = std::move(open.back());
        open.pop_back();
        keys.pop_back();
        return put(std::move(done));
    }
    template <class Whole> bool wholeNumber(Whole number) {
        const double value = static_cast<double>(number);
        // Larger ones keep their digits beside the double: 9223372036854775807 turns into
        // 9223372036854775808 as a double, but is written as it was read.
        if (std::abs(value) <= LARGEST_EXACT) return put(value);
        return longNumber(value, std::to_string(number));
    }
    bool longNumber(double value, std::string digits) {
        Value number;
        number.data_ = std::make_shared<const Value::LongNumber>(value, std::move(digits));
        return put(std::move(number));
    }

    bool null() override { return put(nullptr); }
    bool boolean(bool flag) override { return put(flag); }
    bool number_integer(number_integer_t number) override { return wholeNumber(number); }
    bool number_unsigned(number_unsigned_t number) override { return wholeNumber(number); }
    bool number_float(number_float_t number, const string_t& written) override {
        // A whole number too large for 64 bits also comes here. It has neither point nor exponent,
        // and so keeps its digits.
        const bool whole = written.find_first_of(".eE") == std::string::npos;
        return whole ? longNumber(number, written) : put(number);
    }
    bool string(string_t& text) override { return put(text); }
    bool binary(binary_t&) override { return false; }
    bool start_object(std::size_t) override { return begin(Value::map()); }
    bool key(string_t& name) override { return keys.back() = name, true; }
    bool end_object() override {
        // Up to 64 entries have all gone through set(), which replaces equal keys. The 65th is the
        // first that was put behind unchecked.
        if (map().size() > FEW) joinRepeatedKeys(map());
        return end();
    }
    bool start_array(std::size_t) override { return begin(Value::list()); }
    bool end_array() override { return end(); }
    bool parse_error(std::size_t place, const std::string&, const nlohmann::detail::exception&) override {
        return brokenAt = place, false;
    }
};

std::optional<Value> Value::tryParse(std::string_view json, std::ptrdiff_t* brokenLine) {
    ValueReader reader;
    if (json.size() <= LONGEST && nlohmann::json::sax_parse(json, &reader)) return reader.root;
    const std::string_view read = json.substr(0, reader.brokenAt - std::min<std::size_t>(reader.brokenAt, 1));
    if (brokenLine) *brokenLine = 1 + std::ranges::count(read, '\n');
    return {};
}

std::string Value::write() const {
    std::string out;
    writeValue(out, *this);
    return out;
}

Value Value::list(List items) {
    Value result;
    result.data_ = std::make_shared<List>(std::move(items));
    return result;
}

Value Value::map(std::initializer_list<Entry> entries) {
    Value result;
    result.data_ = std::make_shared<std::vector<Entry>>();
    for (const auto& [key, value] : entries) result.set(key, value);
    return result;
}

Value Value::deepCopy() const {
    Value copy = *this;
    if (isList()) {
        const auto own = std::make_shared<List>(items());
        for (Value& item : *own) item = item.deepCopy();
        copy.data_ = own;
    }
    if (isMap()) {
        const auto own = std::make_shared<std::vector<Entry>>(entries());
        for (Entry& entry : *own) entry.second = entry.second.deepCopy();
        copy.data_ = own;
    }
    return copy;
}

std::optional<double> Value::asNumber() const {
    if (const double* number = std::get_if<double>(&data_)) return *number;
    if (const auto* number = std::get_if<std::shared_ptr<const LongNumber>>(&data_)) return (*number)->value;
    return {};
}

const std::string* Value::longDigits() const {
    const auto* number = std::get_if<std::shared_ptr<const LongNumber>>(&data_);
    return number ? &(*number)->digits : nullptr;
}

const List& Value::items() const {
    const auto* list = std::get_if<std::shared_ptr<List>>(&data_);
    return list ? **list : NO_ITEMS;
}

const std::vector<Entry>& Value::entries() const {
    const auto* map = std::get_if<std::shared_ptr<std::vector<Entry>>>(&data_);
    return map ? **map : NO_ENTRIES;
}

// The reference points into the map itself: a later set() with a new key can move the entries and
// leave it dangling.
const Value& Value::operator[](std::string_view key) const {
    const auto found = std::ranges::find(entries(), key, &Entry::first);
    return found == entries().end() ? MISSING : found->second;
}

const Value& Value::operator[](std::size_t index) const { return index < items().size() ? items()[index] : MISSING; }

Value& Value::set(std::string_view key, Value value) {
    // Any other kind is dropped for a new map. An existing map is changed in place, for all copies
    // that share it.
    if (!isMap()) *this = map();
    auto& all = *std::get<std::shared_ptr<std::vector<Entry>>>(data_);
    const auto found = std::ranges::find(all, key, &Entry::first);
    if (found != all.end()) found->second = std::move(value);
    else all.emplace_back(key, std::move(value));
    return *this;
}

Value& Value::add(Value item) {
    if (!isList()) *this = list();
    std::get<std::shared_ptr<List>>(data_)->push_back(std::move(item));
    return *this;
}

void Value::erase(std::string_view key) {
    if (isMap())
        std::erase_if(*std::get<std::shared_ptr<std::vector<Entry>>>(data_), [&](auto& e) { return e.first == key; });
}

void Value::merge(const Value& other) {
    const std::vector<Entry> changes = other.entries();  // of a copy: it may be this very map
    // A few are set one by one. From 64 on, as with 60 and 10, all are put behind and joined in
    // one pass, where the values put last win.
    if (size() + changes.size() < FEW) {
        for (const auto& [key, value] : changes) set(key, value);
        return;
    }
    if (!isMap()) *this = map();
    auto& all = *std::get<std::shared_ptr<std::vector<Entry>>>(data_);
    all.insert(all.end(), changes.begin(), changes.end());
    joinRepeatedKeys(all);
}

void Value::clear() {
    // Empties the shared container, so the copies that share it are empty too. Other kinds stay as
    // they are.
    if (isMap()) std::get<std::shared_ptr<std::vector<Entry>>>(data_)->clear();
    if (isList()) std::get<std::shared_ptr<List>>(data_)->clear();
}

bool Value::operator==(const Value& other) const {
    if (kind() != other.kind()) return false;
    // Kept digits do not count: two long numbers that round to the same double are equal.
    if (kind() == Kind::NUMBER) return asNumber() == other.asNumber();
    if (isText()) return *asText() == *other.asText();
    if (asFlag()) return *asFlag() == *other.asFlag();
    // The order of keys counts, so maps with the same entries in another order differ. Two missing
    // values have neither items nor entries and are equal.
    return items() == other.items() && entries() == other.entries();
}

}  // namespace base
