/*
 * Checks how atlas textures are leased and dropped, how a screen waits for its pictures, how card
 * names follow the chosen deck and how a view measures its content. The fixture puts a small fake
 * server behind the asset code, loads two atlas descriptions and then empties the server's record,
 * so a test counts just the requests it causes. Answers arrive while a test advances the clock,
 * which lets it look at the state before, during and after a load.
 */
#include "GameWorld.h"
#include "platform/net/Server.h"
#include "poker/model/DataModel.h"
#include "poker/popups/waiting/DynamicScreen.h"
#include "poker/toolkit/controls/BaseView.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace assetsTest {

using namespace poker;

// Has two atlases of one picture each, and counts how often it is asked.
struct ContentServer : net::Server {
    void request(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& answer) override {
        asked.push_back(request.path);
        // Takes the six characters after the last slash, so "/start/felt-1.xml" gives "felt-1".
        // Atlas names in these tests must therefore be exactly six characters long.
        const std::string name = request.path.substr(request.path.rfind('/') + 1, 6);
        if (request.path.ends_with(".png"))
            answer->complete({200, gpu::encodePng(gpu::Bitmap(8, 8, ~0u)), "image/png"});
        else answer->complete({200, description(name), "text/xml"});
    }
    void connected(int, const Ref<net::Peer>&) override {}
    static std::string description(const std::string& name) {
        // The one region covers the whole 8 by 8 picture and is called "in/" plus the atlas name,
        // so a lease on "in/felt-1" needs the atlas "felt-1".
        return "<TextureAtlas imagePath='" + name + ".png'><SubTexture name='in/" + name +
               "' x='0' y='0' width='8' height='8'/></TextureAtlas>";
    }
    std::vector<std::string> asked;
};

struct WaitingSign : PopupManager {
    // The comma operator counts the call and then returns null, so callers get no popup object.
    Ref<Popup> openPopup(std::string_view, const Any&) override { return ++open, nullptr; }
    // Sets the count to zero instead of lowering it, so a removal without an open popup cannot
    // make it negative.
    void removePopup(std::string_view) override { open = 0; }
    int open = 0;
};

struct AssetsTest : GameWorld {
    Ref<ContentServer> server = make<ContentServer>();
    Ref<WaitingSign> sign = make<WaitingSign>();

    AssetsTest() {
        // The 50 slows the answers down, which leaves time to see a lease or a screen that is
        // still waiting.
        net::serve("content.invalid", server, 50);
        injector->map<FlashVars>(make<FlashVars>(Value::map({{"assets_url", "http://content.invalid"}})));
        injector->map<PopupManager>(sign);
        // At the start only the descriptions are loaded.
        for (const char* atlas : {"felt-1", "felt-2"})
            assets->setAssetList({std::string("http://content.invalid/start/") + atlas + ".xml"});
        assets->load({});
        advance(1000);
        // The descriptions asked for at the start must not count in the tests.
        server->asked.clear();
    }
    ~AssetsTest() override { net::stop("content.invalid"); }
    bool has(std::string_view id) const { return assets->getTexture(id) != nullptr; }
};

struct Screen : DynamicScreen {
    std::vector<std::string_view> getAssets() const override { return needs; }
    void build() override { ++built; }
    std::vector<std::string_view> needs = {"in/felt-1"};
    int built = 0;
};

TEST_F(AssetsTest, AnAtlasStaysWhileSomebodyHoldsIt) {
    auto first = make<AtlasLease>(std::vector<std::string_view>{"in/felt-1"}, std::vector<std::string>(), Handler());
    EXPECT_FALSE(first->isReady());
    auto second = make<AtlasLease>(std::vector<std::string_view>{"in/felt-1"}, std::vector<std::string>(), Handler());
    advance(1000);
    EXPECT_TRUE(first->isReady() && second->isReady() && has("in/felt-1"));
    // Both leases began before anything had arrived, yet they share the loading: two requests in
    // all, not two for each lease.
    EXPECT_EQ(server->asked.size(), 2u);
    first = nullptr;
    EXPECT_TRUE(has("in/felt-1"));
    // The last holder takes the texture along at once, without a turn of the loop.
    second = nullptr;
    EXPECT_FALSE(has("in/felt-1"));

    first = make<AtlasLease>(std::vector<std::string_view>{"in/felt-1"}, std::vector<std::string>(), Handler());
    first = nullptr;  // while it still loads
    advance(1000);
    EXPECT_FALSE(has("in/felt-1"));
    EXPECT_THROW(assets->textureLoader().load({"unknown"}), std::out_of_range);
    // A lease that is given back and taken again during one loading must still end with its
    // texture, although the first holder has gone.
    first = make<AtlasLease>(std::vector<std::string_view>{"in/felt-1"}, std::vector<std::string>(), Handler());
    first = nullptr;
    first = make<AtlasLease>(std::vector<std::string_view>{"in/felt-1"}, std::vector<std::string>(), Handler());
    advance(1000);
    EXPECT_TRUE(has("in/felt-1"));
}

