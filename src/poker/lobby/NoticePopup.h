// News and presents that the server announces: a painted card with two texts and a button that does what the server
// says.
#pragma once

#include "poker/model/Notifications.h"
#include "poker/model/UpdateControlPanelController.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/view/BasePurpleStylePopupView.h"
#include "poker/server/http/ServerConnector.h"
#include "poker/social/GameFriendsModel.h"

namespace poker {

class NoticePopupView : public BasePurpleStylePopupView {
public:
    explicit NoticePopupView(Ref<const NoticePopupVO> notice) : notice_(std::move(notice)) {}
    const Ref<MButton> yesButton = make<MButton>();

protected:
    void initializePopup() override;

private:
    void loadPicture();
    void addText(const Text& id, const std::vector<std::string>& values, const display::Rectangle& box);

    const Ref<const NoticePopupVO> notice_;
};

class NoticePopupMediator : public PopupOf<NoticePopupView> {
public:
    void free() override;

protected:
    Ref<NoticePopupView> makeView() override;
    void initialize() override;
    void hideNotify() override;

private:
    void holdCounters(bool isHeld);  // the player first reads why they change
    void onButton();
    void act(std::string_view behavior);
    void sendRequest();
    void sendToFriends();
    Value trackingData() const;

    Ref<const NoticePopupVO> notice_;
    bool isHolding_ = false;

    Inject<IDataModelReader> dataModel_;
    Inject<PopupManager> popupManager_;
    Inject<UpdateControlPanelController> controlPanel_;
    Inject<SlotNotifications> slotNotifications_;
    Inject<GameFriendsModel> gameFriends_;
    Inject<ServerConnector> serverConnector_;
    Inject<FlashVars> flashVars_;
};

}  // namespace poker
