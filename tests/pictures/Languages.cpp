// Each language in a row: its name, the buttons of the lobby, a hand, a time, an amount and a date.
#include "Picture.h"
#include "platform/base/Texts.h"
#include "platform/kit/Label.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/format/Durations.h"
#include "poker/toolkit/format/Numbers.h"

namespace {

using poker::Strings;

// Draws one sheet with a row of sample texts for each locale, to compare widths and formats at a
// glance. Strings::init switches the texts for the whole process, so it has to come before
// anything else in a row, and the last locale stays active afterwards. The amount, the age and the
// date are fixed, which keeps the sheet the same on any day.
Ref<display::DisplayObject> draw(const pictures::Setting&) {
    constexpr double ROW = 42, DAY = 86400, DATE = 1425556800;
    const auto sheet = make<display::Container>();
    double y = 6;
    for (const std::string& locale : Strings::locales()) {
        Strings::init(locale);
        double x = 10;
        const auto write = [&](const std::string& text, double width) {
            const auto label = make<kit::Label>();
            label->setFormat({.font = "Helvetica Neue", .size = 13, .colour = 0xFFFFFF});
            label->setText(text);
            // Takes the present x and moves it on for the next text: the name stands at 10, the
            // first button at 90, the second at 198.
            label->setX(std::exchange(x, x + width));
            label->setY(y);
            sheet->addChild(label);
        };
        write(*Strings::getLocaleName(), 80);
        for (const char* key : {"lobby_play_now", "lobby_holdem_tables", "lobby_sit_n_go_tournaments",
                                "lobby_jackpot_slot", "lobby_bracelet_tournaments", "lobby_invite_friends"})
            write(Strings::getString(key), 108);
        write(Strings::getString("full_house"), 95);
        write(poker::getTimeAgoFormatString(2 * DAY), 110);
        write(poker::numberToString(1234567), 75);
        write(Strings::getDateStringFromSeconds(DATE), 75);
        y += ROW;
    }
    return sheet;
}

const pictures::Picture languages{"languages", draw};

}  // namespace
