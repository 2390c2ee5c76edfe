// The small chat that tablets show between the buttons of the action panel.
#pragma once

#include "poker/panel/chat/ChatWithDealerView.h"
#include "poker/toolkit/controls/MSlider.h"
#include "poker/toolkit/text/MScrollText.h"

namespace poker {

// The latest lines, and a button to the large chat.
class ChatWithDealerViewInPanelForTabletResize : public ChatWithDealerView {
public:
    static constexpr std::string_view TEXT_AREA_STYLE = "chat-and-dealer-view-in-panel-for-tablet-text-area-style";
    static constexpr std::string_view BUTTON_STYLE =
        "poker.view.components.panel.chat.ChatWithDealerViewInPanelForTablet2-BUTTON_STYLE";

    using ChatWithDealerView::ChatWithDealerView;
    void dispose() override;

protected:
    void initialize() override;
    void onRefreshMessages(const Lines& lines) override;
    void onAddMessage(const std::string& line) override { log_->addText(line); }

private:
    void openChat();

    const Ref<MScrollText> log_ = make<MScrollText>();
    std::weak_ptr<display::DisplayObject> largeChat_;
};

// Every line in a row of its own; a tap anywhere opens the large chat. For layouts that want it.
class ChatWithDealerViewInPanelForTablet : public ChatWithDealerView {
public:
    using ChatWithDealerView::ChatWithDealerView;

protected:
    void initialize() override;
    void onRefreshMessages(const Lines& lines) override;
    void onAddMessage(const std::string& line) override { lines_->add(line); }

private:
    void onTouch(display::TouchEvent& event);

    const Ref<kit::ListData> lines_ = make<kit::ListData>();
};

// The one that the device's layout asks for, if any.
Ref<ChatWithDealerView> createChatInPanel(const Ref<ChatWithDealerMediator>& mediator);

}  // namespace poker
