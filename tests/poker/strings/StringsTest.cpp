#include "poker/strings/Strings.h"

#include "World.h"
#include "platform/device/Application.h"
#include "platform/files/Xml.h"
#include "poker/shell/FlashVars.h"
#include "poker/strings/Fill.h"

namespace {

using poker::Strings;
using poker::StringTable;

struct StringsTest : World {
    Ref<Injector> injector = make<Injector>();
    void SetUp() override {
        Injector::setCurrent(injector.get());
        injector->map<poker::FlashVars>(make<poker::FlashVars>());
        Strings::init("en");
    }
};

TEST_F(StringsTest, EachLanguageCountsByItsOwnRule) {
    struct Case {
        const char* language;
        std::string result, expected;
    };
    const auto russian = [](double count) { return StringTable::of("ru").countWord("chips", count); };
    const auto form = [](int number) {
        return StringTable::of("ru").getString("plural_chips_" + std::to_string(number));
    };
    for (const double count : {1.0, 21.0, 101.0}) EXPECT_EQ(russian(count), form(1)) << count;
    for (const double count : {2.0, 22.0, 104.0}) EXPECT_EQ(russian(count), form(2)) << count;
    for (const double count : {0.0, 11.0, 111.0, 1000.0}) EXPECT_EQ(russian(count), form(3)) << count;
    for (const Case& c :
         {Case{"en", StringTable::english().timeWord("day", 2.9), "2 days"},
          Case{"en", StringTable::english().countWord("chips", -1.5),
               StringTable::english().getString("plural_chips_1")},
          Case{"ja", StringTable::of("ja").countWord("players", 1), StringTable::english().countWord("players", 1)},
          Case{"cn", StringTable::of("cn").date(1425556800), "2015-03-05"},
          Case{"en", StringTable::english().date(1425556800), "03/05/2015"},
          Case{"en", StringTable::english().date(4102444800 + 43200), "01/01/2100"}})
        EXPECT_EQ(c.result, c.expected) << c.language;
}

TEST_F(StringsTest, FallsBackToEnglishThenToTheKey) {
    Strings::init("cn");
    EXPECT_EQ(Strings::getString("no_such_key"), "[no_such_key]");
    EXPECT_EQ(Strings::getString("flag_US"), StringTable::english().getString("flag_US"));
    StringTable::of("cn").set("flag_US", "");
    EXPECT_EQ(Strings::getString("flag_US"), "");
    EXPECT_EQ(Strings::getString("join", Strings::Locales{}), "Join");
    EXPECT_EQ(Strings::getPluralString("votes", 1), "[votes]");
    EXPECT_THROW(Strings::getProductPlural("vip", 1), std::invalid_argument);
    EXPECT_EQ(Strings::getStringAt("combinations_on_table", 99), "[combinations_on_table]");
    EXPECT_FALSE(Strings::getAvatarName("luxury_godfather").starts_with('['));
}

TEST_F(StringsTest, TheDevicesLanguageCountsWithoutAPreference) {
    for (const auto& [system, locale] :
         {std::pair("pt_BR", "pt"), {"nb_NO", "no"}, {"zh_TW", "cn"}, {"nl_NL", "en"}, {"es_MX", "es"}}) {
        device::Application::current().setSettings({.language = system});
        Strings::init();
        EXPECT_EQ(Strings::getLocale(), locale) << system;
    }
}

TEST_F(StringsTest, FilesFromTheServerLieOverTheTable) {
    StringTable& danish = StringTable::of("da");
    const auto file = files::readXml(
        "<x><text id='join' text='Med'/><list id='combinations_on_table'/><text id='new' text='a&#10;b'/></x>");
    poker::mergeStrings(*file, danish);
    EXPECT_EQ(danish.getString("join"), "Med");
    EXPECT_EQ(danish.getString("new"), "a\nb");
    EXPECT_EQ(danish.getStrings("combinations_on_table").size(), 11u);
}

TEST_F(StringsTest, ValuesNeverBecomePlacesOrMarkup) {
    EXPECT_EQ(poker::fill("{0} won ${1} {2}", "{1}", 7.0), "{1} won $7 {2}");
    EXPECT_EQ(poker::fillHtml("<b>{0}</b>{1}", "<i>{1}", poker::Html{"<br>"}), "<b>&lt;i&gt;{1}</b><br>");
    const Value data = Value::map({{"first_name", "<b>{amount}"}, {"amount", 5}});
    EXPECT_TRUE(
        Strings::getChatDealerText("jackpot_win", data).starts_with("<font color='#2fdf00'>&lt;b&gt;{amount}</font>"));
    EXPECT_TRUE(Strings::getChatDealerText("jackpot_win", data, false).starts_with("<b>{amount}"));
    EXPECT_EQ(Strings::getServerStringTitle("level_up", "Sent", Value::map({{"level", 7}})).find("{0}"),
              std::string::npos);
    EXPECT_EQ(Strings::getServerStringTitle("level_up", "Sent", {}), "Sent");
    EXPECT_EQ(Strings::removeBanTag("hi" + Strings::getString("bans_key") + "x"), "hi");
    EXPECT_TRUE(Strings::messageIsSmile("smile3"));
    EXPECT_FALSE(Strings::messageIsSmile("smile3 "));
}

}  // namespace
