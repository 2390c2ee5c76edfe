// The cash tables that no person sees: only their kinds, and how many computer players sit at each.
#pragma once

#include "backend/tables/Kind.h"

namespace backend {

class QuietTables {
public:
    struct Table {
        const Kind* kind;
        std::size_t players;
        double since;  // they are so many, in seconds of the loop
    };

    const Table* find(const std::string& id) const;
    void add(const std::string& id, const Kind& kind, std::size_t players = 0);
    void remove(const std::string& id);
    void setPlayers(const std::string& id, std::size_t players);    // does nothing for other tables
    std::string fullest(const Kind& kind, std::size_t most) const;  // with no more players; or none
    void removeEmpty(double since);                                 // and before

private:
    std::map<std::string, Table> all_;
    std::map<const Kind*, std::set<std::pair<std::size_t, std::string>>> bySize_;
};

}  // namespace backend
