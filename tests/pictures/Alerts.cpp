/*
 * Draws two alerts, one with two buttons and one with a single message about maintenance. Both
 * pass through draw, which sets the table's scale, opens the alert and then moves what lies on the
 * overlay into a container for the picture.
 */
#include "Picture.h"
#include "platform/display/Container.h"
#include "platform/display/Screen.h"
#include "poker/core/device/NativeAlert.h"
#include "poker/core/screen/RelativePlacer.h"

namespace {

// Alerts lie on the overlay, which the picture does not show: it takes them over.
template <class Show> Ref<display::DisplayObject> draw(const pictures::Setting& setting, Show&& show) {
    // A picture 640 high gets scale 1, one 1280 high gets scale 2.
    poker::RelativePlacer::initializeForTable(960, 640, setting.height / 640);
    show();
    // addChild takes a child from its former parent, which is what ends the loop below. Taking
    // index 0 each time keeps the order from back to front.
    const auto root = make<display::Container>();
    const auto& overlay = display::Screen::current().overlay();
    while (overlay->numChildren() > 0) root->addChild(overlay->getChildAt(0));
    return root;
}

const pictures::Picture alert{
    "alert", [](const pictures::Setting& setting) {
        return draw(setting, [] {
            poker::NativeAlert::show("新しいバージョン", "A new version of Poker is ready. Do you want to get it now?",
                                     "Later", {}, "Update", {});
        });
    }};
const pictures::Picture maintenance{
    "maintenance", [](const pictures::Setting& setting) {
        return draw(setting, [] { poker::ServiceAlert::show("We are tuning the tables.\nBack in an hour!"); });
    }};

}  // namespace
