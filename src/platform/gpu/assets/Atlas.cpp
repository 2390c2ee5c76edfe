/*
 * Reads an atlas description from XML, where the root must name its picture and each child becomes
 * one region.
 */
#include "platform/gpu/assets/Atlas.h"

#include "platform/base/Numbers.h"
#include "platform/files/Xml.h"

namespace gpu {

Ref<const Atlas> readAtlas(std::string_view name, std::string_view xml) {
    const auto root = files::readXml(xml, 8 << 20);
    if (!root || !root->attribute("imagePath")) return nullptr;
    const std::string& path = root->text("imagePath");
    // Only the file name is kept: "pictures/hero.png" becomes "hero.png".
    const auto atlas = std::make_shared<Atlas>(Atlas{std::string(name), path.substr(path.rfind('/') + 1), {}});
    for (const files::XmlElement& region : root->children) {
        const auto number = [&](std::string_view key) { return base::toNumber(region.text(key)); };
        const double scale = number("scale");
        // A scale of zero, below zero or not finite becomes 1, so later code may divide and
        // compare freely.
        atlas->regions.push_back({region.text("name"),
                                  {number("x"), number("y"), number("width"), number("height")},
                                  scale > 0 && std::isfinite(scale) ? scale : 1});
    }
    return atlas;
}

}  // namespace gpu
