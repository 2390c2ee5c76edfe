// Draws a registered picture into a PNG file, or shows it in a window: shots NAME [--size WxH] [--tablet] [--locale de]
// (OUT.png | --window | --texts). The last one lists the texts that cannot be read, for tests/languages.
#include <fmt/format.h>

#include <fstream>

#include "Fonts.h"
#include "Picture.h"
#include "TextCheck.h"
#include "platform/base/Numbers.h"
#include "platform/base/Texts.h"
#include "platform/device/Application.h"
#include "platform/display/Capture.h"
#include "platform/display/Framework.h"
#include "platform/gpu/bitmap/Codec.h"
#include "platform/kit/ScrollContainer.h"

namespace {

struct Wish {
    std::string name, out;
    bool window = false, texts = false;
    pictures::Setting setting;
};

int explain() {
    fmt::print(stderr,
               "shots NAME [--size 1136x640] [--tablet] [--locale de] (OUT.png | --window | --texts)\n\nPictures:\n");
    for (const auto& [name, draw] : pictures::Picture::all()) fmt::print(stderr, "  {}\n", name);
    return 1;
}

std::optional<Wish> read(const std::vector<std::string>& words) {
    Wish wish;
    for (std::size_t i = 0; i < words.size(); ++i) {
        const auto next = [&] { return ++i < words.size() ? words[i] : std::string(); };
        if (words[i] == "--tablet") {
            wish.setting = {.width = 1024, .height = 768, .tablet = true, .locale = wish.setting.locale};
        } else if (words[i] == "--locale") {
            wish.setting.locale = next();
        } else if (words[i] == "--size") {
            const std::string size = next();
            const std::size_t by = std::min(size.find('x'), size.size() - 1);
            wish.setting.width = base::toNumber(size.substr(0, by)),
            wish.setting.height = base::toNumber(size.substr(by + 1));
        } else if (words[i] == "--window") {
            wish.window = true;
        } else if (words[i] == "--texts") {
            wish.texts = true;
        } else {
            (wish.name.empty() ? wish.name : wish.out) = words[i];
        }
    }
    const bool isWhole = pictures::Picture::all().contains(wish.name) &&
                         (wish.window || wish.texts || !wish.out.empty()) && wish.setting.width > 0 &&
                         wish.setting.height > 0;
    return isWhole ? std::optional(wish) : std::nullopt;
}

void show(const Wish& wish, loop::Loop& loop, display::Stage& stage) {
    const pictures::Setting& setting = wish.setting;
    stage.addChild(pictures::Picture::all().at(wish.name)(setting));
    if (wish.window) {
        display::Screen::current().setDrawing(true);
        return loop.run();
    }
    loop.advance(500);  // everything is laid out and has come to rest
    if (wish.texts) {
        for (const auto& [place, what, pixels, text] : pictures::textTroubles(stage))
            fmt::print("{}\t{}\t{:.0f}\t{}\n", place, what, pixels, base::replaceAll(text, "\n", " / "));
        return;
    }
    const auto save = [&](const std::string& path) {
        std::ofstream(path, std::ios::binary) << gpu::encodePng(*display::capture(stage));
    };
    const auto pages = std::dynamic_pointer_cast<kit::ScrollContainer>(stage.getChildAt(0));
    if (!pages) return save(wish.out);
    const std::string name = wish.out.substr(0, wish.out.rfind('.'));
    for (int page = 1;; ++page) {  // one picture for each window full
        save(name + "-" + std::to_string(page) + ".png");
        const double next = pages->verticalScrollPosition() + setting.height;
        if (next >= pages->maxVerticalScrollPosition() + setting.height) return;
        pages->scrollTo(NAN, next, 0);
        loop.advance(20);
    }
}

void run(const Wish& wish) {
    const auto loop = make<loop::Loop>(wish.window ? loop::ClockKind::REAL : loop::ClockKind::JUMPING);
    const pictures::Setting& setting = wish.setting;
    device::Application::current().setSettings({.language = setting.locale,
                                                .screenWidth = setting.width,
                                                .screenHeight = setting.height,
                                                .dpi = setting.tablet ? 132.0 : 240.0});
    display::Screen::current().open({.width = static_cast<int>(setting.width),
                                     .height = static_cast<int>(setting.height),
                                     .offscreen = !wish.window});
    const bool hasScreen = display::Screen::current().context()->driver() != "offscreen";
    if (wish.window && !hasScreen) return fmt::print("This machine has no screen to show it on.\n");
    loadFonts(setting.locale);
    const auto stage = make<display::Stage>(setting.width, setting.height);
    stage->setColour(0x1E1838);
    display::Screen::current().setStage(stage);
    show(wish, *loop, *stage);
    stage->removeChildren(true);  // while all that they stand on is still there
}

}  // namespace

int main(int count, char** words) {
    const auto wish = read({words + 1, words + count});
    if (!wish) return explain();
    run(*wish);
    return 0;
}
