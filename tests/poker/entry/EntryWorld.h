// The popups on the way to a seat, opened in earnest, at a table whose server writes down what it hears.
#pragma once

#include "platform/kit/Label.h"
#include "poker/entry/WireEntry.h"
#include "poker/popups/PopupParams.h"
#include "poker/tableview/TableScreenWorld.h"
#include "poker/tournaments/WireTournaments.h"

namespace poker {

struct EntryWorld : TableScreenWorld {
    // Where the popups send the player.
    struct Shell : Object {
        void enter() { heard += "enter "; }
        void buy(const std::string& reason) { heard += "buy " + reason; }
        std::string read() { return std::exchange(heard, {}); }
        std::string heard;
    };

    EntryWorld() {
        wireEntry(*injector);
        wireTournaments(*injector);
        addTexture(*inject<AssetsProxy>(), "popups/_stuff/style5/balance-plate", 328, 64, 0);
        stage->addChild(make<display::Container>());  // the game's root
    }
    template <class View> Ref<View> open(std::string_view type, const Any& params) {
        return std::dynamic_pointer_cast<View>(manager->openPopup(type, params)->mediator()->view());
    }
    // The texts of all visible labels with this look.
    std::string shown(std::string_view style) const {
        std::string texts;
        for (const auto& label : find<kit::Label>())
            if (label->visible() && label->parent()->visible() && std::ranges::count(label->styleNames(), style))
                texts += (texts.empty() ? "" : "|") + label->text();
        return texts;
    }

    const Ref<Shell> shell = make<Shell>();
    const Ref<PopupManager> manager = make<PopupManager>();  // the other one notes what these open
};

}  // namespace poker
