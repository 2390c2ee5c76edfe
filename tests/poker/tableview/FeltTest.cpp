/*
 * Reads back what the table's background draws and how many message boxes stand on the popup
 * layer. Each texture has one flat colour, so a single pixel tells which picture lies on top at
 * that point. The message box is reached through static calls and its effect is seen in the
 * layer's children.
 */
#include "platform/kit/PopUps.h"
#include "poker/table/PokerModel.h"
#include "poker/table/RateUsService.h"
#include "poker/table/kinds/Managers.h"
#include "poker/tableview/MessageBox.h"
#include "poker/tableview/TableBackgroundView.h"
#include "poker/tableview/TableViewWorld.h"

namespace poker::feltTest {
namespace {

using FeltTest = TableViewWorld;

TEST_F(FeltTest, TheFeltOfTheChosenDesignCoversTheChairsOfTheTable) {
    struct Design : RateUsService {
        int getCurrentTable() override { return id; }
        int id = 2;
    };
    const auto design = make<Design>();
    injector->map<RateUsService>(design);
    addTexture("game/chairs9", 960, 560, 0xFF00FF00);
    addTexture("game/mr-blue", 400, 200, 0xFF0000FF);
    addTexture("game/mr-black", 400, 200, 0xFF101010);
    ManagerVO kind;
    kind.id = "m9", kind.numSeats = 9;
    inject<Managers>()->initialize({std::make_shared<const ManagerVO>(kind)}, inject<IDataModelReader>());

    const auto view = show(make<TableBackgroundView>());
    view->updateTableBackground();  // no table yet
    const auto look = [&] {
        const auto drawn = picture();
        // The first point falls on the design, the second so far to the left that just the chairs
        // show.
        return std::pair(drawn->at(480, 300), drawn->at(100, 300));
    };
    view->setTableEntity(make<TableEntity>("m9", nullptr, *inject<PokerModel>()));
    EXPECT_EQ(look(), std::pair(0xFF0000FF, 0xFF00FF00));
    // Neither 77 nor "unknown" is known here: the felt falls back to mr-black and chairs9 stays.
    design->id = 77;
    view->setTableEntity(make<TableEntity>("unknown", nullptr, *inject<PokerModel>()));
    EXPECT_EQ(look(), std::pair(0xFF101010, 0xFF00FF00)) << "the chairs stay";
    EXPECT_EQ(view->numChildren(), 2U);
}

TEST_F(FeltTest, ThereIsOneMessageBox) {
    const auto& layer = kit::PopUps::current().layer();
    // Hiding with no box open must do no harm.
    MessageBox::hide();
    MessageBox::show("one");
    MessageBox::show("two");
    EXPECT_EQ(layer.numChildren(), 1U);
    MessageBox::hide();
    EXPECT_EQ(layer.numChildren(), 0U);
}

}  // namespace
}  // namespace poker::feltTest
