/*
 * Runs the popup manager with small popups defined on the spot, and reads the layer on the screen
 * to see what is there and in what order. openPopup() shows a popup at once, while addRequest()
 * queues it until its turn comes. The clock matters: a popup with a motion needs time to come and
 * go, so it can be closed for the manager and still be drawn. Popups that close themselves, fail
 * or lack their animation must not stop the queue.
 */
#include "GameWorld.h"
#include "platform/display/Image.h"
#include "platform/kit/PopUps.h"
#include "poker/model/DataModel.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/view/BasePopupView.h"

namespace poker::popupTest {
namespace {

struct PopupTest : GameWorld {
    struct View : BasePopupView {
        void initialize() override { setWidth(200), setHeight(100); }
        void draw() override {}
        void completeInitialization() override { isComplete = true; }
        bool isComplete = false;
    };
    struct Message {
        std::string text;
    };
    struct Talker : PopupMediator {
        explicit Talker(Message message) : PopupMediator(make<View>()), text(std::move(message.text)) {}
        std::string text;
    };
    // Finds nothing to show.
    struct Idle : PopupMediator {
        Idle() : PopupMediator(make<View>()) {}
        void initialize() override {
            PopupMediator::initialize();
            hideNotify();
        }
    };

    // Fails at one of the moments of its life.
    struct Faulty : PopupMediator {
        enum Moment { BUILT, SHOWN, FREED };
        // For BUILT the constructor itself throws, so no mediator ever exists.
        explicit Faulty(Moment moment) : PopupMediator(make<View>()), moment_(moment) { failAt(BUILT); }
        void initialize() override {
            PopupMediator::initialize();
            failAt(SHOWN);
        }
        void free() override {
            // Throws before the base class has had its turn, so its part of free() is skipped.
            failAt(FREED);
            PopupMediator::free();
        }
        void failAt(Moment moment) const {
            if (moment == moment_) throw std::runtime_error("A broken popup");
        }
        Moment moment_;
    };

    PopupTest() {
        const auto row = [](const char* type, PopupMotion motion = PopupMotion::GROW) {
            return PopupDefinition{type, told<Talker, Message>, 0.9, motion};
        };
        definePopups(*injector, {row("a"), row("b"), row("c"), row("quick", PopupMotion::NONE)});
        broken.type = "broken", broken.build = told<Talker, Message>, broken.bundle = "nothing";
        definePopups(*injector, {broken});
        for (const auto& [type, motion] : {std::pair("idle", PopupMotion::GROW), {"idle at once", PopupMotion::NONE}})
            definePopups(*injector, {PopupDefinition{type, plain<Idle>, 0.9, motion}});
        definePopups(*injector, {PopupDefinition{"faulty", told<Faulty, Faulty::Moment>, 0.9}});
        popups = inject<PopupManager>();
    }
    // What is on the screen, from below.
    std::string shown() const {
        std::string all;
        // Overlays lie in the same layer and the cast leaves them out, but a view that is still
        // closing is listed.
        for (const auto& view : kit::PopUps::current().layer().descendants())
            if (const auto popup = std::dynamic_pointer_cast<View>(view)) all += popup->popupType + " ";
        return all;
    }

