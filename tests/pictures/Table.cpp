// The parts of a table: every state of a seat, and a full table in the middle of a hand.
#include "Game.h"
#include "platform/kit/Label.h"
#include "poker/assets/AssetID.h"
#include "poker/core/screen/Scale.h"
#include "poker/core/time/ServerTimeModel.h"
#include "poker/layout/IPositions.h"
#include "poker/social/InviteSNFriendToGameService.h"
#include "poker/social/UserSNInfoModel.h"
#include "poker/table/PokerModel.h"
#include "poker/table/RateUsService.h"
#include "poker/table/TableEntity.h"
#include "poker/table/hand/PotEntities.h"
#include "poker/table/hand/TimeoutEntity.h"
#include "poker/table/kinds/Managers.h"
#include "poker/tableview/TableBackgroundView.h"
#include "poker/tableview/bets/PotViewsManager.h"
#include "poker/tableview/cards/CardViewsManager.h"
#include "poker/tableview/dealer/DealerButtonView.h"
#include "poker/tableview/dealer/DealerView.h"
#include "poker/tableview/player/PlayerViewsManager.h"
#include "poker/tableview/seats/BraceletPosition.h"
#include "poker/tableview/seats/SeatViewsManager.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/toolkit/pictures/ImageFactory.h"
#include "poker/tracking/Tracker.h"

namespace {

using namespace poker;

// The defaults at the end let an entry in PEOPLE stop early: Hannah gives no level and so gets 12,
// and whoever names neither flag is no VIP and has no bracelet.
struct Person {
    const char *id, *name, *face;
    double stack;
    double level = 12;
    bool isVip = false, hasBracelet = false;
};

// The order counts. FullTable puts entry i on seat i + 1, so the ids "2" to "9" are also the seat
// numbers, and init finds players by them. Seats takes the entries from 1 on and leaves out "you".
constexpr Person PEOPLE[] = {{"you", "Hannah", "lilly", 48200},
                             {"2", "Mila", "teddy_bear", 9940, 3},
                             {"3", "Jonas", "lion_king", 22500, 27, true},
                             {"4", "Aiko", "snowhite", 105000, 41, false, true},
                             {"5", "Rafael", "disco_boy", 3120, 8},
                             {"6", "Ines", "awesome_chick", 61000, 19, true},
                             {"7", "Maximilian", "expert", 17800, 33},
                             {"8", "Lena", "prue", 8050, 5},
                             {"9", "Omar", "edward_brownbeard", 40000, 15, false, true}};

// Builds a player from plain data and hands him over once his avatar is there. The profile must be
// set before the wait, since it carries the photo's address. VIP is a matter of dates: the
// pictures set the server's time to 1e9, so an expiration of 4e9 is still to come and one of 1 is
// long past.
Ref<PlayerEntity> sitDown(const Person& person, int seatNumber = 1) {
    const auto player = make<PlayerEntity>();
    player->id = person.id;
    player->seatNumber = seatNumber;
    player->stack = person.stack;
    player->setProfile(
        Value::map({{"id", person.id},
                    {"first_name", person.name},
                    {"photo", inject<UrlFactory>()->getAvatarImageUrl("face_" + std::string(person.face))},
                    {"level", person.level},
                    {"display_bracelets", person.hasBracelet},
                    {"bracelets", person.hasBracelet ? 1 : 0},
                    {"vipExpiration", person.isVip ? 4e9 : 1}}));
    // Runs the loop until the avatar has arrived, otherwise the picture would depend on how fast
    // it loads. The limit of 5000 ends a wait for a face that never comes, and the player is then
    // used without it.
    loop::Loop::current().runUntil([&] { return player->icon() != nullptr; }, 5000);
    player->setState(PlayerEntity::PLAY_WAIT_ACTION_STATE);
    return player;
}

// The state comes first, then one progress event on the player's own timer in place of a running
// clock. Progress grows as time runs out: 0.2 is used for a player who has just begun, 0.7 for one
// with little time.
void act(PlayerEntity& player, double progress) {
    player.setState(PlayerEntity::PLAY_ACTION_TIMEOUT_STATE);
    player.actionTimeoutTimer().emit(TimeoutEntity::TIMEOUT_PROGRESS, progress);
}

// Like sitDown, this returns only when the gift's icon is there or the wait has reached its limit.
// The life time of 4e9 lies beyond the server's time of 1e9, so the gift has not run out.
void giveGift(PlayerEntity& player) {
    TableGiftVO gift;
    gift.enable = true, gift.lifeTime = 4e9, gift.id = "lucky_pint";
    player.setGift(std::make_shared<const TableGiftVO>(gift));
    loop::Loop::current().runUntil([&] { return player.giftIcon() != nullptr; }, 5000);
}

// A card is named by its rank and suit, such as "As" or "Td", and this name is appended to the
// common prefix of the card textures.
Ref<gpu::Texture> face(std::string_view card) {
    return inject<AssetsProxy>()->getTextureWithPrefix(AssetID::CARD_FACE_TEXTURE_PREFIX, card);
}

// Whom the card on an empty chair suggests.
void meetFriend() {
    // The same uid "7" goes into both models, which ties the friend to his name and photo. The
    // invite service is told to update last, when both already know him.
    const auto user = std::make_shared<UserSNInfoVO>();
    user->uid = "7", user->first_name = "Charlotte";
    user->photo_medium_url = inject<UrlFactory>()->getAvatarImageUrl("face_paige");
    inject<UserSNInfoModel>()->addUser(user);
    inject<FriendsModel>()->addFriend("7", false);
    inject<InviteSNFriendToGameService>()->updateFakeUserParams();
}

// One seat after the other, each in its state.
struct Seats : display::Container {
    explicit Seats(const pictures::Setting& screen) : setting(screen) {}

