// The control panel: a strip for each state of the player and his promotion, then the one at the bottom of phones.
#include "Game.h"
#include "platform/kit/ScrollContainer.h"
#include "poker/assets/UrlFactory.h"
#include "poker/core/Context.h"
#include "poker/core/screen/Scale.h"
#include "poker/lobby/controlpanel/ControlPanelView.h"
#include "poker/model/Notifications.h"
#include "poker/tracking/Tracker.h"

namespace {

using namespace poker;

// Answers with the promotion that apply puts in before a strip is drawn; null means that there is
// none.
struct Shop : StoreSystem {
    Ref<const PromoVO> getCurrentPromoVO() const override { return promo; }
    double remaining() const override { return 5025; }
    Ref<const PromoVO> promo;
};

// progress runs from 0 to 1 within the level. An empty photo means no picture, and a profit above
// 0 also switches the buy label on.
struct State {
    double statusPoints, chips;
    int level;
    double progress;
    const char* photo;
    Ref<const PromoVO> promo = nullptr;
    int profit = 0;
};

// The limits rise from 100 to 500, so the states below meet them from both sides: 0 lies under the
// first, 150 between two of them and 900 above the last.
Records<StatusVO> tiers() {
    Records<StatusVO> tiers;
    for (const double points : {100, 200, 300, 400, 500}) {
        StatusVO tier;
        tier.points = points;
        tiers.push_back(std::make_shared<const StatusVO>(tier));
    }
    return tiers;
}

void apply(const State& state) {
    const auto model = inject<DataModel>();
    // The cast is not checked at run time. It holds because drawControlPanel maps StoreSystem to
    // Shop before it calls apply.
    const auto shop = std::static_pointer_cast<Shop>(inject<StoreSystem>());
    const auto levelVO = [](int id, double points) {
        UserLevelVO level;
        level.id = id, level.points = points;
        return std::make_shared<const UserLevelVO>(level);
    };
    // The level before starts at 0 points and the player's own at 100. For level 7 with progress
    // 0.2 these are levels 6 and 7, and 20 points put him a fifth of the way between them.
    model->userLevelVOs = {levelVO(state.level - 1, 0), levelVO(state.level, 100)};
    model->level = state.level;
    model->points = state.progress * 100;
    model->statusPoints.store(state.statusPoints);
    model->chips = state.chips;
    model->photo = *state.photo ? Text(inject<UrlFactory>()->getAvatarImageUrl(state.photo)) : std::nullopt;
    const auto custom = std::make_shared<CustomizationVO>();
    custom->buyLabel = state.profit > 0;
    model->customizationVO = custom;
    const auto event = std::make_shared<DailyEventVO>();
    event->profit = state.profit;
    model->dailyEventVO.store(event);  // the strips before keep theirs
    shop->promo = state.promo;
}

Ref<display::DisplayObject> drawControlPanel(const pictures::Setting& setting) {
    pictures::startGame(setting);
    Context::injector().map<StoreSystem, Shop>();
    Tracker::init([] { return std::string("lobby"); });
    inject<DataModel>()->statusesVOs = tiers();
    inject<FriendsNotifications>()->initFriendsOnlineCount(7);
    inject<InboxNotifications>()->initRequestCount(1200);

    const auto pages = make<kit::ScrollContainer>();
    pages->setWidth(setting.width), pages->setHeight(setting.height);
    // The height of one strip, scaled like the panel; it serves as the clipping height and as the
    // step from strip to strip.
    const double height = scaleValue(setting.tablet ? 92 : 106);
    // y lives in the lambda and grows with each call, which is why the lambda is mutable. top says
    // where in a whole screen the strip is cut out.
    auto add = [&, y = 0.0](double top) mutable {
        const auto screen = make<display::Container>();
        screen->setClipRect(display::Rectangle{0, top, setting.width, height});
        screen->setY(std::exchange(y, y + height) - top);
        pages->addChild(screen);
        const auto panel = make<ControlPanelView>(screen);
        panel->show();
        panel->validate();
        panel->update();
    };
    const auto sale = std::make_shared<const PromoVO>();
    const auto trigger = std::make_shared<const TriggerPromoVO>();
    for (const State& state : {State{0, 500, 1, 0, ""}, State{150, 48200, 7, 0.2, "face_lilly", sale},
                               State{250, 1234567, 12, 0.5, "face_disco_boy", trigger},
                               State{390, 987654321, 45, 0.75, "face_expert", sale, 50},
                               State{420, 12345678901, 99, 0.99, "face_prue"}, State{900, 7, 120, 1, "face_lilly"}}) {
        // The model is shared by all strips, so it must hold the new state before add builds the
        // next panel.
        apply(state);
        add(0);
    }
    // Adds the strip at the bottom of phones, cut from the lower edge of the screen. It shows the
    // last state applied, the one with level 120.
    if (!setting.tablet) add(setting.height - height);
    return pages;
}

const pictures::Picture CONTROL_PANEL{"control-panel", drawControlPanel};

}  // namespace
