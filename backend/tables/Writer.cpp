/*
 * Translates what happens at one table into messages for the guests who have it open. Events of
 * the table arrive in the on...() methods, which build the message anew for each guest, since he
 * is called "you" in his own and may see only his own cards, and send it through tell(). open()
 * makes somebody a guest and tellState() gives him the whole picture; after that he follows the
 * single events. The number of the hand and the written profiles are kept between messages.
 */
#include "backend/tables/Writer.h"

#include "backend/Casino.h"
#include "backend/api/Profile.h"
#include "poker/server/protocol/Names.h"

namespace backend {

namespace {

namespace Action = poker::ZrIncomingAction;

// Indexed by the values of Act, and PHASES by those of Table::Phase: a change in one of these
// enums needs the same change here.
constexpr std::array MOVES{Action::FOLD, Action::CHECK, Action::CALL, Action::BET, Action::RAISE, Action::ALLIN};
constexpr std::array PHASES{poker::ZrRoomStates::WAIT, poker::ZrRoomStates::PLAY, poker::ZrRoomStates::SHOWDOWN};

std::string_view name(Act act) { return MOVES[static_cast<std::size_t>(act)]; }
std::string idFor(const std::string& guest, const std::string& player) { return player == guest ? "you" : player; }

Value cardList(std::span<const Card> cards) {
    Value list = Value::list();
    for (const Card card : cards) list.add(text(card));
    return list;
}

Value position(Table::Position position) {
    using enum Table::Position;
    switch (position) {
        case BUTTON: return poker::ZrPlayerPosition::BUTTON;
        case SMALL_BLIND: return poker::ZrPlayerPosition::SMALL_BLIND;
        case BIG_BLIND: return poker::ZrPlayerPosition::BIG_BLIND;
        case NONE: break;
    }
    // A seat without a position gets a null, not a missing key.
    return nullptr;
}

// Others see a reserved or broke player only as such; he himself is asked to buy chips.
std::string_view state(const Seat& seat, bool mayBuy) {  // he himself, at a table that sells chips
    namespace States = poker::ZrUserServerStates;
    switch (seat.state) {
        case Seat::State::RESERVED: return mayBuy ? States::BUYIN : States::RESERVE;
        // Whoever is away during a hand still counts as playing until it is over.
        case Seat::State::AWAY: return seat.inHand ? States::PLAY : States::SITOUT;
        case Seat::State::BROKE: return mayBuy ? States::REBUY : States::POOR;
        default: return seat.inHand ? States::PLAY : States::READY;
    }
}

}  // namespace

void Writer::open(const std::string& guest) {
    // The floor hears of him only when he is new here. Opening twice changes nothing, and his
    // first time is kept.
    if (guests_.try_emplace(guest, table_.now()).second) casino_.floor.come(guest, sender_);
}

// Undoes open(), and clears his entry in leaving_ too, so that nothing of this visit is left for
// the next.
void Writer::close(const std::string& guest) {
    casino_.floor.go(guest, sender_);
    guests_.erase(guest);
    leaving_.erase(guest);
}

void Writer::tell(const std::string& guest, const Value& action) const { casino_.links.send(guest, sender_, action); }

void Writer::tellError(const std::string& guest, int code) const {
    tell(guest, Value::map({{"a", Action::ERROR}, {"code", code}, {"reason", ""}, {"info", Value::map()}}));
}

// He has time for it as long as his seat waits for him.
void Writer::tellInfo(const std::string& guest, std::string_view action) const {
    // Only for a guest who has a seat here, as the seat is used without a test.
    const double left = table_.seatOf(guest)->until - table_.now();
    // Replaces the full times of the rules by what is left to him. info() builds a new Value each
    // time, so nobody else is affected.
    const Value info = this->info().set("reserve_timeout", left).set("poor_timeout", left);
    tell(guest, Value::map({{"a", action}, {"info", info}}));
}

void Writer::tellLeave(const std::string& guest) const {
    tell(guest, Value::map({{"a", Action::LEAVE}, {"player", player(guest, guest)}, {"reason", ""}}));
}

// Sends a fresh profile with additions. These are merged into this message only; player() writes
// the profile again without them when it is next needed.
void Writer::tellProfile(const Seat& seat, const Value& more) const {
    Value profile = publicProfile(casino_, casino_.accounts.get(seat.player));
    profiles_.erase(seat.player);  // it may have changed
    profile.merge(more);
    tellAll([&](const std::string& guest) {
        const Value player = Value::map({{"id", idFor(guest, seat.player)}, {"payload", profile.write()}});
        return Value::map({{"a", Action::PAYLOAD}, {"player", player}, {"sn", seat.number}, {"br", seat.stack}});
    });
}

// The additions are the same for every guest, so they must not hold anything that depends on who
// reads it.
void Writer::tellAbout(std::string_view action, const Seat& seat, std::initializer_list<base::Entry> more) const {
    tellAll([&](const std::string& guest) {
        Value message = Value::map({{"a", action}, {"player", player(seat.player, guest)}});
        message.merge(Value::map(more));
        return message;
    });
}

// Pieces

Value Writer::player(const std::string& id, const std::string& guest) const {
    // A new entry starts as an empty text, which means not written yet. The text is then reused
    // until onStart(), tellState() or tellProfile() throws it away, which spares writing it for
    // each guest and message.
    std::string& profile = profiles_[id];
    if (profile.empty()) profile = publicProfile(casino_, casino_.accounts.get(id)).write();
    return Value::map({{"id", idFor(guest, id)}, {"payload", profile}});
}

Value Writer::info() const {
    const TableRules& rules = table_.rules();
    return Value::map({{"type", "holdem"},
                       {"sb", rules.smallBlind},
                       {"bb", rules.bigBlind},
                       {"min_buyin", kind_.row["min_buyin"].asNumber().value_or(0)},
                       {"max_buyin", kind_.row["max_buyin"].asNumber().value_or(0)},
                       {"num_seats", rules.seats},
                       {"poor_timeout", rules.poorTime},
                       {"sitout_timeout", rules.sitOutTime},
                       {"action_timeout", rules.actionTime},
                       {"reserve_timeout", rules.reserveTime},
                       {"buyin_fixed_amount", rules.isTournament}});
}

// Calls make for each seat that is taken, in the order of the table; free ones are left out.
template <class Make> Value Writer::list(Make&& make) const {
    Value seats = Value::list();
    for (const Seat& seat : table_.seats())
        if (seat.state != Seat::State::FREE) seats.add(make(seat));
    return seats;
}

Value Writer::seat(const Seat& seat, const std::string& guest) const {
    return Value::map({{"player", player(seat.player, guest)},
                       {"sn", seat.number},
                       {"br", seat.stack},
                       {"state", state(seat, seat.player == guest && kind_.game == Kind::Game::CASH)},
                       {"pos", position(table_.position(seat))}});
}

// Adds to seat() what belongs to the hand. Others learn that a player has cards, but not which
// ones; onEnd() replaces the hole cards when they are shown.
Value Writer::seatInHand(const Seat& seat, const std::string& guest) const {
    const Hand::Player* hand = table_.inHand(seat);
    const bool hasCards = hand && !hand->folded, isOwn = seat.player == guest;
    Value result = this->seat(seat, guest);
    // Outside of play, and for whoever is not in the hand, the bet is 0.
    result.set("pp", hand && table_.phase() == Table::Phase::PLAY ? hand->bet : 0);
    result.set("has_cards", hasCards);
    result.set("hole", hasCards && isOwn ? cardList(hand->hole) : Value::list());
    return result;
}

Value Writer::ids(const std::vector<int>& seats, const std::string& guest) const {
    Value ids = Value::list();
    for (const int seat : seats) ids.add(idFor(guest, at(seat).player));
    return ids;
}

Value Writer::pot(const Pot& pot, std::size_t id, const std::string& guest) const {
    return Value::map({{"id", id}, {"pot_gross", pot.amount}, {"participants", ids(pot.seats, guest)}});
}

Value Writer::pots(const std::string& guest) const {
    Value pots = Value::list();
    if (table_.phase() == Table::Phase::PLAY)
        for (const Pot& one : table_.hand()->pots()) pots.add(pot(one, pots.size(), guest));
    return pots;
}

Value Writer::turn(const Turn& turn, const std::string& guest) const {
    const Seat& seat = at(turn.seat);
    Value acts = Value::list();
    for (const Choice& choice : turn.choices) {
        Value act = Value::map({{"act", name(choice.act)}});
        // A choice whose most is 0 is sent without amounts.
        if (choice.most) act.set("min_amount", choice.least).set("max_amount", choice.most);
        acts.add(act);
    }
    return Value::map({{"a", Action::ACT},
                       {"player", player(seat.player, guest)},
                       {"br", seat.stack},
                       {"time_to_act", std::max(0.0, std::round(turn.until - table_.now()))},
                       {"acts", acts}});
}

void Writer::tellState(const std::string& guest) const {
    // Who comes now shall read the profiles as they are at present.
    profiles_.clear();
    const Hand* hand = table_.hand();
    const auto& turn = table_.turn();
    const Value players = list([&](const Seat& seat) {
        Value result = seatInHand(seat, guest);
        if (seat.state == Seat::State::AWAY)
            result.set("state", poker::ZrUserServerStates::SITOUT)
                .set("sitout_timer", std::min(seat.until - table_.now(), table_.rules().sitOutTime));
        return result;
    });
    tell(guest, Value::map({{"a", Action::STATE},
                            {"gn", hand_},
                            {"state", PHASES[static_cast<std::size_t>(table_.phase())]},
                            {"info", info()},
                            {"board", hand ? cardList(hand->board()) : Value::list()},
                            {"pots", pots(guest)},
                            {"current_player", turn ? idFor(guest, at(turn->seat).player) : ""},
                            {"players", players}}));
    // The state names only who is to act. What he may do and how long he has comes in this second
    // message, which has to follow it.
    if (turn) tell(guest, this->turn(*turn, guest));
}

// Seats

void Writer::onReserved(const Seat& seat) {
    // A cash table tells all guests of a reserved seat, other tables only the one who has it, and
    // tournaments nobody.
    if (kind_.isTournament()) return;
    for (const auto& [guest, since] : guests_)
        if (guest == seat.player || kind_.game == Kind::Game::CASH)
            tell(guest, Value::map({{"a", Action::RESERVED}, {"sn", seat.number}}));
}

// From a cash table one may also stand up. Who has asked for both waits for the end of his seat first.
template <class Make> void Writer::tellGone(const Seat& seat, Make&& action) const {
    for (const auto& [guest, since] : guests_) {
        // If he leaves a table that sells no cash seats, the farewell alone goes to him; the other
        // guests hear of the seat in any case.
        const bool goesHome = guest == seat.player && isLeaving(guest);
        if (!goesHome || kind_.game == Kind::Game::CASH) tell(guest, action(guest));
        if (goesHome) tellLeave(guest);
    }
}

void Writer::onFreed(const Seat& seat) {
    tellGone(seat, [&](const std::string&) { return Value::map({{"a", Action::FREE}, {"sn", seat.number}}); });
}

void Writer::onStoodUp(const Seat& seat) {
    tellGone(seat, [&](const std::string& guest) {
        return Value::map({{"a", Action::STANDUP}, {"player", player(seat.player, guest)}, {"reason", ""}});
    });
}

void Writer::onSatIn(const Seat& seat) {
    tellAbout(Action::SITIN, seat, {{"sn", seat.number}, {"br", seat.stack}, {"info", info()}});
}

void Writer::onBlindsChanged() {
    tellAll([&](const std::string&) { return Value::map({{"a", Action::BLINDS_CHANGE}, {"info", info()}}); });
}

// The hand

void Writer::onStart() {
    // Drawn before anything is sent, since START carries it, and tellState() and onEnd() repeat it
    // for the same hand.
    hand_ = casino_.floor.nextHand();
    profiles_.clear();
    tellAll([&](const std::string& guest) {
        return Value::map({{"a", Action::START},
                           {"gn", hand_},
                           {"info", info()},
                           {"players", list([&](const Seat& seat) { return this->seat(seat, guest); })}});
    });
}

void Writer::onBlinds() {
    tellAll([&](const std::string& guest) {
        const auto blind = [&](const Move& post) {
            const Seat& seat = at(post.seat);
            return Value::map({{"player", player(seat.player, guest)}, {"blind", post.added}, {"br", seat.stack}});
        };
        const std::vector<Move>& posts = table_.hand()->blinds();
        Value big = Value::list();
        // The first post is the small blind and the rest are big ones. A single big blind is sent
        // as a plain map, any other number as a list: three posts give one small blind and a list
        // of two.
        for (std::size_t i = 1; i < posts.size(); ++i) big.add(blind(posts[i]));
        return Value::map({{"a", Action::BLINDS}, {"sb", blind(posts[0])}, {"bb", big.size() == 1 ? big[0] : big}});
    });
    // After the blinds each player who is a guest gets his own cards, one message for each card.
    // Players who do not have the table open are passed over.
    for (const Seat& seat : table_.seats())
        if (const Hand::Player* hand = table_.inHand(seat); hand && guests_.contains(seat.player))
            for (const Card card : hand->hole)
                tell(seat.player,
                     Value::map(
                         {{"a", Action::CARD}, {"player", player(seat.player, seat.player)}, {"card", text(card)}}));
}

void Writer::onTurn(const Turn& turn) {
    tellAll([&](const std::string& guest) { return this->turn(turn, guest); });
}

void Writer::onMove(const Move& move) {
    const Seat& seat = at(move.seat);
    // The bet is what this move has added, pp is his bet as the hand now has it, and br what is
    // left in front of him.
    tellAbout(name(move.act), seat,
              {{"bet", move.added}, {"pp", table_.hand()->player(move.seat)->bet}, {"br", seat.stack}});
}

void Writer::onStreet(std::span<const Card> cards) {
    // Counts the board with the new cards on it: 3 are the flop, 4 the turn and 5 the river.
    const std::size_t shown = table_.hand()->board().size();
    const std::string_view street = shown == 3 ? Action::FLOP : shown == 4 ? Action::TURN : Action::RIVER;
    tellAll([&](const std::string& guest) {
        return Value::map({{"a", street}, {"cards", cardList(cards)}, {"pots", pots(guest)}});
    });
}

// Builds on seatInHand(), but replaces the hole cards: here even the guest's own are sent only
// when they are shown to all.
void Writer::onEnd(const Hand::Result& result) {
    const CardSet board(table_.hand()->board());
    tellAll([&](const std::string& guest) {
        const Value players = list([&](const Seat& seat) {
            Value ending = seatInHand(seat, guest);
            const Hand::Player* hand = table_.inHand(seat);
            // Every player of the hand must have a stake in the result, folded ones too, because
            // what was returned to him is read below without a test.
            const auto stake = std::ranges::find(result.stakes, seat.number, &Stake::seat);
            const bool shows = result.shown && hand && !hand->folded;
            const int handId = shows ? stake->value.id() : 0;
            ending.set("hole", shows ? cardList(hand->hole) : Value::list());
            // The best five are taken from the board and his two cards together.
            ending.set("made_hand", shows ? cardList(bestFive(board | CardSet(hand->hole))) : Value::list());
            ending.set("hand_id", handId).set("hand_strength", handId);
            ending.set("mr", hand ? stake->returned : 0);
            return ending;
        });
        Value pots = Value::list();
        for (const Pot& one : result.pots)
            pots.add(pot(one, pots.size(), guest)
                         .set("winners", ids(one.winners, guest))
                         .set("gain", one.gain)
                         .set("pot_net", one.amount));
        return Value::map({{"a", Action::END},
                           {"gn", hand_},
                           {"info", info()},
                           {"board", cardList(table_.hand()->board())},
                           {"players", players},
                           {"pots", pots}});
    });
}

}  // namespace backend