TEST_F(AssetsTest, OneWhoFailsWithHisPicturesLeavesTheOthersTheirs) {
    int arrived = 0;
    const auto lease = [](const char* picture, const Handler& done) {
        return make<AtlasLease>(std::vector<std::string_view>{picture}, std::vector<std::string>(), done);
    };
    // This handler throws when its pictures come. The second lease's handler must still be called,
    // exactly once.
    const auto first = lease("in/felt-1", base::later([](const Any&) { throw std::runtime_error("A broken popup"); }));
    const auto second = lease("in/felt-2", base::later([&](const Any&) { ++arrived; }));
    advance(1000);
    EXPECT_EQ(arrived, 1);
}

TEST_F(AssetsTest, AScreenIsBuiltOnceWhenItsPicturesAreThere) {
    const auto screen = make<Screen>();
    // The sign opens while the screen is being made, before it is on the stage.
    EXPECT_EQ(sign->open, 1);
    stage->addChild(screen);
    advance(20);
    EXPECT_EQ(screen->built, 0);
    advance(1000);
    EXPECT_EQ(std::pair(screen->built, sign->open), std::pair(1, 0));

    // Changing the needs does nothing by itself; updateAtlases() reads them. Its handler runs
    // while the old and the new atlas are both held, so there is no gap between them, and the old
    // one is dropped afterwards.
    screen->needs = {"in/felt-2"};
    bool wasOldThere = false, wasNewThere = false;
    screen->updateAtlases(
        base::later([&](const Any&) { wasOldThere = has("in/felt-1"), wasNewThere = has("in/felt-2"); }));
    advance(1000);
    EXPECT_TRUE(wasOldThere && wasNewThere);
    EXPECT_FALSE(has("in/felt-1"));
    screen->removeFromParent(true);
    EXPECT_FALSE(has("in/felt-2"));

    // A screen that leaves before its pictures arrive closes the sign at once. The late answer
    // must neither build it nor leave its texture behind.
    const auto brief = make<Screen>();
    stage->addChild(brief);
    advance(20);
    brief->removeFromParent(true);
    EXPECT_EQ(sign->open, 0);
    advance(1000);
    EXPECT_EQ(std::pair(brief->built, has("in/felt-1")), std::pair(0, false));
}

TEST_F(AssetsTest, CardsFollowTheDeckOfThePlayer) {
    const auto add = [&](const char* id) {
        // The comma expression registers the texture first and then returns what the lookup finds
        // under that name.
        return assets->assetManager().addTexture(id, gpu::Texture::fromColour(1, 1, 0)), assets->getTexture(id);
    };
    const auto jack = add("cards/Js"), queen = add("cards/Qs"), back = add("cards/back"), own = add("jacks-cards/Js");
    injector->map<DataModel>();
    const auto face = [&](const char* id) { return assets->getTextureWithPrefix("card-face-prefix", id); };
    EXPECT_EQ(face("Js"), jack);
    // The deck "jacks-cards" has its own jack but no queen, and "halloween-cards" has neither.
    // Each card missing from a deck falls back to the one under "cards/".
    for (const auto& [deck, shown] : {std::pair("jacks-cards", own), {"halloween-cards", jack}}) {
        CustomizationVO look;
        look.customDeckId = deck;
        inject<DataModel>()->customizationVO = std::make_shared<const CustomizationVO>(look);
        EXPECT_EQ(face("Js"), shown);
        EXPECT_EQ(face("Qs"), queen);
    }
    EXPECT_EQ(assets->getTexture("card-back"), back);
}

TEST_F(AssetsTest, AViewIsAsLargeAsItsContent) {
    const auto view = make<BaseView>(stage.get(), 7, 8);
    EXPECT_EQ(view->parent(), stage.get());
    // The right edges lie at 10 + 20 = 30 and -50 + 40 = -10, the lower ones at 5 + 30 = 35 and 0
    // + 10 = 10. The size runs from the view's origin to the farthest edges, so it is 30 by 35,
    // and the part left of zero adds nothing.
    for (const auto& [x, y, width, height] : {std::array{10, 5, 20, 30}, {-50, 0, 40, 10}}) {
        const auto quad = make<display::Quad>(width, height);
        quad->setX(x), quad->setY(y);
        view->addChild(quad);
    }
    EXPECT_EQ(view->calculateSize(), (display::Point{30, 35}));
}

}  // namespace assetsTest
