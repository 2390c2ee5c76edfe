/*
 * Draws with textures and batches into captured pictures and compares pixels. The fixture owns one
 * offscreen context, which tests may lose or replace while their textures live on; those get their
 * pixels back from a loader or from what was kept of the bitmap. The other tests deal with parts
 * of an atlas, with how draws are gathered into calls, with skipping a frame equal to the last
 * one, and with perspective and blending.
 */
#include "platform/gpu/Capture.h"
#include "platform/gpu/Context.h"
#include "platform/gpu/bitmap/Drawing.h"

namespace {

using gpu::Argb;
using gpu::Batch;
using gpu::Bitmap;
using gpu::Texture;

constexpr Argb RED = 0xFFFF0000, GREEN = 0xFF00FF00, BLUE = 0xFF0000FF, CLEAR = 0;

struct GpuTest : testing::Test {
    Ref<gpu::Context> context = open();

    static Ref<gpu::Context> open() {
        return make<gpu::Context>(gpu::ContextSettings{.width = 64, .height = 64, .offscreen = true});
    }
    // Left half red, right half green, and a blue line at the bottom.
    static Ref<Bitmap> flag(int width = 40, int height = 20) {
        const auto bitmap = make<Bitmap>(width, height, RED);
        gpu::fillRectangle(*bitmap, {width / 2.0, 0, width / 2.0, 1.0 * height}, GREEN);
        // Filled last, so that the blue covers the bottom row of both halves.
        gpu::fillRectangle(*bitmap, {0, height - 1.0, 1.0 * width, 1}, BLUE);
        return bitmap;
    }
    static void show(Batch& batch, const Texture& texture, double x, double y, const gpu::Paint& paint = {}) {
        batch.add(texture, gpu::cornersOf({x, y, texture.width(), texture.height()}), paint);
    }
    static std::vector<Argb> all(const Bitmap& bitmap) {
        return {bitmap.pixels(), bitmap.pixels() + static_cast<std::ptrdiff_t>(bitmap.width()) * bitmap.height()};
    }
};

TEST_F(GpuTest, EveryTextureOutlivesItsContext) {
    int loads = 0;
    const auto file = [&] { return ++loads, flag(); };
    // The loader counts its calls. The region and the mirrored texture share this page, so one
    // loss costs one load.
    const auto atlas = Texture::fromBitmap(flag(), 0.5, file);
    const auto label = flag();
    const std::vector<Ref<Texture>> textures = {atlas->region({20, 10, 40, 30}), atlas->mirrored(true, false),
                                                Texture::fromColour(10, 10, 0x80336699), Texture::fromBitmap(label)};
    label->edit()[0] = BLUE;  // a texture shows what its bitmap was when it was made
    const auto picture = [&] {
        return all(*gpu::capture(200, 60, 0xFF000000, [&](Batch& batch) {
            for (std::size_t i = 0; i < textures.size(); ++i) show(batch, *textures[i], 50.0 * i, 0);
        }));
    };
    const std::vector<Argb> before = picture();
    // The label is drawn at x 150, and its first pixel was changed to blue after the texture was
    // made.
    EXPECT_EQ(before[150], RED);
    context->loseContext();
    EXPECT_EQ(picture(), before);
    // Drops the old context before the new one opens. The loss and this replacement make the two
    // loads expected below.
    context = nullptr;
    context = open();
    EXPECT_EQ(picture(), before);
    EXPECT_EQ(loads, 2);
}

TEST_F(GpuTest, PixelsThatFollowArriveOnce) {
    int loads = 0;
    const auto file = [&] { return ++loads, flag(); };
    const auto colour = [](const Ref<gpu::TexturePage>& page) { return make<Texture>(page)->pixels()->at(30, 5); };
    const auto page = make<gpu::TexturePage>(40, 20, file), shownSooner = make<gpu::TexturePage>(40, 20, file);
    // Reading the colour needs pixels at once, so this page calls its loader. Pixels that arrive
    // later are ignored there, while the untouched page takes them and never loads.
    EXPECT_EQ(colour(shownSooner), GREEN);
    for (const auto& each : {page, shownSooner})
        each->setReady(std::make_shared<const gpu::GpuPixels>(*make<Bitmap>(40, 20, BLUE)));
    EXPECT_EQ(colour(shownSooner), GREEN);
    EXPECT_EQ(colour(page), BLUE);
    EXPECT_EQ(loads, 1);
}

TEST_F(GpuTest, PartsHaveTheirOwnSizePixelsAndUpdates) {
    const auto atlas = Texture::fromBitmap(flag(), 0.5, [] { return flag(); });
    // At scale 0.5 the atlas measures 80 by 40 units, and this part covers its pixels 10 to 29.
    const auto part = atlas->region({20, 0, 40, 40});
    EXPECT_EQ(part->width(), 40);
    // A region is cut at the edge of its part: of the 40 units from 30 on, 10 are left.
    EXPECT_EQ(part->region({30, 30, 40, 40})->height(), 10);
    for (const bool isOnGpu : {false, true}) {  // where its pixels come from
        // Asking for the handle puts the page on the GPU; the second round then has to give the
        // same pixels.
        if (isOnGpu) atlas->page().handle();
        const auto pixels = part->mirrored(true, true)->pixels();
        ASSERT_EQ(pixels->width(), 20);
        EXPECT_EQ(pixels->at(0, 0), BLUE);
        // Mirrored both ways, (9, 1) comes from (10, 18) of the part, the first green column, and
        // (10, 19) from (9, 0), the last red one.
        EXPECT_EQ(pixels->at(9, 1), GREEN);
        EXPECT_EQ(pixels->at(10, 19), RED);
        EXPECT_EQ(Texture::fromColour(3, 2, RED)->pixels()->at(2, 1), RED);
    }
    // An update must match the part's 20 by 20 pixels, not the atlas.
    EXPECT_THROW(part->update(flag()), gpu::BitmapError);
    part->update(make<Bitmap>(20, 20, BLUE));
    EXPECT_EQ(part->pixels()->at(0, 0), BLUE);
    // This is the pixel where the part begins. It stays red, so the update has not reached the
    // atlas.
    EXPECT_EQ(atlas->pixels()->at(10, 0), RED);
}

// Else thin lines come and go while a picture of double size moves over a small screen.
TEST_F(GpuTest, APageCanKeepHalfOfItsPixels) {
    const auto lines = make<Bitmap>(64, 64, CLEAR);
    // Red and clear columns take turns, so halving mixes each pair into red at half opacity,
    // 0x80FF0000. A shift by a quarter then changes nothing.
    for (int x = 0; x < 64; x += 2) gpu::fillRectangle(*lines, {1.0 * x, 0, 1, 64}, RED);
    const auto page = make<gpu::TexturePage>(
        64, 64, [&] { return lines; }, std::make_shared<gpu::GpuPixels>(*lines));
    page->keepHalf();
    const auto picture = make<Texture>(page)->picture({0, 0, 64, 64}, 2);
    EXPECT_EQ(picture->width(), 32);
    for (const bool isLost : {false, true}) {
        // After a loss the page must be halved again from what its loader gives.
        if (isLost) context->loseContext();
        for (const double x : {0.0, 0.25}) {
            const auto shown = gpu::capture(40, 40, CLEAR, [&](Batch& batch) { show(batch, *picture, x, 0); });
            for (const int at : {10, 11}) EXPECT_EQ(shown->at(at, 10), 0x80FF0000) << x;
        }
    }
}

TEST_F(GpuTest, OneCallDrawsSixteenTexturesInOrder) {
    const auto result = gpu::capture(64, 20, CLEAR, [&](Batch& batch) {
        const auto red = Texture::fromColour(64, 20, RED);
        // Red and the first fifteen colours fill one call with sixteen textures. The next colour
        // starts a second, and the clip below a third, which makes the three calls expected.
        for (Argb i = 0; i < 17; ++i) {
            show(batch, *red, 0, 0);
            show(batch, *Texture::fromColour(64, 20, 0xFF000000 + i), 3.0 * i, 0);  // gone before it is drawn
        }
        gpu::capture(5, 5, BLUE, [](Batch&) {});  // leaves the picture around it alone
        // Far larger than the picture, and beyond the range of an int; it has to be cut to the
        // picture, leaving the rows from 15 on.
        batch.setClip(gpu::Rectangle{-1e12, 15, 1e13, 1e13});
        show(batch, *red, 0, 0);
        batch.end();
        EXPECT_EQ(batch.drawCalls(), 3);
    });
    // Red is drawn again over each colour before the next one comes, so the last alone remains: 16
    // is 0x10.
    for (Argb i = 0; i < 17; ++i) EXPECT_EQ(result->at(3 * static_cast<int>(i), 10), i == 16 ? 0xFF000010 : RED) << i;
    EXPECT_EQ(result->at(60, 15), RED);
}

TEST_F(GpuTest, OnlyAnotherFrameIsDrawn) {
    Batch batch;
    Ref<Texture> texture = Texture::fromBitmap(flag());
    gpu::Paint paint;
    std::optional<gpu::Rectangle> clip;
    int width = 64;
    Argb background = BLUE;
    // Draws the same frame each time, with the current settings; end tells whether it differed
    // from the last and was drawn. The capture in between must not count as a frame of this batch.
    const auto isDrawn = [&] {
        batch.begin(width, 64, background);
        batch.setClip(clip);
        show(batch, *texture, 5, 5, paint);
        gpu::capture(5, 5, RED, [&](Batch& other) { show(other, *texture, 0, 0); });
        return batch.end();
    };
    EXPECT_TRUE(isDrawn());
    const std::pair<const char*, std::function<void()>> changes[] = {
        {"tint", [&] { paint.tint = 0xFF; }},
        {"smoothing", [&] { paint.smooth = false; }},
        {"clip",
         [&] {
             clip = {0, 0, 9, 9};
         }},
        {"size", [&] { width = 32; }},
        {"background", [&] { background = RED; }},
        {"update", [&] { texture->update(make<Bitmap>(40, 20, GREEN)); }},
        {"new texture under an old name", [&] { texture = nullptr, texture = Texture::fromBitmap(flag()); }},
        {"loss", [&] { context->loseContext(), batch.forget(); }},
    };
    // Each change is tried against a frame just shown to be unchanged, so a true can come from
    // that change alone.
    for (const auto& [name, change] : changes) {
        EXPECT_FALSE(isDrawn()) << "before " << name;
        change();
        EXPECT_TRUE(isDrawn()) << name;
    }
    const std::weak_ptr<Texture> gone = texture;
    // The batch remembers its last frame for comparing, but must not keep the texture alive by it.
    texture = nullptr;
    EXPECT_TRUE(gone.expired());
}

// Seen from the side, the middle of a card lies nearer to its far edge.
TEST_F(GpuTest, TurnedPicturesKeepTheirPerspective) {
    const auto card = Texture::fromBitmap(flag(60, 60));
    gpu::Corners corners = gpu::cornersOf({0, 0, 60, 60});
    // The right edge is 20 high instead of 60, a third, and gets the matching depth. The middle of
    // the card then falls at x 45, between the two places checked, where flat stretching would put
    // it at 30.
    const double far = 1.0 / 3;
    corners[1].position = {60, 20}, corners[3].position = {60, 40};
    corners[1].depth = corners[3].depth = far;
    const auto picture = gpu::capture(60, 60, CLEAR, [&](Batch& batch) { batch.add(*card, corners, {}); });
    EXPECT_EQ(picture->at(43, 30), RED);
    EXPECT_EQ(picture->at(47, 30), GREEN);
    EXPECT_EQ(picture->at(58, 5), CLEAR);
}

TEST_F(GpuTest, EdgesAndTintsBlendWithoutARim) {
    const auto dot = make<Bitmap>(2, 1, 0xFFFFFFFF);
    // Fully clear but black underneath. If the black entered the blending between the two pixels,
    // the white picture would show a dark rim.
    dot->edit()[1] = 0x00000000;
    const auto picture = gpu::capture(8, 1, 0xFFFFFFFF, [&](Batch& batch) {
        batch.add(*Texture::fromBitmap(dot), gpu::cornersOf({0, 0, 8, 1}), {});
    });
    EXPECT_EQ(all(*picture), std::vector<Argb>(8, 0xFFFFFFFF));
    const auto tinted = gpu::capture(1, 1, CLEAR, [&](Batch& batch) {
        show(batch, *Texture::fromColour(1, 1, 0xFFFF80FF), 0, 0, {.tint = 0x80FF00, .alpha = 0.5});
    });
    // Each channel is multiplied by the tint: FF by 80, 80 by FF and FF by 00 give 80, 80 and 00.
    // Alpha is halved to 80, and the colours are read back without it.
    EXPECT_EQ(tinted->at(0, 0), 0x80808000);
}

}  // namespace
