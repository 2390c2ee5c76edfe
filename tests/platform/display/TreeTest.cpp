/*
 * Checks the display tree: properties, the order of children, hit tests, and how events travel
 * when objects join, leave or fail on the way. Boxes serve as leaves of a known size, and
 * listeners write into a shared diary, whose text shows who was called and in which order. Joining
 * and leaving are told when a subtree is attached to the fixture's stage or taken off it, not
 * while it is built.
 */
#include "World.h"
#include "platform/display/Framework.h"
#include "platform/display/Stage.h"

namespace {

using display::Container;

struct Box : display::DisplayObject {
    explicit Box(double boxWidth = 10, double boxHeight = 10) : size{0, 0, boxWidth, boxHeight} {}
    display::Rectangle getBounds(const DisplayObject* space) const override {
        // The own space needs no transformation; for another one the result is the box around the
        // transformed corners.
        return space == this ? size : transformTo(space).apply(size);
    }
    void render(const display::RenderState&) override {}
    display::Rectangle size;
};

struct Diary : Object {
    std::string lines;
    void write(std::string line) { lines += line; }
    Handler note(const char* line) { return on(this, &Diary::write).with(line); }
};

struct TreeTest : World {
    Ref<display::Stage> stage = make<display::Stage>(1000, 600);
    Ref<Diary> diary = make<Diary>();
};

TEST_F(TreeTest, PropertiesReadBackAsTheyCount) {
    const auto box = make<Box>(60, 20);
    box->setAlpha(-0.1);
    EXPECT_EQ(box->alpha(), 0);
    box->setAlpha(2);
    EXPECT_EQ(box->alpha(), 1);
    // Ten steps of 0.1 may miss 0 by a rounding error; the eleventh goes below it and is held at
    // exactly 0.
    for (int i = 0; i < 11; ++i) box->setAlpha(box->alpha() - 0.1);
    EXPECT_EQ(box->alpha(), 0);
    box->setRotation(-2 * std::numbers::pi + 0.1);
    EXPECT_NEAR(box->rotation(), 0.1, 1e-9);
    // A turned box would have wider bounds, and the widths below would not match the scale.
    box->setRotation(0);
    // A width of 0 leaves nothing to scale up from, so the next width has to be worked out from
    // the box's own 60: 30 / 60 = 0.5.
    box->setWidth(0);
    box->setWidth(30);
    EXPECT_EQ(box->width(), 30);
    EXPECT_EQ(box->scaleX(), 0.5);
}

TEST_F(TreeTest, ChildrenMoveByTakingOutAndPuttingIn) {
    const auto parent = make<Container>();
    const Ref<Box> a = make<Box>(), b = make<Box>(), c = make<Box>(), d = make<Box>();
    for (const auto& box : {a, b, c, d}) parent->addChild(box);
    // The index counts after the child has been taken out: a, b, c, d becomes b, c, a, d, and
    // moving b to 2 then gives c, a, b, d.
    parent->setChildIndex(a, 2);
    parent->setChildIndex(b, 2);
    const Ref<Box> order[] = {c, a, b, d};
    for (std::size_t i = 0; i < 4; ++i) EXPECT_EQ(parent->getChildAt(i), order[i]) << i;
    // Adding a child that is already there moves it to the end.
    parent->addChild(c);
    EXPECT_EQ(parent->getChildIndex(c), 3);
    EXPECT_THROW(parent->addChild(parent), std::logic_error);
}

TEST_F(TreeTest, EverybodyHearsOnceThatItReachedTheStage) {
    struct Nested : Container {
        Ref<Diary> diary;
        // Changes the tree while the news of joining is still going round. The new child writes
        // its line and then makes its parent leave, so "left" is written and "nested" must not be,
        // since the parent is off the stage by then.
        void enterStage() override {
            const auto child = make<Box>();
            child->addEventListener(display::ADDED_TO_STAGE, diary->note("child "));
            child->addEventListener(display::ADDED_TO_STAGE, on(this, &Nested::leave));
            addChild(child);
        }
        void leave() { removeFromParent(); }
    };
    const auto top = make<Container>();
    const auto nested = make<Nested>();
    // Needed before the stage is reached, because enterStage reads it.
    nested->diary = diary;
    top->addEventListener(display::ADDED_TO_STAGE, diary->note("top "));
    nested->addEventListener(display::ADDED_TO_STAGE, diary->note("nested "));
    nested->addEventListener(display::REMOVED_FROM_STAGE, diary->note("left "));
    top->addChild(nested);
    EXPECT_EQ(diary->lines, "");
    stage->addChild(top);
    EXPECT_EQ(diary->lines, "top child left ");
    EXPECT_EQ(nested->parent(), nullptr);
}

TEST_F(TreeTest, TouchesFallThroughWhatDoesNotTakeThem) {
    const auto below = make<Box>(100, 100), above = make<Box>(100, 100);
    const auto group = make<Container>();
    group->addChild(above);
    stage->addChild(below);
    stage->addChild(group);
    // Full transparency does not keep touches away, but being invisible does.
    above->setAlpha(0);
    EXPECT_EQ(stage->hitTest({50, 50}), above.get());
    above->setVisible(false);
    EXPECT_EQ(stage->hitTest({50, 50}), below.get());
    above->setVisible(true);
    // An untouchable group shuts out its children as well, and a clip cuts off both touches and
    // measured width. Where no child is hit, the stage itself answers.
    group->setTouchable(false);
    EXPECT_EQ(stage->hitTest({50, 50}), below.get());
    group->setTouchable(true);
    group->setClipRect(display::Rectangle{0, 0, 20, 20});
    EXPECT_EQ(stage->hitTest({50, 50}), below.get());
    EXPECT_EQ(stage->hitTest({10, 10}), above.get());
    EXPECT_EQ(group->width(), 20);
    EXPECT_EQ(stage->hitTest({500, 500}), stage.get());
}

TEST_F(TreeTest, EventsBubbleAlongThePathOfTheBeginning) {
    const auto parent = make<Container>();
    const auto child = make<Box>();
    parent->addChild(child);
    child->addEventListener(
        "x",
        on(static_cast<display::DisplayObject*>(child.get()), &display::DisplayObject::removeFromParent).with(false));
    parent->addEventListener("x", diary->note("parent"));
    child->emit("x");
    EXPECT_EQ(diary->lines, "");
    // The emit above has already removed the child. It is put back so that the bubbling event
    // starts with a parent, which hears it although the child's listener runs first and leaves
    // again.
    parent->addChild(child);
    child->bubble("x");
    EXPECT_EQ(diary->lines, "parent");
}

TEST_F(TreeTest, AFailingObjectHoldsUpNobody) {
    struct Failing : Container {
        void enterStage() override { fail(); }
        void fail() { throw std::runtime_error("broken"); }
    };
    const auto parent = make<Container>();
    const auto failing = make<Failing>();
    const auto last = make<Box>();
    parent->addChild(failing);
    parent->addChild(last);
    for (const auto event : {display::ADDED_TO_STAGE, display::REMOVED_FROM_STAGE}) {
        // The failing object throws from enterStage and from its listeners, and it stands before
        // the other child. That one must still hear of joining and leaving.
        failing->addEventListener(event, on(failing.get(), &Failing::fail));
        last->addEventListener(event, diary->note(event == display::ADDED_TO_STAGE ? "joined " : "left "));
    }
    stage->addChild(parent);
    EXPECT_TRUE(failing->hasFailedToJoin());
    EXPECT_FALSE(last->hasFailedToJoin());
    parent->removeFromParent();
    EXPECT_EQ(diary->lines, "joined left ");
    EXPECT_EQ(stage->numChildren(), 0u);

    failing->addEventListener("x", on(failing.get(), &Failing::fail));
    parent->addEventListener("x", diary->note("parent"));
    // The exception reaches the caller only after the parent has been told.
    EXPECT_THROW(failing->bubble("x"), std::runtime_error);
    EXPECT_EQ(diary->lines, "joined left parent");
}

TEST_F(TreeTest, OnlyTheFirstStartIsToldItsSize) {
    struct Starter : Object {
        void resized() { ++sizes; }
        int sizes = 0;
    };
    const auto starter = make<Starter>();
    for (int start = 0; start < 2; ++start) {
        const auto framework = make<display::Framework>([] { return make<display::Container>(); });
        framework->stage()->addEventListener(display::RESIZE, on(starter.get(), &Starter::resized));
        advance(100);
        // One in both rounds: the first framework reports its size, the second adds nothing.
        EXPECT_EQ(starter->sizes, 1);
        framework->dispose();
    }
}

}  // namespace