    PopupDefinition broken;
    Ref<PopupManager> popups;
};

TEST_F(PopupTest, ComesAndGoesWithItsSoundsAndItsShade) {
    const auto popup = popups->openPopup("a", Message{"hello"});
    const auto view = std::dynamic_pointer_cast<View>(popup->mediator()->view());
    const auto shade = kit::PopUps::current().overlayOf(view.get());
    EXPECT_EQ(std::static_pointer_cast<Talker>(popup->mediator())->text, "hello");
    EXPECT_TRUE(popups->isOpenPopup("a") && popups->isOpenPopup() && !popups->isOpenPopup("b"));
    EXPECT_FALSE(view->isComplete || view->touchable());
    // Half of 200 by 100 around the middle (480, 320): 480 - 50 = 430 and 320 - 25 = 295. At full
    // size the same middle gives 380 and 270.
    EXPECT_EQ(view->bounds(), display::Rectangle(430, 295, 100, 50)) << "it grows from its middle";
    advance(300);
    EXPECT_EQ(view->bounds(), display::Rectangle(380, 270, 200, 100));
    EXPECT_TRUE(view->isComplete && view->touchable());
    EXPECT_EQ(std::tuple(view->scaleX(), view->alpha(), shade->alpha()), std::tuple(1, 1, 0.9));

    view->emit("close");
    // For the manager the popup is closed at once, but its view stays until the motion ends. The
    // remove() that follows must change nothing: only one closing sound is heard.
    EXPECT_FALSE(popups->isOpenPopup());
    EXPECT_EQ(shown(), "a ");
    popup->remove();
    advance(300);
    EXPECT_EQ(shown(), "");
    EXPECT_EQ(sounds->names, (std::vector<std::string>{"ZRpoker_pop_up_open", "ZRpoker_pop_up_close"}));
}

TEST_F(PopupTest, QueuedOnesWaitForEachOtherByPriority) {
    bool isWanted = true;
    // This one opens at once, as nothing is open yet. openPopup() passes the queue by, so "quick"
    // stands beside it, while the other requests wait.
    popups->addRequest("a", {}, -10);
    popups->openPopup("quick");
    popups->addRequest("b", {}, -5, [&] { return isWanted; });
    popups->addRequest("c", {}, -8);
    popups->addRequest("a", {}, -8);
    EXPECT_EQ(shown(), "a quick ");
    EXPECT_TRUE(popups->queue().isInQueue("b") && popups->queue().isInQueue("a"));
    // The condition is asked when the turn comes, not just when the request is added, so b drops
    // out. Both c and the second a were queued at -8, and c, added first, comes next.
    isWanted = false;
    popups->removePopup("a");
    advance(300);
    EXPECT_EQ(shown(), "quick c ");
    popups->addRequest("unknown");  // is skipped
    popups->addRequest("b");
    popups->removeAllIfNot("quick");
    advance(300);
    EXPECT_EQ(shown(), "quick b ");
    // Emptied before the removal, since a popup that goes could otherwise make room for one that
    // waits.
    popups->queue().clearRequests();
    popups->removeAll();
    advance(300);
    EXPECT_EQ(shown(), "");
}

TEST_F(PopupTest, WhatOpensWithoutAWordGetsTheUsualOne) {
    popups->setDefaultParams("a", Message{"usual"});
    const auto word = [&](const Any& params) {
        return std::static_pointer_cast<Talker>(popups->openPopup("a", params)->mediator())->text;
    };
    EXPECT_EQ(word({}), "usual");
    EXPECT_EQ(word(Message{"own"}), "own");
}

TEST_F(PopupTest, OneThatClosesItselfWhileItOpensGivesWayToTheNext) {
    // Three popups in a row close while opening, with and without motion; if one left the queue
    // blocked, "a" would never come.
    for (const char* type : {"idle at once", "idle", "idle at once", "a"}) popups->addRequest(type);
    advance(1000);
    EXPECT_EQ(shown(), "a ");
}

TEST_F(PopupTest, OneThatFailsCostsItselfAlone) {
    for (const auto moment : {Faulty::BUILT, Faulty::SHOWN, Faulty::FREED}) {
        popups->addRequest("faulty", moment);
        popups->addRequest("b");
        advance(300);
        // The FREED case fails only when it is taken away, as here; b must come up in all three
        // cases.
        popups->removePopup("faulty");
        advance(300);
        EXPECT_EQ(shown(), "b ") << moment;
        // The two children are b and its shade; a third would be left over from the faulty popup.
        EXPECT_EQ(kit::PopUps::current().layer().numChildren(), 2u) << "an overlay that blocks the game";
        popups->removeAll();
        advance(300);
    }
}

TEST_F(PopupTest, ABrokenAnimationHoldsNobodyUp) {
    popups->addRequest("broken");
    popups->addRequest("b");
    // Another popup fills the time while the animation is awaited. When none comes, it must go
    // too, and the queue moves on to b.
    EXPECT_TRUE(popups->isOpenPopup("waiting-popup"));
    advance(1000);
    EXPECT_FALSE(popups->isOpenPopup("waiting-popup"));
    EXPECT_TRUE(popups->isOpenPopup("b"));
}

}  // namespace
}  // namespace poker::popupTest
