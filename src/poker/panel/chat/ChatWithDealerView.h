// Base of all views of the table's chat: hears what its mediator tells.
#pragma once

#include "platform/kit/Control.h"
#include "poker/panel/chat/ChatWithDealerMediator.h"

namespace poker {

// The mediator's events end in virtual handlers that do nothing by default, so a view overrides
// just those it needs. Constructing a view only stores the mediator: a subclass has to call
// addMediatorListeners itself, once the parts that its handlers touch exist. Lines that came
// earlier are not sent again by that call.
class ChatWithDealerView : public kit::Control {
public:
    explicit ChatWithDealerView(Ref<ChatWithDealerMediator> mediator) : mediator_(std::move(mediator)) {}

protected:
    using Lines = ChatWithDealerMediator::Lines;

    void addMediatorListeners() {
        using M = ChatWithDealerMediator;
        mediator_->addEventListener(M::REFRESH_MESSAGES, on(this, &ChatWithDealerView::onRefreshMessages));
        mediator_->addEventListener(M::ADD_MESSAGE, on(this, &ChatWithDealerView::onAddMessage));
        mediator_->addEventListener(M::CHANGE_INPUT_ENABLED, on(this, &ChatWithDealerView::onChangeInputEnabled));
        mediator_->addEventListener(M::CLOSE_VIEW, on(this, &ChatWithDealerView::onCloseView));
    }
    virtual void onRefreshMessages(const Lines&) {}
    virtual void onAddMessage(const std::string&) {}
    virtual void onChangeInputEnabled() {}
    virtual void onCloseView() {}

    const Ref<ChatWithDealerMediator> mediator_;
};

}  // namespace poker
