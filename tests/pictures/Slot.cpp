// The slot machine: at rest, in the moments of a spin, after a win, and without spins; its pay table.
#include "PopupPages.h"
#include "platform/display/Screen.h"
#include "platform/net/Server.h"
#include "poker/minigames/slot/SlotMediator.h"
#include "poker/minigames/slot/SlotPaytablePopup.h"

namespace {

using namespace poker;

// Whatever the player bets, a spin has the same outcome: 25000 chips, with a 4 in the middle of
// all three reels. Other requests get a bare success.
struct Machine : net::Server {
    void request(const net::HttpRequest& request, const Ref<Promise<net::HttpAnswer>>& answer) override {
        const bool isSpin = request.path == "/slot/spin";
        answer->complete({200, isSpin ? R"({"success":true,"response":{"changed":{"spins":4,"free_spins":5},"result":[
            {"payout":25000,"reels":[[0,4,1],[3,4,2],[1,4,0]],"paylines":[]}]}})"
                                      : R"({"success":true})"});
    }
    void connected(int, const Ref<net::Peer>&) override {}
};

void prepare(const pictures::Setting& setting) {
    // The jackpot goes in through the hook because the login data are processed before
    // startWithCatalogue returns.
    pictures::startWithCatalogue(setting, [](Value& login) {
        const Value payload = Value::map(
            {{"first_name", "Maximiliane Schmidt"}, {"photo", inject<UrlFactory>()->getAvatarImageUrl("face_lilly")}});
        const Value winner = Value::map({{"id", "7"}, {"amount", 1172800}, {"payload", payload}});
        login.set(
            "jackpot",
            Value::map(
                {{"type", "slot"}, {"resetDate", 0}, {"initValue", 1048000}, {"increment", 2}, {"winner", winner}}));
    });
    // Comes after startWithCatalogue, which serves its own stub under the same host.
    net::serve("poker.invalid", make<Machine>());
}

// One page for each moment: so many milliseconds after the button was pressed. 0: not yet.
Ref<display::DisplayObject> drawSpins(const pictures::Setting& setting, const std::vector<double>& moments) {
    // The loop is advanced by the first span here; the second is the time that is expected to pass
    // before the picture is taken.
    constexpr double LONGEST = 8000, DRAWN_AFTER = 500;
    prepare(setting);
    std::vector<Ref<PopupMediator>> popups;
    for (const double moment : moments) {
        popups.push_back(make<SlotMediator>());
        const auto view = std::static_pointer_cast<SlotView>(popups.back()->view());
        // The button is pressed late enough for the wanted moment to fall at 8500: a moment of
        // 2500 presses at 6000, one of 400 at 8100, which is after the advance below has ended. A
        // moment above 8500 would give a negative delay.
        if (moment > 0)
            loop::after(LONGEST + DRAWN_AFTER - moment, base::later([view] { view->spinBtn()->trigger(); }));
    }
    const auto pages = pictures::pagesOf(setting, popups);
    // The pages are put on the stage before time moves, so that the popups run through it as they
    // would on screen.
    display::Screen::current().stage()->addChild(pages);
    loop::Loop::current().advance(LONGEST);
    return pages;
}

Ref<display::DisplayObject> drawSlot(const pictures::Setting& setting) {
    return drawSpins(setting, {0, 400, 2500, 4200});
}

Ref<display::DisplayObject> drawWin(const pictures::Setting& setting) {
    // Pressed at 2500 and at 500, so both spins begin well within the advance.
    const auto pages = drawSpins(setting, {6000, 8000});
    // The view's parent is its page, and the first page stands at y 0, so the hint is shown on the
    // second alone.
    for (const auto& object : std::static_pointer_cast<display::Container>(pages)->descendants())
        if (const auto view = std::dynamic_pointer_cast<SlotView>(object); view && view->parent()->y() > 0)
            view->showHint();
    return pages;
}

Ref<display::DisplayObject> drawPaytable(const pictures::Setting& setting) {
    prepare(setting);
    // Made before there is an event in the model, for the plain pay table. The other two popups
    // are made after the event is set and its system initialized, so the order of these lines
    // decides what they show.
    const auto plain = make<SlotPaytableMediator>();
    auto event = std::make_shared<SlotEventVO>();
    event->dateTo = 9e9;
    inject<DataModel>()->slotEventVO = event;
    inject<ISlotEventsSystem>()->initialize();
    return pictures::pagesOf(setting, {plain, make<SlotPaytableMediator>(), make<SlotMediator>()});
}

const pictures::Picture SLOT{"slot", drawSlot}, WIN{"slot-win", drawWin}, PAYTABLE{"slot-paytable", drawPaytable};

}  // namespace
