/*
 * Checks how texts are chosen and filled in: plural forms and dates by language, the way from the
 * chosen language to English and then to the key, texts loaded from a server, and values put into
 * places. Strings keeps one current language for the whole program, so init decides what the calls
 * after it return. The tables can be changed while running, by set or by the loading service, and
 * lookups see the change. The last tests hold the English texts against the key constants and the
 * full set of starting hands.
 */
#include "poker/strings/Strings.h"

#include <regex>

#include "WebServer.h"
#include "World.h"
#include "platform/base/Texts.h"
#include "platform/device/Application.h"
#include "platform/files/Files.h"
#include "poker/core/FlashVars.h"
#include "poker/strings/Fill.h"
#include "poker/strings/LoadingStringsXMLService.h"

namespace stringsTest {

using poker::Strings;
using poker::StringTable;

struct StringsTest : World {
    Ref<Injector> injector = make<Injector>();
    void SetUp() override {
        // The injector is handed over as a bare pointer, so the fixture keeps it alive for the
        // whole test. Every test starts in English.
        Injector::setCurrent(injector.get());
        injector->map<poker::FlashVars>(make<poker::FlashVars>());
        injector->map<poker::XMLFileLoader>();
        Strings::init("en");
    }
};

TEST_F(StringsTest, EachLanguageSpeaksByItsOwnRules) {
    using S = Strings;
    // Noon in UTC keeps the same date in nearly every time zone, so the result does not hang on
    // where the test runs.
    constexpr double NOON = 1425556800;  // 5 March 2015
    const auto english = [](std::string_view key) { return StringTable::english().getString(key); };
    const auto own = [](const char* key) { return S::stringStorage().getString(key); };
    const auto chips = [](double count) { return S::getPluralString("chips_plural", count); };
    const auto join = [](auto word, std::initializer_list<double> counts) {
        std::string all;
        for (const double count : counts) all += word(count) + "|";
        return all;
    };
    // Both sides are functions because the table is built before any case has chosen its language.
    // A text read through own would come from the wrong language if it were taken at once, while
    // english is the same at any time and may be.
    struct Case {
        const char* language;
        std::function<std::string()> call;
        std::function<std::string()> expected;
    };
    const auto is = [](std::string text) { return [text] { return text; }; };
    // For three counts that share one form: the same text three times, closed by bars as join does
    // it.
    const auto thrice = [&](const char* key) {
        return [=] { return own(key) + "|" + own(key) + "|" + own(key) + "|"; };
    };
    const std::vector<Case> cases = {
        {"ru",
         [&] {
             // The last digit decides: 1, 21 and 101 take the first form.
             return join(chips, {1, 21, 101});
         },
         thrice("plural_chips_1")},
        {"ru",
         [&] {
             // Endings 2 and 4 take the second form, also in 22 and 104.
             return join(chips, {2, 22, 104});
         },
         thrice("plural_chips_2")},
        {"ru",
         [&] {
             // 11 ends in 1 and still takes the third form, together with 0 and 1000.
             return join(chips, {0, 11, 1000});
         },
         thrice("plural_chips_3")},
        {"tr",
         [&] {
             // Zero keeps the singular here, and the plural begins at 2.
             return join(&S::getYearsPlural, {0, 1, 2});
         },
         is("0 yıl|1 yıl|2 yıllar|")},
        {"tr", [] { return S::getPluralString("tickets_plural", 0); }, is("tickets")},
        {"tr", [] { return S::getBarsPlural(0); }, is("0 " + english("bars"))},
        {"ja", [] { return S::getPluralString("players_plural", 2); }, [&] { return english("plural_players_2"); }},
        {"da",
         [&] {
             // A fraction is cut off, so 1.9 counts as 1. Zero and a value that is not a number
             // take the plural.
             return join(chips, {1.9, 0, NAN});
         },
         is("jeton|jetoner|jetoner|")},
        {"da", [] { return S::getString("From") + S::getString("seat_sit") + S::getString("no_such_key"); },
         is("Sit[no_such_key]")},
        {"sv", [] { return S::getServerStringTitle("card_three_of_a_kind", "Sent", {}); }, is("Sent")},
        {"sv", [] { return S::getServerStringText("card_three_of_a_kind", "Sent"); },
         [&] { return own("server_text_card_three_of_a_kind"); }},
        {"de", [] { return S::getString("promo_chips", S::RU_EN_LOCALES()); }, [&] { return english("promo_chips"); }},
        {"de", [] { return S::getDayPlural(3, false); }, [&] { return own("days"); }},
        {"en", [] { return S::getDayPlural(2.9); }, is("2 days")},
        {"en",
         [&] {
             // The sign is ignored after the cut: -1.5 becomes -1 and takes the singular.
             return join(chips, {-1.5, 0});
         },
         is("chip|chips|")},
        {"cn", [=] { return S::getDateStringFromSeconds(NOON); }, is("2015-03-05")},
        {"en", [=] { return S::getDateStringFromSeconds(NOON); }, is("03/05/2015")},
        {"fr", [=] { return S::getDateStringFromSeconds(NOON); }, is("05/03/2015")},
        {"en", [] { return S::getDateStringFromSeconds(4102444800 + 43200); }, is("01/01/2100")},
    };
    for (std::size_t i = 0; i < cases.size(); ++i) {
        S::init(cases[i].language);
        EXPECT_EQ(cases[i].call(), cases[i].expected()) << i << " " << cases[i].language;
    }
}

TEST_F(StringsTest, FallsBackToEnglishThenToTheKey) {
    Strings::init("cn");
    EXPECT_EQ(Strings::getString("no_such_key"), "[no_such_key]");
    EXPECT_EQ(Strings::getString("flag_US"), StringTable::english().getString("flag_US"));
    // An empty text is still a text: it is returned as it is, and the search does not go on to
    // English.
    StringTable::of("cn").set("flag_US", "");
    EXPECT_EQ(Strings::getString("flag_US"), "");
    // An empty set of locales excludes the current language, so the English text is used.
    EXPECT_EQ(Strings::getString("join", Strings::Locales{}), "Join");
    EXPECT_EQ(Strings::getPluralString("votes", 1), "[votes]");
    EXPECT_THROW(Strings::getProductPlural("vip", 1), std::invalid_argument);
    // An index past the end gives the key in brackets, just as a missing text does.
    EXPECT_EQ(Strings::getStringAt("combinations_on_table", 99), "[combinations_on_table]");
    EXPECT_FALSE(Strings::getAvatarName("luxury_godfather").starts_with('['));
}

TEST_F(StringsTest, TheDevicesLanguageCountsWithoutAPreference) {
    // The region is ignored and some codes are mapped: nb becomes no, zh becomes cn. A language
    // without a table, such as nl, ends at English.
    for (const auto& [system, locale] :
         {std::pair("pt_BR", "pt"), {"nb_NO", "no"}, {"zh_TW", "cn"}, {"nl_NL", "en"}, {"es_MX", "es"}}) {
        device::Application::current().setSettings({.language = system});
        Strings::init();
        EXPECT_EQ(Strings::getLocale(), locale) << system;
    }
}

TEST_F(StringsTest, FilesFromTheServerLieOverTheTable) {
    // Counts how often the service reports back. It has to do so after failures too, or whoever
    // waits for the texts would never go on.
    struct Start : Object {
        void done() { ++loaded; }
        int loaded = 0;
    };
    const auto start = make<Start>();
    const auto service = make<poker::LoadingStringsXMLService>();
    const auto server = make<WebServer>();
    net::serve("cdn.invalid", server);
    // One good file, one that breaks off before its closing tag and one with status 0. missing.xml
    // has no page at all.
    server->pages = {{"/text_no.xml",
                      {200,
                       "<x><text id='seat_sit' text='Sid&#10;ned'/><list id='combinations_on_table'/>"
                       "<text id='combinations_on_panel' text='a'/><text id='join'/></x>"}},
                     {"/broken.xml", {200, "<x><text id='join' text='No'/>"}},
                     {"/silent.xml", {0}}};
    StringTable& norwegian = StringTable::of("no");
    for (const char* file : {"text_no.xml", "broken.xml", "missing.xml", "silent.xml"}) {
        service->load(on(start.get(), &Start::done), std::string("http://cdn.invalid/") + file, norwegian);
        // Also holds in the later rounds, so load has to clear what the previous file left.
        EXPECT_FALSE(service->isLoaded());
        // Long enough for the silent request to be given up as well.
        advance(20000);
        EXPECT_TRUE(service->isLoaded()) << file;
    }
    EXPECT_EQ(start->loaded, 4);
    // Goes to another language and back, to show that the loaded texts outlast a switch.
    Strings::init("sv");
    Strings::init("no");
    EXPECT_EQ(Strings::getString("seat_sit"), "Sid\nned");
    // The good file gives this key no text, which counts as empty. The "No" of the broken file
    // must not have got in, although it stands before the break.
    EXPECT_EQ(Strings::getString("join"), "");
    // An empty list from the server does not replace the items that were there.
    EXPECT_EQ(Strings::getStrings("combinations_on_table").size(), 11u);
    EXPECT_EQ(Strings::getStrings("combinations_on_panel").size(), 11u);  // those of English
    EXPECT_EQ(Strings::getString("combinations_on_panel"), "a");
}

TEST_F(StringsTest, ValuesNeverBecomePlacesOrMarkup) {
    // The inserted "{1}" is not filled a second time, 7.0 is written without decimals, and a place
    // without a value stays visible.
    EXPECT_EQ(poker::fill("{0} won ${1} {2}", "{1}", 7.0), "{1} won $7 {2}");
    // A plain string is escaped, while one wrapped in Html goes in as markup.
    EXPECT_EQ(poker::fillHtml("<b>{0}</b>{1}", "<i>{1}", poker::Html{"<br>"}), "<b>&lt;i&gt;{1}</b><br>");
    // The name holds a place that the data could fill. It must come out as "{amount}" and not as
    // 5.
    const Value data = Value::map({{"first_name", "<b>{amount}"}, {"amount", 5}});
    EXPECT_TRUE(
        Strings::getChatDealerText("jackpot_win", data).starts_with("<font color='#2fdf00'>&lt;b&gt;{amount}</font>"));
    EXPECT_TRUE(Strings::getChatDealerText("jackpot_win", data, false).starts_with("<b>{amount}"));
    EXPECT_EQ(Strings::getServerStringTitle("level_up", "Sent", Value::map({{"level", 7}})).find("{0}"),
              std::string::npos);
    // Without the value that its place needs, the translation is given up for the title that was
    // sent along.
    EXPECT_EQ(Strings::getServerStringTitle("level_up", "Sent", {}), "Sent");
    // Whatever follows the tag goes too, here the "x".
    EXPECT_EQ(Strings::removeBanTag("hi" + Strings::getString("bans_key") + "x"), "hi");
    EXPECT_TRUE(Strings::messageIsSmile("smile3"));
    EXPECT_FALSE(Strings::messageIsSmile("smile3 "));
}

TEST_F(StringsTest, KeysThatCodeNamesHaveATextInEnglish) {
    const std::string header = files::read("src/poker/strings/Keys.h").value_or("");
    static const std::regex constant(R"re(Key \w+\s*=\s*"([^"]+)";)re");
    std::set<std::string> keys(std::sregex_token_iterator(header.begin(), header.end(), constant, 1), {});
    // Guards against a header that was not read or no longer fits the pattern, which would leave
    // nothing to check.
    EXPECT_GE(keys.size(), 632u);
    std::erase_if(keys, [](const std::string& key) { return StringTable::english().hasString(key); });
    // A new constant without an English text makes this 19, and the message lists all the keys
    // concerned. Raise the number only for keys that are not meant to have a text.
    EXPECT_EQ(keys.size(), 18u) << base::join({keys.begin(), keys.end()}, " ");  // kinds, prefixes and server keys
}

// "77+", "A8s-A4s" and "KQo" name hands by their cards, from the highest rank down.
std::vector<std::string> handsOf(const std::string& range) {
    constexpr std::string_view RANKS = "23456789TJQKA";
    // Ranks are indexes into RANKS, from 0 for "2" to 12 for "A".
    const std::size_t high = RANKS.find(range[0]), low = RANKS.find(range[1]);
    const bool isPair = high == low, isOpen = range.back() == '+';
    const std::size_t dash = range.find('-');
    // An open range of pairs runs up to the aces: "77+" goes from 5 to 12 and gives 8 hands.
    // Otherwise the second card stops just below the first: "A8s+" goes from 6 to 11, which is A8s
    // to AKs.
    const std::size_t top = isOpen ? (isPair ? RANKS.size() - 1 : high - 1) : low;
    // Two places after the dash stands the second card of the lower hand. In "A8s-A4s" that is the
    // 4, so the ranks run from 2 to 6 and give 5 hands. "KQo" has its top as its bottom and gives
    // one.
    const std::size_t bottom = dash == range.npos ? low : RANKS.find(range[dash + 2]);
    std::vector<std::string> hands;
    for (std::size_t rank = bottom; rank <= top; ++rank)
        hands.push_back({isPair ? RANKS[rank] : range[0], RANKS[rank], isPair ? ' ' : range[2]});
    return hands;
}

TEST_F(StringsTest, ThePreFlopTextsNameEachHandOnce) {
    std::set<std::string> hands;
    std::size_t count = 0;
    for (int bars = 2; bars <= 20; bars += 2)
        for (const std::string& range :
             base::split(Strings::getString("PREFLOP_COMBINATIONS_LIST_" + std::to_string(bars) + "_BAR"), ","))
            for (const std::string& hand : handsOf(range)) hands.insert(hand), ++count;
    // 13 pairs, 78 suited and 78 unsuited hands make 169. The set shows that none is missing, and
    // the count that none is named twice.
    EXPECT_EQ(hands.size(), 169u);
    EXPECT_EQ(count, 169u);
}

}  // namespace stringsTest
