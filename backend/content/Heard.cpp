/*
 * Appends what a service was told to a log file, one JSON object a line with the local time. The
 * content passes through readable first, which opens nested JSON and drops the listed device ids
 * on the way. An empty setting "heard" turns all of this off.
 */
#include "backend/content/Heard.h"

#include "platform/base/Codecs.h"
#include "platform/files/Files.h"
#include "platform/loop/Loop.h"

namespace backend {

namespace {

constexpr std::uint64_t LONGEST_FILE = 5 << 20;
constexpr std::string_view DEVICE_IDS[] = {"UID", "OpenUDID", "UDID", "ID_TELEFONIA", "MAC", "advertisingIdentifier"};

std::string localTime() {
    const std::tm time = loop::localDate(static_cast<std::int64_t>(loop::unixTime()));
    char text[32];
    return {text, std::strftime(text, sizeof text, "%F %T", &time)};
}

// JSON within a text is unpacked, in base64 too: an id may stand there as well as anywhere.
Value readable(const Value& value) {
    // A text is replaced only when it parses to something with entries; others stay as they came.
    // Opening it before the keys are checked matters: {"data": "{\"MAC\": \"x\", \"n\": 1}"}
    // becomes {"data": {"n": 1}}, while the id would slip through inside an unopened text.
    if (const std::string* text = value.asText())
        for (const auto& json : {std::optional(*text), base::fromBase64(*text)})
            if (const auto inner = json ? Value::tryParse(*json) : std::nullopt; inner && inner->size() > 0)
                return readable(*inner);
    if (!value.isMap() && !value.isList()) return value;
    Value result = value.isMap() ? Value::map() : Value::list();
    for (const Value& item : value.items()) result.add(readable(item));
    for (const auto& [key, item] : value.entries())
        if (!std::ranges::count(DEVICE_IDS, key)) result.set(key, readable(item));
    return result;
}

}  // namespace

void Heard::write(std::string_view service, const Value& content) const {
    const std::string name = settings_.text("heard");
    if (name.empty()) return;
    const std::string path = name.starts_with('/') ? name : files::path(files::Folder::STORAGE) + "/" + name;
    const Value line = Value::map({{"time", localTime()}, {"service", service}, {"content", readable(content)}});
    const std::string text = line.write() + "\n";
    if (files::size(path) + text.size() > LONGEST_FILE) files::truncate(path, 0);  // who follows the file stays with it
    files::append(path, text);
}

}  // namespace backend
