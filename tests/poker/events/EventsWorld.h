// An event of the day with its popups, and pictures that come at once unless the test holds them back.
#pragma once

#include "SlowLoader.h"
#include "poker/core/Context.h"
#include "poker/core/GlobalEvents.h"
#include "poker/events/IDailyEventsSystem.h"
#include "poker/popups/PopupWorld.h"

namespace poker {

struct EventsWorld : PopupWorld {
    struct Pictures : SlowLoader {
        void loadImage(std::string_view url, const Handler& picture) override {
            names.emplace(url.substr(url.rfind('/') + 1));
            isSlow ? SlowLoader::loadImage(url, picture) : picture(std::make_shared<gpu::Bitmap>(1, 1));
        }
        std::set<std::string> names;
        bool isSlow = false;
    };

    EventsWorld() {
        injector->map<ICoreLoaderFacade>(pictures);
        system = inject<IDailyEventsSystem>();
    }
    // As the server sends it; what is given stands over what every event has.
    void send(const char* changes, double seconds = 3600) {
        Value event = *Value::tryParse(R"({"id":"1","name":"spring","image_id":"spring_1","isEnabled":true})");
        event.set("date_to", inject<IServerTimeModel>()->getServerTime() + seconds);
        event.merge(*Value::tryParse(changes));
        model->dailyEventVO = parseDailyEvent(event);
    }
    void begin(const char* changes, double seconds = 3600) {
        send(changes, seconds);
        system->initialize();
        advance(150);
    }
    void press(std::string_view name) {
        const auto found = button(name);
        ASSERT_TRUE(found) << name;
        found->trigger();
        advance(100);
    }
    std::string closed() { return diary->read(); }
    Value flag(std::string_view key) const { return inject<FlashParamsService>()->flag(key); }

    const DailyEventPopupParamsVO params{"btn_click_game_event"};
    const Ref<Pictures> pictures = make<Pictures>();
    Ref<IDailyEventsSystem> system;
};

}  // namespace poker
