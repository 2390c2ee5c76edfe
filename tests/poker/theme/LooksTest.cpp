/*
 * Checks the reader of the look files, which describe how texts, buttons and pictures are drawn.
 * Some tests read the real files for different devices and languages and compare them with the
 * known pictures, with fixed sizes and with the names of their own rows. The others pass small
 * texts through layers, where each text lies on top of the one before, and check how they are
 * merged, scaled and rounded. The fixture catches the log during each test, so a bad line shows up
 * as a complaint.
 */
#include <regex>

#include "platform/base/Log.h"
#include "platform/files/Files.h"
#include "poker/assets/AssetID.h"
#include "poker/theme/LookReader.h"

namespace poker::looksTest {

namespace {

// Collects what the reader complains about.
struct LooksTest : testing::Test {
    LooksTest() {
        // Every log line is kept, whatever its level, so a test that expects none also fails on a
        // mere warning.
        base::setLogSink([this](std::string_view, LogLevel, std::string_view line) { complaints.emplace_back(line); });
    }
    // The sink holds a pointer to this fixture and must not outlive it.
    ~LooksTest() override { base::setLogSink({}); }

    // Puts the texts on top of each other in their order, so that a later one can change an
    // earlier one. All bear the name "test.look", which complaints then quote with the line.
    static Looks layers(std::initializer_list<std::string_view> texts) {
        LookReader reader;
        for (const std::string_view text : texts) {
            reader.beginLayer();
            reader.add(text, "test.look");
        }
        return reader.finish();
    }

