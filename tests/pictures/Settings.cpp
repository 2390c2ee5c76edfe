// The settings, from both ends, and the languages.
#include "Game.h"
#include "PopupPages.h"
#include "poker/settings/LanguagesPopup.h"
#include "poker/settings/MSettingsMediator.h"

namespace {

using namespace poker;

Ref<display::DisplayObject> draw(const pictures::Setting& setting) {
    pictures::startWithCatalogue(setting);
    // Made apart from the list so that this one can be scrolled later; the first popup is the same
    // one left at the top.
    const auto end = make<MSettingsMediator>();
    const auto sheet = pictures::pagesOf(setting, {make<MSettingsMediator>(), end, make<LanguagesMediator>()});
    // The delay starts when the sheet reaches the stage, not when it is built. The rows need a
    // layout before their greatest scroll position is known; scrolling earlier could leave them at
    // the top.
    sheet->addEventListener(display::ADDED_TO_STAGE, base::later([end] {
                                loop::after(
                                    300, base::later([end] {
                                        const auto view = std::static_pointer_cast<MSettingsView>(end->view());
                                        for (const auto& part : view->descendants())
                                            if (const auto rows = std::dynamic_pointer_cast<MScrollContainer>(part))
                                                rows->setVerticalScrollPosition(rows->maxVerticalScrollPosition());
                                    }));
                            }));
    return sheet;
}

const pictures::Picture SETTINGS{"settings", draw};

}  // namespace
