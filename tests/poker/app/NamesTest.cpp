// A slip in a name shows "[key]", an empty place or nothing at all, and no compiler sees it. So the sources are read,
// and each name that they hold is looked up where it must stand.
#include "BuildFolder.h"
#include "platform/base/Texts.h"
#include "platform/files/Files.h"

#include <filesystem>
#include <regex>

namespace poker::namesTest {
namespace {

using Names = std::set<std::string>;

// The first group of each match in all files below a folder.
Names findAll(const std::filesystem::path& folder, const std::string& pattern) {
    const std::regex name(pattern);
    Names names;
    for (const auto& file : std::filesystem::recursive_directory_iterator(folder)) {
        if (!file.is_regular_file() || file.path().extension() == ".png") continue;
        const std::string text = files::read(file.path()).value_or("");
        for (std::sregex_iterator found(text.begin(), text.end(), name), end; found != end; ++found)
            names.insert((*found)[1]);
    }
    return names;
}

struct Kind {
    const char* name;
    std::string asked;            // how the sources name it
    std::filesystem::path where;  // in which folder it must stand
    std::string stands;           // and how
    Names others = {};            // endings, and what only looks like such a name
};

struct NamesTest : testing::TestWithParam<Kind> {};

TEST_P(NamesTest, EachStandsWhereItIsLookedFor) {
    const Kind& kind = GetParam();
    const Names known = findAll(kind.where, kind.stands);
    const Names asked = findAll("src/poker", kind.asked);
    EXPECT_GT(asked.size(), 30u);
    for (const std::string& name : asked) {
        const auto next = known.lower_bound(name);  // a beginning is enough: "cards/" + code
        EXPECT_TRUE((next != known.end() && next->starts_with(name)) || kind.others.contains(name)) << name;
    }
}

INSTANTIATE_TEST_SUITE_P(
    All, NamesTest,
    testing::Values(
        Kind{"Texts",
             R"re(getString\("([^"]+)")re",
             "assets/strings",
             R"re(<text id="([^"]+)")re",
             {"server_network_question", "server_store_question"}},
        Kind{
            "Textures",
            R"re("((?:game|popups|lobby|control-panel|notification|promo-notification|mini-games|callout|hints-system|cards)/[^"{ ]+)")re",
            BUILD_FOLDER + "/package/assets/textures", R"re(<picture name="([^"]+)")re"},
        Kind{"Looks",
             R"re("([A-Z][A-Z0-9_]{5,}(?:_STYLE|_CENTER|_LEFT|_RIGHT))")re",
             "assets/looks",
             R"re(\b([A-Z][A-Z0-9_]{5,})\b)re",
             {"DISCOUNT_LABEL_STYLE", "POSITION_LEFT", "POSITION_RIGHT", "BUY_MENU_VIP_DAYS_LEFT",
              "NEW_BUY_IN_TIME_LEFT", "PROFILE_HANDS_LEFT"}},
        Kind{"LooksOfOldName",
             R"re("([a-z0-9]+(?:-[a-zA-Z0-9]+)*-[a-zA-Z]*[sS]tyle)")re",
             "assets/looks",
             R"re(\b([a-z0-9]+(?:-[a-zA-Z0-9]+)*-style)\b)re",
             // these controls take the looks of their classes
             {"chat-and-dealer-message-renderer-label-style", "chat-and-dealer-view-for-mobile-scroll-bar-style",
              "smiles-list-item-renderer-button-style"}},
        Kind{"Popups", R"re((?:openPopup|addRequest)\(\s*"([^"]+)")re", "src/poker",
             R"re((?:\{|= )"([a-z0-9_-]+)")re"}),
    [](const auto& kind) { return kind.param.name; });

}  // namespace
}  // namespace poker::namesTest
