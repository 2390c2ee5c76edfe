// Hands out the chips that a finished star of the journey brings.
#pragma once

#include "poker/model/Notifications.h"
#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/view/BasePopupView.h"
#include "poker/server/http/ServerConnector.h"

namespace poker {

// Draws the reward and reports a press; it knows neither the server nor the request behind it. Its
// asset list is static, so the wiring can read it before a view exists.
class GetStarView : public BasePopupView {
public:
    static constexpr std::string_view COLLECT_EVENT = "GetStarView.COLLECT_EVENT";
    static std::vector<std::string_view> getAssets();

    GetStarView(int starId, double reward) : starId_(starId), reward_(reward) {}

protected:
    void initialize() override;
    void draw() override;

private:
    const int starId_;
    const double reward_;
    // Made in initialize, and kept because draw centres it.
    Ref<MButton> button_;
};

// Copies its params, since collect needs the request id long after construction.
class GetStarMediator : public PopupOf<GetStarView> {
public:
    explicit GetStarMediator(const GetStarPopupParamsVO& params) : params_(params) {}

protected:
    Ref<GetStarView> makeView() override { return make<GetStarView>(params_.starId, params_.reward); }
    void initialize() override;

private:
    void collect();

    const GetStarPopupParamsVO params_;
    Inject<ServerConnector> serverConnector_;
    Inject<InboxNotifications> inboxNotifications_;
};

}  // namespace poker
