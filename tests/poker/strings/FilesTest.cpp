// Every string file is as complete and as careful as the English one.
#include <filesystem>
#include <regex>

#include "Fonts.h"
#include "World.h"
#include "platform/files/Files.h"
#include "platform/files/Xml.h"

namespace filesTest {

using Texts = std::map<std::string, std::string>;

// Put after every item, so a list of three items carries three marks and a plain text none. That
// is how entries can tell lists from texts.
constexpr char END_OF_ENTRY = '\x1F';  // in a list

// Languages whose text has more or fewer lines than the English one. Missions go without their common beginning.
const std::map<std::string_view, std::string_view> OWN_LINES = {
    {"control-panel-earn-chips-button-label-for-phone", "da de es fi fr it no pt sv tr"},
    {"combinations_on_panel", "de es fi fr it pt sv tr"},
    {"leaderboard_biggest_pot", "da de es fi fr it no pt sv tr"},
    {"leaderboard_hands_won", "de es fi fr sv tr"},
    {"lobby_jackpot_slot", "da de es fi no pt sv"},
    {"lobby_stars_journey", "fi no sv"},
    {"sit_n_go_win_text", "de pt"},
    {"disconnected_text", "de pt"},
    {"add_to_friend_info", "pt sv"},
    {"wait_next_hand_popup_message", "da no"},
    {"sj_keep_playing_notification", "fi it"},
    {"sj_welcome_3rd_label", "no"},
    {"rush_poker_welcome_1st_label", "es"},
    {"invite_fb_friends_click_send_now", "de"},
    {"invite_fb_friends_select_friends", "de"},
    {"leaderboard_congratulation_win_text", "de"},
    {"win_pairs", "da de"},
    {"win_27", "de fi"},
    {"win_all_chip_in_opponent", "fr"},
    {"win_allin", "de"},
    {"opponent_stack_off", "de"},
    {"manager_dash", "de"},
    {"win_chips_5000000", "de"},
    {"paytable_any_one", "da de es fi fr it no pt sv tr"},
    {"paytable_any_two", "da de es fi it no pt sv tr"},
    {"hands_12", "da es fi fr it no pt sv"},
    {"win_row", "da es fi fr it no pt sv"},
    {"win_AK", "da es fr it no pt sv tr"},
    {"inbox_invite_confirm", "es fr it sv"},
    {"add_buddy", "de"},
    {"leaderboard_biggets_pot", "no"},
    {"leaderboard_hands_won_last_winners", "pt"},
    {"tournament_wins_chips_1000000", "fr"},
    {"whale_promo_2_for_only", "fr"},
    {"left_time", "fr"},
};

// Maps each id to its text, with the items of a list joined behind it. A file that is missing or
// cannot be parsed gives an empty map, which shows up later as a wrong count. When an id comes
// twice the first text stays and the test fails.
Texts read(const std::string& path) {
    const auto file = files::read(path);
    const auto root = files::readXml(file.value_or(""));
    Texts texts;
    if (!root) return texts;
    for (const files::XmlElement& entry : root->children) {
        std::string text = entry.text("text");
        for (const files::XmlElement& item : entry.children) text += item.text("text") + END_OF_ENTRY;
        EXPECT_TRUE(texts.emplace(entry.text("id"), text).second) << path << " has twice " << entry.text("id");
    }
    return texts;
}

// Places for values, and tags.
std::set<std::string> marks(const std::string& text) {
    // The result is a set, so a translation may reorder or repeat its marks: "{1} of {0}, {0}"
    // equals "{0} of {1}". Losing one, adding one or misspelling a name makes the sets differ.
    static const std::regex mark(R"(\{\w+\}|<[^>]+>)");
    return {std::sregex_token_iterator(text.begin(), text.end(), mark), {}};
}

std::ptrdiff_t entries(const std::string& text) { return std::ranges::count(text, END_OF_ENTRY); }

constexpr std::string_view MISSION = "stars_journey_mission_text_";

bool breaksItsOwnWay(std::string_view key, std::string_view code) {
    // The mission "stars_journey_mission_text_win_pairs" is looked up as "win_pairs", so one entry
    // speaks for the mission and for a plain text of that name.
    if (key.starts_with(MISSION)) key.remove_prefix(MISSION.size());
    const auto found = OWN_LINES.find(key);
    // A search inside the list is enough because the codes have two letters and stand between
    // spaces, so a match cannot straddle two of them.
    return found != OWN_LINES.end() && found->second.find(code) != std::string_view::npos;
}

// What the game's sources name, wholly or by its beginning ("table_gift_").
std::set<std::string> askedTexts(const Texts& english) {
    // The names of constants from Keys.h, each with the key it stands for. They are kept apart
    // from names because defining a constant does not yet mean that the game uses it.
    std::map<std::string, std::string> constants;
    std::set<std::string> names;
    // The path is relative, so the tests must run from the project's root.
    for (const auto& source : std::filesystem::recursive_directory_iterator("src/poker")) {
        if (!source.is_regular_file()) continue;
        const std::string text = files::read(source.path()).value_or("");
        // Splitting at quotes yields the quoted words and also the code between them. The code
        // does little harm, since a name counts only if it equals a key or the beginning of one.
        const std::vector<std::string> pieces = base::split(text, "\"");
        if (source.path().filename() == "Keys.h") {
            static const std::regex constant(R"re(Key (\w+)\s*=\s*"([^"]+)")re");
            for (std::sregex_iterator found(text.begin(), text.end(), constant), end; found != end; ++found)
                constants.emplace((*found)[1], (*found)[2]);
            continue;
        }
        names.insert(pieces.begin(), pieces.end());
        const std::vector<std::string> uses = base::split(text, "keys::");
        // Piece 0 lies before the first "keys::" and is skipped. Each later piece is cut at the
        // first character that cannot belong to a constant's name, and the "keys::" put back in
        // front keeps it distinct from quoted words.
        for (std::size_t i = 1; i < uses.size(); ++i)
            names.insert("keys::" +
                         uses[i].substr(0, uses[i].find_first_not_of("ABCDEFGHIJKLMNOPQRSTUVWXYZ_0123456789")));
    }
    // Has to wait until the walk is over, because files come in no fixed order and Keys.h may be
    // read after the files that use it.
    for (const auto& [name, key] : constants)
        if (names.contains("keys::" + name)) names.insert(key);
    std::set<std::string> asked;
    for (const auto& [key, text] : english) {
        bool isAsked = names.contains(key);
        // Tries ever longer beginnings that end in an underscore: for "table_gift_1" first
        // "table_", then "table_gift_". The search starts at index 3, so a beginning has at least
        // four characters and very short ones cannot claim a key.
        for (std::size_t end = key.find('_', 3); end != key.npos && !isAsked; end = key.find('_', end + 1))
            isAsked = names.contains(key.substr(0, end + 1));
        if (isAsked) asked.insert(key);
    }
    return asked;
}

// Data that all clients share, and what the tables leave to English.
bool staysEnglish(std::string_view key) {
    constexpr std::string_view BEGINNINGS[] = {"flag_",    "PREFLOP_",        "POSTFLOP_",       "smiles_list",
                                               "bans_key", "plural_players_", "plural_tickets_", "free_chips_vks_"};
    return std::ranges::any_of(BEGINNINGS, [&](std::string_view beginning) { return key.starts_with(beginning); });
}

// What is expected of one language: how many texts its file holds, and how many of their keys the
// English file lacks. Adding or removing a translation means changing these numbers in the list at
// the end.
struct Language {
    const char* code;
    std::size_t texts, unknownToEnglish;
    bool isSmall = true;  // one of the ten that share their keys and their rules
};

struct StringFilesTest : World, testing::WithParamInterface<Language> {
    // Must stay the first member, because the file names below are built from it and members are
    // initialized in the order of their declaration. For "en" the texts and the English texts come
    // from the same file.
    const std::string code = GetParam().code;
    const Texts english = read("assets/strings/en.xml"), texts = read("assets/strings/" + code + ".xml"),
                added = read("backend/data/texts" + (code == "en" ? "" : "-" + code) + ".xml");
};

TEST_P(StringFilesTest, HoldsItsTextsWithTheMarksOfEnglish) {
    if (code == "en") EXPECT_GE(texts.size(), GetParam().texts);  // new ones begin there
    else EXPECT_EQ(texts.size(), GetParam().texts);
    std::size_t unknown = 0, same = 0;
    for (const auto& [key, text] : texts) {
        const auto original = english.find(key);
        if (original == english.end()) {
            ++unknown;
            continue;
        }
        // Counts the texts equal to English. At most a fifth may be so: of the 615 French ones no
        // more than 123. Names and bare numbers can rightly be the same, so zero is not demanded.
        same += text == original->second;
        // Two translations do without the marks of English. They are held to having none at all,
        // so a mark that turns up there fails as well.
        const bool hasNone = (code == "cn" && key == "rate_us_title") ||
                             (code == "ko" && key == "inbox_share_system_win_with_combination");
        EXPECT_EQ(marks(text), hasNone ? std::set<std::string>{} : marks(original->second)) << key;
        // The bool is subtracted as 0 or 1: this one Russian list has exactly one item fewer than
        // the English one.
        const bool hasFewer = code == "ru" && key == "bracelet_tournament_result_headers";
        EXPECT_EQ(entries(text), entries(original->second) - hasFewer) << key;
    }
    EXPECT_EQ(unknown, GetParam().unknownToEnglish);
    EXPECT_TRUE(code == "en" || same * 5 <= texts.size()) << same << " texts were left in English";
}

TEST_P(StringFilesTest, EveryCharacterHasAGlyph) {
    loadFonts(code);
    const text::Face& face = text::Fonts::current().face("Arial", false, false);
    std::set<char32_t> characters;
    // Texts sent by the backend are shown in the same fonts, so their characters are gathered too.
    // The set makes sure that each character is checked once.
    for (const Texts* file : {&texts, &added})
        for (const auto& [key, text] : *file)
            for (std::size_t place = 0; place < text.size();) characters.insert(base::nextCharacter(text, place));
    for (const char32_t character : characters) {
        // Emoji are left out, and so are control characters, among them the line feed and the mark
        // that ends a list item.
        const bool isEmoji = character >= 0x1F000 || (character >= 0x2300 && character < 0x2400) || character == 0x2B50;
        if (character < ' ' || isEmoji) continue;
        // The glyph may come from another face than Arial, as long as the one that faceFor picks
        // really has it.
        EXPECT_TRUE(text::Fonts::current().faceFor(character, face).has(character)) << std::hex << int(character);
    }
}

TEST_P(StringFilesTest, KeepsTheRulesOfTheSmallLanguages) {
    if (!GetParam().isSmall) return;
    // A missing key makes at throw, which fails the test as well. An empty text is a deliberate
    // translation here and not a gap.
    for (const auto& [key, text] : Texts{{"digits_delimiter", " "},
                                         {"From", ""},
                                         {"invite_fb_friends_hurray", ""},
                                         {"sit_n_go_win_1st", "1"},
                                         {"sit_n_go_win_2nd", "2"},
                                         {"sit_n_go_win_3rd", "3"},
                                         {"promo_buy_btn", "{0}"}})
        EXPECT_EQ(texts.at(key), text) << key;
    EXPECT_NE(texts.at("get_chips_for_every_friend").find("{0}$"), std::string::npos);
    for (const auto& [key, text] : texts) {
        const auto original = english.find(key);
        if (original == english.end()) continue;
        const bool differs = std::ranges::count(text, '\n') != std::ranges::count(original->second, '\n');
        // Works both ways: a text whose number of lines differs must be listed in OWN_LINES, and a
        // listed one must really differ. "win_27" is listed for de and fi, so in fr it needs as
        // many line feeds as in English.
        EXPECT_EQ(differs, breaksItsOwnWay(key, code)) << key;
    }
}

TEST_P(StringFilesTest, TheBackendAddsWhatTheTableLacks) {
    if (code == "en") return;
    for (const auto& [key, text] : added) {
        // What stays English must not be sent in another language either.
        EXPECT_FALSE(staysEnglish(key)) << key;
        const auto original = english.find(key);
        if (original == english.end()) {
            // Keys that English does not know are accepted only with this beginning, so a mistyped
            // key is noticed.
            EXPECT_TRUE(key.starts_with("server_")) << key;
            continue;
        }
        EXPECT_EQ(marks(text), marks(original->second)) << key;
        EXPECT_EQ(entries(original->second), 0) << key << " is a list, which the backend cannot send";
        // Exactly 17 semicolons are demanded, so no part of a phrase list may be dropped, even an
        // empty one.
        if (key.starts_with("phrase_")) EXPECT_EQ(std::ranges::count(text, ';'), 17) << key;
        else if (key.starts_with(MISSION)) EXPECT_LE(std::ranges::count(text, '\n'), 1) << key;
        else if (!breaksItsOwnWay(key, code)) {
            // Fewer lines than in English are fine here, more are not, unless OWN_LINES names the
            // text.
            EXPECT_LE(std::ranges::count(text, '\n'), std::ranges::count(original->second, '\n')) << key;
        }
    }
    // Built once and shared by all languages, since it depends on the English texts and the
    // sources alone.
    static const std::set<std::string> asked = askedTexts(english);
    // Without this, a scan that found no sources would leave the loop below empty and let the test
    // pass.
    EXPECT_GT(asked.size(), 900U);
    for (const std::string& key : asked) {
        // Places are removed first, because the letters of "{amount}" are not words. A text such
        // as "{0}/{1}" then has nothing left to translate.
        const bool hasWords = std::regex_search(std::regex_replace(english.at(key), std::regex(R"(\{\w+\})"), ""),
                                                std::regex("[A-Za-z]"));
        // Japanese and Korean may leave out the second plural form, which the game then takes from
        // English.
        const bool isSecondForm = key.starts_with("plural_") && key.ends_with("_2") && (code == "ja" || code == "ko");
        const bool isDue = hasWords && !isSecondForm && !staysEnglish(key);
        // Either file will do, and an empty text counts as present.
        EXPECT_TRUE(!isDue || texts.contains(key) || added.contains(key))
            << "A quoted word in src/poker is the key of a text that this language lacks: " << key;
    }
}

// The game's capitals follow no language's own rule: a small i would lose its dot.
TEST(TurkishTest, WhatIsPutIntoCapitalsHasNoSmallI) {
    Texts shown = read("backend/data/texts-tr.xml");
    // merge keeps what is already there, so where both files have a key the backend's text is the
    // one that is checked.
    shown.merge(read("assets/strings/tr.xml"));
    for (const auto& [key, text] : shown)
        if (key.starts_with("server_title_") || key == "holdem_tables_prof_groups") {
            // Compares bytes: the dotless ı takes two bytes in UTF-8, neither of them equal to
            // 'i', so it passes.
            EXPECT_EQ(text.find('i'), text.npos) << key << ": " << text;
        }
}

// The fields are code, number of texts, keys unknown to English and, for the first five, false for
// isSmall. The lambda ends each test's name with the code, so a failure shows its language.
INSTANTIATE_TEST_SUITE_P(Languages, StringFilesTest,
                         testing::Values(Language{"en", 1410, 0, false}, Language{"ru", 1085, 24, false},
                                         Language{"cn", 369, 0, false}, Language{"ja", 497, 3, false},
                                         Language{"ko", 578, 3, false}, Language{"es", 592, 3}, Language{"fr", 615, 3},
                                         Language{"it", 588, 3}, Language{"pt", 591, 3}, Language{"de", 618, 3},
                                         Language{"da", 581, 3}, Language{"no", 586, 3}, Language{"sv", 587, 3},
                                         Language{"fi", 584, 3}, Language{"tr", 593, 3}),
                         [](const auto& info) { return std::string(info.param.code); });

}  // namespace filesTest
