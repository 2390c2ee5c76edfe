// Hands each event of the players' doings to all trackers.
#pragma once

#include "platform/base/Object.h"
#include "platform/base/Value.h"

namespace poker {

// All trackers share the parameters: what one of them adds, those after it see.
struct ITracker : Object {
    virtual void track(const std::string& event, const std::string& room, const std::optional<std::string>& place,
                       Value& params, const Value& specialParams) = 0;
};

// As the trackers' log lines begin, such as "[lobby -> buy_menu -> buy_chips_btn_click]".
std::string whereItHappened(std::string_view event, std::string_view room, const std::optional<std::string>& place);

// One tracker that fails keeps nothing from those after it.
class ITrackingService : public ITracker {
public:
    virtual void add(const Ref<ITracker>& tracker) = 0;              // once
    virtual Ref<ITracker> remove(const Ref<ITracker>& tracker) = 0;  // none when it was not there
    virtual std::vector<Ref<ITracker>> trackers() const = 0;
};

class TrackingService : public ITrackingService {
public:
    void track(const std::string& event, const std::string& room, const std::optional<std::string>& place,
               Value& params, const Value& specialParams) override;
    void add(const Ref<ITracker>& tracker) override;
    Ref<ITracker> remove(const Ref<ITracker>& tracker) override;
    std::vector<Ref<ITracker>> trackers() const override { return trackers_; }

private:
    std::vector<Ref<ITracker>> trackers_;
};

}  // namespace poker
