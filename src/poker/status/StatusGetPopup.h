// Celebrates a new status, in an animation that carries the popup's own controls.
#pragma once

#include "platform/clips/Clip.h"
#include "poker/core/sound/MuteMusicService.h"
#include "poker/model/DataModel.h"
#include "poker/popups/PopupDefinitions.h"
#include "poker/popups/PopupManager.h"
#include "poker/popups/PopupParams.h"
#include "poker/popups/view/BasePopupView.h"
#include "poker/tracking/reports/ErrorsLoggerService.h"

namespace poker {

// The view turns a clip and three ready texts into a popup, and the mediator supplies them.
// StatusGetMediator takes its params and clip bundle from the opening, chooses status and texts in
// makeView and passes them to the view's constructor, which stores them until initialize lays them
// out. The view reports a press of its bonuses button as an event, which the mediator answers by
// opening another popup.
class StatusGetView : public BasePopupView {
public:
    static constexpr std::string_view SEE_NEW_BONUSES_BUTTON_CLICK_EVENT = "SEE_NEW_BONUSES_BUTTON_CLICK_EVENT",
                                      TITLE_LABEL_STYLE = "StatusGetView.TITLE_LABEL_STYLE",
                                      NEW_STATUS_LABEL_STYLE = "StatusGetView.NEW_STATUS_LABEL_STYLE";

    StatusGetView(std::string status, std::string header, std::string message, const clips::Bundle& animation)
        : BasePopupView(false, false),
          status_(std::move(status)),
          header_(std::move(header)),
          message_(std::move(message)),
          clip_(make<clips::Clip>(animation.timeline(1))) {}

protected:
    void initialize() override;

private:
    // Puts a control into the clip's part of that name; x and y are an offset there, in design
    // units.
    void carry(std::string_view part, const Ref<display::DisplayObject>& control, double x = 0, double y = 0);
    void carryText(std::string_view part, std::string_view text, std::string_view style, double width, double wrap);
    void carryCard();
    void play() { clip_->play(); }

    const std::string status_, header_, message_;
    const Ref<clips::Clip> clip_;
};

// Expects an opening whose params are StatusGetPopupParamsVO and whose clips are set, because
// makeView dereferences the bundle.
class StatusGetMediator : public PopupOf<StatusGetView> {
public:
    explicit StatusGetMediator(const PopupOpening& opening)
        : params_(opening.params.as<StatusGetPopupParamsVO>()), clips_(opening.clips) {}

protected:
    Ref<StatusGetView> makeView() override;
    void initialize() override;
    void closeHandler() override;

private:
    void seeBonuses();

    const StatusGetPopupParamsVO params_;
    const Ref<clips::Bundle> clips_;
    // Filled by makeView and reported by initialize, so that order has to hold.
    std::string status_, reason_;

    Inject<IDataModelReader> dataModel_;
    Inject<PopupManager> popupManager_;
    Inject<MuteMusicService> muteMusicService_;
    Inject<ErrorsLoggerService> errorsLogger_;
};

}  // namespace poker
