// The chat of the table on its way between model and views: makes lines of what was said and won, keeps them, and
// passes on what the user writes.
#pragma once

#include "platform/base/Injector.h"
#include "platform/base/Listening.h"
#include "poker/panel/IChatWithDealer.h"

namespace poker {

class DataModel;
class ILoggerService;
class TableEntity;
class TempModel;
struct IServerTimeModel;

// There is one for each game screen, whatever tables it shows.
class ChatWithDealerMediator : public EventDispatcher, public IChatWithDealer {
public:
    using Lines = std::vector<std::string>;  // of markup

    static constexpr std::string_view REFRESH_MESSAGES =
        "chat-with-dealer-mediator-refresh-messages-event";  // the Lines that replace all others
    static constexpr std::string_view ADD_MESSAGE = "chat-with-dealer-mediator-add-message-event";  // the line
    static constexpr std::string_view CHANGE_INPUT_ENABLED = "chat-with-dealer-mediator-change-input-enabled-event";
    static constexpr std::string_view CLOSE_VIEW = "chat-with-dealer-mediator-close-view-event";

    void refresh(const ChatWithDealerMessageList& messages);
    void add(const ChatWithDealerMessageList::Entry& entry) override;
    const Lines& messages() const { return messages_; }  // of all tables so far
    virtual void sendMessage(const std::string& message);

    bool chatInputEnabled() const { return chatInputEnabled_; }
    void setChatInputEnabled(bool enabled);
    bool isYouAtTable() const;  // who only watches does not write
    void setTableModel(const Ref<TableEntity>& table);
    void free() {
        emit(CLOSE_VIEW);  // the large chat lies outside the game screen
        setTableModel(nullptr);
    }

    // While the chat covers the table, nobody speaks in balloons there.
    void onMobileChatOpened();
    void onMobileChatClosed();

private:
    std::string lineOf(const Ref<const ChatEntryVO>& entry) const;
    std::string lineOf(const BanChatEntryVO& entry) const;
    std::string lineOf(const Ref<const PlayerWon>& won) const;
    std::string lineOf(const ChatWithDealerMessageList::Entry& entry) const;
    void onTableChange();

    Lines messages_;
    bool chatInputEnabled_ = false;
    Ref<TableEntity> table_;
    Listening heard_;
    Inject<TempModel> tempModel_;
    Inject<ILoggerService> logger_;
    Inject<IServerTimeModel> serverTime_;
    Inject<DataModel> dataModel_;
};

}  // namespace poker
