/*
 * Builds picture addresses out of a root setting and path pieces; url() does all the checking and
 * gives either a parsed address or an empty text, which callers must expect.
 */
#include "poker/toolkit/pictures/UrlFactory.h"

#include "platform/base/Texts.h"
#include "platform/net/Address.h"
#include "poker/layout/RelativePlacer.h"
#include "poker/strings/Strings.h"

namespace poker {

namespace {

bool isLarge() { return RelativePlacer::forTable().scaleFactor() > 1; }

}  // namespace

std::string UrlFactory::getNotificationEventImageUrl(Name fileName) const {
    return url("event_pub_images", {isLarge() ? "large" : "medium", std::string(fileName)});
}

std::string UrlFactory::url(std::string_view rootKey, const std::vector<std::string>& pieces) const {
    std::string address = flashVars_->text(rootKey);
    if (!address.ends_with('/')) address += '/';
    std::string_view separator;
    // Joining and splitting again checks the slashes inside an id too: "a/../b" yields the part
    // ".." and so an empty result, while "a/b" stays two folders, each encoded by itself.
    for (const std::string& piece : base::split(base::join(pieces, "/"), "/")) {
        if (piece.empty() || piece == "." || piece == "..") return {};
        address.append(separator).append(net::percentEncode(piece));
        separator = "/";
    }
    return net::parseAddress(address) ? address : "";
}

std::string UrlFactory::scale() { return isLarge() ? "2x" : "1x"; }
std::string UrlFactory::language() { return Strings::isLocale("ru") ? "ru" : "en"; }

}  // namespace poker
