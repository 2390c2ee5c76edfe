// The local backend: accounts, tables with other players, and content files, inside the game's own process.
#pragma once

#include "platform/base/Value.h"
#include "platform/loop/Loop.h"

namespace backend {

// Answers as poker.invalid until it is destroyed. Lives within a loop. Without settings it reads backend.json in the
// game's storage and keeps its accounts there; with settings it keeps them in memory, unless they name a file.
class Backend {
public:
    explicit Backend(const Value& settings = {});
    ~Backend();
    void set(const Value& settings);               // like a change of backend.json
    Value account(std::string_view userId) const;  // chips, stack, table: for tests to compare

private:
    struct Services;
    Ref<Services> services_;
};

}  // namespace backend
