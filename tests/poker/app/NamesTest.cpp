// A slip in a name shows "[key]", an empty place or nothing at all, and no compiler sees it. So the sources are read,
// and each name that they hold is looked up where it must stand.
#include <filesystem>
#include <regex>

#include "BuildFolder.h"
#include "platform/files/Files.h"
#include "poker/popups/PopupDefinitions.h"
#include "poker/server/ServerWorld.h"
#include "poker/theme/LookReader.h"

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

// As a whole, or as the piece of a name that the game puts together: "cards/" + code, styleOf("TITLE_LABEL_STYLE").
bool holds(const Names& known, const std::string& name) {
    const auto isBetween = [&](const std::string& whole, std::size_t at) {  // two pieces
        const auto divides = [](char c) { return std::string_view("/._-").find(c) != std::string_view::npos; };
        return !at || at == whole.size() || divides(whole[at - 1]) || divides(whole[at]);
    };
    return known.contains(name) || std::ranges::any_of(known, [&](const std::string& whole) {
               const std::size_t at = whole.find(name);
               return at != whole.npos && isBetween(whole, at) && isBetween(whole, at + name.size());
           });
}

void check(const Names& known, const std::string& pattern, const Names& others = {}) {
    const Names asked = findAll("src/poker", pattern);
    EXPECT_GT(asked.size(), 30u);
    for (const std::string& name : asked) EXPECT_TRUE(holds(known, name) || others.contains(name)) << name;
}

TEST(NamesTest, EachTextHasItsKey) {
    Names known = findAll("assets/strings", R"re(<text id="([^"]+)")re");
    known.merge(findAll("backend/data", R"re(<text id="([^"]+)")re"));  // what the server adds
    known.merge(findAll("assets/strings", R"re(<list id="([^"]+)")re"));
    for (const char* pattern :
         {R"re(get(?:UpperCase)?String(?:At|s)?\("([^"]+)"[,)])re", R"re(getString\([^"()]* \? "([^"]+)")re",
          R"re(getString\([^"()]* \? "[^"]+" : "([^"]+)")re"})
        for (const std::string& name : findAll("src/poker", pattern)) EXPECT_TRUE(known.contains(name)) << name;
    for (const std::string& start : findAll("src/poker", R"re(getString\("([^"]+)" \+)re")) {
        const auto next = known.lower_bound(start);
        EXPECT_TRUE(next != known.end() && next->starts_with(start)) << start;
    }
}

TEST(NamesTest, EachTextureIsInAnAtlas) {
    check(
        findAll(BUILD_FOLDER + "/package/assets/textures", R"re(<picture name="([^"]+)")re"),
        R"re("((?!(?:assets|auth|avatar|backend|cheat|collect|gift_code|product|slot|user)/)[a-z-]+/[a-z0-9_/-]+)")re");
}

TEST(NamesTest, EachLookHasItsRow) {
    Names known;
    for (const bool isTablet : {false, true}) {
        const Looks looks = readLooks("assets/looks", isTablet, "en");
        for (const Look* look : looks.inFileOrder()) known.insert(look->name);
    }
    check(known, R"re("([\w.-]*(?:[Ss]tyle|_STYLE|LABEL_[A-Z_0-9]+))")re",
          {"chat-and-dealer-message-renderer-label-style", "chat-and-dealer-view-for-mobile-scroll-bar-style",
           "smiles-list-item-renderer-button-style"});  // plain ones
}

struct PopupNamesTest : ServerWorld {};

TEST_F(PopupNamesTest, EachPopupIsDefined) {
    const auto popups = inject<PopupDefinitions>();
    for (const char* pattern : {R"re("([a-z0-9]+(?:-[a-z0-9]+)*-popup)")re",
                                R"re((?:[a-z]Popup|addRequest|IfNot|isInQueue)\("([^"]+)"[,)])re"})
        for (const std::string& id : findAll("src/poker", pattern)) EXPECT_TRUE(popups->find(id)) << id;
}

}  // namespace
}  // namespace poker::namesTest
