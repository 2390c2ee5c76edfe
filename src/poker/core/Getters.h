// What others may know of the player without knowing the models.
#pragma once

#include "platform/base/Value.h"

namespace poker {

struct IUserIdGetter {
    virtual ~IUserIdGetter() = default;
    virtual std::optional<std::string> userId() const = 0;  // none before the first login
};

struct ISnapshotGetter {
    virtual ~ISnapshotGetter() = default;
    virtual Value& snapshot() = 0;  // the player's state, free to be added to; a new one with each login
};

struct ILoginStatsGetter {
    virtual ~ILoginStatsGetter() = default;
    virtual int loginCount() const = 0;
    virtual double lastLogin() const = 0;  // NaN until the player's data arrive
    virtual std::string refLogin() const = 0;
    virtual std::string refMKT() const = 0;
};

}  // namespace poker
