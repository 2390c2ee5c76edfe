/*
 * Checks the ground the rest of the game stands on: models that hold back their events, settings
 * with placeholders, and a restart that replaces the services and the event bus. The tests share
 * nothing but a loop whose clock they move by hand, and the restart test also ends that loop to
 * see what is released last.
 */
#include "World.h"
#include "poker/core/BaseModel.h"
#include "poker/core/Context.h"
#include "poker/core/FlashVars.h"
#include "poker/core/GlobalEvents.h"

namespace poker::coreTest {
namespace {

struct Listener : Object {
    void hear(Any data) { heard.push_back(data.as<int>()); }
    std::vector<int> heard;
};

using CoreTest = World;

TEST_F(CoreTest, AFrozenModelTellsEachNameOnceWithItsLastData) {
    const auto model = make<BaseModel>();
    const auto listener = make<Listener>();
    model->addEventListener("chipsUpdated", on(listener.get(), &Listener::hear));
    model->freezeDispatch();
    // Freezing does not count its calls: one unfreezeDispatch() ends two freezes.
    model->freezeDispatch();
    model->dispatchProperty("chipsUpdated", 100);
    model->dispatchProperty("chipsUpdated", 200);
    EXPECT_TRUE(listener->heard.empty());
    model->unfreezeDispatch();
    model->dispatchProperty("chipsUpdated", 200);
    // The first 200 is the last value from the frozen time, told at unfreezing, while 100 is lost.
    // The second comes from the later call, so an unchanged value is told again.
    EXPECT_EQ(listener->heard, (std::vector{200, 200}));
    EXPECT_THROW(model->emit("chipsUpdated"), std::logic_error);
}

TEST_F(CoreTest, SettingsAndCdnBaseComeInEitherOrder) {
    const Value defaults = Value::map({{"a", "{cdn}/a"}, {"port", 1}}), settings = Value::map({{"b", "{cdn}/{cdn}"}});
    for (const bool settingsFirst : {true, false}) {
        FlashVars bag(defaults, Value::map({{"port", "2"}}));
        if (settingsFirst) bag.merge(settings);
        bag.setCdnBase("http://127.0.0.1:8080/cdn");
        if (!settingsFirst) bag.merge(settings);
        EXPECT_EQ(bag.text("a"), "http://127.0.0.1:8080/cdn/a");
        // Only the first placeholder in a text is replaced, in whichever order base and settings
        // come.
        EXPECT_EQ(bag.text("b"), "http://127.0.0.1:8080/cdn/{cdn}");
        EXPECT_EQ(bag.number("port", 0), 2);
    }
    // The bag fills in its own values and leaves the map it was made from as it was.
    EXPECT_EQ(defaults["a"], Value("{cdn}/a"));
}

TEST_F(CoreTest, OnlyTrueIsTrue) {
    const FlashVars bag(Value::map({{"flag", true}, {"text", "true"}, {"loud", "TRUE"}, {"one", 1}, {"digit", "1"}}));
    EXPECT_TRUE(bag.getBoolean("flag") && bag.getBoolean("text"));
    for (const char* key : {"loud", "one", "digit", "missing"}) EXPECT_FALSE(bag.getBoolean(key)) << key;
}

struct Service : Object {
    // Adds one for each service that ends. Asking for the time needs a living loop, so services
    // must be released before the loop is gone.
    ~Service() override { ended += loop::now() >= 0; }  // may still ask for the time
    inline static int ended = 0;
};

TEST_F(CoreTest, ARestartBringsNewServicesAndANewBus) {
    const auto start = [] {
        const auto injector = make<Injector>();
        injector->map<Service>();
        Context::begin(injector, make<EventDispatcher>());
    };
    Service::ended = 0;
    start();
    const auto listener = make<Listener>();
    Context::eventDispatcher().addEventListener(GlobalEvents::SHOW_POPUP, on(listener.get(), &Listener::hear));
    const Service* before = inject<Service>().get();
    start();
    EXPECT_EQ(Service::ended, 0);  // whoever asked for the restart may still be at work
    EXPECT_NE(inject<Service>().get(), before);
    Context::eventDispatcher().emit(GlobalEvents::SHOW_POPUP);
    EXPECT_TRUE(listener->heard.empty());
    // The old services go in a later turn of the loop, not inside the restart.
    advance(20);
    EXPECT_EQ(Service::ended, 1);
    // Ending the loop releases the current services too, which makes two.
    clock = nullptr;  // the program ends
    EXPECT_EQ(Service::ended, 2);
    // 6 is 4 + 2, so it holds 2 and 6 but not 1. It does not hold 7 either, since all bits asked
    // for must be set.
    EXPECT_TRUE(hasFlag(6, 2) && hasFlag(6, 6) && !hasFlag(6, 1) && !hasFlag(6, 7));
}

}  // namespace
}  // namespace poker::coreTest