    // Ten players and four empty chairs share one grid, filled in the order of the calls, so a new
    // line here moves all that follow it. The children are added before Container::init runs at
    // the end.
    void init() override {
        addChild(players);
        sit("waits for his turn", PEOPLE[1]);
        act(*sit("acts", PEOPLE[2])->model(), 0.2);
        act(*sit("has little time", PEOPLE[3])->model(), 0.7);
        sit("folded", PEOPLE[4])->fold();
        const auto allin = sit("all in", PEOPLE[5]);
        // The status is written into the model directly, so the view has to be told to read it
        // again.
        allin->model()->status = "allin";
        allin->refreshStatus();
        sit("won", PEOPLE[6])->winner();
        sit("sits out", PEOPLE[7])->sitout();
        giveGift(*sit("got a gift", PEOPLE[8])->model());
        smiling = sit("smiles", {"10", "Piper", "piper", 1250000});
        speaking = sit("speaks", {"11", "Grump", "grumpy", 700});
        // The smile and the message wait until this container is on the stage. Both views are
        // stored before the listener is added, so speak finds them set.
        addEventListener(display::ADDED_TO_STAGE, on(this, &Seats::speak));
        // The state serves twice, as the label under the chair and as the state that the seat is
        // put into.
        for (const std::string_view state : {SeatView::SIT_STATE, SeatView::INVITE_STATE, SeatView::RESERVED_STATE,
                                             SeatView::FAKE_FRIEND_INVITE_STATE}) {
            const auto seat = place(state);
            seat->setState(state);
            seat->setSitPos(scaleValue(-39), scaleValue(-39));
            seat->fakeFriendView()->setFbFriendDescription();
        }
        Container::init();
    }
    void speak() {
        smiling->showSmile("smile3");
        speaking->showChatMessage("What a <b>lucky</b> river card. I will have you next time!");
    }

