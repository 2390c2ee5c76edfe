// The smallest view with its mediator: where to begin a new one.
#include "GameWorld.h"
#include "poker/core/Mediator.h"
#include "poker/model/DataModel.h"
#include "poker/toolkit/controls/BaseView.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/format/Numbers.h"

namespace exampleTest {

using namespace poker;

// Shows what it is told, and knows neither models nor services.
struct BalanceView : BaseView {
    using BaseView::BaseView;
    void initialize() override {
        label = LabelFactory::create("", "player-view-stack-label-style");
        addChild(label);
    }
    void showChips(double chips) { label->setText(numberToSmartFormat(chips)); }
    Ref<kit::Label> label;
};

// Listens to the model and tells the view. What is gone hears nothing more, so nobody unsubscribes.
struct BalanceMediator : Mediator {
    using Mediator::Mediator;
    void setView(const Ref<display::DisplayObject>& view) override {
        Mediator::setView(view);
        dataModel->addEventListener(DataModelEventType::CHIPS_UPDATED, on(this, &BalanceMediator::update));
        update();
    }
    void update() { std::dynamic_pointer_cast<BalanceView>(view())->showChips(dataModel->chips()); }
    Inject<DataModel> dataModel;
};

struct ExampleTest : GameWorld {};

TEST_F(ExampleTest, TheBalanceFollowsTheModel) {
    injector->map<DataModel>();
    inject<DataModel>()->chips = 1200.0;
    const auto view = make<BalanceView>(stage.get());
    view->validate();
    const auto mediator = make<BalanceMediator>(view);
    EXPECT_EQ(view->label->text(), "1,200");
    inject<DataModel>()->chips = 48200.0;
    EXPECT_EQ(view->label->text(), "48,200");
}

}  // namespace exampleTest
