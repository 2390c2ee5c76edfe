// The font files as the build has copied them, in the text engine of the game.
#include "art/fonts/Fonts.h"

#include "BuildFolder.h"
#include "World.h"
#include "platform/text/Fonts.h"

namespace {

struct FontsTest : World {};

TEST_F(FontsTest, everyFamilyOpensAndShowsEveryLanguage) {
    text::Fonts& fonts = text::Fonts::current();
    fonts.load(BUILD_FOLDER + "/package/assets/fonts", "ko");
    EXPECT_EQ(fonts.families().size(), 21u);
    for (const std::string& family : fonts.families())
        for (const bool bold : {false, true})
            for (const char* text : {"Ağır İş", "Ход игрока", "筹码", "チップ", "플레이어", "♠♥♦♣"})
                EXPECT_TRUE(fonts.faceFor(text, fonts.face(family, bold, false)).hasAll(text)) << family << text;
}

TEST_F(FontsTest, theBuildNamesWhatNoFontShows) {
    EXPECT_EQ(art::missingCharacters("Ace ♠ 筹码 한국 🎁"), "");
    EXPECT_EQ(art::missingCharacters("ᚠ, ཀ and ᚠ"), "ᚠཀ");
}

}  // namespace
