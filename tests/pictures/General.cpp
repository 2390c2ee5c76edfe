// Messages, questions, presents and lessons.
#include "Game.h"
#include "PopupPages.h"
#include "platform/files/Files.h"
#include "platform/loop/Loop.h"
#include "poker/app/PokerApp.h"
#include "poker/core/Context.h"
#include "poker/lobby/LobbyScreen.h"
#include "poker/lobby/NoticePopup.h"
#include "poker/minigames/journey/GetStarPopup.h"
#include "poker/popups/general/DialogMessageBoxPopup.h"
#include "poker/popups/general/ServiceNotificationPopup.h"
#include "poker/status/StatusGetPopup.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Keys.h"
#include "poker/strings/Strings.h"

namespace {

using namespace poker;

// Builds two pictures: a set of popups on pages, and the lobby with its tutorial opened over it.
// For the first, draw starts the catalogue, puts what the popups show into the shared DataModel or
// into their parameters, and hands the mediators to pagesOf; notice and statusGet prepare the two
// that need more work. For the second, drawTutorial registers the lobby with a navigator and opens
// it only once that navigator is on the stage.
Ref<PopupMediator> notice(std::string_view crossType) {
    const auto file = Value::tryParse(*files::read(files::path(files::Folder::PACKAGE) + "/backend/notice.json"));
    // Copies of a Value can share their content, so a deep copy is taken before crossType is
    // changed.
    Value notice = file->deepCopy();
    notice.set("crossType", crossType);
    inject<DataModel>()->noticePopup = parseNoticePopup(notice);
    return make<NoticePopupMediator>();
}

Ref<PopupMediator> statusGet() {
    PopupOpening opening{"status-get-popup", StatusGetPopupParamsVO{true, "first_status"}, make<clips::Bundle>()};
    opening.clips->convert(*inject<AssetsProxy>()->assetManager().bytes("get-status-ani"));
    // The timelines need not be there when convert returns. The loop runs until there is at least
    // one, so the mediator gets clips that are ready to play.
    loop::Loop::current().runUntil([&] { return opening.clips->numTimelines() > 0; });
    const auto popup = make<StatusGetMediator>(opening);
    // The delay counts from the moment the view reaches the stage, not from its making. Each clip
    // then jumps to its last frame, so the picture does not depend on how far the animation has
    // come.
    popup->view()->addEventListener(
        display::ADDED_TO_STAGE, base::later([view = popup->view().get()] {
            loop::after(300, base::later([view] {  // at its end
                            for (const auto& part : dynamic_cast<display::Container&>(*view).descendants())
                                if (const auto clip = std::dynamic_pointer_cast<clips::Clip>(part))
                                    clip->goTo(clip->frameCount());
                        }));
        }));
    return popup;
}

Ref<display::DisplayObject> draw(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting, [](Value& login) { login.set("status_points", 6000); });
    const auto model = inject<DataModel>();
    NoticeVO service;
    service.message = "The tables close at midnight for half an hour. Your chips are safe. See you soon!";
    model->noticeVO = std::make_shared<const NoticeVO>(service);
    DialogMessageBoxPopupParamsVO question;
    question.yesText = Strings::getString(keys::RAISE_BLINDS_DIAlOG_YES);
    question.noText = Strings::getString(keys::RAISE_BLINDS_DIAlOG_NO);
    question.messageText = fill(Strings::getString(keys::RAISE_BLINDS_DIAlOG_MESSAGE), "500", "1,000");
    // A braced list is evaluated from left to right, so statusGet, which runs the loop, comes when
    // the other mediators exist.
    return pictures::pagesOf(
        setting, {notice("close"), make<ServiceNotificationMediator>(), make<DialogMessageBoxMediator>(question),
                  make<GetStarMediator>(GetStarPopupParamsVO{1, 50000, "r"}),
                  make<GetStarMediator>(GetStarPopupParamsVO{3, 1250000, "r"}), statusGet()});
}

Ref<display::DisplayObject> drawTutorial(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    const auto app = make<PokerApp>();
    // Mapped before the lobby is made, so that whatever injects a navigator there gets this one.
    Context::injector().map<kit::Navigator>(app->navigator());
    const auto& screens = app->navigator();
    screens->setWidth(setting.width), screens->setHeight(setting.height);
    screens->addScreen("lobby", {.make = [] { return make<LobbyScreen>(); },
                                 .properties =
                                     [setting](display::DisplayObject& lobby) {
                                         lobby.setWidth(setting.width), lobby.setHeight(setting.height);
                                     }});
    // The listener holds app, which keeps it alive after this function has returned. The tutorial
    // waits a little longer than the lobby, so that it opens over a screen that is already shown.
    screens->addEventListener(display::ADDED_TO_STAGE, base::later([app] {
                                  app->navigator()->showScreen("lobby");
                                  loop::after(50,
                                              base::later([] { inject<PopupManager>()->openPopup("lobby-tutorial"); }));
                              }));
    return screens;
}

const pictures::Picture GENERAL{"general", draw}, TUTORIAL{"tutorial", drawTutorial};

}  // namespace
