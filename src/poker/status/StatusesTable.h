// What each status brings. The player's own column has a frame.
#pragma once

#include "platform/kit/Callout.h"
#include "poker/status/StatusInfoViewData.h"

namespace poker {

class StatusesTable : public display::Container {
public:
    explicit StatusesTable(std::string openingReason) : openingReason_(std::move(openingReason)) {}
    void init() override;
    void fillTable(const StatusInfoViewData& status);

private:
    void addHead();
    void addBenefits();
    void showHint(Event& event, std::size_t benefit);

    const std::string openingReason_;
    const Ref<display::Container> cells_ = make<display::Container>();  // and the frame
    Ref<kit::Callout> hint_;
};

}  // namespace poker
