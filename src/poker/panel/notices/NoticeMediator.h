// Decides when a notice slides over the table.
#pragma once

#include "poker/assets/UrlFactory.h"
#include "poker/model/DataModel.h"
#include "poker/panel/GameScreenPart.h"
#include "poker/panel/notices/NotificationLayerView.h"
#include "poker/popups/PopupManager.h"

namespace poker {

class PokerModel;
class TableEntity;

// One channel: it has a layer of its own and shows one notice at a time.
class NoticeMediator : public GameScreenPart {
public:
    explicit NoticeMediator(const Ref<BaseView>& notice) : NoticeMediator(make<NotificationLayerView>(notice)) {}
    void free() override;

protected:
    void requestShow();  // in the next turn, when everybody has heard of what happened
    virtual void showStep();
    virtual void show() = 0;  // no popup is open

    const Ref<NotificationLayerView> layer_;
    loop::Timer showTimer_;
    Inject<IDataModelReader> dataModel_;
    Inject<PokerModel> pokerModel_;
    Inject<UrlFactory> urlFactory_;

private:
    explicit NoticeMediator(const Ref<NotificationLayerView>& layer) : GameScreenPart(layer), layer_(layer) {}

    Inject<PopupManager> popupManager_;
};

// Shows news of some styles, each at the start of the hand that it belongs to.
class EventPubMediator : public NoticeMediator {
public:
    EventPubMediator(const Ref<BaseView>& notice, int firstStyle, int lastStyle)
        : NoticeMediator(notice), firstStyle_(firstStyle), lastStyle_(lastStyle) {}
    void init() override;

protected:
    Ref<const EventPubVO> pub_;  // the latest one

private:
    void onEventPub(const Ref<const EventPubVO>& pub);

    int firstStyle_, lastStyle_;
    std::weak_ptr<TableEntity> waitsAt_;
};

}  // namespace poker
