/*
 * Turns what was said, banned and won at the table into lines of HTML-like markup and hands them
 * to the views as events. Each kind of entry has its own lineOf, and both refresh and add go
 * through the one that picks among them. What the user writes takes the opposite way, through
 * sendMessage to the current table. setTableModel decides which table that is and whose changes
 * can close the views, so it has to be called again when the table changes, and with null at the
 * end.
 */
#include "poker/panel/chat/ChatWithDealerMediator.h"

#include "platform/base/Texts.h"
#include "poker/core/Constants.h"
#include "poker/core/time/ServerTimeModel.h"
#include "poker/model/TempModel.h"
#include "poker/panel/chat/CardTextUtils.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"
#include "poker/table/TableEntity.h"
#include "poker/table/hand/TableLogEntity.h"
#include "poker/toolkit/format/Durations.h"
#include "poker/toolkit/format/Numbers.h"
#include "poker/tracking/ILoggerService.h"

namespace poker {

namespace {

// {0} is the colour, {1} the speaker in bold, {2} what was said.
constexpr std::string_view LINE = "<font color='{0}'><b>{1}:</b> {2}</font>", GREEN = "#09b518";

}  // namespace

// A player without a name appears under the id, so the bold part still tells who spoke.
std::string ChatWithDealerMediator::lineOf(const Ref<const ChatEntryVO>& entry) const {
    const std::string& name = entry->playerName.empty() ? entry->playerId : entry->playerName;
    return fillHtml(LINE, entry->isVip ? "#f6a8ff" : "#f59000", name, entry->message);
}

// The entry itself is not read: the time left comes from the data model at the moment the line is
// made, so a refresh gives the same ban a shorter time.
std::string ChatWithDealerMediator::lineOf(const BanChatEntryVO&) const {
    using Unit = MeasurementUnits;
    // Rounded up to whole seconds and kept from going below zero. With 3599.5 seconds left this is
    // 3600, which gives 1 hour and 0 minutes instead of 0 and 59.
    const double left = std::ceil(std::max(0.0, dataModel_->banChatTime - serverTime_->getServerTime()));
    const double hours = std::floor(left / Unit::SECONDS_IN_HOUR);
    const double minutes = std::floor((left - hours * Unit::SECONDS_IN_HOUR) / Unit::SECONDS_IN_MINUTE);
    const std::string text =
        fill(Strings::getString("ban_chat_dealer_message"), hours, addZero(base::numberText(minutes)));
    return fillHtml(LINE, "#FF0000", Strings::getString("chat_admin"), Html{text});
}

// The cards are named only when there is a combination; without one the shorter text does. Both
// suit colours are set to the green of the line.
std::string ChatWithDealerMediator::lineOf(const Ref<const PlayerWon>& won) const {
    const std::string chips = numberToString(won->chips), combination = won->combination.value_or("");
    const auto cards = CardTextUtils::cardCodeListToHtmlStringList(won->cards, {.black = GREEN, .red = GREEN});
    const std::string text = combination.empty() ? fillHtml(Strings::getString("chat_won"), won->player, chips)
                                                 : fillHtml(Strings::getString("chat_won_with"), won->player, chips,
                                                            combination, Html{base::join(cards, ",")});
    // The text comes out of fillHtml and is markup by now, so it goes in as Html.
    return fillHtml("<font color='{0}'><b>{1}</b> {2}</font>", GREEN, Strings::getString("chat_dealer"), Html{text});
}

// Every kind of entry needs an overload of its own. One without it would turn back into an Entry
// and call this method again without end.
std::string ChatWithDealerMediator::lineOf(const ChatWithDealerMessageList::Entry& entry) const {
    return std::visit([this](const auto& one) { return lineOf(one); }, entry);
}

// Makes all lines anew and sends them in one event. They are not put into messages_, which add
// alone fills.
void ChatWithDealerMediator::refresh(const ChatWithDealerMessageList& messages) {
    Lines lines;
    for (const auto& entry : messages.all()) lines.push_back(lineOf(entry));
    emit(REFRESH_MESSAGES, lines);
}

void ChatWithDealerMediator::add(const ChatWithDealerMessageList::Entry& entry) {
    const std::string line = lineOf(entry);
    logger_->log("ChatWithDealerMediator.add: ", line);
    // Kept before it is announced, so a listener that reads messages() already finds the line
    // there.
    messages_.push_back(line);
    emit(ADD_MESSAGE, line);
}

void ChatWithDealerMediator::sendMessage(const std::string& message) {
    // With no table, as after free, the message is dropped.
    if (table_) table_->doChat(message);
}

// The event carries no value: views ask chatInputEnabled(), so the flag has to be set first.
void ChatWithDealerMediator::setChatInputEnabled(bool enabled) {
    chatInputEnabled_ = enabled;
    emit(CHANGE_INPUT_ENABLED);
}

// table_ and the table listened to change together, because onTableChange uses table_ without
// asking whether it is null.
void ChatWithDealerMediator::setTableModel(const Ref<TableEntity>& table) {
    table_ = table;
    heard_.follow(table, {{PossibleActionsEntity::CHANGE, on(this, &ChatWithDealerMediator::onTableChange)}});
}

bool ChatWithDealerMediator::isYouAtTable() const { return table_ && table_->getPlayerById(PlayerEntity::YOU); }

void ChatWithDealerMediator::onTableChange() {
    if (table_->isWatchState()) emit(CLOSE_VIEW);
}

// A plain flag and not a count, so each opening has to be followed by its closing, or the balloons
// stay off.
void ChatWithDealerMediator::onMobileChatOpened() { tempModel_->disableBalloons = true; }
void ChatWithDealerMediator::onMobileChatClosed() { tempModel_->disableBalloons = false; }

}  // namespace poker
