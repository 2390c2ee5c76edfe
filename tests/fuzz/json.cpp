// Answers of all servers are JSON, and so is much that lies on the disk.
#include "platform/base/Convert.h"

namespace {

// Walks the whole tree. Most results are dropped, since the conversions only have to survive every
// kind of value.
void convert(const Value& value) {
    base::real(value), base::integer(value), base::unsignedInteger(value), base::flag(value), base::mapInText(value);
    const auto text = base::text(value);
    // A number must have a text, and that text must loosely equal it.
    if (value.asNumber() && !base::looseEquals(value, *text)) std::abort();
    for (const Value& item : value.items()) convert(item);
    for (const auto& [key, item] : value.entries()) convert(item);
}

}  // namespace

extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
    const auto value = Value::tryParse({data, size});
    if (!value) return 0;
    const std::string written = value->write();
    const auto copy = Value::tryParse(written);
    // Writing what was read back must give the same text again, so one round settles the form.
    if (!copy || *copy != *value || copy->write() != written || value->deepCopy() != *value) std::abort();
    convert(*value);
    return 0;
}
