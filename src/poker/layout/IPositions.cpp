/*
 * Chooses between the phone's and the tablet's layout and computes the chosen one in the
 * constructor of DeviceLayout, whose template argument is the function that fills the record.
 * Screen size, table scale and language are read there once, so a later change of language does
 * not reach the texts stored in it. getValueByLocale asks for the language at each call.
 */
#include "poker/layout/IPositions.h"

#include "poker/core/screen/RelativePlacer.h"
#include "poker/strings/Strings.h"

namespace poker {

namespace {

// The service: made, and thereby filled, when somebody first asks for it.
template <auto positions> struct DeviceLayout : Object, IPositions {
    DeviceLayout() : IPositions(positions(deviceInput())) {}

    static LayoutInput deviceInput() {
        const RelativePlacer& screen = RelativePlacer::forUI();
        return {.width = screen.baseWidth(),
                .height = screen.baseHeight(),
                .scaleFactor = RelativePlacer::forTable().scaleFactor(),
                .locale = Strings::getLocale(),
                .text = [](std::string_view key) { return Strings::getString(key); }};
    }
};

}  // namespace

const std::vector<SeatInfo>& IPositions::getSeatPositions(int seats) const {
    static const std::vector<SeatInfo> none;
    return seats == 5 ? seats5 : seats == 9 ? seats9 : none;
}

double getValueByLocale(double value, std::optional<double> en, std::optional<double> ru, std::optional<double> cn) {
    const std::string locale = Strings::getLocale();
    // A language without a value of its own falls back too: the title below gets 12 for "cn", else
    // 14.
    return (locale == "en" ? en : locale == "ru" ? ru : locale == "cn" ? cn : std::nullopt).value_or(value);
}

double userProfileViewTitleYPos() { return getValueByLocale(14, {}, {}, 12); }

void wireLayout(Injector& injector, bool tablet) {
    if (tablet) injector.map<IPositions, DeviceLayout<tabletPositions>>();
    else injector.map<IPositions, DeviceLayout<phonePositions>>();
}

}  // namespace poker
