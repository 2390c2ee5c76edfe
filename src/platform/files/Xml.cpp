/*
 * Turns XML text into a tree of plain values that owns its strings and needs nothing of pugixml
 * afterwards. readXml checks the length, parses and hands the root to convert, which calls itself
 * for the children; the two lookups then search the copied attributes.
 */
#include "platform/files/Xml.h"

#include <pugixml.hpp>

namespace files {

namespace {

constexpr int DEEPEST = 32;

// The root has depth 1, so 32 levels pass; an element at 33 returns false, and that false travels
// up through each caller to readXml.
bool convert(const pugi::xml_node& node, XmlElement& element, int depth) {
    if (depth > DEEPEST) return false;
    element.name = node.name();
    for (const auto& attribute : node.attributes())
        element.attributes.emplace_back(attribute.name(), attribute.value());
    // Only child elements are copied; text between tags is dropped.
    for (const auto& child : node.children())
        if (child.type() == pugi::node_element && !convert(child, element.children.emplace_back(), depth + 1))
            return false;
    return true;
}

}  // namespace

const std::string* XmlElement::attribute(std::string_view key) const {
    // If a key occurs twice, the first one wins.
    for (const auto& [name, value] : attributes)
        if (name == key) return &value;
    return nullptr;
}

const std::string& XmlElement::text(std::string_view key) const {
    // Static, since the reference must outlive this call.
    static const std::string EMPTY;
    const std::string* found = attribute(key);
    return found ? *found : EMPTY;
}

std::optional<XmlElement> readXml(std::string_view text, std::size_t largest) {
    pugi::xml_document document;
    XmlElement root;
    constexpr unsigned KEEPS_BREAKS = pugi::parse_default & ~pugi::parse_wconv_attribute;  // else they become blanks
    // The length comes first, so a text over the limit is never parsed.
    const bool works = text.size() <= largest && document.load_buffer(text.data(), text.size(), KEEPS_BREAKS) &&
                       document.document_element() && convert(document.document_element(), root, 1);
    return works ? std::optional(std::move(root)) : std::nullopt;
}

}  // namespace files
