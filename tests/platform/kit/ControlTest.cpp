/*
 * Follows controls through styling, initialization, drawing and redrawing. Badge writes its steps
 * into the string life, and the looks made by writes() add their names to it, so one comparison
 * checks what ran, how often and in which order. Looks are kept in Styles::current() by class and
 * style name; a control finds them through styleClasses() and the names it was given.
 */
#include "World.h"
#include "platform/display/Stage.h"
#include "platform/kit/Control.h"
#include "platform/kit/Styles.h"

namespace {

struct Badge : kit::Control {
    base::ClassNames styleClasses() const override { return {"Badge", "Control"}; }
    void initialize() override { life += "initialize "; }
    void draw() override {
        life += "draw ";
        setMeasuredSize(7, 7);
        // exchange clears the flag before the call, so the control asks for one more draw and not
        // for draws without end.
        if (std::exchange(invalidatesItself, false)) invalidate();
    }
    std::string life;
    bool invalidatesItself = false;
    void added() { life += "added "; }
};
struct BigBadge : Badge {
    base::ClassNames styleClasses() const override { return {"BigBadge", "Badge", "Control"}; }
};

struct ControlTest : World {
    Ref<display::Stage> stage = make<display::Stage>(1000, 600);
    static kit::Styles::Look writes(const char* name) {
        return [name](kit::Control& control) { static_cast<Badge&>(control).life += name; };
    }
    template <class T> static std::string looksOf(std::vector<const char*> names) {
        const auto badge = make<T>();
        for (const char* name : names) badge->addStyleName(name);
        badge->applyStyle();
        return badge->life;
    }
};

TEST_F(ControlTest, LooksThenInitializesThenDraws) {
    kit::Styles::current().set(
        "Badge", [](kit::Control& c) { writes("style ")(c), c.setWidth(20); }, "S");
    const auto badge = make<Badge>();
    badge->setStyleName("S");
    badge->setWidth(10);
    badge->addEventListener(display::ADDED_TO_STAGE, on(badge.get(), &Badge::added));
    stage->addChild(badge);
    // The look is applied when the badge joins the stage, so its 20 replaces the 10 set before;
    // the 30 set afterwards stays.
    EXPECT_EQ(badge->width(), 20);
    badge->setWidth(30);
    badge->invalidatesItself = true;
    advance(20);
    EXPECT_EQ(badge->life, "style initialize added draw draw ");
    EXPECT_EQ(badge->width(), 30);
    // No height was set, so the measured 7 counts; the width of 30 was set and beats it.
    EXPECT_EQ(badge->height(), 7);
    advance(100);
    EXPECT_FALSE(badge->isInvalid());
    badge->removeFromParent();
    stage->addChild(badge);
    EXPECT_EQ(badge->life, "style initialize added draw draw added ");
}

TEST_F(ControlTest, FindsLooksByClassAndName) {
    kit::Styles& styles = kit::Styles::current();
    styles.set("Badge", writes("old"), "a");
    styles.set("Badge", writes("a"), "a");
    styles.set("Badge", writes("b"), "b");
    styles.set("Badge", writes("default"));
    EXPECT_EQ(looksOf<BigBadge>({"a"}), "a");
    EXPECT_EQ(looksOf<Badge>({"b", "a"}), "ba");
    EXPECT_EQ(looksOf<Badge>({"unknown"}), "default");
    styles.set("BigBadge", writes("big"), "c");
    // BigBadge now has a look of its own, so the search by class ends there and no longer reaches
    // "a" or the default of Badge.
    EXPECT_EQ(looksOf<BigBadge>({"a"}), "");
}

TEST_F(ControlTest, TwoThatInvalidateEachOtherLetTheFrameEnd) {
    struct Rival : kit::Control {
        void draw() override {
            ++draws;
            if (const auto rival = other.lock()) rival->invalidate();
        }
        // Weak, since the two point at each other and strong references would keep both alive for
        // good.
        std::weak_ptr<Control> other;
        int draws = 0;
    };
    const auto a = make<Rival>(), b = make<Rival>();
    a->other = b, b->other = a;
    stage->addChild(a);
    stage->addChild(b);
    advance(17);
    const int once = a->draws;
    EXPECT_GE(once, 1);
    // Each draw makes the other invalid again, so the frame must stop after some rounds and leave
    // the rest to the next.
    EXPECT_LE(once, 10);
    advance(17);
    EXPECT_GT(a->draws, once);  // they go on in the next frame
    a->other.reset();
    advance(34);
    EXPECT_FALSE(a->isInvalid() || b->isInvalid());
}

TEST_F(ControlTest, ANewNameStylesAgain) {
    kit::Styles::current().set("Badge", writes("a "), "a");
    kit::Styles::current().set("Badge", writes("b "), "b");
    const auto badge = make<Badge>();
    badge->setStyleName("a");
    badge->validate();
    badge->setStyleName("b");
    badge->validate();
    // The new name brings its look and a draw, even without a stage, but initialize() does not run
    // again.
    EXPECT_EQ(badge->life, "a initialize draw b draw ");
}

}  // namespace
