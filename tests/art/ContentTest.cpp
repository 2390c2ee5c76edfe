#include "art/content/Content.h"

namespace art {

// A new text brings its avatar with it; the blank that ends one of the ids is no part of the file's name.
TEST(ContentTest, textsWithoutARowOfTheirOwnGetAPictureToo) {
    const auto rows =
        parseRecipes("@ a/\n  pka_fox  9x9  part F\n  pka_*  9x9  part X keys=pka_\n  *  9x9  part Y keys=flag_");
    std::vector<std::string> drawn;
    for (const Recipe& recipe : withTextIds(rows, {"pka_fox", "flag_NP", "pka_godfather ", "other"}))
        drawn.push_back(recipe.id + ' ' + recipe.subject);
    EXPECT_EQ(drawn, (std::vector<std::string>{"a/pka_fox F", "a/pka_godfather X", "a/NP Y"}));
}

}  // namespace art
