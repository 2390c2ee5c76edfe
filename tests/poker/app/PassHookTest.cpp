/*
 * Types words into the stage as key events and counts how often PassHook calls back, with and
 * without a focused text input.
 */
#include "Fingers.h"
#include "platform/kit/TextInput.h"
#include "poker/app/debug/PassHook.h"

namespace poker::passHookTest {
namespace {

struct Counted : Object {
    void fired() { ++times; }
    int times = 0;
};

struct PassHookTest : FingerWorld {
    void type(std::string_view keys) {
        for (const char key : keys) {
            display::KeyEvent event(display::KEY_UP, key, {});
            stage->dispatchEvent(event);
        }
    }
    const Ref<Counted> counted = make<Counted>();
};

TEST_F(PassHookTest, AWordCountsWhenNoKeyIsWrong) {
    // Hooking twice must leave one hook, or each word would count double.
    for (int i = 0; i < 2; ++i) PassHook::hook(stage, on(counted.get(), &Counted::fired), "aab7");
    // A wrong key starts the word over: in "aaab7" the third a is wrong and "b7" alone isn't
    // enough, while after the x a whole word follows.
    for (const auto& [keys, times] :
         {std::pair("aab7", 1), {"aab7aab7", 2}, {"aacb7", 0}, {"aaab7", 0}, {"aaxaab7", 1}}) {
        counted->times = 0;
        type(keys);
        EXPECT_EQ(counted->times, times) << keys;
    }
    const auto input = make<kit::TextInput>();
    stage->addChild(input);
    input->setFocus();
    counted->times = 0;
    type("aab7");
    EXPECT_EQ(counted->times, 0);
    // With these flags the word counts although the input still has the focus.
    PassHook::hook(stage, on(counted.get(), &Counted::fired), "aab7", true, false);
    type("aab7");
    EXPECT_EQ(counted->times, 1);
    PassHook::unhook(stage);
    type("aab7");
    EXPECT_EQ(counted->times, 1);
    EXPECT_THROW(make<PassHook>(stage, on(counted.get(), &Counted::fired), ""), std::invalid_argument);
}

}  // namespace
}  // namespace poker::passHookTest
