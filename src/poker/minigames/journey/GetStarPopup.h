// Hands out the chips that a finished star of the journey brings.
#pragma once

#include "poker/model/Notifications.h"
#include "poker/popups/PopupMediator.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/view/BasePopupView.h"
#include "poker/server/http/ServerConnector.h"

namespace poker {

class GetStarView : public BasePopupView {
public:
    static constexpr std::string_view COLLECT_EVENT = "GetStarView.COLLECT_EVENT";
    static std::vector<std::string_view> getAssets();

    GetStarView(int starId, double reward) : starId_(starId), reward_(reward) {}
    ClassNames styleClasses() const override { return {"GetStarView", "BasePopupView", "BaseView"}; }

protected:
    void initialize() override;
    void draw() override;

private:
    void collect() { emit(COLLECT_EVENT); }

    const int starId_;
    const double reward_;
    Ref<MButton> button_;
};

class GetStarMediator : public PopupMediator {
public:
    explicit GetStarMediator(const GetStarPopupParamsVO& params)
        : PopupMediator(make<GetStarView>(params.starId, params.reward)), params_(params) {}

protected:
    void initialize() override;

private:
    void collect();

    const GetStarPopupParamsVO params_;
    Inject<ServerConnector> serverConnector_;
    Inject<InboxNotifications> inboxNotifications_;
};

}  // namespace poker
