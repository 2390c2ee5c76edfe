/*
 * Builds picture addresses from a configured root and a list of parts. url() reads the root anew
 * on each call, checks and encodes the parts one by one, and joins them through fixUrl, which
 * settles the slashes. The ending comes last and is not encoded.
 */
#include "poker/assets/UrlFactory.h"

#include "platform/base/Texts.h"
#include "platform/net/Address.h"
#include "poker/core/screen/RelativePlacer.h"
#include "poker/strings/Strings.h"

namespace poker {

namespace {

bool isLarge() { return RelativePlacer::forTable().scaleFactor() > 1; }

// Encoded folder by folder; none when one of them leads elsewhere.
std::optional<std::string> safePath(std::string_view path) {
    std::string safe;
    // With <= an empty path and the rest behind a final slash still get a turn, so "" and "a/"
    // yield an empty folder and are refused, as are "/a" and "a//b".
    for (std::size_t begin = 0; begin <= path.size();) {
        const std::size_t end = std::min(path.find('/', begin), path.size());
        const std::string_view folder = path.substr(begin, end - begin);
        if (folder.empty() || folder == "." || folder == "..") return {};
        safe += (begin ? "/" : "") + net::percentEncode(folder);
        begin = end + 1;
    }
    return safe;
}

}  // namespace

std::string joinUrl(std::initializer_list<std::string_view> parts) {
    std::string joined;
    for (const std::string_view part : parts)
        if (!part.empty()) joined.append(joined.empty() ? "" : "/").append(part);
    return fixUrl(joined);
}

std::string fixUrl(std::string_view url) {
    std::string fixed;
    for (const char sign : url) {
        const bool isSlash = sign == '/' || sign == '\\';
        if (!isSlash || !fixed.ends_with('/')) fixed += isSlash ? '/' : sign;
    }
    const std::size_t colon = fixed.find(":/");
    if (colon == std::string::npos) return fixed;
    const std::string_view scheme(fixed.data(), colon);
    return fixed.insert(colon + 1, scheme == "http" || scheme == "https" ? "/" : "//");
}

std::string UrlFactory::url(std::string_view rootKey, const std::vector<std::string>& parts,
                            std::string_view ending) const {
    std::string result = flashVars_->text(rootKey);
    for (const std::string& part : parts) {
        const auto safe = safePath(part);
        if (!safe) return {};
        result = joinUrl({result, *safe});
    }
    return result.append(ending);
}

std::string UrlFactory::getNotificationEventImageUrl(std::string_view fileName) const {
    return url("event_pub_images", {isLarge() ? "large" : "medium", std::string(fileName)}, "");
}

// These lie behind a folder without a name.
std::string UrlFactory::getBuyMenuDiscountMarksImageUrl(const UrlPart& id) const {
    const std::string folder = "/" + scale() + "/";
    // The second slash has to go in after url(), since fixUrl would fold it: "root/2x/5.png"
    // becomes "root//2x/5.png".
    return base::replaceFirst(url("buy_menu_discount_marks_images", {scale(), id.text}), folder, "/" + folder);
}

std::string UrlFactory::scale() { return isLarge() ? "2x" : "1x"; }
std::string UrlFactory::language() { return Strings::getLocale() == "ru" ? "ru" : "en"; }

}  // namespace poker
