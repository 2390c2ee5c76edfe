/*
 * Reads rows of the recipe tables and checks what they unfold into. Each recipe is told as one
 * line of text, so a whole table can be compared with a list of lines, in order and number. Broken
 * rows must be refused with the number of their line, and the tables of the game must hold no row
 * without a drawing.
 */
#include "art/textures/Recipe.h"

#include "art/shapes/Shapes.h"

#include <sstream>

namespace art {

namespace {

// Parts that are unset leave no trace in the text, so a comparison also shows that nothing was
// read that the row does not say.
std::string told(const Recipe& recipe) {
    std::ostringstream text;
    text << recipe.id << ' ' << recipe.width << 'x' << recipe.height << ' ' << recipe.shape;
    if (!recipe.subject.empty()) text << '(' << recipe.subject << ')';
    if (!recipe.colour.empty()) text << ' ' << recipe.colour;
    for (const std::string& flag : recipe.flags) text << " +" << flag;
    for (const auto& [key, value] : recipe.options) text << ' ' << key << '=' << value;
    if (recipe.device != Device::ANY) text << (recipe.device == Device::PHONE ? " phone" : " tablet");
    return text.str();
}

TEST(RecipeTest, rowsReadAsTheyAreMeant) {
    using Rows = std::vector<std::string>;
    // Names in braces multiply, with the last group changing fastest, and a list with commas is
    // dealt out along a group: red,sky gives red to both b pictures and sky to both c pictures. A
    // bar between two sizes makes one recipe for the phone and one for the tablet.
    const std::pair<std::string_view, Rows> CASES[] = {
        {"@ a/\n* {b,c}/{up,down}  20x30  btn red,sky r=7  # words",
         {"a/b/up 20x30 btn red r=7", "a/b/down 20x30 btn red r=7", "a/c/up 20x30 btn sky r=7",
          "a/c/down 20x30 btn sky r=7"}},
        {"  one two  159x142|122x108  splash",
         {"one 159x142 splash phone", "one 122x108 splash tablet", "two 159x142 splash phone",
          "two 122x108 splash tablet"}},
        {"+ {09..11}  8x8  spinner", {"09 8x8 spinner", "10 8x8 spinner", "11 8x8 spinner"}},
        {"  {$,comma}  30x44,8x44  glyph auto gold", {"$ 30x44 glyph(auto) gold", "comma 8x44 glyph(auto) gold"}},
        // A colour can be an icon's name as well.
        {"  gem  9x9  icon diamond gold", {"gem 9x9 icon(diamond) gold"}},
        {"@ {x,y}/  sign=1,2\n  p q  9x9  btn gold round",
         {"x/p 9x9 btn gold +round sign=1", "y/p 9x9 btn gold +round sign=2", "x/q 9x9 btn gold +round sign=1",
          "y/q 9x9 btn gold +round sign=2"}}};
    for (const auto& [table, expected] : CASES) {
        Rows rows;
        for (const Recipe& recipe : parseRecipes(table)) rows.push_back(told(recipe));
        EXPECT_EQ(rows, expected);
    }
}

TEST(RecipeTest, aBrokenRowIsNamed) {
    // A size without height, no size at all, a width of zero, and two colours for three names.
    for (const std::string_view row : {"  a  20x  btn", "  a  btn", "  a  0x9  btn", "  {a,b,c}  9x9  btn red,blue"})
        try {
            // The good line in front makes the broken row the second one, so the number in the
            // error has to be counted.
            parseRecipes("@ a/\n" + std::string(row));
            ADD_FAILURE() << row;
        } catch (const std::invalid_argument& error) {
            EXPECT_TRUE(std::string_view(error.what()).starts_with("Line 2: ")) << error.what();
        }
}

TEST(RecipeTest, everyRowOfTheTablesIsDrawnBySomebody) {
    for (const char* table : {"textures.txt", "content.txt"})
        for (const Recipe& recipe : readRecipes(table)) EXPECT_TRUE(drawingOf(recipe)) << recipe.id;
}

}  // namespace

}  // namespace art