    std::vector<std::string> complaints;
};

// Throws if the row or the state is missing, so that a test fails with the name instead of reading
// through a null pointer. The result lives inside the looks, which have to outlast it.
const TextLook& textOf(const Looks& looks, std::string_view className, std::string_view name,
                       std::string_view state = "text") {
    const Look* look = looks.find(className, name);
    const TextLook* text = look ? look->get<TextLook>(state) : nullptr;
    if (!text) throw std::runtime_error("no " + std::string(state) + " in " + std::string(name));
    return *text;
}

// Gathers each picture that a look can show, for all its states, so that none is first missed on
// the screen. The ids point into the looks and are valid only as long as these are.
std::set<std::string_view> pictures(const Looks& looks) {
    std::set<std::string_view> ids;
    for (const Look* look : looks.inFileOrder())
        for (const Clause& clause : look->clauses) {
            if (const auto* picture = std::get_if<LookPicture>(&clause.value))
                ids.insert(picture->ids.begin(), picture->ids.end());
            if (const auto* top = std::get_if<LookTop>(&clause.value)) ids.insert(top->id);
        }
    // Both sides count, the usual picture and the one that this device shows in its place.
    for (const auto& [id, own] : looks.textures) ids.insert({id, own});
    // An empty id names no picture, so it isn't looked for among the known ones.
    ids.erase("");
    return ids;
}

TEST_F(LooksTest, everyThemeIsWhole) {
    const std::set<std::string_view> known(AssetID::all().begin(), AssetID::all().end());
    for (const std::string_view locale : {"en", "ru", "cn", "ko", "ja", "de", "da"})
        for (const bool isTablet : {false, true}) {
            const Looks looks = readLooks("assets/looks", isTablet, locale);
            std::set<std::string_view> names, defaults;
            // A row without a name is the default of its class and is counted by the class; the
            // others count by their names.
            for (const Look* look : looks.inFileOrder())
                (look->name.empty() ? defaults : names).insert(look->name.empty() ? look->className : look->name);
            EXPECT_GT(names.size(), 700u);  // no file is forgotten
            // An exact comparison: a name lost by mistake would turn its row into a default and
            // show up here.
            EXPECT_EQ(defaults, (std::set<std::string_view>{"Button", "Callout", "Label", "MLabel"}));
            for (const std::string_view id : pictures(looks)) EXPECT_TRUE(known.contains(id)) << id;
        }
    // Covers all fourteen readings, seven languages on two devices.
    EXPECT_EQ(complaints, std::vector<std::string>());
}

TEST_F(LooksTest, devicesAndLanguagesChangeTheBase) {
    const auto size = [](bool isTablet, std::string_view locale, std::string_view className, std::string_view name) {
        const Looks looks = readLooks("assets/looks", isTablet, locale);
        return textOf(looks, className, name).size->value;
    };
    // The base says 26, Chinese on a phone makes it 24 and on a tablet 14, so the device and the
    // language work together.
    EXPECT_EQ(size(false, "en", "Label", "Badge.LABEL_STYLE"), 26);
    EXPECT_EQ(size(false, "cn", "Label", "Badge.LABEL_STYLE"), 24);
    EXPECT_EQ(size(true, "cn", "Label", "Badge.LABEL_STYLE"), 14);

    for (const bool isTablet : {false, true}) {
        // Reads the looks for "fr", which isn't among the languages above, on both devices.
        const Looks german = readLooks("assets/looks", isTablet, "fr");
        const Look* chips = german.find("MLabel", "control-panel-get-chips-label-style");
        EXPECT_EQ(chips->get<TextLook>("text")->size->value, isTablet ? 28 : 36);
        // The second length of the pivot is the vertical one.
        EXPECT_EQ((*chips->get<Lengths>("pivot"))[1]->value, isTablet ? -4 : -3);
    }

    int lobbyButtons = 0;
    const Looks japanese = readLooks("assets/looks", false, "ja");
    for (const Look* look : japanese.inFileOrder())
        if (look->name.starts_with("poker.view.screens.LobbyScreen-") || look->name.starts_with("LobbySJButton")) {
            ++lobbyButtons;
            // The Japanese size has to reach the pressed state too, or the label would jump under
            // the finger.
            EXPECT_EQ(look->get<TextLook>("text")->size->value, 17) << look->name;
            EXPECT_EQ(look->get<TextLook>("down")->size->value, 17) << look->name;
        }
    // Without the count the test would also pass if the names changed and the loop found no
    // button.
    EXPECT_EQ(lobbyButtons, 9);
}

// Who reads a name in a view believes it, unless the row stands among those that say otherwise.
TEST_F(LooksTest, namesSayWhatTheirTextsLookLike) {
    const std::string file = files::read("assets/looks/base/labels.look").value();
    // From this heading to the end of the file stand the rows whose names are allowed to be wrong.
    // Without the heading substr throws, so it can't vanish unnoticed.
    const std::string others = file.substr(file.find("# These draw another"));
    // Takes size, colour and side from a name: LABEL_TITLE_24_FFOOOO_CENTER says 24, FFOOOO and
    // CENTER. A word may stand between size and colour, and more between colour and side.
    const std::regex words("[A-Z]*LABEL_.*?_([0-9]{2})_(?:[A-Z]+_)?([0-9A-FO]{6})_(?:.*_)?(CENTER|LEFT|RIGHT).*",
                           std::regex::icase);
    const std::map<std::string, text::Align> sides = {
        {"CENTER", text::Align::CENTER}, {"LEFT", text::Align::LEFT}, {"RIGHT", text::Align::RIGHT}};
    const Looks looks = readLooks("assets/looks", false, "en");
    int names = 0;
    for (const Look* look : looks.inFileOrder()) {
        std::smatch said;
        if (!std::regex_match(look->name, said, words)) continue;
        ++names;
        std::string colour = said[2];
        // Some names write the letter O for a zero, so FFOOOO is read as FF0000.
        std::ranges::replace(colour, 'O', '0');
        const TextLook& text = *look->get<TextLook>("text");
        const bool isTrue = text.size->value == std::stoi(said[1]) && text.colour == std::stoul(colour, nullptr, 16) &&
                            text.align.value_or(text::Align::LEFT) == sides.at(said[3]);
        // Works both ways: a wrong name must be among the exceptions and a right one must not, so
        // a row that has been put right has to leave the list. The spaces keep a name from being
        // found inside a longer one.
        EXPECT_EQ(isTrue, others.find(" " + look->name + " ") == others.npos) << look->name;
    }
    // Guards against a pattern that matches hardly anything.
    EXPECT_GT(names, 250);
}

// First the size is scaled for screen and language and rounded, then a second font scales the
// result and rounds again. German plain at 1.25: 24 * 1.25 * 0.85 = 25.5 gives 26, and 26 * 0.85 =
// 22.1 gives 22. Rounding once would give 21.675 and also 22, but muller shows the order: 26 /
// 0.85 = 30.6 gives 31, where once would give 30.
TEST_F(LooksTest, textSizesAreRoundedTwice) {
    constexpr std::string_view ROWS =
        "Label plain  text helvetica_neue 24 000000\n"
        "Label strict text helvetica_neue 24 000000 strict\n"
        "Label fixed  text helvetica_neue 24u 000000\n"
        "Label muller text muller_black 24 000000\n";
    // The scale is for all texts, while each "second" line replaces one font and corrects its
    // size. A strict text keeps its font and takes only the scale, and one with "u" after its size
    // leaves out the scale but not the new font: 24 * 0.85 = 20.4 gives 20.
    constexpr std::string_view GERMAN =
        "font-scale 0.85\nbold\n"
        "second arial_bold 0.85 helvetica_neue\nsecond muller_black 1/0.85 muller_black\n";
    const Looks english = layers({ROWS}), german = layers({ROWS, GERMAN});
    const struct {
        // Refers to the looks above instead of copying them, so they have to live as long as the
        // table.
        const Looks& looks;
        std::string_view name;
        double scale, size;
    } cases[] = {{english, "plain", 1.25, 30}, {german, "plain", 1.25, 22}, {german, "muller", 1.25, 31},
                 {german, "strict", 1.25, 26}, {german, "plain", 1, 17},    {german, "fixed", 1, 20}};
    for (const auto& [looks, name, scale, size] : cases)
        EXPECT_EQ(textOf(looks, "Label", name).pixelSize({scale, looks.fontScale}), size) << name << " at " << scale;
    EXPECT_EQ(textOf(german, "Label", "plain").font, "arial_bold");
    EXPECT_EQ(textOf(german, "Label", "strict").font, "helvetica_neue");
    // A strict text keeps its font but still turns bold with the language.
    EXPECT_TRUE(textOf(german, "Label", "strict").bold);
}

TEST_F(LooksTest, lengths) {
    // Plain lengths are rounded after scaling, with halves going up: 7.5 gives 8 and -7.5 gives
    // -7. "~" leaves out the rounding and "px" the scaling. "f" takes the rounded font size: f30
    // at 1.5 is 30 * 1.5 * 0.85 = 38.25, so 38, and 38 * 1.2 = 45.6. In a space of 21 "center"
    // drops the half of 10.5, while "middle" keeps it.
    const struct {
        std::string_view word;
        double small, large;  // pixels at scale 1 and 1.5
    } cases[] = {{"5", 5, 8},
                 {"-5", -5, -7},
                 {"1.2~", 1.2, 1.8},
                 {"2px", 2, 2},
                 {"1/2", 0.5, 1},
                 {"f30*1.2", 31.2, 45.6},
                 {"f26/-3.6", -22 / 3.6, -33 / 3.6},
                 {"1:-0.4", 1, -1},
                 {"center", 10, 10},
                 {"middle-2", 8.5, 7.5}};
    for (const auto& [word, small, large] : cases) {
        const std::optional<Length> length = readLength(word);
        // Stops at a word that can't be read, since the next lines use its length.
        ASSERT_TRUE(length) << word;
        EXPECT_DOUBLE_EQ(length->pixels({1, 0.85}, 21), small) << word;
        EXPECT_DOUBLE_EQ(length->pixels({1.5, 0.85}, 21), large) << word;
    }
}

// A state takes over what the normal text says once all layers are in, not what it said where the
// state was written. So the size 17 of the second layer reaches "down", which was written in the
// first.
TEST_F(LooksTest, statesBeginWithTheFinishedText) {
    const Looks looks =
        layers({"fx glow glow 000000 blur 2\n"
                "part common down 111111 | text arial 20 FFFFFF bold alpha 0.5 glow\n"
                "MButton a use common | disabled alpha 0.6",
                "+part common text 17\n"
                "+MButton a text 222222"});
    const TextLook& down = textOf(looks, "MButton", "a", "down");
    EXPECT_EQ(down.size->value, 17);
    // Its own colour wins over the 222222 that the later layer gives the text.
    EXPECT_EQ(down.colour, 0x111111u);
    // Opacity isn't taken over: the text's 0.5 stays with the text, while the filter is passed on.
    EXPECT_EQ(down.alpha.value_or(1), 1);
    EXPECT_EQ(down.filters, std::vector<std::string>{"glow"});
    const TextLook& disabled = textOf(looks, "MButton", "a", "disabled");
    EXPECT_EQ(disabled.colour, 0x222222u);
    EXPECT_EQ(disabled.alpha, 0.6);
    EXPECT_EQ(complaints, std::vector<std::string>());
}

// Each of these lines stands between two good ones. It must cause one complaint with its place and
// must not harm its neighbours.
TEST_F(LooksTest, aBrokenLineIsNamedAndLeftOut) {
    for (const std::string_view line :
         {"Label", "Label x tekst arial 12 000000", "Label x text arial 12", "Label x text arial 12 000000 13",
          "Label x text arial 12 000000 blink", "Label x text 12", "Label x use nothing", "Label x at 1",
          "Label x at 1 2 3", "Label x skin a/{b", "Label x skin 3:1 a/b", "Label x skin a/{b,c,d,e,f}",
          "Label x fill 000000 FFFFFF", "Label good alpha 1", "+Label x alpha 1", "fx x glow",
          "fx x glow 000000 blur 1 2 3", "second arial 1", "raise up"}) {
        // The fixture serves all the lines, so the complaint of the one before has to go.
        complaints.clear();
        const Looks looks = layers({"Label good alpha 0.5\n" + std::string(line) + "\nLabel also-good alpha 0.5"});
        ASSERT_EQ(complaints.size(), 1u) << line;
        EXPECT_TRUE(complaints[0].starts_with("test.look:2 ")) << complaints[0];
        // Also covers the line that defines "good" a second time: the first row stays as it was.
        EXPECT_EQ(*looks.find("Label", "good")->get<double>("alpha"), 0.5);
        EXPECT_TRUE(looks.find("Label", "also-good"));
    }
}

}  // namespace
}  // namespace poker::looksTest
