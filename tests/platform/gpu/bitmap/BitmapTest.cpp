/*
 * Checks the pixels that bitmaps and drawing functions leave behind. Colours are 32-bit words with
 * alpha in the top byte, so a shift by 24 leaves the alpha, and the colour is not multiplied by
 * it, even in half-transparent pixels. Tests draw into small bitmaps, then read single pixels with
 * at() or count over pixels(); the last one sends a bitmap through PNG and JPEG.
 */
#include "platform/gpu/bitmap/Codec.h"
#include "platform/gpu/bitmap/Drawing.h"

namespace {

using gpu::Bitmap;

TEST(Bitmaps, ShareTheirPixelsUntilOneIsWritten) {
    const auto first = make<Bitmap>(3.9, 2, 0xFF112233);
    const auto second = first->copy();
    EXPECT_EQ(first->pixels(), second->pixels());
    // edit() parts the two: up to here they have one pixel buffer, and the write must not show in
    // first.
    second->edit()[0] = 0;
    EXPECT_EQ(first->at(0, 0), 0xFF112233);
    EXPECT_EQ(first->width(), 3);
    // Zero, negative, huge and NaN sides throw; a broken side such as 3.9 is cut down to 3.
    for (const double side : {0.0, -1.0, 1e9, std::nan("")}) EXPECT_THROW(make<Bitmap>(side, 5), gpu::BitmapError);
}

TEST(Bitmaps, PaintWhatShapesCover) {
    const auto kept = make<Bitmap>(20, 20, 0xFFFFFFFF);
    // 16 x 16 with a radius of 8 is a disc around (10, 10), so the corner (2, 2) lies in the
    // rectangle but stays white.
    gpu::fillRoundedRectangle(*kept, {2, 2, 16, 16}, 8, 0xFFFF0000);
    EXPECT_EQ(kept->at(10, 10), 0xFFFF0000);
    EXPECT_EQ(kept->at(2, 2), 0xFFFFFFFF);
    EXPECT_EQ(kept->at(10, 1), 0xFFFFFFFF);
    EXPECT_EQ(kept->at(10, 3), 0xFFFF0000);
    const auto hole = make<Bitmap>(4, 4, 0xFF000000);
    gpu::draw(*kept, *hole, {gpu::Matrix().translate(8, 8), false, gpu::Blend::ERASE});
    EXPECT_EQ(kept->at(9, 9) >> 24, 0u);
    EXPECT_EQ(kept->at(12, 12), 0xFFFF0000);
}

TEST(Bitmaps, ShrinkWithoutADarkRim) {
    const auto picture = make<Bitmap>(40, 40);
    gpu::fillRectangle(*picture, {0, 0, 20, 40}, 0xFFFF8000);
    const auto small = gpu::scaled(*picture, 10, 10);
    EXPECT_EQ(small->at(2, 5), 0xFFFF8000);
    // Column 4 gathers columns 16 to 19 and borders on the empty half. Its alpha is left out of
    // the check, but the black of empty pixels must not get into its colour.
    EXPECT_EQ(small->at(4, 5) & 0xFFFFFF, 0xFF8000u);
    EXPECT_EQ(small->at(8, 5) >> 24, 0u);
}

TEST(Bitmaps, StretchedPicturesStayOpaqueUpToTheirEdges) {
    const auto photo = make<Bitmap>(40, 30, 0xFF336699);
    for (const auto& [x, y] : {std::pair(2.5, 2.0), std::pair(0.25, 1.0), std::pair(0.1, 3.0)}) {
        const auto result = make<Bitmap>(40 * x, 30 * y);
        gpu::draw(*result, *photo, gpu::Matrix().scale(x, y));
        const auto size = static_cast<std::ptrdiff_t>(result->width()) * result->height();
        // Edge pixels must not mix with the emptiness outside, so the whole result, first 100 x 60
        // pixels, has the photo's exact colour.
        EXPECT_EQ(std::count(result->pixels(), result->pixels() + size, 0xFF336699), size) << x;
    }
}

TEST(Bitmaps, ShapesFollowTheirMatrix) {
    // Each covers the same square of 20 x 20 pixels, turned, mirrored or stretched into place.
    const gpu::Matrix places[] = {gpu::Matrix().translate(10, 10),
                                  gpu::Matrix().rotate(std::numbers::pi / 2).translate(30, 10),
                                  gpu::Matrix().scale(-1, 1).translate(30, 10)};
    for (const gpu::Matrix& place : places) {
        const auto paper = make<Bitmap>(40, 40, 0xFFFFFFFF);
        gpu::fillGradient(*paper, {0, 0, 20, 20}, 0xFF000000, 0xFF000000, place);
        // 4 x 40 scaled by 5 and 0.5 is the same 20 x 20 square. It clears 400 of 1600 pixels and
        // leaves 1200 white, so no pixel at the edges is half covered.
        gpu::fillRectangle(*paper, {0, 0, 4, 40}, 0xFF000000,
                           {gpu::Matrix().scale(5, 0.5).concat(place), true, gpu::Blend::ERASE});
        const auto pixels = std::span(paper->pixels(), 1600);
        EXPECT_EQ(std::ranges::count(pixels, 0xFFFFFFFF), 1200);
        EXPECT_EQ(std::ranges::count_if(pixels, [](gpu::Argb colour) { return colour >> 24 == 0; }), 400);
        EXPECT_EQ(paper->at(10, 29) >> 24, 0u);
    }
    const auto quarter = make<Bitmap>(16, 16);
    gpu::fillQuarterDisc(*quarter, {0, 0}, 16, 2, 0xFFFFFFFF);
    double area = 0;
    for (const gpu::Argb colour : std::span(quarter->pixels(), 256)) area += (colour >> 24) / 255.0;
    // A quarter of a disc of radius 16 covers 16 * 16 * pi / 4 = 64 * pi, about 201 pixels, with
    // edge pixels counted by their alpha.
    EXPECT_NEAR(area, 64 * std::numbers::pi, 1);
    EXPECT_EQ(quarter->at(14, 0), 0xFFFFFFFF);
}

// What lies upright takes a shorter way.
TEST(Bitmaps, UprightPicturesLookLikeHardlyTurnedOnes) {
    gpu::Bitmap source(31, 23);
    std::uint32_t colour = 1;
    std::generate_n(source.edit(), 31 * 23, [&] { return colour = colour * 1664525 + 1013904223; });
    const gpu::Matrix places[] = {
        {0.4, 0, 0, 0.4, 2, 3}, {0.5, 0, 0, 1, -7.5, 0.25}, {2.3, 0, 0, 1.7, -20, -9}, {-1, 0, 0, 1, 31, 0}};
    for (gpu::Matrix place : places) {
        gpu::Bitmap upright(40, 30, 0x80FF8000), turned(40, 30, 0x80FF8000);
        gpu::draw(upright, source, place);
        // Too small a tilt to move a pixel, but the matrix is no longer upright, so the longer way
        // is taken and must agree to the last bit.
        place.b = 1e-12;
        gpu::draw(turned, source, place);
        EXPECT_TRUE(std::equal(upright.pixels(), upright.pixels() + 40 * 30, turned.pixels())) << place.a;
    }
}

TEST(Bitmaps, MasksAndBlursKeepColours) {
    const auto photo = make<Bitmap>(10, 10, 0xFF336699), mask = make<Bitmap>(4, 4, 0x80FFFFFF);
    // The mask covers columns 4 to 7 and rows 2 to 5. There the alpha falls to the mask's 0x80 and
    // the colour stays; outside it the alpha becomes 0.
    gpu::cutByAlpha(*photo, *mask, 4, 2);
    EXPECT_EQ(photo->at(4, 2), 0x80336699);
    EXPECT_EQ(photo->at(7, 5), 0x80336699);
    for (const auto& [x, y] : {std::pair(3, 2), std::pair(4, 1), std::pair(8, 5)}) EXPECT_EQ(photo->at(x, y) >> 24, 0u);

    const auto dot = make<Bitmap>(9, 9);
    gpu::fillRectangle(*dot, {4, 4, 1, 1}, 0xFFFF8000);
    gpu::blur(*dot, 3, 1);
    EXPECT_EQ(dot->at(3, 5), 0x1CFF8000u);  // a ninth of it
    EXPECT_EQ(dot->at(2, 4), 0u);
}

TEST(Pictures, ReadBackAndRefuseWhatTheyAreNot) {
    const auto picture = make<Bitmap>(5, 7, 0x80102030);
    const std::string png = gpu::encodePng(*picture);
    EXPECT_EQ(gpu::decodePicture(png)->at(4, 6), 0x80102030u);
    // JPEG has no alpha and loses detail, so the size is compared and not the pixels.
    EXPECT_EQ(gpu::decodePicture(gpu::encodeJpeg(*picture))->height(), 7);
    std::string huge = png;
    huge[16] = 1;  // claims a width of 16 million
    for (const std::string& bytes : {std::string(), std::string("GIF89a"), png.substr(0, 30), huge})
        EXPECT_EQ(gpu::decodePicture(bytes), nullptr);
}

}  // namespace
