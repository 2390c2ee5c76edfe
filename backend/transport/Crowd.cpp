/*
 * Counts connections and large bodies by name in one map. Each count is held by a pass and taken
 * back when the pass's last copy is dropped, so nobody has to sign off.
 */
#include "backend/transport/Crowd.h"

#include <sys/resource.h>

namespace backend {

namespace {

constexpr double REPORTS_AT_ONCE = 4, LARGE_CALLS_AT_ONCE = 32;
constexpr double OWN_FILES = 100;  // that are open beside the connections

double mostOpen() {
    rlimit limit{};
    return getrlimit(RLIMIT_NOFILE, &limit) ? 1024 : static_cast<double>(limit.rlim_cur);
}

}  // namespace

Crowd::Pass Crowd::count(std::string_view what, double most) {
    const auto counted = counts_.try_emplace(std::string(what)).first;
    if (most && counted->second >= most) return nullptr;
    ++counted->second;
    // The pass does not own the crowd; its deleter only counts down. The iterator stays valid
    // while other entries come and go, and this one is erased only at zero.
    return Pass(this, [kept = self(this), counted](void*) {
        if (!--counted->second) kept->counts_.erase(counted);
    });
}

Crowd::Pass Crowd::enter(const std::string& address) {
    // With 1024 files allowed, at most 924 connections are possible, even if the setting is
    // higher.
    const double wanted = settings_.number("limits.connections"), possible = mostOpen() - OWN_FILES;
    Pass whole = count("all", wanted ? std::min(wanted, possible) : possible);
    if (!whole || address.empty()) return whole;
    // If this address has no room left, whole is dropped on return and the total falls back.
    const Pass own = count(address, settings_.number("limits.per_address"));
    return own ? std::make_shared<std::array<Pass, 2>>(std::array{whole, own}) : nullptr;
}

Crowd::Pass Crowd::enterWithReport() { return count("reports", REPORTS_AT_ONCE); }
Crowd::Pass Crowd::enterWithLargeCall() { return count("large calls", LARGE_CALLS_AT_ONCE); }

}  // namespace backend
