// What a player sees while the game loads: first the plain bar, then the download of the fine textures.
#include "Picture.h"
#include "platform/kit/ScrollContainer.h"
#include "poker/assets/loader/FlashLoaderScreen.h"
#include "poker/core/screen/Scaler.h"
#include "poker/strings/Fill.h"
#include "poker/strings/Strings.h"

namespace {

using namespace poker;

// Shows two states of the loader one under the other: the plain bar, then the update of the
// textures. Both get all their texts, and showUpdate chooses the state. The strings have to be
// loaded for the locale before the first text is asked for.
Ref<display::DisplayObject> draw(const pictures::Setting& setting) {
    Strings::init(setting.locale);
    const auto pages = make<kit::ScrollContainer>();
    pages->setWidth(setting.width), pages->setHeight(setting.height);
    for (const bool isUpdate : {false, true}) {
        const auto loader = make<FlashLoaderScreen>();
        loader->progressBar->setCurrentFrame(isUpdate ? 300 : 120);
        loader->progressBar->setText(isUpdate ? "62%" : "25%");
        loader->textField->setText(Strings::getString("loading") + "...");
        loader->textFieldUpdate->setText(fill(Strings::getString("loading_hd_update"), 17, 44, "9.12", "22.07"));
        loader->showUpdate(isUpdate);
        loader->fill(setting.width, setting.height,
                     Scaler(setting.width, setting.height, setting.tablet).scaleFactor());
        // Added to the y that the loader has after fill, so it has to come after that call.
        if (isUpdate) loader->setY(loader->y() + setting.height);
        const auto window = make<display::Container>();
        // The window itself stays at 0, so the second clip moves down with its loader: with a
        // height of 640 it runs from 640 to 1280.
        window->setClipRect(display::Rectangle{0, isUpdate ? setting.height : 0, setting.width, setting.height});
        window->addChild(loader);
        pages->addChild(window);
    }
    return pages;
}
const pictures::Picture LOADER{"loader", draw};

}  // namespace
