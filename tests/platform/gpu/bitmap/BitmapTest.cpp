#include "platform/gpu/bitmap/Codec.h"
#include "platform/gpu/bitmap/Drawing.h"

namespace {

using gpu::Bitmap;

TEST(Bitmaps, ShareTheirPixelsUntilOneIsWritten) {
    const auto first = make<Bitmap>(3.9, 2, 0xFF112233);
    const auto second = first->copy();
    EXPECT_EQ(first->pixels(), second->pixels());
    second->edit()[0] = 0;
    EXPECT_EQ(first->at(0, 0), 0xFF112233);
    EXPECT_EQ(first->width(), 3);
    for (const double side : {0.0, -1.0, 1e9, std::nan("")}) EXPECT_THROW(make<Bitmap>(side, 5), gpu::BitmapError);
}

TEST(Bitmaps, PaintWhatShapesCover) {
    const auto kept = make<Bitmap>(20, 20, 0xFFFFFFFF);
    gpu::fillRoundedRectangle(*kept, {2, 2, 16, 16}, 8, 0xFFFF0000);
    EXPECT_EQ(kept->at(10, 10), 0xFFFF0000);
    EXPECT_EQ(kept->at(2, 2), 0xFFFFFFFF);
    EXPECT_EQ(kept->at(10, 1), 0xFFFFFFFF);
    EXPECT_EQ(kept->at(10, 3), 0xFFFF0000);
    const auto hole = make<Bitmap>(4, 4, 0xFF000000);
    gpu::draw(*kept, *hole, gpu::Matrix().translate(8, 8), false, gpu::Blend::ERASE);
    EXPECT_EQ(kept->at(9, 9) >> 24, 0u);
    EXPECT_EQ(kept->at(12, 12), 0xFFFF0000);
}

TEST(Bitmaps, ShrinkWithoutADarkRim) {
    const auto picture = make<Bitmap>(40, 40);
    gpu::fillRectangle(*picture, {0, 0, 20, 40}, 0xFFFF8000);
    const auto small = gpu::scaled(*picture, 10, 10);
    EXPECT_EQ(small->at(2, 5), 0xFFFF8000);
    EXPECT_EQ(small->at(4, 5) & 0xFFFFFF, 0xFF8000u);
    EXPECT_EQ(small->at(8, 5) >> 24, 0u);
}

TEST(Pictures, ReadBackAndRefuseWhatTheyAreNot) {
    const auto picture = make<Bitmap>(5, 7, 0x80102030);
    const std::string png = gpu::encodePng(*picture);
    EXPECT_EQ(gpu::decodePicture(png)->at(4, 6), 0x80102030u);
    EXPECT_EQ(gpu::decodePicture(gpu::encodeJpeg(*picture))->height(), 7);
    std::string huge = png;
    huge[16] = 1;  // claims a width of 16 million
    for (const std::string& bytes : {std::string(), std::string("GIF89a"), png.substr(0, 30), huge})
        EXPECT_EQ(gpu::decodePicture(bytes), nullptr);
}

}  // namespace
