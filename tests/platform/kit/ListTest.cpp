#include "Fingers.h"
#include "platform/display/Image.h"
#include "platform/kit/List.h"

namespace {

struct NumberRow : kit::Row {
    void setData(const Any& data) override {
        Row::setData(data);
        number = data.as<int>();
    }
    void draw() override { setMeasuredSize(200, 50); }
    int number = -1;
};

struct ListTest : FingerWorld {
    Ref<kit::List> list = make<kit::List>();
    Ref<Diary> diary = make<Diary>();
    void SetUp() override {
        std::vector<Any> numbers;
        for (int i = 0; i < 100; ++i) numbers.emplace_back(i);
        list->setRowFactory([] { return make<NumberRow>(); });
        list->setDataProvider(make<kit::ListData>(numbers));
        list->setWidth(200);
        list->setHeight(300);
        stage->addChild(list);
        diary->listen(*list, {kit::CHANGE, kit::SCROLL_START, kit::SCROLL_COMPLETE});
        advance(20);
    }
    std::string shown() const {
        std::set<int> numbers;
        for (const auto& row : list->rows())
            if (row->isShown()) numbers.insert(static_cast<const NumberRow&>(*row).number);
        return numbers.empty() ? "" : std::to_string(*numbers.begin()) + "-" + std::to_string(*numbers.rbegin());
    }
};

TEST_F(ListTest, MakesOnlyTheRowsThatAreSeen) {
    EXPECT_EQ(shown(), "0-5");
    const auto rows = list->rows();
    list->scrollTo(NAN, 500, 0);
    EXPECT_EQ(shown(), "10-15");
    EXPECT_EQ(list->rows(), rows);
    list->scrollTo(NAN, 525);
    advance(1000);
    EXPECT_EQ(shown(), "10-16");
    EXPECT_LE(list->rows().size(), 8u);
    list->scrollTo(NAN, 1e9, 0);
    EXPECT_EQ(shown(), "94-99");
    EXPECT_EQ(list->maxVerticalScrollPosition(), 4700);
}

TEST_F(ListTest, AShortMoveSelectsAndALongOneScrolls) {
    drag({100, 75}, {100, 75 - 0.03 * 160});
    EXPECT_EQ(list->selectedIndex(), 1);
    EXPECT_EQ(diary->lines, "change ");
    diary->lines.clear();
    drag({100, 175}, {100, 175 - 0.3 * 160});
    EXPECT_EQ(list->selectedIndex(), 1);
    EXPECT_EQ(diary->lines, "scrollStart scrollComplete ");
    EXPECT_NEAR(list->verticalScrollPosition(), 48, 0.01);
}

TEST_F(ListTest, AThrowSlowsDownAndStopsAtTheEnd) {
    touch(display::TouchPhase::BEGAN, 100, 280);
    for (int y = 280; y > 100; y -= 40) touch(display::TouchPhase::MOVED, 100, y);
    touch(display::TouchPhase::ENDED, 100, 100);
    const double released = list->verticalScrollPosition();
    advance(5000);
    EXPECT_GT(list->verticalScrollPosition(), released + 100);
    EXPECT_EQ(diary->lines, "scrollStart scrollComplete ");
}

TEST_F(ListTest, ARowThatSelectsItselfUnselectsTheOthers) {
    for (const auto& row : list->rows()) row->setSelected(true);
    int selected = 0;
    for (const auto& row : list->rows()) selected += row->isSelected();
    EXPECT_EQ(selected, 1);
    EXPECT_EQ(list->selectedIndex(), list->rows().back()->index());
}

TEST_F(ListTest, AFailingRowLeavesTheChoiceToTheOthers) {
    struct Failing : Object {
        void fail() { throw std::runtime_error("broken"); }
    };
    const auto failing = make<Failing>();
    list->rows()[1]->addEventListener(kit::CHANGE, on(failing.get(), &Failing::fail));
    EXPECT_THROW(list->setSelectedIndex(list->rows()[1]->index()), std::runtime_error);
    EXPECT_EQ(diary->lines, "change ");
    failing->release();
    list->rows()[2]->setSelected(true);
    EXPECT_EQ(list->selectedIndex(), list->rows()[2]->index());
}

TEST_F(ListTest, RowsFollowTheirRecords) {
    list->setSelectedIndex(2);
    list->dataProvider()->remove(0);
    advance(20);
    EXPECT_EQ(shown(), "1-6");
    list->dataProvider()->replace({7, 8});
    advance(20);
    EXPECT_EQ(shown(), "7-8");
    list->setDataProvider(make<kit::ListData>());
    advance(20);
    EXPECT_EQ(shown(), "");
    EXPECT_EQ(list->selectedIndex(), -1);
}

TEST_F(ListTest, LayoutsPlaceTheirChildren) {
    const auto group = make<kit::LayoutGroup>();
    for (const double width : {10.0, 20.0, 30.0}) group->addChild(make<display::Quad>(width, width));
    group->setLayout({.kind = kit::Layout::HORIZONTAL, .gap = -5, .left = 2, .vertical = kit::Place::MIDDLE});
    group->validate();
    EXPECT_EQ(group->width(), 52);
    EXPECT_EQ(group->getChildAt(2)->x(), 22);
    EXPECT_EQ(group->getChildAt(0)->y(), 10);
    group->setLayout({.kind = kit::Layout::TILED_ROWS, .gap = 2});
    group->setWidth(70);
    group->validate();
    EXPECT_EQ(group->getChildAt(2)->y(), 32);
    EXPECT_EQ(group->getChildAt(1)->x(), 37);
}

TEST_F(ListTest, ARowStandsInTheMiddleOfItsWindowUntilItHasToScroll) {
    const auto row = make<kit::ScrollContainer>();
    row->setAxes(kit::Axis::AUTOMATIC, kit::Axis::OFF);
    row->setLayout({.kind = kit::Layout::HORIZONTAL, .horizontal = kit::Place::MIDDLE, .vertical = kit::Place::MIDDLE});
    for (int i = 0; i < 2; ++i) row->addChild(make<display::Quad>(100, 50));
    const auto at = [&](double width) {
        row->setWidth(width), row->setHeight(150);
        row->validate();
        const auto first = row->content().getChildAt(0);
        return display::Point{first->x(), first->y()};
    };
    EXPECT_EQ(at(300), (display::Point{50, 50}));
    EXPECT_EQ(row->maxHorizontalScrollPosition(), 0);
    EXPECT_EQ(at(120), (display::Point{0, 50}));
    EXPECT_EQ(row->maxHorizontalScrollPosition(), 80);
}

TEST_F(ListTest, LayoutsFollowTheirChildren) {
    const auto group = make<kit::LayoutGroup>();
    group->setLayout({.kind = kit::Layout::HORIZONTAL});
    const Ref<kit::Control> boxes[] = {make<kit::Control>(), make<kit::Control>(), make<kit::Control>()};
    for (const auto& box : boxes) {
        box->setWidth(10);
        group->addChild(box);
    }
    stage->addChild(group);
    advance(20);
    boxes[0]->setWidth(50);
    advance(20);
    EXPECT_EQ(boxes[2]->x(), 60);
    group->removeChild(boxes[1]);
    advance(20);
    EXPECT_EQ(boxes[2]->x(), 50);
    EXPECT_EQ(group->width(), 60);
}

}  // namespace
