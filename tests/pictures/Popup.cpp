// The frames of popups, and everything that stands in them.
#include "Game.h"
#include "platform/kit/ScrollContainer.h"
#include "poker/inbox/gifts/GiftListItem.h"
#include "poker/leaderboard/LeaderboardListItem.h"
#include "poker/popups/view/BaseTitlePurpleStylePopupView.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/widgets/LabelWithBgImage.h"
#include "poker/toolkit/widgets/PopupTooltip.h"
#include "poker/toolkit/widgets/PurpleStylePreferenceToggle.h"
#include "poker/toolkit/widgets/PurpleStyleSliderGroup.h"
#include "poker/toolkit/widgets/TabFrame.h"
#include "poker/toolkit/widgets/UserIcon.h"

namespace {

using namespace poker;

// A popup that takes whatever is put into it, in design units.
template <class Base> struct Open : Base {
    // Scales the design units, adds the child to the content layer and hands back the same
    // reference with its own type, so that a caller can go on to configure the widget in one
    // expression.
    template <class T> Ref<T> put(const Ref<T>& child, double x, double y) {
        setPosition(*child, scaleValue(x), scaleValue(y));
        this->contentLayer_->addChild(child);
        return child;
    }
};
using Classic = Open<BasePopupView>;
using Purple = Open<BasePurpleStylePopupView>;
using Titled = Open<BaseTitlePurpleStylePopupView>;

// The animation is created before it is switched on, and both wait until the base class has set
// itself up.
struct Waiting : Titled {
    void initializePopup() override {
        Titled::initializePopup();
        initWaitingAnimationMC();
        setWaitingAnimation(true);
    }
};

// One popup a page, in the middle of the screen and over the game's overlay.
Ref<display::DisplayObject> pagesOf(const pictures::Setting& setting, const std::vector<Ref<BasePopupView>>& views) {
    // Takes the views themselves and finishes their initialization here, so a caller passes them
    // in filled but not yet validated.
    const auto pages = make<kit::ScrollContainer>();
    pages->setWidth(setting.width), pages->setHeight(setting.height);
    double y = 0;
    for (const auto& view : views) {
        const auto page = make<kit::Control>();
        page->setWidth(setting.width), page->setHeight(setting.height);
        // std::exchange returns the old y for this page and moves y on for the next: at a height
        // of 600 the pages stand at 0, 600 and 1200.
        page->setY(std::exchange(y, y + setting.height));
        const auto overlay = make<display::Quad>(setting.width, setting.height, 0x000000);
        overlay->setAlpha(0.5);
        page->addChild(overlay);
        view->setTitle("Profile settings");
        // The centring below reads the size of the view, so the title, the layout and the
        // initialization all come before it.
        view->validate();
        view->completeInitialization();
        // Truncated to whole pixels: a popup 501 wide on a screen of 800 gives 149.5 and stands at
        // 149. A popup wider than the screen gets a negative offset and sticks out on both sides.
        setPosition(*view, std::trunc((setting.width - view->width()) / 2),
                    std::trunc((setting.height - view->height()) / 2));
        page->addChild(view);
        pages->addChild(page);
    }
    return pages;
}

Ref<display::DisplayObject> drawPopup(const pictures::Setting& setting) {
    pictures::startGame(setting);
    return pagesOf(setting, {make<Classic>(), make<Purple>(), make<Titled>(), make<Waiting>()});
}

// The index wraps round after five ids, so 5 gives the same face as 0. The factory is injected, so
// the game must have been started.
std::string photo(std::size_t i) {
    static constexpr std::string_view IDS[] = {"face_sage", "face_lilly", "luxury_boss", "luxury_stella",
                                               "flags_italy"};
    return inject<UrlFactory>()->getAvatarImageUrl(IDS[i % std::size(IDS)]);
}

Ref<Classic> classicWidgets() {
    const auto view = make<Classic>();
    double x = 60;
    // The same toggle with an empty value, then true, then false, at x 60, 260 and 460.
    for (const Value& value : {Value(), Value(true), Value(false)}) {
        const auto toggle =
            make<PreferenceToggle>("Auto rebuy", "On", "Off", true, false, "buyin-view-rebuy-title-style",
                                   "buyin-view-rebuy-left-button-style", "buyin-view-rebuy-right-button-style");
        view->put(toggle, x, 92)->setValue(value);
        toggle->setScale(0.55);
        x += 200;
    }
    double y = 205;
    for (const double current : {0, 40}) {
        const auto slider = view->put(make<SliderGroup>(), 75, y);
        slider->config(0, 100, current, 10);
        y += 80;
    }
    x = 60;
    // Plates of the same width get a short and a long number, to show how the label copes with
    // both.
    for (const std::string text : {"48,200", "1,048,200,000"}) {
        const auto picture = ImageFactory::createSlicedByTextureId("popups/_stuff/style5/balance-plate",
                                                                   inPixels(display::Grid::three(20, 288)));
        const auto plate = view->put(make<LabelWithBgImage>(picture, "buyin-view-player-chips-style"), x, 355);
        plate->setWidth(scaleValue(220)), plate->setHeight(scaleValue(64));
        plate->setText(text);
        x += 330;
    }
    x = 60;
    for (const bool vip : {false, true}) {
        const auto icon = view->put(make<UserIcon>(), x, 425);
        icon->setVip(vip);
        x += 90;
    }
    view->put(make<PopupTooltip>("Won in this tournament"), 380, 440);
    return view;
}

Ref<Titled> purpleWidgets() {
    const auto view = make<Titled>();
    const Value players[] = {Value(), 5, 9};
    // Six toggles in two rows of three: the columns are at 30, 285 and 540, the rows at 90 and
    // 200.
    for (int i = 0; i < 6; ++i) {
        const auto toggle = view->put(make<PurpleStylePreferenceToggle>("Players", "5", "9", 5, 9), 30 + 255 * (i % 3),
                                      i < 3 ? 90 : 200);
        toggle->setScale(0.9);
        // The upper row goes through the values: empty, 5, 9. The lower row is given no value and
        // goes through the buttons instead: toggle 3 passes false and false, 4 true and false, 5
        // false and true. The test also keeps the index within the three players.
        if (i < 3) toggle->setValue(players[i]);
        else toggle->setButtonsEnabled(i == 4, i == 5);
    }
    double y = 340;
    // Both ends of the range and a value between them.
    for (const double current : {0, 40, 100}) {
        const auto slider = view->put(make<PurpleStyleSliderGroup>(), 99, y);
        slider->config(0, 100, current, 10);
        y += 75;
    }
    return view;
}

Ref<Titled> tabs() {
    const auto view = make<Titled>();
    const auto frame = view->put(make<TabFrame>(), 20, 85);
    // These numbers are handed over as they are, whereas put scales the position of the frame
    // itself.
    frame->setFrame({.x = 3, .y = 64, .width = 787, .height = 390});
    frame->setTabsStart(4, 0);
    frame->useFinalTab = true;
    frame->addTabs({"Friends", "Send gifts", "Requests"}, 1);
    return view;
}

// Rating is the data of a row and Row the control that shows it. The arguments go to the
// constructor of each row, so one template serves rows that take a flag and rows that take
// nothing.
template <class Rating, class Row, class... Args> Ref<Titled> leaderboard(const Args&... args) {
    const auto view = make<Titled>();
    const int places[] = {1, 2, 3, 4, 12345};
    for (int i = 0; i < 5; ++i) {
        Rating rating;
        rating.place = places[i];
        rating.payload = Value::map({{"first_name", i ? "Maximiliane Schmidt" : "Ann"},
                                     {"photo", i == 3 ? "" : photo(static_cast<std::size_t>(i))},
                                     {"vipExpiration", i == 1 ? 9e9 : 0}});
        // Chosen at compile time by whether Rating has a member bracelets. With it, the shifts
        // give 12, 6, 3, 1, 0 bracelets and 13400 down to 837 gold bars. Without it, the rating
        // shrinks by 32 each time: 4820000, 150625, 4707, 147, 4, so the rows cover numbers from
        // seven digits to one.
        if constexpr (requires { rating.bracelets; }) rating.bracelets = 12 >> i, rating.goldBars = 13400 >> i;
        else rating.rating = 4820000 >> (5 * i);
        const auto row = make<Row>(args...);
        // The row gets a constant copy of its own, independent of the local rating, which ends
        // with this pass.
        row->setData(std::make_shared<const Rating>(rating));
        view->put(row, 170, 80 + i * 90);
    }
    return view;
}

Ref<Titled> gifts() {
    const auto view = make<Titled>();
    int i = 0;
    for (const char* id : {"cheers", "lucky_pint", "good_morning", "pizza_time", "candy_man", "for_you", "with_love"}) {
        TableGiftVO gift;
        // Each price is eight times the one before: 90, 720, 5760 and so on up to 23592960 for the
        // seventh gift. A tenth gift would overflow a 32-bit int.
        gift.price = 90 << (3 * i);
        gift.iconPath = inject<UrlFactory>()->getGiftImageUrl(id);
        const auto data = make<TableGiftData>(std::make_shared<const TableGiftVO>(gift));
        data->setSelected(i == 2);
        const auto row = make<GiftListItem>();
        row->setData(data);
        // Four columns, 175 apart from x 50; the first four gifts fill the upper row and the other
        // three go below.
        view->put(row, 50 + i % 4 * 175, i < 4 ? 100 : 290);
        ++i;
    }
    return view;
}

Ref<display::DisplayObject> drawWidgets(const pictures::Setting& setting) {
    // Comes first because the helpers below inject services while they build their views.
    pictures::startGame(setting);
    return pagesOf(setting,
                   {classicWidgets(), purpleWidgets(), tabs(), leaderboard<RatingVO, LeaderboardListItem>(true),
                    leaderboard<RatingVO, LeaderboardListItem>(false),
                    leaderboard<BraceletRatingVO, BraceletLeaderboardListItem>(), gifts()});
}

const pictures::Picture POPUP{"popup", drawPopup}, WIDGETS{"widgets", drawWidgets};

}  // namespace
