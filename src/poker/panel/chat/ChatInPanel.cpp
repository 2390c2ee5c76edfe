#include "poker/panel/chat/ChatInPanel.h"

#include "poker/layout/IPositions.h"
#include "poker/panel/chat/ChatAndDealerViewForMobileResize.h"
#include "poker/table/TableEntity.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/pictures/ImageFactory.h"

namespace poker {

void ChatWithDealerViewInPanelForTabletResize::initialize() {
    const auto& [place, button, area] = inject<IPositions>()->chatDescription.smallWindow;
    const auto background = ImageFactory::createByTextureId("game/chat/small-window/bg");
    addChild(background);
    setPosition(*this, place.x, place.y);
    setWidth(background->width()), setHeight(background->height());

    MStringPoolTextArea& text = log_->textArea();
    log_->addStyleName(TEXT_AREA_STYLE);
    setPosition(text, area.x, area.y);
    text.setWidth(area.width), text.setHeight(area.height);
    text.setNumberOfString(static_cast<std::size_t>(area.numberOfStrings));
    text.updateClipRect();
    log_->setMaximumPadding(area.y + area.height - button.y);  // the thumb stays above the button
    addChild(log_);

    const auto open =
        ButtonFactory::create(on(this, &ChatWithDealerViewInPanelForTabletResize::openChat), {}, BUTTON_STYLE);
    setPosition(*open, button.x, button.y);
    addChild(open);
    addMediatorListeners();
    onRefreshMessages(mediator_->messages());
}

void ChatWithDealerViewInPanelForTabletResize::onRefreshMessages(const Lines& lines) {
    log_->clear();
    log_->addTexts(lines);
}

void ChatWithDealerViewInPanelForTabletResize::openChat() {
    const auto& table = mediator_->tableModel();
    if (!table || !table->getPlayerById(PlayerEntity::YOU)) return;
    largeChat_ = make<ChatAndDealerViewForMobileResize>(mediator_);
}

void ChatWithDealerViewInPanelForTabletResize::dispose() {
    if (const auto chat = largeChat_.lock()) chat->removeFromParent(true);
    ChatWithDealerView::dispose();
}

Ref<ChatWithDealerView> createChatInPanel(const Ref<ChatWithDealerMediator>& mediator) {
    if (!inject<IPositions>()->chatWithDealerDisplayInfo.extra.visible) return nullptr;
    return make<ChatWithDealerViewInPanelForTabletResize>(mediator);
}

}  // namespace poker
