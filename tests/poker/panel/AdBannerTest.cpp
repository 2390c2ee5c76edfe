/*
 * Follows the banner through its pictures by tapping its button and reading from the tracker which
 * picture the tap led to. open() puts the settings in place before it makes the banner, and time
 * is moved on in steps of a minute to turn the pictures.
 */
#include "poker/panel/banner/AdBannerView.h"

#include "poker/panel/PanelWorld.h"
#include "poker/tracking/ITrackingService.h"

namespace poker::adBannerTest {
namespace {

struct Choice : ITracker {
    void track(const std::string&, const std::string&, const std::optional<std::string>&, Value& params,
               const Value&) override {
        picture = *params["transition_platform"].asText();
    }
    std::string picture;
};

struct AdBannerTest : PanelWorld {
    AdBannerTest() {
        for (const char* state : {"up", "disable"})
            addTexture("game/ad-banner/page-button/" + std::string(state), 12, 12, 0xFFFFFFFF);
    }
    Ref<AdBannerView> open(std::string_view settings) {
        injector->map<FlashVars>(make<FlashVars>(Value::map({{"add_banner_settings", settings}})));
        inject<ITrackingService>()->add(choice);
        const auto banner = make<AdBannerForGameView>(display::Point{100, 100});
        stage->addChild(banner);
        advance(50);
        return banner;
    }
    // Which picture the button leads to.
    std::string play() {
        tap(300, 150);
        // The record is emptied on reading, so a tap that reports nothing cannot pass for the
        // previous picture.
        return std::exchange(choice->picture, "");
    }
    const Ref<Choice> choice = make<Choice>();
};

TEST_F(AdBannerTest, ShowsOnePictureAfterTheOther) {
    open(R"([{"image":"a"},{"image":"b"},{"image":"c"}])");
    // The first tap already finds the second picture. Each minute moves on by one, and after "c"
    // it starts again with "a".
    for (const char* picture : {"b", "c", "a", "b"}) {
        EXPECT_EQ(play(), picture);
        advance(60000);
    }
    tap(100 + 138, 100 + 118);  // the first page
    EXPECT_EQ(play(), "a");
    // A picture chosen by its page button does not stop the turning: a minute later "b" follows.
    advance(60000);
    EXPECT_EQ(play(), "b");
}

TEST_F(AdBannerTest, CanDoWithoutPictures) {
    for (const char* settings : {"[]", "", R"({"image":"a"})"}) {
        const auto banner = open(settings);
        advance(120000);
        EXPECT_EQ(play(), "");
        // The next banner is put in the same place, so this one has to go before the next tap.
        banner->removeFromParent(true);
    }
}

}  // namespace
}  // namespace poker::adBannerTest