    // Joins the three parts of a seated player: the entity from sitDown, the view that the manager
    // makes for it, and the next free place in the grid. The view is returned so that init can
    // change its state.
    Ref<PlayerView> sit(std::string_view what, const Person& person) {
        const auto view = players->add(sitDown(person));
        view->setSeat(place(what));
        view->stackCounterController().setPrecision(12);
        return view;
    }
    Ref<SeatView> place(std::string_view what) {
        const auto seat = make<SeatView>();
        // Five columns, with centres at 0.1, 0.3, 0.5, 0.7 and 0.9 of the width, and rows 0.32 of
        // the height apart. The eighth place has count 7: column 2 and row 1, so it stands at 0.5
        // of the width and 0.47 of the height. The division count / 5 must stay one of whole
        // numbers, or the rows would slope.
        setPosition(*seat, setting.width * (count % 5 * 2 + 1) / 10, setting.height * (0.15 + 0.32 * (count / 5)));
        seat->info.braceletPosition = BraceletPosition::POSITION_RIGHT;
        addChild(seat);
        const auto label = make<kit::Label>();
        label->setText(what);
        // The label is laid out now because the next line needs its width to centre it below the
        // seat.
        label->validate();
        setPosition(*label, seat->x() - label->width() / 2, seat->y() + scaleValue(86));
        addChild(label);
        ++count;
        return seat;
    }

    const pictures::Setting setting;
    const Ref<PlayerViewsManager> players = make<PlayerViewsManager>();
    Ref<PlayerView> smiling, speaking;
    int count = 0;
};

// Everything at its place from the layout.
struct FullTable : display::Container {
    // Builds the table from the bottom up: first the kind of table, then the table itself, the
    // views, the players, and at last the bets, cards and pots that rely on them.
    void init() override {
        ManagerVO kind;
        kind.id = "m1", kind.numSeats = 9;
        // The kind is registered before the table is made, as the table is given nothing but its
        // id "m1".
        inject<Managers>()->initialize({std::make_shared<const ManagerVO>(kind)}, inject<IDataModelReader>());
        table = make<TableEntity>("m1", nullptr, *inject<PokerModel>());

        felt->setTableEntity(table);
        felt->setY(scaleValue(10));
        seats->add(9);
        seats->inviteFriendState();
        dealer->setY(scaleValue(-193));
        // The order of this list is the order of drawing: the felt lies at the bottom and the
        // layer of the pots, which also takes the chips of the bets, at the top.
        for (const auto& child : std::initializer_list<Ref<display::DisplayObject>>{felt, dealer, seats, board, button,
                                                                                    players, pots->layer()})
            addChild(child);
        // Index 7 is left out, so seat 8 stays empty and shows its invitation, and Lena is not at
        // this table.
        for (int i = 0; i < 9; ++i)
            if (i != 7) seat(i);

        bet(2, 1200), bet(3, 600), bet(6, 25000), bet(9, 1200);
        players->getPlayerById("5")->fold();
        act(*players->getPlayerById("you")->model(), 0.3);
        button->setPlayer(players->getPlayerById("9"));
        board->start();
        // Flop and turn, with the river still to come. The ace of spades pairs with the ace of
        // hearts that seat gives to "you", which is the combination named below.
        board->showCardsOnTable({face("As"), face("Kh"), face("Td"), face("7c")});
        board->one()->showHighlight();
        // The pots are put into the table first, because the views are handed the whole table and
        // not the amounts.
        table->pots->setPots({{1, 12400, {}}, {2, 3150, {}}});
        pots->setPots(*table);
        pots->potsView()->winCombination()->setText("PAIR OF ACES");
        Container::init();
    }

