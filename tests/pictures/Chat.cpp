// The table's chat: on phones the large one, on tablets the small one in the action panel.
#include "Game.h"
#include "poker/panel/GameControlPanel.h"
#include "poker/panel/chat/ChatAndDealerViewForMobileResize.h"
#include "poker/panel/chat/ChatInPanel.h"
#include "poker/table/hand/TableLogEntity.h"

namespace {

using namespace poker;

void say(ChatWithDealerMediator& chat, const char* name, const char* message, bool isVip = false) {
    chat.add(std::make_shared<const ChatEntryVO>(ChatEntryVO{"7", name, message, isVip}));
}

Ref<display::DisplayObject> drawChat(const pictures::Setting& setting) {
    // Comes first, since the mediator and the panels are made for a running game.
    pictures::startGame(setting);
    const auto chat = make<ChatWithDealerMediator>();
    chat->setChatInputEnabled(true);
    // Three rounds of four entries and the ban entry make 13 lines. They mix short and long
    // messages, a VIP, and wins with and without cards.
    for (int i = 0; i < 3; ++i) {
        say(*chat, "Mila", "Good luck, everybody!");
        // The "<" is there on purpose: it must appear as text even where messages are laid out
        // with markup.
        say(*chat, "Rafael", "I <3 this river. You should have seen my face when the last queen came.", true);
        chat->add(std::make_shared<const PlayerWon>(
            PlayerWon{"Hannah", 12400, {"Qs", "Qh", "Qd", "Tc", "Th"}, "Full House"}));
        chat->add(std::make_shared<const PlayerWon>(PlayerWon{"Omar", 600, {}, {}}));
    }
    chat->add(BanChatEntryVO{});

    const auto root = make<display::Container>();
    root->addChild(make<GameControlPanel>());
    // A null result means that the small chat is not used here. The large one is then built only
    // when root reaches the stage, and the lambda holds chat so that the mediator lives until that
    // moment.
    if (const auto small = createChatInPanel(chat)) root->addChild(small);
    else root->once(display::ADDED_TO_STAGE, base::later([chat] { make<ChatAndDealerViewForMobileResize>(chat); }));
    return root;
}

const pictures::Picture CHAT{"chat", drawChat};

}  // namespace
