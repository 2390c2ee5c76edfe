/*
 * Pins down the exact results of the base conversions, of JSON values, number texts, UTF-16 text
 * functions and codecs. Most tests feed a literal in and compare the result with a literal, so an
 * expected value here is the definition other code may rely on. The cases sit on the borders:
 * missing against null, overflow, ties in rounding, depth limits and characters of two units.
 */
#include <limits>

#include "platform/base/Codecs.h"
#include "platform/base/Convert.h"
#include "platform/base/Numbers.h"
#include "platform/base/Texts.h"

namespace {

constexpr double NAN_ = std::numeric_limits<double>::quiet_NaN();

TEST(Conversions, DefineEveryKind) {
    // There is no member "none" in it; that row of the table stands for a missing key.
    const Value record = *Value::tryParse(
        R"({"null":null,"two":2.0,"seven":"7","x":"x","empty":"","true":true,"list":[],"map":{},"zero":"0"})");
    struct Case {
        const char* key;
        double real;
        int integer;
        bool flag;
        const char* linkText;
        bool hasText;
    };
    // Missing and null differ: as a number the first is NaN, the second 0, and linkText spells out
    // "undefined" or "null". Flags go by emptiness for strings, so "0" is true although its number
    // is 0. Lists and maps are true even when empty.
    for (const Case& c : {Case{"none", NAN_, 0, false, "undefined", false}, Case{"null", 0, 0, false, "null", false},
                          Case{"two", 2, 2, true, "2", true}, Case{"seven", 7, 7, true, "7", true},
                          Case{"x", NAN_, 0, true, "x", true}, Case{"empty", 0, 0, false, "", true},
                          Case{"true", 1, 1, true, "true", true}, Case{"list", NAN_, 0, true, "[]", true},
                          Case{"map", NAN_, 0, true, "{}", true}, Case{"zero", 0, 0, true, "0", true}}) {
        SCOPED_TRACE(c.key);
        // Compared as texts, because NaN is not equal to itself.
        EXPECT_EQ(base::numberText(base::real(record, c.key)), base::numberText(c.real));
        EXPECT_EQ(base::integer(record, c.key), c.integer);
        EXPECT_EQ(base::flag(record, c.key), c.flag);
        EXPECT_EQ(base::linkText(record, c.key), c.linkText);
        EXPECT_EQ(base::text(record, c.key), c.hasText ? std::optional<std::string>(c.linkText) : std::nullopt);
        // Whatever the member is, even missing or a string, the caller gets a map.
        EXPECT_TRUE(base::map(record, c.key).isMap());
    }
    // Integers wrap at 32 bits: 4294967297 is 2^32 + 1 and leaves 1, while -1 read as unsigned is
    // 2^32 - 1. Fractions are cut towards zero.
    EXPECT_EQ(base::integer(Value(4294967297.0)), 1);
    EXPECT_EQ(base::integer(Value(-1.9)), -1);
    EXPECT_EQ(base::unsignedInteger(Value(-1)), 4294967295u);
    EXPECT_THROW(base::require(record, "null"), base::MissingObject);
    EXPECT_TRUE(base::looseEquals(Value(3), Value("3")));
    EXPECT_FALSE(base::looseEquals(Value(0), Value(nullptr)));
}

TEST(Values, ReadStrictlyAndWriteInOrder) {
    // The members are not in alphabetical order and the id has more digits than a double can hold,
    // so the comparison fails if writing sorts the keys or rounds the number.
    const std::string json = R"({"z":1,"a":[1.5,true,null,"ÿ\"\n"],"id":12345678901234567890})";
    EXPECT_EQ(Value::tryParse(json)->write(), json);
    EXPECT_EQ(base::linkText((*Value::tryParse(json))["id"]), "12345678901234567890");
    for (const char* broken : {"", "{} x", "{'a':1}", "[1,]", "nul"}) EXPECT_FALSE(Value::tryParse(broken)) << broken;
    // 64 levels of nesting are the limit. It also ends the 100000 open brackets below early,
    // before their depth can use up the stack.
    EXPECT_TRUE(Value::tryParse(std::string(64, '[') + std::string(64, ']')));
    EXPECT_FALSE(Value::tryParse(std::string(65, '[') + std::string(65, ']')));
    EXPECT_FALSE(Value::tryParse(std::string(100000, '[')));
    // JSON has no NaN, so it is written as null, like an empty value.
    EXPECT_EQ(Value::list({NAN_, 7.0, Value()}).write(), "[null,7,null]");
}

