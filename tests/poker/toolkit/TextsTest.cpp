/*
 * Checks the text field and the scrolling chat with loaded fonts at a scale of 2, where a size of
 * 12 units becomes 24 pixels. The chat draws new lines with a later frame, so a test adds lines,
 * advances the clock and then reads positions.
 */
#include "Fingers.h"
#include "Fonts.h"
#include "poker/core/screen/RelativePlacer.h"
#include "poker/toolkit/text/MScrollText.h"
#include "poker/toolkit/text/MTextField.h"

namespace textsTest {

using namespace poker;

struct TextsTest : FingerWorld {
    TextsTest() {
        loadFonts();
        RelativePlacer::initializeForTable(960, 640, 2);
    }
};

TEST_F(TextsTest, AFieldKeepsItsSizeAndCentresItsText) {
    MTextField field(400, 100, "Sit down");
    const display::Rectangle bounds = field.textBounds();
    EXPECT_DOUBLE_EQ(bounds.x, (400 - bounds.width) / 2);
    EXPECT_DOUBLE_EQ(bounds.y, (100 - bounds.height) / 2);
    EXPECT_GT(bounds.height, 24) << "letters of 12 units at scale 2";

    field.setIsHtml(true);
    field.setHtmlText("<font size='12'>Sit down</font>");
    EXPECT_EQ(field.textBounds(), bounds) << "sizes in the HTML are units too";
    field.setHtmlText("<b>A long text</b> that <font size='40'>needs</font> far more room than the field has for it");
    field.setFontSize(30);
    // The text may outgrow the field, whose own height stays 100; auto scale then makes the
    // letters smaller until they fit.
    EXPECT_GT(field.textBounds().height, 100);
    EXPECT_EQ(field.height(), 100);
    field.setAutoScale(true);
    EXPECT_LT(field.textBounds().height, 100);

    field.setFontName("mini");
    EXPECT_THROW(field.setNativeFilters({}), std::logic_error);
    field.setText("ABC");
    field.setAutoScale(false);
    field.setVAlign(text::VerticalAlign::BOTTOM);
    // Centred text would begin above 50, half the field, whatever its height.
    EXPECT_GT(field.textBounds().y, 50);
}

TEST_F(TextsTest, TheChatKeepsItsLatestLinesAndFollowsTheFinger) {
    const auto chat = make<MScrollText>();
    MStringPoolTextArea& area = chat->textArea();
    area.setWidth(300), area.setHeight(100);
    area.updateClipRect();
    area.setNumberOfString(20);
    std::vector<std::string> lines;
    for (int i = 0; i < 50; ++i) lines.push_back("line " + std::to_string(i));
    stage->addChild(chat);
    chat->addTexts(lines);
    advance(1000);
    EXPECT_EQ(area.lines().size(), 20u);
    // Of the 50 lines the latest 20 stay, 30 to 49.
    EXPECT_EQ(area.lines().front(), "line 30");
    ASSERT_TRUE(area.isCanScroll());

    const auto& window = dynamic_cast<display::Container&>(*area.getChildAt(0));
    const auto y = [&] { return window.getChildAt(0)->y(); };
    // A negative y means that the lines are pushed up to show the last ones.
    const double atTheEnd = y();
    EXPECT_LT(atTheEnd, 0);
    touch(display::TouchPhase::BEGAN, 50, 20);
    touch(display::TouchPhase::MOVED, 50, 25);
    EXPECT_EQ(y(), atTheEnd + 5);
    touch(display::TouchPhase::ENDED, 50, 25);
    advance(600);
    EXPECT_EQ(y(), atTheEnd + 55) << "let go, it runs on ten times as far";

    // No frame passes between the two calls, so clear() must also drop the line that still waits
    // to be drawn.
    chat->addText("too late");
    chat->clear();
    advance(20);
    EXPECT_FALSE(area.isCanScroll());
    EXPECT_EQ(area.text(), "") << "what was not drawn yet must not come back";
    chat->addTexts(lines);
    advance(1000);

    // A height above 2048 is cut to that limit. At 60 there is room for fewer than five lines, and
    // the oldest go first.
    area.setMaxHeight(4096);
    EXPECT_EQ(area.maxHeight(), 2048);
    area.setMaxHeight(60);
    chat->addText("the last");
    EXPECT_LT(area.lines().size(), 5u);
    EXPECT_EQ(area.lines().back(), "the last");
}

}  // namespace textsTest
