/*
 * Checks how pictures are addressed, loaded, shared, resized and flattened into one, with a loader
 * that answers when the test tells it to. UrlFactory builds addresses from the roots in the
 * FlashVars of the injector. An ImageLoader asks for an address and puts the answer into an image
 * that already has its size. DynamicTextureFactory shares the textures, by size and colour or by
 * address.
 */
#include "Fonts.h"
#include "ScreenWorld.h"
#include "SlowLoader.h"
#include "platform/gpu/bitmap/Drawing.h"
#include "poker/core/screen/RelativePlacer.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/pictures/DynamicTextureFactory.h"
#include "poker/toolkit/pictures/ImageLoader.h"
#include "poker/toolkit/pictures/ImageUtils.h"
#include "poker/toolkit/pictures/ProgressBars.h"
#include "poker/toolkit/tools/DisplayTree.h"

namespace picturesTest {

using namespace poker;

struct PicturesTest : ScreenWorld {
    Ref<Injector> injector = make<Injector>();
    Ref<SlowLoader> loader = make<SlowLoader>();

    PicturesTest() {
        // Has to come before a test calls inject(). It takes a plain pointer, so the member holds
        // the injector, and the destructor clears the pointer before the members go.
        Injector::setCurrent(injector.get());
        RelativePlacer::initializeForTable(960, 640, 1);
        Strings::init("de");
        injector->map<FlashVars>(make<FlashVars>(Value::map({{"weekly_events_images", "http://cdn/daily-events/"},
                                                             {"avatar_images", "http://cdn/avatar/"},
                                                             {"buy_menu_discount_marks_images", "http://cdn/marks/"},
                                                             {"event_pub_images", "http://cdn/event-pub/"}})));
        injector->map<ICoreLoaderFacade>(loader);
        injector->map<UrlFactory>();
    }
    ~PicturesTest() override { Injector::setCurrent(nullptr); }
};

TEST_F(PicturesTest, AddressesLeadIntoTheirRootOnly) {
    const auto urls = inject<UrlFactory>();
    // German gets the English pictures, while Russian has a folder of its own below. The scale
    // picks the other folder: 1 gives 1x, and 1.125 already gives 2x.
    EXPECT_EQ(urls->getDailyEventsImageUrl(5, "car"), "http://cdn/daily-events/5/en/1x/car.png");
    EXPECT_EQ(urls->getBuyMenuDiscountMarksImageUrl("a b"), "http://cdn/marks//1x/a%20b.png");
    EXPECT_EQ(urls->getNotificationSmImageUrl(2, 5), "http://cdn/event-pub/medium/25.png");
    // An id that is empty, starts with a slash or steps up to a parent gives no address at all.
    for (const char* id : {"../x", "//host", "/x", "a/../b", ""})
        EXPECT_EQ(urls->getDailyEventsImageUrl(id, "car"), "");
    RelativePlacer::initializeForTable(960, 640, 1.125);
    Strings::init("ru");
    EXPECT_EQ(urls->getDailyEventsImageUrl(5, "car"), "http://cdn/daily-events/5/ru/2x/car.png");
    EXPECT_EQ(urls->getNotificationEventImageUrl("x.png"), "http://cdn/event-pub/large/x.png");

    // Empty parts and doubled slashes go, and a backslash before a slash goes with them, but the
    // slashes of the scheme stay.
    EXPECT_EQ(joinUrl({"file:///data/app/", "", "assets\\/textures"}), "file:///data/app/assets/textures");
    EXPECT_EQ(joinUrl({"https://host//a", "b"}), "https://host/a/b");
    EXPECT_EQ(joinUrl({"", "assets/textures"}), "assets/textures");
}

TEST_F(PicturesTest, TheLatestAddressOfAPictureWins) {
    const auto image = make<display::Image>(DynamicTextureFactory::getTextureEmpty(40, 30));
    const auto red = make<gpu::Bitmap>(4, 4, 0xFFFF0000), blue = make<gpu::Bitmap>(4, 4, 0xFF0000FF);
    {
        const auto picture = make<ImageLoader>(image, "http://cdn/1.png");
        picture->load();
        picture->loadFromUrl("http://cdn/2.png");
        // The first address answers last. By then it has been replaced, so its red must not cover
        // the blue.
        loader->answer("http://cdn/2.png", blue);
        loader->answer("http://cdn/1.png", red);
        EXPECT_TRUE(picture->isLoaded());
        picture->load();
    }
    EXPECT_TRUE(loader->asked.empty()) << "a view that is gone waits for nothing";
    EXPECT_EQ(image->texture()->pixels()->at(0, 0), 0xFF0000FFu);
    EXPECT_EQ(image->width(), 40);
    // The address alone is the key: red is handed in, but the texture made from the blue answer
    // comes back.
    EXPECT_EQ(image->texture(), DynamicTextureFactory::getTextureByUrl("http://cdn/2.png", red));

    // This local goes at the end of the test, after the injector has been let go and with its
    // request still unanswered.
    const auto last = make<ImageLoader>(image, "http://cdn/3.png");
    last->load();
    injector = nullptr;  // the game ends before its views are gone
}

TEST_F(PicturesTest, MadeTexturesAreSharedUntilTheReset) {
    const auto clear = DynamicTextureFactory::getTextureFromColor(100, 50, 0);
    EXPECT_EQ(clear, DynamicTextureFactory::getTextureEmpty(100, 50));
    EXPECT_NE(clear, DynamicTextureFactory::getTextureEmpty(100, 51));
    EXPECT_NE(clear, DynamicTextureFactory::getTextureFromColor(100, 50, 0xFF000000));
    // A reset forgets the textures but does not destroy them: whoever still holds one keeps its
    // pixels. Because clear is still held, a new texture cannot turn up at the same place in
    // memory.
    DynamicTextureFactory::reset();
    EXPECT_NE(clear, DynamicTextureFactory::getTextureEmpty(100, 50));
    EXPECT_TRUE(clear->pixels());
}

TEST_F(PicturesTest, PicturesTakeEverySize) {
    // A side of 0 is free and follows from the other: 400 * 150 / 300 = 200. Fractions go up: 705
    // * 300 / 1001 is about 211.3 and gives 212.
    const struct {
        int width, height;
        unsigned toWidth, toHeight;
        std::string_view style;
        int newWidth, newHeight;
    } cases[] = {{400, 300, 100, 100, ResizeStyle::CROP, 100, 100},
                 {400, 300, 100, 100, ResizeStyle::CENTER, 100, 100},
                 {400, 300, 100, 100, ResizeStyle::CONSTRAIN_PROPORTIONS, 100, 75},
                 {400, 300, 100, 100, ResizeStyle::STRETCH, 100, 100},
                 {400, 300, 0, 150, ResizeStyle::CONSTRAIN_PROPORTIONS, 200, 150},
                 {100, 100, 200, 200, ResizeStyle::CONSTRAIN_PROPORTIONS, 200, 200},
                 {1001, 705, 300, 0, ResizeStyle::CONSTRAIN_PROPORTIONS, 300, 212}};
    for (const auto& c : cases) {
        const auto made = resizeImage(gpu::Bitmap(c.width, c.height, 0xFF336699), c.toWidth, c.toHeight, c.style);
        EXPECT_EQ(std::pair(made->width(), made->height()), std::pair(c.newWidth, c.newHeight)) << c.style;
        EXPECT_EQ(made->at(made->width() / 2, made->height() / 2), 0xFF336699u) << c.style;
        // CENTER shows the whole picture, 100 by 75, with about 12 empty rows above it, so row 3
        // is transparent there. The other styles have colour in that row.
        EXPECT_EQ(made->at(made->width() / 2, 3) == 0, c.style == ResizeStyle::CENTER) << c.style;
    }
    // The middle of a wide picture: half of it red, half of it blue.
    gpu::Bitmap wide(400, 300, 0xFFFF0000);
    gpu::fillRectangle(wide, {200, 0, 200, 300}, 0xFF0000FF);
    // The middle 300 by 300 is cut out, from 50 to 350, and made three times smaller, so the
    // border at 200 lands on (200 - 50) / 3 = 50. Cut from the left edge, it would land near 67
    // and pixel 55 would be red.
    const auto cropped = resizeImage(wide, 100, 100, ResizeStyle::CROP);
    EXPECT_EQ(cropped->at(45, 50), 0xFFFF0000u);
    EXPECT_EQ(cropped->at(55, 50), 0xFF0000FFu);
    EXPECT_THROW(resizeImage(wide, 10, 10, "fit"), std::invalid_argument);
    const auto same = make<gpu::Bitmap>(3, 3);
    EXPECT_EQ(snapshot(same), same);
}

TEST_F(PicturesTest, ATreeBecomesOnePictureInItsPlace) {
    const auto tree = make<display::Container>(), branch = make<display::Container>();
    const auto leaf = make<display::Quad>(50, 40, 0x336699);
    tree->addChild(branch);
    branch->addChild(leaf);
    branch->setX(-10.5), branch->setY(-20), leaf->setX(1.5), leaf->setY(2.4);
    // Each position is rounded by itself, halves upwards: x becomes -10 + 2 = -8 and y becomes -20
    // + 2 = -18. Rounding the sum of x, -9, would give another place.
    roundCoordinates(*tree);
    EXPECT_EQ(tree->getBounds(tree.get()), (display::Rectangle{-8, -18, 50, 40}));
    const auto picture = std::dynamic_pointer_cast<display::Image>(cacheToSprite(*tree)->getChildAt(0));
    EXPECT_EQ(picture->getBounds(picture->parent()), (display::Rectangle{-8, -18, 50, 40}));
    EXPECT_EQ(picture->texture()->pixels()->at(49, 39), 0xFF336699u);
}

TEST_F(PicturesTest, ABarOfChipsOnlyGrows) {
    loadFonts();
    const auto texture = [](double width, double height) {
        return gpu::Texture::fromColour(width, height, 0xFFFFFFFF);
    };
    const auto bar = make<MChipsStyleProgressBar>(
        texture(122, 30), std::vector{texture(10, 14), texture(10, 14), texture(10, 14)}, display::Point{11, 8});
    const auto* filler = dynamic_cast<display::Container*>(bar->getChildAt(1).get());
    const auto label = std::dynamic_pointer_cast<kit::Label>(bar->getChildAt(2));
    // Chips stay once they are laid: 0.55 lays 5 of ten, 2.0 counts as 1 and lays them all, and at
    // 0.1 they remain while the label goes down.
    for (const auto& [value, chips, text] : {std::tuple(0.55, 5u, "55%"), {2.0, 10u, "100%"}, {0.1, 10u, "10%"}}) {
        bar->setValue(value);
        EXPECT_EQ(filler->numChildren(), chips);
        EXPECT_EQ(label->text(), text);
    }
    for (std::size_t i = 1; i < filler->numChildren(); ++i) {
        const auto textureAt = [&](std::size_t at) {
            return std::dynamic_pointer_cast<display::Image>(filler->getChildAt(at))->texture();
        };
        // The three textures look alike but are separate objects, so this compares which one was
        // used, not its pixels.
        EXPECT_NE(textureAt(i), textureAt(i - 1));
    }
    const auto bare = make<MChipsStyleProgressBar>(nullptr, std::vector<Ref<gpu::Texture>>(2), display::Point{11, 8});
    bare->setValue(0.5);  // before its atlas is loaded
    EXPECT_EQ(std::dynamic_pointer_cast<kit::Label>(bare->getChildAt(2))->text(), "50%");
}

}  // namespace picturesTest