TEST(Values, ReadAndMergeHugeMapsAtOnce) {
    std::string json = "{";
    // 200000 members share 150000 keys. "7" comes with 7 and again with 150007; the later value
    // wins, but the key keeps its first place, index 7.
    for (int i = 0; i < 200000; ++i) json += '"' + std::to_string(i % 150000) + "\":" + std::to_string(i) + ",";
    // Turns the comma after the last member into the closing brace.
    json.back() = '}';
    const Value map = *Value::tryParse(json);
    EXPECT_EQ(map.size(), 150000u);
    EXPECT_EQ(map["7"], 150007);
    EXPECT_EQ(map.entries()[7].first, "7");
    EXPECT_EQ(map.deepCopy(), map);
    // Merging overwrites "7" where it stands and keeps "own", which makes 150000 + 1 members. The
    // size of the map makes a linear search for each key show up as a very slow test.
    Value merged = Value::map({{"7", 1}, {"own", 2}});
    merged.merge(map);
    EXPECT_EQ(merged.size(), 150001u);
    EXPECT_EQ(merged.entries()[0], (base::Entry{"7", 150007}));
}

TEST(Values, AreSharedUntilCopied) {
    Value original = Value::map({{"list", Value::list()}});
    // Copying a Value copies a handle: what is set through original also appears in same, although
    // same is const. Only deepCopy gives a map of its own.
    const Value same = original, apart = original.deepCopy();
    original.set("n", 1);
    EXPECT_EQ(same["n"], Value(1));
    EXPECT_EQ(apart.write(), R"({"list":[]})");
}

TEST(Numbers, HaveOneText) {
    // The text is the shortest that reads back as the same double, without an exponent and without
    // a minus sign on zero.
    const std::pair<double, const char*> cases[] = {{100000, "100000"},
                                                    {0.1 + 0.2, "0.30000000000000004"},
                                                    {-0.0, "0"},
                                                    {1e21, "1000000000000000000000"},
                                                    {NAN_, "NaN"}};
    for (const auto& [number, text] : cases) EXPECT_EQ(base::numberText(number), text);
    // Exact ties go away from zero here: 1234.5 to 1235, and 0.125, which a double holds exactly,
    // to 0.13.
    EXPECT_EQ(base::fixedText(1234.5, 0), "1235");
    EXPECT_EQ(base::fixedText(0.125, 2), "0.13");
    EXPECT_EQ(base::fixedText(0.15, 1), "0.1");  // the double lies below
    EXPECT_EQ(base::fixedText(-0.001, 2), "0.00");
    // Half goes up towards positive infinity, so -7.5 becomes -7 and not -8.
    EXPECT_EQ(base::roundHalfUp(-7.5), -7);
    EXPECT_TRUE(std::isnan(base::toNumber("7x")) && std::isnan(base::toNumber("inf")));
}

TEST(Texts, CountAndCutInUtf16) {
    // The emoji takes two UTF-16 units, which makes 1 + 2 + 1. A cut after 2 units would split it,
    // so the text ends before it.
    EXPECT_EQ(base::utf16Length("a😀ö"), 4u);
    EXPECT_EQ(base::utf16Cut("a😀ö", 2), "a");
    EXPECT_EQ(base::upperCase("Dil för ß ı"), "DIL FÖR SS I");
    EXPECT_EQ(base::escapeMarkup("<b>&\""), "&lt;b&gt;&amp;&quot;");
}

TEST(Codecs, ReadBackWhatTheyWrote) {
    // Lengths of one, two and three bytes need two, one and no padding signs in Base64.
    for (const std::string bytes : {"", "a", "ab", "abc", "\xff\0x"}) {
        EXPECT_EQ(base::fromBase64(base::base64(bytes)), bytes);
        EXPECT_EQ(base::gunzip(base::gzip(bytes), 100), bytes);
    }
    EXPECT_EQ(base::md5("abc"), "900150983cd24fb0d6963f7d28e17f72");
    EXPECT_EQ(base::sha256("abc"), "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
    // One byte above the limit gives no result at all, not the first 999 bytes.
    EXPECT_FALSE(base::gunzip(base::gzip(std::string(1000, 'x')), 999));
    EXPECT_FALSE(base::fromBase64("a"));
    EXPECT_EQ(base::lzma("abc").substr(0, 1), "]");
}

}  // namespace
