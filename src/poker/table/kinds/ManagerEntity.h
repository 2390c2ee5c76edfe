// The address of one table kind: asks it for a seat or for a table to watch, and tells what comes back.
#pragma once

#include "poker/server/link/GameLinkService.h"

namespace poker {

class ManagerEntity : public EventDispatcher {
public:
    static constexpr std::string_view HANDOFF = "handoff";      // the croupier of the user's table
    static constexpr std::string_view HOT_TABLE = "hot_table";  // the croupier of a table to watch
    static constexpr std::string_view NO_PLACE = "no-place";
    static constexpr std::string_view DASH = "dash";          // the croupier of the next dash table
    static constexpr std::string_view NOW_DASH = "now_dash";  // within how many seconds the user is moved

    static constexpr std::string_view WHEREPLAY_QUERY = "whereplay-query";
    static constexpr std::string_view WANNAJUMPIN_QUERY = "wannajumpin-query";
    static constexpr std::string_view JAMPIN_QUERY = "jampin-query";
    static constexpr std::string_view WATCH_QUERY = "watch-query";
    static constexpr std::string_view HOT_TABLE_QUERY = "hot-table-query";

    ManagerEntity(std::string managerId, Ref<GameLinkService> link)
        : id(std::move(managerId)), link_(std::move(link)) {}

    std::string id;
    void activate() { link_->addEventListener(GameLinkService::PACKET, on(this, &ManagerEntity::onPacket)); }
    void free() { release(); }  // hears nothing more

    std::string_view lastQuery() const { return lastQuery_; }
    void cleanLastQuery() { lastQuery_ = {}; }
    const std::string& kindOfTable() const { return kindOfTable_; }  // to which he was handed last

    void whereplay() { asking(WHEREPLAY_QUERY).whereplay(id); }
    void wannajumpin() { asking(WANNAJUMPIN_QUERY).wannajumpin(id); }
    void wannajumpinWith(double chips, bool autoRebuy = false, bool autoFillin = false) {
        asking(WANNAJUMPIN_QUERY).wannajumpinWith(id, chips, autoRebuy, autoFillin);
    }
    void jumpin(const std::string& croupier) { asking(JAMPIN_QUERY).jumpin(croupier); }
    void watch(const std::string& croupier) { asking(WATCH_QUERY).watch(croupier); }
    void hotTable() { asking(HOT_TABLE_QUERY).getHotTable(id); }

private:
    GameLinkService& asking(std::string_view query) {
        lastQuery_ = query;
        return *link_;
    }
    void onPacket(const Ref<const GameLinkPacket>& packet);

    Ref<GameLinkService> link_;
    std::string_view lastQuery_;
    std::string kindOfTable_;
};

}  // namespace poker
