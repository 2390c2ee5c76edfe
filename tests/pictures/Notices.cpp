// All notices at once: the upper right one lies where each of them comes to rest.
#include "poker/model/records/Notices.h"
#include "Game.h"
#include "platform/display/Screen.h"
#include "platform/display/Stage.h"
#include "poker/assets/AssetID.h"
#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/panel/GameControlPanel.h"
#include "poker/panel/notices/NotificationBlindsUpLayerMediator.h"
#include "poker/panel/notices/NotificationLayerMediator.h"
#include "poker/panel/notices/NotificationPromoLayerMediator.h"
#include "poker/server/WireServer.h"
#include "poker/strings/Strings.h"
#include "poker/table/CroupierEntity.h"
#include "poker/table/PokerModel.h"
#include "poker/table/TableEntity.h"
#include "poker/table/kinds/Managers.h"
#include "poker/tableview/TableView.h"
#include "poker/toolkit/controls/HintsContainer.h"
#include "poker/toolkit/pictures/ImageFactory.h"
#include "poker/tracking/Tracker.h"

namespace {

using namespace poker;

// Draws the notices of a table on one sheet, and in a second picture the hints with one of them
// opened. For the notices a room is built and put on the stage, the models are filled, and a table
// is restored whose START event sets most of the notices off. Sheet then takes them one at a time:
// it makes a mediator, places its layer, starts it, lets the loop run and releases it before the
// next. Their content passes through eventPubVO of the shared data model, so it has to be stored
// before the event goes out.
Ref<display::Container> drawRoom() {
    const auto root = make<display::Container>();
    const auto room = ImageFactory::createByTextureId(AssetID::GAME_SCREEN_BACKGROUND_TEXTURE);
    RelativePlacer::forUI().center(*room);
    root->addChild(room);
    const auto table = make<TableView>();
    const auto& middle = inject<IPositions>()->tableDisplayInfo;
    setPosition(*table, middle.x, middle.y);
    root->addChild(table);
    root->addChild(make<GameControlPanel>());
    return root;
}

Ref<const ManagerVO> tableKind(const char* id, double bigBlind) {
    ManagerVO kind;
    kind.id = id, kind.bigBlind = bigBlind, kind.profGroup = "big_shots";
    return std::make_shared<const ManagerVO>(kind);
}

void fillModel(DataModel& model) {
    model.firstName = "Maximiliano";
    UserLevelVO level;
    // Level 12 is the one that the level_up notice on the sheet names.
    level.id = 12, level.statusPoints = 1500;
    model.userLevelVOs = {std::make_shared<const UserLevelVO>(level)};
    PokerPriceVO price;
    price.id = "1", price.product = "chips", price.amount = 1500000, price.price = 4.99, price.statusPoints = 50;
    PromoCatchVO offer;
    offer.id = "promo_catch", offer.priceVOs = {std::make_shared<const PokerPriceVO>(price)};
    model.promoCatchVO = std::make_shared<const PromoCatchVO>(offer);
    // "m1" is the kind of the restored table, and "m2" is the one that the notices about raised
    // blinds offer.
    inject<Managers>()->initialize({tableKind("m1", 200), tableKind("m2", 400)}, inject<IDataModelReader>());
}

// Each in a place of its own, and then nothing moves it any more.
struct Sheet {
    explicit Sheet(const pictures::Setting& setting) : root(drawRoom()), rows(setting.tablet ? 5 : 4) {
        // On the stage from the start, because the loop already runs for each notice, long before
        // the root is returned as the picture.
        display::Screen::current().stage()->addChild(root);
    }
    template <class Channel> void add(const std::function<void()>& start) {
        const auto channel = make<Channel>();
        const auto layer = channel->view();
        const double width = inject<IPositions>()->notificationDisplayInfo.extra.width;
        // Fills columns from top to bottom, going left from the upper right. With 4 rows, notice
        // number 5, counted from 0, gets column 5 / 4 = 1 and row 5 % 4 = 1: one width to the left
        // and one step down. The first keeps its usual place.
        setPosition(*layer, -width * (count / rows), scaleValue(135) * (count % rows));
        ++count;
        root->addChild(layer);
        // Started only when the layer is placed and has a parent, so that the notice comes in at
        // its own spot.
        start();
        loop::Loop::current().advance(900);
        // Released after the loop has brought the notice in. The following notices use the same
        // table and events, and a mediator that still listened would answer to them too.
        channel->release();
        layer->release();
    }
    const Ref<display::Container> root;
    const int rows;
    int count = 0;
};

Ref<display::DisplayObject> drawNotices(const pictures::Setting& setting) {
    pictures::startGame(setting);
    wireServer(Context::injector(), Value::map());
    Tracker::init([] { return std::string("game"); });
    const auto model = inject<DataModel>();
    fillModel(*model);
    const auto session = inject<PokerModel>();
    session->onLogin();
    // Comes after the login and before currentCroupier() is used below, which needs a current
    // table.
    session->restoreTable("m1", "c1");
    const auto table = session->currentCroupier()->table();
    // Returns the start function for Sheet::add(). The notice is captured by value and the model
    // and table by reference, so the function must not outlive drawNotices().
    const auto tell = [&](const EventPubVO& pub) {
        return [&, pub] {
            model->eventPubVO = std::make_shared<const EventPubVO>(pub);
            table->emit(TableToViewEvent::START);
        };
    };

    Sheet sheet(setting);
    // A buy-in of 40000 is 100 big blinds of "m2", which has 400, twice that of the current table.
    const Value next = Value::map({{"manager", "m2"}, {"buyin", 40000}});
    sheet.add<NotificationLayerMediator>(
        tell({"", "", "level_up", "level_up.png", 1, "", Value::map({{"level", 12}}), "level_up"}));
    sheet.add<NotificationLayerMediator>(tell({"", "", "card_full_house", "level_up.png", 2, "", {}, ""}));
    sheet.add<NotificationLayerMediator>(
        tell({Strings::getString("event_pub_changed_blinds"), "5,000 / 10,000", {}, "new_blinds.png", 6, "", {}, ""}));
    // This one is set off by a global event and takes nothing from eventPubVO.
    sheet.add<NotificationPromoLayerMediator>(
        [] { Context::eventDispatcher().emit(GlobalEvents::PLAYER_FOLDER_FOR_SHOW_PROMO_NOTIFICATION); });
    for (const int style : {7, 8})
        sheet.add<NotificationBlindsUpLayerMediator>(tell({"", "", {}, "new_blinds.png", style, "", next, ""}));
    for (const int style : {3, 4, 5})
        sheet.add<NotificationLayerMediator>(
            tell({"", "", "mission_complete", "mission_complete.png", style, "", {}, ""}));
    // The tenth notice completes the tablet's two columns of 5. Without it, nine notices take
    // columns of 4, 4 and 1.
    if (setting.tablet)
        sheet.add<NotificationLayerMediator>(tell({"", "", "big_win_x50", "level_up.png", 0, "", {}, ""}));
    return sheet.root;
}

const pictures::Picture NOTICES{"notices", drawNotices};

Ref<display::DisplayObject> drawHints(const pictures::Setting& setting) {
    pictures::startGame(setting);
    HintsDataVO data{20, 20, {}};
    // The names complete the string keys, as in PROFILE_HINT_RESPECT, and the numbers are the
    // heights of the items, which share the x of 270.
    for (const auto& [name, y] : {std::pair{"RESPECT", 338}, std::pair{"REPORT", 375}, std::pair{"CHANGE_AVATAR", 420},
                                  std::pair{"CHANGE_NAME", 480}})
        data.hintsItemDataVOs.push_back({270, double(y), Strings::getString("PROFILE_HINT_" + std::string(name))});
    const auto hints = make<HintsContainer>(data);
    setPosition(*hints, scaleValue(60), scaleValue(40));
    display::Screen::current().stage()->addChild(hints);
    // The loop runs before the press, so that the button is ready, and again after it, so that
    // what it sets off can play out before the next press or the picture.
    const auto press = [&](const auto& button) {
        loop::Loop::current().advance(100);
        std::dynamic_pointer_cast<kit::Button>(button)->trigger();
        loop::Loop::current().advance(600);
    };
    // Relies on the order of the children: a button at index 4 and a hint item at index 0. A
    // change to the list of items above can shift them, and the casts would then yield null.
    press(hints->getChildAt(4));
    press(std::dynamic_pointer_cast<HintsItem>(hints->getChildAt(0))->hintButton());
    return hints;
}

const pictures::Picture HINTS{"hints", drawHints};

}  // namespace
