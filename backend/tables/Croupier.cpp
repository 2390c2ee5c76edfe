/*
 * Runs one table between its people and the clock. A command or a timer first calls advance(),
 * which brings the table and its computer players up to the present, then does its work and ends
 * in finish(), which settles, and either closes a table without persons or sets the timer for the
 * next moment. What happens in the play comes back through the listener methods, such as
 * onStoodUp() and onEnd(). Table time is in seconds, the loop's in milliseconds.
 */
#include "backend/tables/Croupier.h"

#include "backend/Casino.h"
#include "backend/accounts/People.h"
#include "backend/api/Progress.h"
#include "platform/base/Texts.h"
#include "poker/server/protocol/Names.h"

namespace backend {

namespace {

constexpr double QUESTION_MS = 30000;
constexpr int MOST_UNANSWERED = 3;
constexpr std::size_t LONGEST_CHAT = 200;

}  // namespace

struct Croupier::Verb {
    void (Croupier::*run)(const std::string&, const Command&);
    bool isForWatchers = false;
};

// The flag marks what a guest without a seat may send too; the other verbs need a seat.
const std::map<std::string_view, Croupier::Verb> Croupier::VERBS{
    {"state", {&Croupier::state, true}},
    {"leave", {&Croupier::leave, true}},
    {"pong", {&Croupier::pong, true}},
    {"reserve", {&Croupier::reserve, true}},
    {"jumpin", {&Croupier::jumpIn, true}},
    {"buyin", {&Croupier::buyIn}},
    {"rebuy", {&Croupier::buyAgain}},
    {"cancel", {&Croupier::cancel}},
    {"standup", {&Croupier::standUp}},
    {"sitout", {&Croupier::sitOut}},
    {"back", {&Croupier::back}},
    {"chat", {&Croupier::chat}},
    {"fold", {&Croupier::fold}},
    {"check", {&Croupier::move<Act::CHECK>}},
    {"call", {&Croupier::move<Act::CALL>}},
    {"bet", {&Croupier::move<Act::BET>}},
    {"raise", {&Croupier::move<Act::RAISE>}},
    {"allin", {&Croupier::move<Act::ALLIN>}},
};

Croupier::Croupier(Casino& casino, const Kind& kind, std::string id)
    : id(std::move(id)),
      kind(kind),
      casino_(casino),
      table_(kind.rules, casino.chance),
      writer_(casino, kind, table_, this->id),
      computers_(table_, casino.chance, casino.settings.number("computer_players.speed")) {}

Croupier::~Croupier() {
    timer_.cancel();
    question_.cancel();
}

// Not a task for the constructor: advance() hands this table to Floor::touch(), which keeps a
// reference to it, and asks the virtual nextArrival().
void Croupier::init() {
    // The order counts: the writer tells a guest that he stood up, and only then onStoodUp takes him off its list.
    table_.add(writer_);
    table_.add(*this);
    table_.add(computers_);
    question_ = loop::every(QUESTION_MS, on(this, &Croupier::askWatchers));
    advance();
}

// A reserved seat counts only once the book holds chips for it at this table.
bool Croupier::isPlaying(const std::string& player) const {
    const Seat* seat = table_.seatOf(player);
    return seat && (seat->state != Seat::State::RESERVED || casino_.book.in({player, id}));
}

// Time

void Croupier::advance(double time) {
    // Must come before any change, for the floor notes here who the guests were in case the act
    // fails.
    casino_.floor.touch(*this);
    // The latest of the three wins, so the table's clock does not run backwards, and the default 0
    // simply means now.
    computers_.advance(std::max({time, loop::now() / 1000, table_.now()}));
    if (nextArrival() <= table_.now()) arrive();
}

void Croupier::onTime() {
    // finish() may close the table and drop the floor's reference while this method still runs.
    const Ref<Object> kept = shared_from_this();
    timer_ = loop::after(1000, on(this, &Croupier::onTime));  // should this turn not even begin, the table goes on
    casino_.act([&] {
        advance(due_);
        finish();
    });
}

// The cards serve once: as soon as some are read, the setting is overwritten with an empty list.
// Names that are no card are skipped.
std::vector<Card> Croupier::takeCards() {
    std::vector<Card> cards;
    for (const Value& name : casino_.settings["table.cards"].items())
        if (const auto card = cardOf(name.asText() ? *name.asText() : "")) cards.push_back(*card);
    if (!cards.empty()) casino_.settings.merge(Value::map({{"table", Value::map({{"cards", Value::list()}})}}));
    return cards;
}

void Croupier::finish() {
    settle();
    // During a hand the setting is left alone, so its cards wait for the next deck.
    if (const std::vector<Card> cards = table_.hand() ? std::vector<Card>() : takeCards(); !cards.empty())
        table_.setNextCards(cards);
    timer_.cancel();
    // After close() the table may live only through a caller's reference, so nothing may follow
    // and no timer is set.
    if (!persons()) return casino_.floor.close(*this);
    due_ = std::min({table_.nextMoment(), computers_.nextMoment(), nextArrival()});
    // With due_ at 120.5 s and the loop at 118000 ms the timer runs 2500 ms. NEVER sets none: then
    // only a command or askWatchers() moves the table on.
    if (due_ != Seat::NEVER) timer_ = loop::after(due_ * 1000 - loop::now(), on(this, &Croupier::onTime));
}

// Guests

void Croupier::command(const std::string& person, const Command& command) {
    const auto verb = VERBS.find(command.verb);
    const bool isGuest = guests().contains(person);
    // Unknown verbs, strangers and guests who ask for a seated player's verb are dropped without
    // an answer.
    if (verb == VERBS.end() || !(table_.seatOf(person) || (isGuest && verb->second.isForWatchers))) return;
    advance();
    (this->*verb->second.run)(person, command);
    finish();
}

void Croupier::welcome(const std::string& person, const Command& command) {
    writer_.close(person);  // he hears nothing before he knows the table
    seat(person, command);
    finish();
}

void Croupier::watch(const std::string& guest) {
    advance();
    writer_.open(guest);
    // An empty line gives a command without verb or numbers, and state() does not look at it.
    state(guest, Command(""));
    finish();
}

void Croupier::state(const std::string& person, const Command&) {
    writer_.tellState(person);
    remind(person);
}

void Croupier::lose(const std::string& person) {
    // Whoever has a seat stays a guest when his link goes; onStoodUp() closes him once the seat is
    // given up.
    if (table_.seatOf(person) || !guests().contains(person)) return;
    advance();
    writer_.close(person);
    finish();
}

void Croupier::askWatchers() {
    const Ref<Object> kept = shared_from_this();
    casino_.act([&] {
        advance();
        // Goes through a copy, because leave() takes guests off the list.
        for (const auto& [guest, since] : std::map(guests())) {
            if (table_.seatOf(guest)) continue;
            // The counts 0, 1 and 2 each bring a ping, and the fourth round sends him away, 90
            // seconds after the first ping. A pong erases the count.
            if (unanswered_[guest]++ < MOST_UNANSWERED)
                writer_.tell(guest, Value::map({{"a", poker::ZrIncomingAction::PING}}));
            else leave(guest);
        }
        finish();
    });
}

void Croupier::leave(const std::string& person) {
    if (table_.seatOf(person)) {
        // Set before he stands up, so that onStoodUp() closes his link to the table even if the
        // seat comes free only later.
        writer_.setLeaving(person);
        standUp(person);
        if (table_.seatOf(person)) return;  // all in: he goes when the hand is over
    } else writer_.tellLeave(person);
    writer_.close(person);
    unanswered_.erase(person);
}

void Croupier::onStoodUp(const Seat& seat) {
    if (!isPerson(seat.player)) casino_.regulars->standUp(seat.player);
    computers_.remove(seat.player);
    // Who is online and only stood up stays on as a watcher.
    if (!casino_.links.isOnline(seat.player) || writer_.isLeaving(seat.player)) writer_.close(seat.player);
}

void Croupier::cancel(const std::string& person, const Command&) {
    // Gives back a mere reservation. Once his chips are here, he has to stand up instead.
    if (!isPlaying(person)) standUp(person);
}

void Croupier::addComputer(const std::string& player) {
    casino_.regulars->sitDown(player, id);
    Temper temper = temperOf(casino_, casino_.accounts.get(player));
    temper.skill = kind.skill;
    computers_.add(player, temper);
}

// Play

void Croupier::onMove(const Move& move) {
    // Collected by seat from onStart() on, for creditHand() at the end of the hand.
    if (move.act == Act::ALLIN) allIn_.insert(move.seat);
}

void Croupier::onEnd(const Hand::Result& result) {
    creditHand(casino_, kind, table_, result, allIn_, writer_.hand());
    for (const Seat& seat : table_.seats())
        if (seat.inHand) casino_.regulars->playHand(seat.player);
}

void Croupier::showProfile(const std::string& player, const Value& more) const {
    if (const Seat* seat = table_.seatOf(player)) writer_.tellProfile(*seat, more);
}

void Croupier::fold(const std::string& person, const Command&) {
    if (table_.isTurnOf(person)) table_.act(Act::FOLD);
}

template <Act act> void Croupier::move(const std::string& person, const Command& command) {
    const bool needsChips = act == Act::BET || act == Act::RAISE;
    // A bet or raise without a readable amount is ignored, and the turn stays his. The other acts
    // pass 0 when no chips were named.
    if (table_.isTurnOf(person) && (command.chips || !needsChips)) table_.act(act, command.chips.value_or(0));
}

void Croupier::chat(const std::string& person, const Command& command) {
    // Starting at -1 lets a first line through even at table time 0. After that, lines less than a
    // second apart are dropped.
    double& last = lastChat_.try_emplace(person, -1).first->second;
    if (table_.now() - last < 1) return;
    last = table_.now();
    std::string line;
    // Drops control characters. The cast keeps the bytes of UTF-8 letters, which would be negative
    // where char is signed.
    for (const char letter : command.text)
        if (static_cast<unsigned char>(letter) >= ' ' && letter != 127) line += letter;
    const bool isBanned = casino_.accounts.get(person).number("banChatTime") > static_cast<double>(casino_.time());
    if (!isBanned) line = base::utf16Cut(line, LONGEST_CHAT);
    // A banned person gets his own line back, but nobody else does, and hear() is not called.
    if (isBanned) return writer_.tell(person, spoken(person, line, person));
    say(person, line);
    hear();
}

Value Croupier::spoken(const std::string& player, const std::string& line, const std::string& guest) const {
    return Value::map({{"a", poker::ZrIncomingAction::CHAT}, {"player", writer_.player(player, guest)}, {"msg", line}});
}

void Croupier::say(const std::string& player, const std::string& line) const {
    writer_.tellAll([&](const std::string& guest) { return spoken(player, line, guest); });
}

}  // namespace backend
