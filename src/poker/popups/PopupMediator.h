// What stands between a popup's view and the game: it builds the view, follows the models and decides when to close.
#pragma once

#include "platform/base/Injector.h"
#include "poker/core/Mediator.h"
#include "poker/core/sound/ISoundManager.h"

namespace poker {

// Heirs set their view when they are built and do the rest in initialize(), after the base has done its part.
class PopupMediator : public Mediator {
public:
    static constexpr std::string_view SHOW_VIEW = "show-view";
    static constexpr std::string_view HIDE_VIEW = "hide-view";  // the popup leaves the screen

    using Mediator::Mediator;
    void setView(const Ref<display::DisplayObject>& view) override;
    void free() override;

    const std::string& popupType() const { return popupType_; }
    void setPopupType(const std::string& type);
    void leave() { isLeaving_ = true; }  // somebody else has closed it
    bool useShowAnimation = true;
    bool useCloseAnimation = false;  // until the view has been on the stage

protected:
    virtual void initialize();                     // once, when the view reaches the stage
    virtual void showNotify();                     // with its sound
    virtual void hideNotify();                     // closes the popup, once
    virtual void closeHandler() { hideNotify(); }  // of the view's event "close"; not while the popup leaves
    bool isLeaving() const { return isLeaving_; }

    Inject<ISoundManager> soundManager_;

private:
    void onStage() { initialize(); }
    void onClose() {
        if (!isLeaving_) closeHandler();  // a second tap while it leaves
    }

    std::string popupType_;
    bool isLeaving_ = false;
};

// Makes its view itself, and hears nothing more once the popup has gone: what must reach the player later belongs to a
// service, or to a later(). The base may be what popups of one kind have in common.
template <class View, std::derived_from<PopupMediator> Base = PopupMediator> class PopupOf : public Base {
public:
    using Base::Base;
    void init() override {
        Base::init();
        this->setView(view_ = makeView());
    }
    void free() override {
        view_ = nullptr;
        Base::free();
        this->release();
    }

protected:
    virtual Ref<View> makeView() {  // heirs override it where the view needs to be told something
        if constexpr (std::is_default_constructible_v<View>) return make<View>();
        else return nullptr;
    }

    Ref<View> view_;
};

}  // namespace poker
