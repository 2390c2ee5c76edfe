// What is said at a table: the players' lines, and the list that the chat with the dealer shows.
#pragma once

#include "platform/base/EventDispatcher.h"

namespace poker {

struct PlayerWon;

struct ChatEntryVO {
    std::string playerId, playerName;
    std::string message;  // without the mark of a chat ban
    bool isVip = false;
};
struct BanChatEntryVO {};  // behind the user's own line while his chat is banned

class ChatEntity {
public:
    void add(const std::string& playerId, const std::string& playerName, const std::string& message, bool isVip) {
        entries_.push_back(std::make_shared<ChatEntryVO>(ChatEntryVO{playerId, playerName, message, isVip}));
    }
    Ref<const ChatEntryVO> last() const { return entries_.empty() ? nullptr : entries_.back(); }
    const std::vector<Ref<const ChatEntryVO>>& all() const { return entries_; }
    void clear() { entries_.clear(); }

private:
    std::vector<Ref<const ChatEntryVO>> entries_;
};

class ChatWithDealerMessageList : public EventDispatcher {
public:
    static constexpr std::string_view CHANGE = "change";  // there is a new last() entry
    using Entry = std::variant<Ref<const ChatEntryVO>, BanChatEntryVO, Ref<const PlayerWon>>;

    void add(Entry entry) {
        entries_.push_back(std::move(entry));
        emit(CHANGE);
    }
    const Entry* last() const { return entries_.empty() ? nullptr : &entries_.back(); }
    const std::vector<Entry>& all() const { return entries_; }
    void clear() { entries_.clear(); }  // says nothing

private:
    std::vector<Entry> entries_;
};

}  // namespace poker
