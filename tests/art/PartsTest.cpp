/*
 * Draws parts of an SVG file onto a canvas and checks single pixels of the result. Each test
 * starts with a freshly written sample of three parts: a ground of a chosen colour, a hidden half
 * and a lamp that adds light. The tests go from parts laid over each other, through turned and
 * mirrored ones and missing names, to a kept picture that must be drawn again once its file has
 * changed.
 */
#include "art/drawing/Parts.h"

#include "OwnFolder.h"
#include "art/textures/Kept.h"

#include <filesystem>
#include <fstream>
#include <thread>

namespace art {

namespace {

struct PartsTest : testing::Test {
    // The body runs after folder and file are built, although they are declared further down.
    PartsTest() { write("#FF0000"); }

    void write(const std::string& colour) const {
        std::ofstream(file + ".svg") << R"(<svg xmlns="http://www.w3.org/2000/svg" width="10" height="10">
<g id="ground"><rect width="10" height="10" fill=")"
                                     << colour << R"("/></g>
<g id="hidden" display="none" style="display:none"><rect width="5" height="10" fill="#0000FF"/></g>
<g id="lamp"><rect width="10" height="10" fill="#00FF00" style="mix-blend-mode:screen"/></g></svg>)";
    }
    // Names joined by + are drawn in that order. The drawing of 10x10 fills a canvas of 20x20, so
    // the pixel at 5,10 comes from 2.5,5 of the drawing, which lies inside the half that hidden
    // covers.
    std::uint32_t pixel(const std::string& names) const {
        Canvas canvas(20, 20, 1);
        canvas.part(file + "/" + names, canvas.box());
        return canvas.picture().row(10)[5];
    }

    const OwnFolder folder;
    const std::string file = folder + "/sample";
};

TEST_F(PartsTest, areDrawnOverEachOtherAndFillTheirBox) {
    EXPECT_EQ(pixel("ground"), 0xFFFF0000);
    EXPECT_EQ(pixel("ground+hidden"), 0xFF0000FF);  // which a drawing program had hidden
    EXPECT_EQ(pixel("ground+lamp"), 0xFFFFFF00);    // light adds to what lies below
}

TEST_F(PartsTest, areDrawnTurnedAndMirroredToo) {
    // A quarter turn and a mirroring. Both would carry the box to negative x, and the shift of 20
    // brings it back onto the canvas.
    for (const gpu::Matrix& matrix : {gpu::Matrix{0, 1, -1, 0, 20, 0}, gpu::Matrix{-1, 0, 0, 1, 20, 0}}) {
        Canvas canvas(20, 20, 1);
        canvas.placed(matrix, [&](Canvas&) { canvas.part(file + "/lamp", canvas.box()); });
        EXPECT_EQ(canvas.picture().row(10)[5], 0xFF00FF00);
    }
}

TEST_F(PartsTest, aMissingOneIsNamed) {
    // First a part that its file lacks, then a file that does not exist; the error must name
    // whichever is missing.
    for (const std::string& names : {file + "/moon", folder + "/nothing/ground"}) try {
            Canvas(1, 1, 1).part(names, {0, 0, 1, 1});
            ADD_FAILURE() << names;
        } catch (const std::invalid_argument& error) {
            EXPECT_TRUE(std::string(error.what()).find(names == file + "/moon" ? "moon" : "nothing") !=
                        std::string::npos)
                << error.what();
        }
}

TEST_F(PartsTest, aKeptPictureFollowsItsFile) {
    const Recipe recipe = parseRecipes("* test/kept  10x10  part " + file + "/ground").at(0);
    const auto drawnNow = [&] {  // by a thread that has not opened the file yet, as each run of the tool does
        std::uint32_t pixel = 0;
        // The thread is joined within the statement, so pixel is written before it is returned.
        std::jthread([&] { pixel = keptOrDrawn(recipe, 1).row(5)[5]; }).join();
        return pixel;
    };
    EXPECT_EQ(drawnNow(), 0xFFFF0000);
    EXPECT_EQ(drawnNow(), 0xFFFF0000);
    // The same path with a new colour: a picture kept under its name alone would still be red.
    write("#00FF00");
    EXPECT_EQ(drawnNow(), 0xFF00FF00);
}

}  // namespace

}  // namespace art
