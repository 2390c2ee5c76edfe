// The chat over the whole screen: the log, an input, quick phrases and smiles. It goes once something was said.
#pragma once

#include "poker/panel/chat/ChatWithDealerView.h"
#include "poker/panel/chat/SmilesListView.h"
#include "poker/toolkit/text/MScrollText.h"

namespace poker {

// Puts itself on top of the stage as soon as it is made.
class ChatAndDealerViewForMobileResize : public ChatWithDealerView {
public:
    static constexpr std::string_view TEXT_AREA_STYLE = "chat-and-dealer-view-for-mobile-text-area-style";
    static constexpr std::string_view INPUT_STYLE = "chat-and-dealer-view-for-mobile-resize-input-style";
    static constexpr std::string_view SEND_BUTTON_STYLE = "chat-and-dealer-view-for-mobile-resize-send-button-style";
    static constexpr std::string_view BACK_BUTTON_STYLE = "chat-and-dealer-view-for-mobile-resize-back-button-style";
    static constexpr std::size_t MAX_INPUT_CHARS = 139;

    using ChatWithDealerView::ChatWithDealerView;
    void init() override;
    void dispose() override;

    void setData(const Lines& lines) { onRefreshMessages(lines); }

protected:
    void initialize() override;
    void draw() override;
    void onRefreshMessages(const Lines& lines) override;
    void onAddMessage(const std::string& line) override { log_->addText(line); }
    void onChangeInputEnabled() override { input_->setEnabled(mediator_->chatInputEnabled()); }
    void onCloseView() override { close(); }

private:
    void onKeyboard();
    void onInput() { sendButton_->setEnabled(!input_->text().empty()); }
    void onLeaveInput() { isOpening_ = false; }
    void onSend();
    void onPick(const std::string& text);
    void close();
    void leave() { removeFromParent(true); }

    Ref<display::DisplayObject> panel_;
    const Ref<MTextInput> input_ = make<MTextInput>();
    Ref<MButton> sendButton_, backButton_;
    const Ref<PhrasesListView> phrases_ = make<PhrasesListView>();
    const Ref<SmilesListView> smiles_ = make<SmilesListView>();
    const Ref<MScrollText> log_ = make<MScrollText>();
    bool isOpening_ = true;  // until the input has lost its focus: a new layout fills the log again
};

}  // namespace poker
