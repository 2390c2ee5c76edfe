/*
 * Checks that events, signals and promises keep their promises while listeners remove each other,
 * throw or die. Listeners write what they hear into a list of strings, and the tests compare that
 * list, so order and number of calls count as much as the values. Handlers are made with on() from
 * a receiver and a method; two made from the same pair are equal, which is how one is found again
 * for removal. No loop is needed, since everything here is delivered during the call that raises
 * it.
 */
#include "platform/base/EventDispatcher.h"
#include "platform/base/Listening.h"
#include "platform/base/Log.h"
#include "platform/base/Promise.h"
#include "platform/base/Signal.h"

namespace {

struct Listener : Object {
    std::vector<std::string> heard;
    void hear(Event& event, double data) { heard.push_back(event.type + std::to_string(int(data))); }
    void hearNothing() { heard.emplace_back("called"); }
    void settled(Ref<Promise<int>> promise) { heard.push_back(std::to_string(promise->result())); }
};

// A listener that changes the list it is being called from and then lets go of the dispatcher.
struct Spoiler : Listener {
    Ref<EventDispatcher> source;
    Ref<Listener> leaves, joins;
    void spoil() {
        source->removeEventListener("x", on(leaves.get(), &Listener::hear));
        source->addEventListener("x", on(joins.get(), &Listener::hear));
        // This drops the last owner of the dispatcher while its emit is still running, so emit has
        // to keep what it works on alive by itself.
        source = nullptr;
    }
};

TEST(Events, SurviveWhatTheirListenersDo) {
    const auto a = make<Spoiler>(), b = make<Spoiler>();
    const auto c = make<Listener>(), d = make<Listener>();
    a->source = make<EventDispatcher>(), a->leaves = b, a->joins = d;
    // A plain reference, not a second Ref, so that a stays the sole owner and spoil really gives
    // the dispatcher up.
    EventDispatcher& source = *a->source;
    source.addEventListener("x", on(a.get(), &Spoiler::spoil));
    // b is a Spoiler, but spoil removes a handler made from a Listener pointer. Naming the type
    // here makes the two handlers equal.
    source.addEventListener("x", on<Listener>(b.get(), &Listener::hear));
    source.addEventListener("x", on(c.get(), &Listener::hear));
    source.emit("x", 7);
    // One event, three rules: c, registered after the spoiler, is still called; b, removed before
    // its turn, is not; d, added on the way, has to wait for the next event.
    EXPECT_EQ(c->heard, std::vector<std::string>{"x7"});
    EXPECT_TRUE(b->heard.empty());
    EXPECT_TRUE(d->heard.empty());
}

TEST(Events, AFailureSilencesNobodyAndReachesTheCaller) {
    struct Failing : Listener {
        void fail(std::string text) { throw std::runtime_error(text); }
    };
    const auto failing = make<Failing>();
    const Signal<int> signal;
    // The value given to with() takes the place of the dispatched one: fail receives the text
    // "first", not the int 1.
    signal.add(on(failing.get(), &Failing::fail).with("first"));
    signal.add(on<Listener>(failing.get(), &Listener::hearNothing));
    const auto other = make<Failing>();
    signal.add(on(other.get(), &Failing::fail).with("second"));
    std::string log;
    // The sink is global and holds a reference to the local log, so it has to be reset before the
    // test ends.
    base::setLogSink([&](auto, auto, std::string_view line) { log += line; });
    try {
        signal.dispatch(1);
        ADD_FAILURE() << "Nobody heard of it.";
    } catch (const std::runtime_error& error) {
        // The caller gets the first exception, but only after the remaining handlers have run. The
        // second one can no longer be thrown and ends up in the log.
        EXPECT_STREQ(error.what(), "first");
    }
    base::setLogSink(nullptr);
    EXPECT_EQ(failing->heard, std::vector<std::string>{"called"});
    EXPECT_NE(log.find("std::runtime_error second"), std::string::npos) << log;
}

TEST(Events, EqualHandlersCountOnceAndDieWithTheirReceiver) {
    const auto source = make<EventDispatcher>();
    auto listener = make<Listener>();
    // Adding the same handler twice leaves one entry. The first emit therefore gives "called" and
    // "x5", the second just "called", because once() has used up its handler.
    for (int i = 0; i < 2; ++i) source->addEventListener("x", on(listener.get(), &Listener::hearNothing));
    source->once("x", on(listener.get(), &Listener::hear).with(5));
    source->emit("x");
    source->emit("x");
    EXPECT_EQ(listener->heard, (std::vector<std::string>{"called", "x5", "called"}));
    // After release() the handlers are gone without being removed by hand, although the Ref still
    // holds the object and its list can be read.
    listener->release();
    EXPECT_FALSE(source->hasEventListener("x"));
    source->emit("x");
    EXPECT_EQ(listener->heard.size(), 3u);
}

TEST(Events, WhoFollowsAnotherSourceHearsOnlyThatOne) {
    const auto first = make<EventDispatcher>(), second = make<EventDispatcher>();
    const auto listener = make<Listener>();
    Listening heard;
    const std::vector<Listening::To> both{{"x", on(listener.get(), &Listener::hear)},
                                          {"y", on(listener.get(), &Listener::hear)}};
    // The number rises with each dispatch, so it tells the source: raise(1) sends x1 and y2 from
    // first, x3 and y4 from second. raise(5) sends 5 and 6 from first, 7 and 8 from second.
    const auto raise = [&](double data) {
        for (const auto& source : {first, second})
            for (const char* event : {"x", "y"}) source->dispatchEventWith(event, false, data++);
    };
    heard.follow(first, both);
    raise(1);
    heard.follow(second, both);
    raise(5);
    // A null source ends the following, so 9 to 12 reach nobody.
    heard.follow(nullptr, both);
    raise(9);
    EXPECT_EQ(listener->heard, (std::vector<std::string>{"x1", "y2", "x7", "y8"}));
}

TEST(Events, DataOfAnotherKindIsNone) {
    // Text is not parsed and numbers are not printed: another kind gives the empty value of the
    // wanted type. Between number types the value is converted and cut towards zero, -2.9 to -2.
    EXPECT_EQ(Any("7").as<double>(), 0);
    EXPECT_EQ(Any(7).as<std::string>(), "");
    EXPECT_EQ(Any(-2.9).as<int>(), -2);
    EXPECT_EQ(Any(std::optional("a")).as<std::string>(), "a");
    EXPECT_EQ(Any("a").as<std::optional<std::string>>(), "a");
    // An optional is stored as what it holds, so an empty one makes an empty Any.
    EXPECT_TRUE(Any(std::optional<int>()).isEmpty());
    const Any text("long");
    EXPECT_EQ(text.as<Ref<const std::string>>(), Any(text).as<Ref<const std::string>>());  // shared, not copied
    const auto record = std::make_shared<const std::pair<int, int>>(1, 2);
    EXPECT_EQ((Any(record).as<Ref<const std::pair<int, int>>>()), record);
    EXPECT_EQ((Any(record).as<Ref<EventDispatcher>>()), nullptr);
}

TEST(Promises, AnswerOnceAndAtOnceWhenSettled) {
    const auto promise = make<Promise<int>>();
    const auto listener = make<Listener>();
    promise->complete(3);
    // The first answer settles the promise; a second value or a late failure is ignored without an
    // error.
    promise->complete(4);
    promise->fail("too late");
    // On a settled promise then() calls the handler before it returns.
    promise->then(on(listener.get(), &Listener::settled));
    EXPECT_EQ(listener->heard, std::vector<std::string>{"3"});
}

}  // namespace
