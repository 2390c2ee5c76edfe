// Reads small XML files that may come from outside.
#pragma once

#include "platform/base/Object.h"

namespace files {

struct XmlElement {
    std::string name;
    std::vector<std::pair<std::string, std::string>> attributes;  // entities decoded, "&#10;" as a line break
    std::vector<XmlElement> children;

    const std::string* attribute(std::string_view key) const;  // none when it is absent
    const std::string& text(std::string_view key) const;       // empty when it is absent
};

// The root element. None when the text is longer than the limit, broken, or nested deeper than 32.
std::optional<XmlElement> readXml(std::string_view text, std::size_t largest = 1 << 20);

}  // namespace files