    // Takes an index from 0, while seats count from 1. The view needs its seat before the cards
    // are laid, since their places come from the seat's info.
    void seat(int index) {
        const auto view = players->add(sitDown(PEOPLE[index], index + 1));
        view->setSeat(seats->getSeat(index + 1));
        view->stackCounterController().setPrecision(12);
        const SeatInfo& info = view->seat()->info;
        const bool isYou = index == 0;
        // Mirrors the cards of players whose bet text stands on the left: with -1 the first card
        // moves 17 to the left instead of the right, and both lean the other way.
        const double side = info.betTextPosition == BetView::LEFT ? -1 : 1;
        // The layout gives places on the table, so the view's own position is taken off to get a
        // place within the view. Angles come in degrees and are turned into radians: 12 becomes
        // about 0.21.
        const auto put = [&](const Ref<CardView>& card, double x, double y, double degrees) {
            setPosition(*card, x - view->x(), y - view->y());
            card->setRotation(degrees * std::numbers::pi / 180);
            card->setAlpha(1);
        };
        if (!isYou) {
            put(view->card1(), info.cardPosX + side * scaleValue(17), info.cardPosY + scaleValue(4), side * 12);
            return put(view->card2(), info.cardPosX, info.cardPosY, side * 5);
        }
        view->card1()->setFace(face("Ah")), view->card2()->setFace(face("Qh"));
        view->card1()->setRotationY(180), view->card2()->setRotationY(180);
        // Only "you" gets this far, as the others have returned with cards that were given no
        // face.
        players->playerYouView()->setChildIndexForPlayCard();
        put(view->card1(), info.cardForYouPosX, info.cardForYouPosY, 0);
        put(view->card2(), info.cardForYouPosX + scaleValue(30), info.cardForYouPosY + scaleValue(4), 12);
    }

    // The chips do not stay within the seat: they are moved to the layer of the pots and placed
    // there at the bet's own coordinates. The layout comes last, when the chips, the value and its
    // background are all set.
    void bet(int seatNumber, double amount) {
        const auto view = seats->getSeat(seatNumber)->bet;
        view->setView(inject<BetViewFactory>()->createChipsView(amount));
        setPosition(*view->view(), view->x(), view->y());
        pots->layer()->addChild(view->view());
        view->setValue(numberToSmartFormat(amount));
        view->showBG();
        view->layout();
    }

    // Empty until init, because it can be made only after its kind is registered. The views below
    // are made together with this object and partly ask the injector, so the game must be started
    // before.
    Ref<TableEntity> table;
    const Ref<TableBackgroundView> felt = make<TableBackgroundView>();
    const Ref<SeatViewsManager> seats = make<SeatViewsManager>();
    const Ref<PlayerViewsManager> players = make<PlayerViewsManager>();
    const Ref<PotViewsManager> pots = make<PotViewsManager>(make<display::Container>());
    const Ref<CardViewsManager> board = make<CardViewsManager>();
    const Ref<DealerView> dealer = make<DealerView>();
    const Ref<DealerButtonView> button =
        make<DealerButtonView>(inject<AssetsProxy>()->getTexture(AssetID::DEALER_BUTTON_TEXTURE));
};

// Takes the place of RateUsService in the injector and answers 1 whenever the current table is
// asked for.
struct GreenFelt : RateUsService {
    int getCurrentTable() override { return 1; }
};

// The game is started first, since the steps after it use its services. Friend and time must be
// ready before the seats are made, as their init can use both.
Ref<display::DisplayObject> drawSeats(const pictures::Setting& setting) {
    pictures::startGame(setting);
    meetFriend();
    inject<IServerTimeModel>()->setServerTime(1e9);
    Tracker::init([] { return std::string("game"); });
    return make<Seats>(setting);
}

Ref<display::DisplayObject> drawTable(const pictures::Setting& setting) {
    pictures::startGame(setting);
    // Mapped before the table is made, so that whatever asks for the service while it is built
    // gets this one.
    Injector::current()->map<RateUsService, GreenFelt>();
    inject<IServerTimeModel>()->setServerTime(1e9);
    const auto table = make<FullTable>();
    // FullTable lays out its parts around its own origin, with the dealer at a negative height, so
    // the whole of it is moved to the table's middle on the screen.
    const auto& middle = inject<IPositions>()->tableDisplayInfo;
    setPosition(*table, middle.x, middle.y);
    return table;
}

const pictures::Picture PLAYER{"player", drawSeats}, TABLE_PARTS{"table-parts", drawTable};

}  // namespace
