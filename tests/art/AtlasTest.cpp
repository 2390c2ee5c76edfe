/*
 * Packs small pictures of one colour into atlas pages and reads the results back from a folder of
 * the test's own. The description is compared as text and the page by single pixels, which fixes
 * the order, the margins, the shared places and the scale. Errors of size and of writing must come
 * out as exceptions.
 */
#include "art/textures/Atlas.h"

#include "OwnFolder.h"

#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <iterator>

namespace art {

namespace {

namespace fs = std::filesystem;

Picture plain(int width, int height, std::uint32_t colour) {
    Picture picture(width, height);
    for (int y = 0; y < height; ++y) std::ranges::fill(picture.row(y), colour);
    return picture;
}

struct AtlasTest : testing::Test {
    // Must stay above folder, which takes its path from it while the members are built in order.
    const OwnFolder own;
    const fs::path folder = own.c_str();

    std::string content(const std::string& name) const {
        std::ifstream file(folder / name, std::ios::binary);
        return std::string(std::istreambuf_iterator<char>(file), {});
    }
};

// Whoever has a file already downloads it again when a single byte differs.
TEST_F(AtlasTest, theSamePicturesGiveTheSameBytes) {
    std::vector<NamedPicture> pictures = {
        {"b", plain(9, 5, 0xFF0000FF)}, {"a", plain(4, 4, 0xFFFF0000)}, {"c", plain(9, 5, 0xFF0000FF)}};
    writeAtlas(pictures, folder, "one");
    // The order in which pictures are handed over must not matter. The PNG files are compared
    // because each description holds the name of its own page.
    std::ranges::reverse(pictures);
    writeAtlas(pictures, folder, "two");
    EXPECT_EQ(content("one.png"), content("two.png"));
    // b and c share a place; edges are repeated, so that two pixels lie between pictures.
    EXPECT_EQ(content("one.xml"),
              "<atlas imagePath=\"one.png\">\n"
              "  <picture name=\"a\" x=\"13\" y=\"2\" width=\"4\" height=\"4\"/>\n"
              "  <picture name=\"b\" x=\"2\" y=\"2\" width=\"9\" height=\"5\"/>\n"
              "  <picture name=\"c\" x=\"2\" y=\"2\" width=\"9\" height=\"5\"/>\n"
              "</atlas>\n");
    const Picture page((folder / "one.png").string());
    // One pixel outside b's corner at 2,2, so this is its repeated edge. Likewise b ends at 10,6
    // and is repeated at 11,7, while a begins at 13 and is repeated at 12.
    EXPECT_EQ(page.row(1)[1], 0xFF0000FF);
    EXPECT_EQ(page.row(7)[11], 0xFF0000FF);
    EXPECT_EQ(page.row(2)[12], 0xFFFF0000);
}

// Half of such a page, pixel for pixel, must be what the plain one would be.
TEST_F(AtlasTest, picturesOfDoubleSizeLieAtDoublePlaces) {
    const std::size_t memory =
        writeAtlas({{"a", plain(18, 10, 0xFF0000FF)}, {"b", plain(7, 8, 0xFFFF0000)}}, folder, "one", 1, 2);
    EXPECT_EQ(content("one-1.xml"),
              "<atlas imagePath=\"one-1.png\">\n"
              "  <picture name=\"a\" x=\"4\" y=\"4\" width=\"18\" height=\"10\" scale=\"2\"/>\n"
              "  <picture name=\"b\" x=\"26\" y=\"4\" width=\"7\" height=\"8\" scale=\"2\"/>\n"
              "</atlas>\n");
    const Picture page((folder / "one-1.png").string());
    EXPECT_EQ(memory, 4u * page.width() * page.height());
    // Here the margin is two pixels wide: a covers x from 4 to 21 and is repeated at 22 and 23, b
    // begins at 26 and is repeated at 24 and 25.
    EXPECT_EQ(page.row(2)[23], 0xFF0000FF);
    EXPECT_EQ(page.row(2)[24], 0xFFFF0000);
}

TEST_F(AtlasTest, whatDoesNotFitIsAnError) {
    EXPECT_THROW(writeAtlas({{"a", plain(LARGEST_PAGE, 8, 0)}}, folder, "large"), std::length_error);
    // /dev/full can be opened but refuses what is written, so the error has to be noticed at the
    // writing and not at the opening.
    EXPECT_THROW(writeText("/dev/full", "a description"), std::runtime_error);
}

}  // namespace

}  // namespace art
