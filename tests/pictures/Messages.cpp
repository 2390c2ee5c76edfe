// Popups that need nothing but their id.
#include "Game.h"
#include "platform/display/Container.h"
#include "platform/loop/Loop.h"
#include "poker/popups/PopupManager.h"

namespace {

using namespace poker;

template <const char* id> Ref<display::DisplayObject> draw(const pictures::Setting& setting) {
    pictures::startGame(setting);
    loop::after(0, base::later([] { inject<PopupManager>()->openPopup(id); }));  // once there is a game below it
    return make<display::Container>();
}

constexpr char CONNECTION_LOST[] = "connection-lost-popup";
const pictures::Picture LOST{"connection-lost", draw<CONNECTION_LOST>};

}  // namespace
