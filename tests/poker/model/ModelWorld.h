// The model's services on the jumping clock, and a diary of what they say.
#pragma once

#include "MemoryStorage.h"
#include "World.h"
#include "platform/base/Numbers.h"
#include "poker/core/Context.h"
#include "poker/core/FlashVars.h"
#include "poker/model/DataModel.h"
#include "poker/model/WireModel.h"
#include "poker/tracking/ITrackingService.h"
#include "poker/tracking/Tracker.h"

namespace poker {

// Serves as tracker and as event listener at once; tracked and heard are kept apart, so reading
// one leaves the other alone.
struct ModelDiary : ITracker {
    void track(const std::string& event, const std::string&, const std::optional<std::string>&, Value& params,
               const Value&) override {
        tracked += event + params.write() + "\n";
    }
    void onEvent(Event& event) {
        const std::string text = event.data.as<std::string>();
        heard += event.type;
        // An event without data leaves only its type. Data with no text is written as a number, so
        // false becomes "=0".
        if (!event.data.isEmpty()) heard += "=" + (text.empty() ? base::numberText(event.data.as<double>()) : text);
        heard += " ";
    }
    void onCount(double count) { heard += (std::isnan(count) ? "unset" : base::numberText(count)) + " "; }
    template <class... Names> void listen(const EventDispatcher& source, const Names&... names) {
        (source.addEventListener(names, on(this, &ModelDiary::onEvent)), ...);
    }
    // Hands the text over and leaves heard empty, so the next read starts afresh.
    std::string read() { return std::exchange(heard, {}); }
    std::string readTracked() { return std::exchange(tracked, {}); }
    std::string heard, tracked;
};

struct ModelWorld : World {
    // The context and the services come first, then wireModel, and the model is fetched only when
    // all of them are mapped.
    ModelWorld() {
        Context::begin(injector, bus);
        injector->map<FlashVars>(make<FlashVars>(Value::map({{"server_main", "http://poker.invalid/"}})));
        injector->map<IVeltoStorage, MemoryStorage>();
        injector->map<IServerTimeModel, ServerTimeModel>();
        injector->map<ITrackingService, TrackingService>();
        inject<ITrackingService>()->add(diary);
        Tracker::init([] { return "lobby"; });
        wireModel(*injector);
        model = inject<DataModel>();
    }
    // Tracker and Context are set through static calls and would outlast the fixture, so both are
    // cleared before the members go.
    ~ModelWorld() override {
        Tracker::init({});
        Context::begin(nullptr, nullptr);
    }

    static Value json(std::string_view text) { return Value::tryParse(text).value(); }

    // Created before the constructor's body runs, which already uses injector, bus and diary.
    Ref<Injector> injector = make<Injector>();
    Ref<EventDispatcher> bus = make<EventDispatcher>();
    Ref<ModelDiary> diary = make<ModelDiary>();
    Ref<DataModel> model;
};

}  // namespace poker
