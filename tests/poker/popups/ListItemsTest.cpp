// Rows of popup lists, which show one record after the other.
#include "GameWorld.h"
#include "SlowLoader.h"
#include "platform/gpu/bitmap/Bitmap.h"
#include "poker/inbox/gifts/GiftListItem.h"
#include "poker/leaderboard/LeaderboardListItem.h"

namespace listItemsTest {

using namespace poker;

// The rows are fed records by hand and read back as text, field by field with "|" behind each.
// Photos come from a loader that the test answers itself, so it decides what arrives and when.
struct ListItemsTest : GameWorld {
    Ref<SlowLoader> loader = make<SlowLoader>();
    const Ref<gpu::Bitmap> photo = make<gpu::Bitmap>(4, 4);
    ListItemsTest() {
        injector->map<ICoreLoaderFacade>(loader);
        injector->map<IServerTimeModel, ServerTimeModel>();
        injector->map<DataModel>();
        inject<IServerTimeModel>()->setServerTime(1000);
    }

    // Everything that can be read in the row, and the colours of its pictures.
    static std::string shown(const kit::Control& row) {
        std::string all;
        for (const auto& object : row.descendants()) {
            if (!object->visible()) continue;
            if (const auto* label = dynamic_cast<kit::Label*>(object.get())) all += label->text() + "|";
            if (const auto* button = dynamic_cast<kit::Button*>(object.get())) all += button->label() + "|";
            // at() throws for a texture that textures() did not make, so an unexpected plate fails
            // the test.
            if (const auto* plate = dynamic_cast<display::Sliced*>(object.get()))
                all += names.at(plate->texture()) + "|";
        }
        return all;
    }
    // Keyed by the texture itself, as they are all the same white square and only their identity
    // tells them apart. It is shared by the static helpers, hence emptied after each test, which
    // also lets go of the textures.
    inline static std::map<Ref<gpu::Texture>, std::string> names;
    static std::vector<LookTexture> textures() {
        std::vector<LookTexture> all;
        for (const char* name : {"plate", "gold", "silver", "bronze", "1st", "2nd", "3rd"}) {
            const auto texture = gpu::Texture::fromColour(60, 60, 0xFFFFFFFF);
            names[texture] = name;
            all.push_back({name, texture, display::Grid::three(5, 5)});
        }
        return all;
    }
    ~ListItemsTest() override { names.clear(); }

    template <class Row> static Ref<Row> leaderboardRow(const Ref<Row>& row) {
        row->applyStyle();
        row->setTextures(textures());
        return row;
    }
    // Only the place and the user are filled in, so the expected rows have NaN where the amount
    // would be.
    template <class Rating> static Ref<const Rating> rating(int place, const Value& user) {
        Rating rating;
        rating.place = place, rating.payload = user;
        return std::make_shared<const Rating>(rating);
    }
};

TEST_F(ListItemsTest, TheFirstThreePlacesHaveMedals) {
    const auto row = leaderboardRow(make<LeaderboardListItem>(true));
    // Place 2 gets its own plate and medal, while 4 and 57 are written as numbers on the common
    // plate. The name of 18 characters is kept whole; the one of 19 is cut to 16 and three dots.
    const struct {
        int place;
        std::string name, shown;
    } cases[] = {{2, "Ann", "silver|2nd|Ann||NaN|"},
                 {57, "Eighteen letters!!", "plate|57|Eighteen letters!!||NaN|"},
                 {4, "Nineteen letters!!!", "plate|4|Nineteen letters...||NaN|"}};
    for (const auto& [place, name, expected] : cases) {
        row->setData(rating<RatingVO>(place, Value::map({{"first_name", name}})));
        row->validate();
        EXPECT_EQ(shown(*row), expected);
    }
}

TEST_F(ListItemsTest, AmountsOfTheThreeTabs) {
    // One hand is named in the singular, and 3400 gold bars are shortened to 3.4K while 12
    // bracelets stay as they are.
    RatingVO hands;
    hands.rating = 1, hands.place = 5;
    BraceletRatingVO bracelets;
    bracelets.place = 5, bracelets.bracelets = 12, bracelets.goldBars = 3400;
    const auto row = leaderboardRow(make<LeaderboardListItem>(false));
    row->setData(std::make_shared<const RatingVO>(hands));
    row->validate();
    EXPECT_EQ(shown(*row), "plate|5|||1 Hand|");
    const auto won = leaderboardRow(make<BraceletLeaderboardListItem>());
    won->setData(std::make_shared<const BraceletRatingVO>(bracelets));
    won->validate();
    EXPECT_EQ(shown(*won), "plate|5|||Bracelets:|12|Bars:|3.4K|");
}

TEST_F(ListItemsTest, APhotoThatComesTooLateIsNotShown) {
    const auto row = leaderboardRow(make<LeaderboardListItem>(true));
    row->setData(rating<RatingVO>(7, Value::map({{"photo", "http://cdn/ann.png"}})));
    row->validate();
    // The row gets its second record before the first photo has been answered. Only bob's address
    // may then stand in the list, or a late ann.png could end up beside the wrong player.
    row->setData(rating<RatingVO>(8, Value::map({{"photo", "http://cdn/bob.png"}})));
    row->validate();
    ASSERT_EQ(loader->asked.size(), 1u);
    EXPECT_EQ(loader->asked[0].first, "http://cdn/bob.png");
}

TEST_F(ListItemsTest, AGiftShowsItsPriceWithItsPicture) {
    const auto gift = [](double price, const char* picture) {
        TableGiftVO vo;
        vo.price = price, vo.id = picture;
        return make<TableGiftData>(std::make_shared<const TableGiftVO>(vo));
    };
    const auto rose = gift(2500, "rose"), beer = gift(90, "beer");
    const auto row = make<GiftListItem>();
    std::string heard;
    // The listeners sit on the stage, above the row, so the events must bubble up to them. Each
    // must carry the rose's data; another gift would add "? ".
    for (const auto type : {GiftListItem::SELECT, GiftListItem::SELECT_AND_BUY_EVENT})
        stage->addEventListener(type, base::later([&heard, type, rose](const Any& data) {
                                    heard += std::string(type) + (data.as<Ref<TableGiftData>>() == rose ? " " : "? ");
                                }));
    stage->addChild(row);
    row->setData(rose);
    advance(20);
    // The price is held back until the picture is there: both texts are empty now, and 2500 then
    // reads 2.5K.
    EXPECT_EQ(shown(*row), "||");
    loader->answer(inject<UrlFactory>()->getGiftImageUrl("rose"), photo);
    EXPECT_EQ(shown(*row), "|2.5K|");
    // Selecting the data is enough; the row follows it and marks its button.
    rose->setSelected(true);
    const auto button = std::dynamic_pointer_cast<MButton>(row->getChildAt(0));
    EXPECT_TRUE(button->isSelected());
    button->setHeight(150);
    advance(20);
    // The first tap only selects, the second on the same gift buys.
    tap(90, 60);
    tap(90, 60);
    EXPECT_EQ(heard, "select SELECT_AND_BUY_EVENT ");

    // The row is used again, so the new record must clear what the rose left behind: its price and
    // the mark of its selection.
    row->setData(beer);
    advance(20);
    EXPECT_EQ(shown(*row), "||");
    EXPECT_FALSE(button->isSelected());
    loader->answer(inject<UrlFactory>()->getGiftImageUrl("beer"), photo);
    EXPECT_EQ(shown(*row), "|90|");
    EXPECT_FALSE(beer->isEnabled());
}

}  // namespace listItemsTest
