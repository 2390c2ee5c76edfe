// The textures as the build has made them.
#include "art/textures/Textures.h"

#include "BuildFolder.h"
#include "art/drawing/Canvas.h"
#include "platform/base/Texts.h"
#include "poker/assets/AssetID.h"
#include "poker/assets/catalogue/TextureFiles.h"

#include <filesystem>
#include <fstream>

namespace art {

namespace {

namespace fs = std::filesystem;

// Where one picture lies in its atlas, in pixels. The scale stays 1 when the atlas names none.
// Equality compares every field, so two names for the same rectangle can be recognised as one.
struct Region {
    std::string atlas;
    int x, y, width, height, scale = 1;
    bool operator==(const Region&) const = default;
};
// It is enough that one axis leaves the gap. With a.x = 1 and a.width = 10, b has to begin at 13
// or later, since 1 + 10 + 2 = 13, or be as far away on another side.
bool areApart(const Region& a, const Region& b) {
    constexpr int GAP = 2;
    return a.x + a.width + GAP <= b.x || b.x + b.width + GAP <= a.x || a.y + a.height + GAP <= b.y ||
           b.y + b.height + GAP <= a.y;
}
using Regions = std::multimap<std::string, Region>;

// One set as it was read from the disk. The regions are a multimap because one name may lie in
// several atlases, such as one for phones and one for tablets. The pages are keyed by the file
// name without its extension, which is also what Region::atlas holds.
struct Made {
    fs::path folder;
    std::span<const poker::TextureFile> files;
    Regions regions;
    std::map<std::string, Picture> pages;
};

// Reads line by line with a fixed pattern, not as XML: a picture must stand on one line with its
// attributes in this order. A line that yields fewer than five values is skipped without a word.
Regions readAtlas(const fs::path& file) {
    Regions regions;
    std::ifstream lines(file);
    for (std::string line; std::getline(lines, line);) {
        // The pattern takes at most 199 characters, which leaves room for the closing zero. A
        // longer name breaks the match at the quotation mark, so its line is skipped.
        char name[200];
        Region region = {file.stem(), 0, 0, 0, 0};
        // Five matches are the name and the rectangle; the sixth, the scale, may be missing.
        if (std::sscanf(line.c_str(),
                        " <picture name=\"%199[^\"]\" x=\"%d\" y=\"%d\" width=\"%d\" height=\"%d\" scale=\"%d\"/>",
                        name, &region.x, &region.y, &region.width, &region.height, &region.scale) >= 5)
            regions.emplace(name, region);
    }
    return regions;
}

// Both sets are read at the first call, whichever is asked for, and kept until the program ends.
// The references handed out therefore stay valid, and the tests share one reading of the images.
const Made& made(Set set) {
    static const auto read = [](const fs::path& folder, std::span<const poker::TextureFile> files) {
        Made made = {folder, files, {}, {}};
        for (const poker::TextureFile& file : files) {
            // Whatever is not .xml is opened as an image. Merging into a multimap keeps equal
            // names from different atlases side by side.
            const fs::path path = folder / file.name;
            if (path.extension() == ".xml") made.regions.merge(readAtlas(path));
            else made.pages.emplace(path.stem(), Picture(path.string()));
        }
        return made;
    };
    static const Made packaged = read(BUILD_FOLDER + "/package/assets/textures", poker::Android1xAssetList);
    static const Made hd =
        read(BUILD_FOLDER + "/cdn/poker-fb/textures-hd-android/" VERSION "/1x", poker::Mobile1xAssetList);
    return set == Set::HD ? hd : packaged;
}

// As the game chooses: whole words of the file names.
bool isLoaded(const std::string& atlas, bool isTablet) {
    // A name of two letters is a language, of which English is loaded. Otherwise a whole word
    // decides: "pad" is left out on a phone, while "texture-atlas-dl-slot-1" names neither device
    // and counts for both.
    const std::vector<std::string> words = base::split(atlas, "-");
    if (atlas.size() == 2) return atlas == "en";
    return !std::ranges::count(words, isTablet ? "phone" : "pad");
}

// The average of each channel from 0 to 1. The region must not be empty, because the sums are
// divided by its area.
Colour mean(const Picture& page, const Region& region) {
    // The sums run from the lowest byte up: blue, green, red, alpha. The shift binds more tightly
    // than the mask, so each byte is moved down first and then cut out.
    double sums[4] = {};
    for (int y = region.y; y < region.y + region.height; ++y)
        for (const std::uint32_t pixel : page.row(y).subspan(region.x, region.width))
            for (int channel = 0; channel < 4; ++channel) sums[channel] += pixel >> 8 * channel & 255;
    // A region of 10 by 10 pixels with full red sums to 25500 in that channel, and 25500 / 25500
    // gives 1.
    const double all = 255.0 * region.width * region.height;
    Colour colour;
    colour.blue = sums[0] / all, colour.green = sums[1] / all, colour.red = sums[2] / all, colour.alpha = sums[3] / all;
    return colour;
}

struct TexturesTest : testing::TestWithParam<Set> {
    const Made& all = made(GetParam());
};
INSTANTIATE_TEST_SUITE_P(Sets, TexturesTest, testing::Values(Set::PACKAGED, Set::HD),
                         [](const auto& set) { return set.param == Set::HD ? "hd" : "packaged"; });

// Checks both directions: what is listed lies there with the listed size, and what lies there is
// listed.
TEST_P(TexturesTest, theListsHoldWhatLiesThere) {
    std::set<std::string> names;
    for (const auto& [name, size] : all.files) {
        EXPECT_EQ(fs::file_size(all.folder / name), size) << name;
        names.emplace(name);
    }
    // The names are a set, so one that is listed twice would make the count too small.
    EXPECT_EQ(names.size(), GetParam() == Set::HD ? 82u : 68u);
    for (const auto& entry : fs::directory_iterator(all.folder))
        EXPECT_TRUE(names.contains(entry.path().filename())) << entry;
    // Cut at the first dot: "phone.xml" asks for "phone.png".
    for (const std::string& name : names) EXPECT_TRUE(names.contains(name.substr(0, name.find('.')) + ".png")) << name;
}

TEST_P(TexturesTest, regionsLieInTheirImageAndApart) {
    std::map<std::string, std::vector<Region>> atlases;
    // Names may share a rectangle. It is kept once per atlas, or the names would seem to overlap
    // each other.
    for (const auto& [name, region] : all.regions)
        if (std::vector<Region>& others = atlases[region.atlas]; !std::ranges::count(others, region))
            others.push_back(region);
    for (const auto& [atlas, regions] : atlases) {
        const Picture& page = all.pages.at(atlas);
        EXPECT_LE(std::max(page.width(), page.height()), 2048) << atlas;
        for (const Region& a : regions) {
            // One pixel stays free at every edge. On a page 2048 wide, a region of width 100 may
            // begin at 1947 at the latest: 1947 + 100 = 2047.
            EXPECT_TRUE(a.x >= 1 && a.y >= 1 && a.x + a.width < page.width() && a.y + a.height < page.height())
                << atlas;
            // The addresses tell whether both are the same entry, which is of course not apart
            // from itself.
            for (const Region& b : regions)
                EXPECT_TRUE(&a == &b || areApart(a, b)) << atlas << ' ' << a.x << ' ' << a.y;
        }
    }
}

// A view that asks for a picture that is not there builds on nothing, and nobody says so.
TEST_P(TexturesTest, eachDeviceFindsAllItsPictures) {
    for (const bool isTablet : {false, true}) {
        std::map<std::string, int> loaded;
        // Adds 0 or 1 for each place of a name, so names that this device does not load are
        // entered with 0. A 2 would mean two loaded atlases with the same name.
        for (const auto& [name, region] : all.regions) loaded[name] += isLoaded(region.atlas, isTablet);
        for (const auto& [name, times] : loaded) EXPECT_LE(times, 1) << name;

        const auto isOthers = [&](const std::string& id) {
            // With a slash at both ends a folder is also found where the id begins or ends with
            // it: "iPad/left" becomes "/iPad/left/".
            const std::string path = "/" + id + "/";
            for (const char* mark : isTablet ? std::array{"/iPhone/", "/phone/", "for-phone"}
                                             : std::array{"/iPad/", "/pad/", "for-tablet"})
                if (path.find(mark) != path.npos) return true;
            return false;
        };
        for (const std::string_view id : poker::AssetID::all()) {
            const std::string name(id);
            // These ids are beginnings of names, not pictures, so nothing has to lie under them.
            const bool isKey = name.starts_with("card-") || name.ends_with('/');
            EXPECT_TRUE(isKey || isOthers(name) || loaded[name]) << name << (isTablet ? " tablet" : " phone");
        }
        // Wanted on both devices although most of these names speak of a tablet. The check above
        // would excuse those on a phone.
        for (const char* name : {"game/action-panel/sitout-back-btn-for-tablet/up", "game/player/bracelet/iPad/left",
                                 "control-panel/iPad/point_big", "promo-notification/iPad/btn/up", "cards/back"})
            EXPECT_TRUE(loaded[name]) << name << (isTablet ? " tablet" : " phone");
        const auto frames = [&](std::string_view prefix) {
            // The map also holds names that were not loaded, with 0; they must not count as
            // frames.
            return std::ranges::count_if(loaded,
                                         [&](const auto& one) { return one.second && one.first.starts_with(prefix); });
        };
        EXPECT_EQ(frames("popups/waiting/animation/"), 24);
        EXPECT_EQ(frames("lobby/pad/arrow-new/"), 4);
        EXPECT_EQ(frames("popups/bracelet_tournaments_cabinet_animation/"), 30);
        // Strings, not bare literals, whose closing zero would be taken for one more rank or suit.
        // 13 ranks by 4 suits make 52 cards.
        for (const char rank : std::string("23456789TJQKA"))
            for (const char suit : std::string("shdc"))
                EXPECT_TRUE(loaded[std::string("cards/") + rank + suit]) << rank << suit;
    }
}

TEST_P(TexturesTest, nothingIsBlankAndStatesDiffer) {
    // Shapes that may be a single colour.
    const std::set<std::string_view> plain = {"spare", "line", "shade", "grid", "cell"};
    std::map<std::string, std::set<std::array<double, 4>>> states;
    std::map<std::string, std::size_t> counts;
    for (const Recipe& recipe : textureRecipes()) {
        if (plain.contains(recipe.shape)) continue;
        const auto [first, last] = all.regions.equal_range(recipe.id);
        ASSERT_NE(first, last) << recipe.id;
        for (auto found = first; found != last; ++found) {
            const Region& region = found->second;
            const Picture& page = all.pages.at(region.atlas);
            std::set<std::uint32_t> colours;
            // Stops after the first row by which two colours have been seen.
            for (int y = region.y; y < region.y + region.height && colours.size() < 2; ++y)
                for (const std::uint32_t pixel : page.row(y).subspan(region.x, region.width)) colours.insert(pixel);
            EXPECT_GE(colours.size(), 2u) << recipe.id;
            if (recipe.state().empty() || recipe.state() == "over") continue;
            // The id without its state, after the atlas: for "btn/up" with the state "up" it is
            // the atlas and "btn/". So states are compared within one atlas.
            const std::string control = region.atlas + recipe.id.substr(0, recipe.id.size() - recipe.state().size());
            const Colour colour = mean(page, region);
            states[control].insert({colour.red, colour.green, colour.blue, colour.alpha});
            ++counts[control];
        }
    }
    // Equal averages fall together in the set, which is then smaller than the count of states.
    for (const auto& [control, seen] : states) EXPECT_EQ(seen.size(), counts[control]) << control;
}

// Both are drawn from one recipe, each at its own size.
TEST(SetsTest, bothShowTheSame) {
    for (const auto& [name, region] : made(Set::PACKAGED).regions) {
        const auto [first, last] = made(Set::HD).regions.equal_range(name);
        // Starts at the greatest distance, so a name that has no fitting region in the HD set
        // fails as well.
        double closest = 1;
        const Colour soft = mean(made(Set::PACKAGED).pages.at(region.atlas), region);
        for (auto other = first; other != last; ++other) {
            // The HD picture, without its scale, is twice as wide; half of it is rounded up. A
            // width of 101 gives (101 + 1) / 2 = 51.
            if ((other->second.width / other->second.scale + 1) / 2 != region.width) continue;  // the other device's
            const Colour fine = mean(made(Set::HD).pages.at(other->second.atlas), other->second);
            closest = std::min(closest, std::max({std::abs(soft.red - fine.red), std::abs(soft.green - fine.green),
                                                  std::abs(soft.blue - fine.blue), std::abs(soft.alpha - fine.alpha)}));
        }
        EXPECT_LT(closest, 0.06) << name;
    }
}

TEST(SetsTest, theStartHasALimit) {
    constexpr std::size_t MB = 1 << 20;
    // A phone's start is 60 + 40 + 0.5 = 100.5 MB here. The atlas for tablets, the slot and German
    // are not in that sum, or it would be over the limit at once. The 7 MB added below make it
    // 107.5.
    std::map<std::string, std::size_t> atlases = {
        {"texture-atlas", 60 * MB},           {"phone", 40 * MB}, {"pad", 45 * MB},
        {"texture-atlas-dl-slot-1", 50 * MB}, {"de", 50 * MB},    {"en", MB / 2}};
    EXPECT_NO_THROW(checkStart(atlases));
    atlases["texture-atlas-dl-after-payment-1"] = 7 * MB;
    // Caught by hand because the text is compared too; reaching the line after the call is a
    // failure.
    try {
        checkStart(atlases);
        ADD_FAILURE();
    } catch (const std::length_error& error) {
        EXPECT_STREQ(error.what(), "Textures at the start of a phone: 107.5 MB of 106 allowed");
    }
}

}  // namespace

}  // namespace art
