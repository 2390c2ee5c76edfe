// The looks on the pictures that the build has drawn.
#include "BuildFolder.h"
#include "platform/base/Numbers.h"
#include "platform/base/Rectangle.h"
#include "platform/files/Files.h"
#include "platform/files/Xml.h"
#include "platform/gpu/bitmap/Codec.h"
#include "poker/theme/LookReader.h"

namespace poker::skinsTest {

namespace {

using gpu::Rectangle;

// A picture's place on a page. Pictures from one page share its bitmap.
struct Skin {
    Ref<gpu::Bitmap> page;
    Rectangle place;
};

// The finer set, in which a pixel is a design unit.
std::map<std::string, Skin> skins(bool isTablet) {
    std::map<std::string, Skin> skins;
    const std::string folder = BUILD_FOLDER + "/cdn/poker-fb/textures-hd-android/" VERSION "/1x/";
    for (const std::string& name : files::list(folder)) {
        // Leaves out the pages of the other device. Those without either prefix belong to both.
        if (!name.ends_with(".xml") || name.starts_with(isTablet ? "phone-" : "pad-")) continue;
        // The page has the name of its description with another ending. Both must be there, as the
        // results are used without a check.
        const auto page = gpu::decodePicture(*files::read(folder + name.substr(0, name.size() - 4) + ".png"));
        const auto atlas = files::readXml(*files::read(folder + name));
        for (const files::XmlElement& region : atlas->children) {
            const auto number = [&](std::string_view key) { return base::toNumber(region.text(key)); };
            skins[region.text("name")] = {page, {number("x"), number("y"), number("width"), number("height")}};
        }
    }
    return skins;
}

// The relative luminance used for contrast on the web, from 0 for black to 1 for white. The
// channels come as 0 to 1 and are first made linear, because their stored values don't grow evenly
// with the light.
double brightness(double red, double green, double blue) {
    const auto linear = [](double value) {
        return value <= 0.03928 ? value / 12.92 : std::pow((value + 0.055) / 1.055, 2.4);
    };
    return 0.2126 * linear(red) + 0.7152 * linear(green) + 0.0722 * linear(blue);
}
// Takes the channels out of an RRGGBB number; higher bits are ignored.
double brightness(std::uint32_t colour) {
    return brightness((colour >> 16 & 255) / 255.0, (colour >> 8 & 255) / 255.0, (colour & 255) / 255.0);
}

// Where the text stands, so far from the middle; none below the picture or where one looks through it.
std::optional<double> brightness(const Skin& skin, double shift) {
    const Rectangle& all = skin.place;
    // A strip around the text's middle, 12% of the height to each side but at most 10 pixels: a
    // height of 50 gives 6, and 100 gives 10 instead of 12.
    const double middle = all.y + all.height / 2 + shift, reach = std::min(all.height * 0.12, 10.0);
    if (middle + reach > all.bottom()) return std::nullopt;
    double red = 0, green = 0, blue = 0, alpha = 0, count = 0;
    // Only the middle half of the width is read, so that borders and round corners don't count.
    for (int y = static_cast<int>(middle - reach); y < middle + reach; ++y)
        for (int x = static_cast<int>(all.x + all.width * 0.25); x < all.x + all.width * 0.75; ++x, ++count) {
            const gpu::Argb pixel = skin.page->at(x, y);
            red += pixel >> 16 & 255, green += pixel >> 8 & 255, blue += pixel & 255, alpha += pixel >> 24;
        }
    // Below a mean opacity of 200 out of 255 the ground behind the picture matters, and that isn't
    // known here.
    if (alpha < 200 * count) return std::nullopt;
    return brightness(red / count / 255, green / count / 255, blue / count / 255);
}

// Runs each test for a phone and for a tablet, with the looks and the pictures of the same device.
// Both are read anew for every test.
struct SkinsTest : testing::TestWithParam<bool> {
    const Looks looks = readLooks("assets/looks", GetParam(), "en");
    const std::map<std::string, Skin> all = skins(GetParam());
    // The device may have its own version of a picture.
    std::string shown(const std::string& id) const {
        const auto own = looks.textures.find(id);
        return own == looks.textures.end() ? id : own->second;
    }
};
INSTANTIATE_TEST_SUITE_P(Devices, SkinsTest, testing::Bool(),
                         [](const auto& is) { return is.param ? "tablet" : "phone"; });

// Else a frame breaks, or its corners are stretched.
TEST_P(SkinsTest, slicesFitTheirPictures) {
    for (const Look* look : looks.inFileOrder())
        for (const Clause& clause : look->clauses) {
            const auto* picture = std::get_if<LookPicture>(&clause.value);
            if (!picture || picture->slices == LookPicture::Slices::NONE) continue;
            // A length that the row leaves out counts as zero.
            const auto length = [&](int i) { return picture->grid[i] ? picture->grid[i]->value : 0; };
            for (const std::string& id : picture->ids) {
                const auto skin = all.find(shown(id));
                // Pictures that aren't on the pages can't be measured and are passed over.
                if (id.empty() || skin == all.end()) continue;
                const Rectangle& size = skin->second.place;
                const bool isNine = picture->slices == LookPicture::Slices::NINE;
                const bool isDown = picture->slices == LookPicture::Slices::THREE_DOWN;
                // With nine slices the grid holds left, top, middle width and middle height; with
                // three it holds the first part and the middle, along the side that is cut.
                const double side = isDown ? size.height : size.width, middle = length(isNine ? 2 : 1);
                // The middle needs at least a pixel to stretch, and the parts must not reach
                // beyond the picture. A grid of 10, 8, 20, 16 needs a width of 30 and a height of
                // 24.
                EXPECT_TRUE(middle >= 1 && length(0) + middle <= side) << look->source << ' ' << id;
                EXPECT_TRUE(!isNine || (length(3) >= 1 && length(1) + length(3) <= size.height))
                    << look->source << ' ' << id;
            }
        }
}

// A pressed button may be dim as long as the finger lies on it.
TEST_P(SkinsTest, textsCanBeReadOnTheirSkins) {
    // The least contrast for each state, in the order in which a skin lists its pictures. The loop
    // below relies on that order.
    const std::pair<std::string_view, double> STATES[] = {
        {"text", 1.9}, {"hover", 1.8}, {"down", 1.4}, {"disabled", 1.9}};
    // The first has no text, the second is shown nowhere.
    const std::set<std::string_view> left = {"bracelet_tournaments_cabinet_rating_button",
                                             "raise-slider-info-web-style"};
    for (const Look* look : looks.inFileOrder()) {
        const auto* skin = look->get<LookPicture>("skin");
        const auto* text = look->get<TextLook>("text");
        const auto* fill = look->get<LookFill>("fill");
        const auto* at = look->get<Lengths>("at");
        if (!skin || !text || left.contains(look->name)) continue;
        // Text that is moved up or down is measured where it then stands.
        const double shift = at && (*at)[1] ? (*at)[1]->value : 0;
        for (std::size_t state = 0; state < skin->ids.size() && state < 4; ++state) {
            const auto& [word, least] = STATES[state];
            const auto* own = look->get<TextLook>(word);
            // A fill covers the letters, so its upper colour comes first, then the colour of the
            // state, then that of the normal text.
            const auto colour = fill ? fill->top : own && own->colour ? own->colour : text->colour;
            const auto picture = all.find(shown(skin->ids[state]));
            if (!colour || picture == all.end() || picture->first == "game/chat/panel/send/down") continue;
            const auto ground = brightness(picture->second, shift);
            // Without a ground that can be measured there is no contrast to judge.
            if (!ground) continue;
            const double letters = brightness(*colour);
            // The lighter one goes on top, so the order of text and ground doesn't matter. Equal
            // colours give 1, white on black gives 1.05 / 0.05 = 21.
            const double contrast = (std::max(*ground, letters) + 0.05) / (std::min(*ground, letters) + 0.05);
            EXPECT_GE(contrast, least) << look->source << ' ' << skin->ids[state] << ' ' << std::hex << *colour;
        }
    }
}

}  // namespace

}  // namespace poker::skinsTest
