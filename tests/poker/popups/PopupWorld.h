// The popups of any room on a stage, with a server that writes down what it hears.
#pragma once

#include "GameWorld.h"
#include "MemoryStorage.h"
#include "poker/core/WireCore.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/view/BasePopupView.h"
#include "poker/server/ServerWorld.h"
#include "poker/table/WireTable.h"
#include "poker/tracking/ITrackingService.h"
#include "poker/tracking/Tracker.h"
#include "poker/tracking/WireTracking.h"

namespace poker {

struct PopupWorld : GameWorld {
    // Writes down what opens and why.
    struct Popups : PopupManager {
        Ref<Popup> openPopup(std::string_view type, const Any& params) override {
            opened += std::string(type) + " ";
            last = params;
            return nullptr;
        }
        std::string opened;
        Any last;
    };
    // The events with their parameters.
    struct Events : ITracker {
        void track(const std::string& event, const std::string&, const std::optional<std::string>&, Value& params,
                   const Value&) override {
            lines += event + params.write() + "\n";
        }
        std::string read() { return std::exchange(lines, {}); }
        std::string lines;
    };

    explicit PopupWorld(std::string_view locale = "en") : GameWorld(locale) {
        wireCore(*injector, make<FlashVars>(Value::map({{"server_main", "http://poker.invalid/"}})));
        injector->map<IVeltoStorage, MemoryStorage>();
        injector->map<ISoundManager>(sounds);
        wireTracking(*injector);
        wireModel(*injector);
        wireServer(*injector, Value::map());
        wireTable(*injector);
        injector->map<PopupManager>(popups);
        inject<ITrackingService>()->add(events);
        Tracker::init([] { return "lobby"; });
        net::serve("poker.invalid", server);
        model = inject<DataModel>();
        inject<IServerTimeModel>()->setServerTime(1000);
    }
    ~PopupWorld() override { Tracker::init({}); }

    // A popup that has arrived.
    template <class Mediator, class... Args> Ref<Mediator> open(const Args&... args) {
        const auto mediator = make<Mediator>(args...);
        opened.push_back(mediator);
        closings->listen(*mediator, {PopupMediator::HIDE_VIEW});
        stage->addChild(mediator->view());
        advance(20);
        std::dynamic_pointer_cast<BasePopupView>(mediator->view())->completeInitialization();
        advance(20);
        return mediator;
    }
    static bool isSeen(const display::DisplayObject* object) {
        while (object && object->visible()) object = object->parent();
        return !object;
    }
    // What can be read on the stage.
    std::string texts() const {
        std::string all = "|";
        for (const auto& label : find<kit::Label>())
            if (!label->text().empty() && isSeen(label.get())) all += label->text() + "|";
        return all;
    }
    // By its text or its look; none when it is hidden.
    Ref<MButton> button(std::string_view name) const {
        for (const auto& button : find<MButton>())
            if ((button->label() == name || std::ranges::count(button->styleNames(), name)) && isSeen(button.get()))
                return button;
        return nullptr;
    }

    std::vector<Ref<PopupMediator>> opened;
    Ref<::Diary> closings = make<::Diary>();
    Ref<Popups> popups = make<Popups>();
    Ref<Events> events = make<Events>();
    Ref<HttpServer> server = make<HttpServer>();
    Ref<DataModel> model;
};

}  // namespace poker
