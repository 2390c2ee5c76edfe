// Draws a registered picture into a PNG file, or shows it in a window: shots NAME [--tablet] [--size WxH] [--locale de]
// (OUT.png | --window | --texts). The last one lists the texts that cannot be read, for tests/languages.
#include <fmt/format.h>

#include <fstream>

#include "Fonts.h"
#include "Picture.h"
#include "TextCheck.h"
#include "platform/base/Numbers.h"
#include "platform/base/Random.h"
#include "platform/base/Texts.h"
#include "platform/device/Application.h"
#include "platform/display/Capture.h"
#include "platform/display/Framework.h"
#include "platform/gpu/bitmap/Codec.h"
#include "platform/kit/ScrollContainer.h"

namespace {

// A filled languages list switches the program from drawing to checking texts. Only then may names
// hold more than one picture, and out stays empty.
struct Wish {
    std::vector<std::string> names, languages;
    std::string out;
    bool window = false;
    pictures::Setting setting;
};

// The list goes to the error stream, which keeps the usage text out of the paths and troubles on
// standard output. The 1 becomes the exit status of main.
int explain() {
    fmt::print(stderr,
               "shots NAME [--tablet] [--size 1136x640] [--locale de] (OUT.png | --window)\n"
               "shots --texts de,fr NAME... [--tablet] [--size 1136x640]\n\nPictures:\n");
    for (const auto& [name, draw] : pictures::Picture::all()) fmt::print(stderr, "  {}\n", name);
    return 1;
}

std::optional<Wish> read(const std::vector<std::string>& words) {
    Wish wish;
    // This replaces the whole setting, so it has to come before the loop, where it would wipe a
    // locale or size already read. It also lets --size win over the tablet's 1024x768, whichever
    // of the two comes first.
    if (std::ranges::count(words, "--tablet")) wish.setting = {.width = 1024, .height = 768, .tablet = true};
    for (std::size_t i = 0; i < words.size(); ++i) {
        // Moves i on to the option's value, so that the loop does not take that value for a name.
        // A missing value reads as an empty string, and the loop then ends because i has reached
        // the size.
        const auto next = [&] { return ++i < words.size() ? words[i] : std::string(); };
        if (words[i] == "--tablet") continue;
        if (words[i] == "--locale") {
            wish.setting.locale = next();
        } else if (words[i] == "--size") {
            const std::string size = next();
            // For "1136x640" the x is at 4, which gives "1136" and "640". For an empty text both
            // numbers are npos, by + 1 wraps round to 0, and both substr calls stay in range.
            const std::size_t by = std::min(size.find('x'), size.size() - 1);
            wish.setting.width = base::toNumber(size.substr(0, by)),
            wish.setting.height = base::toNumber(size.substr(by + 1));
        } else if (words[i] == "--window") {
            wish.window = true;
        } else if (words[i] == "--texts") {
            wish.languages = base::split(next(), ",");
        } else {
            // The first free word is the picture and a later one the output path, the last one
            // winning. After --texts every free word is a picture, so that option has to stand
            // before the second name.
            const bool isName = wish.names.empty() || !wish.languages.empty();
            (isName ? wish.names.emplace_back() : wish.out) = words[i];
        }
    }
    const auto isKnown = [](const std::string& name) { return pictures::Picture::all().contains(name); };
    // A size that is no number arrives as NaN, and since NaN > 0 is false, it is refused here
    // together with zero and negative sizes.
    const bool isWhole = !wish.names.empty() && std::ranges::all_of(wish.names, isKnown) &&
                         (wish.window || !wish.languages.empty() || !wish.out.empty()) && wish.setting.width > 0 &&
                         wish.setting.height > 0;
    return isWhole ? std::optional(wish) : std::nullopt;
}

// Every window full of a picture that is longer than the screen.
void eachPage(loop::Loop& loop, const display::Stage& stage, const std::function<void(const std::string&)>& look) {
    // Paging works only if the picture itself, the first child of the stage, is the scroll
    // container. Anything else is looked at once, with an empty suffix, so its file name carries
    // no page number.
    const auto pages = std::dynamic_pointer_cast<kit::ScrollContainer>(stage.getChildAt(0));
    if (!pages) return look("");
    for (int page = 1;; ++page) {
        look("-" + std::to_string(page));
        const double next = pages->verticalScrollPosition() + stage.height();
        // The end of the content is the greatest scroll position plus one screen. With a height of
        // 640 and a greatest position of 1000 that is 1640: the steps to 640 and 1280 are made,
        // and the one after them ends the loop. A container with nothing to scroll returns after
        // page 1.
        if (next >= pages->maxVerticalScrollPosition() + stage.height()) return;
        pages->scrollTo(NAN, next, 0);
        loop.advance(20);
    }
}

// Draws the picture, lets it come to rest and hands it over.
void show(const std::string& name, const pictures::Setting& setting, loop::ClockKind clock,
          const std::function<void(loop::Loop&, display::Stage&)>& look) {
    // The loop, the settings, the screen and the fonts are set up in this order before the picture
    // is built, because the draw function runs inside addChild's argument and finds them all in
    // place.
    const auto loop = make<loop::Loop>(clock);
    device::Application::current().setSettings({.language = setting.locale,
                                                .screenWidth = setting.width,
                                                .screenHeight = setting.height,
                                                .dpi = setting.tablet ? 132.0 : 240.0});
    // The kind of clock also decides about the window: a jumping clock draws offscreen, a real one
    // asks for a visible screen.
    display::Screen::current().open({.width = static_cast<int>(setting.width),
                                     .height = static_cast<int>(setting.height),
                                     .offscreen = clock == loop::ClockKind::JUMPING});
    loadFonts(setting.locale);
    const auto stage = make<display::Stage>(setting.width, setting.height);
    stage->setColour(0x1E1838);
    display::Screen::current().setStage(stage);
    stage->addChild(pictures::Picture::all().at(name)(setting));
    // A jumping clock moves only when told to, so opening movements are played through here. With
    // a real clock the picture has to move before the user's eyes, and look runs the loop itself.
    if (clock == loop::ClockKind::JUMPING) loop->advance(500);
    look(*loop, *stage);
    stage->removeChildren(true);  // while all that they stand on is still there
}

// Compares each language with English under the same seed. A trouble is printed only if it turns
// up under two different seeds, so that a text covered by chance in one run is not reported.
void nameTexts(const Wish& wish, const std::string& name) {
    // Gathers the texts of all pages into one set. A set passed in as seen is added to, not
    // replaced.
    const auto see = [&](const std::string& language, unsigned seed, pictures::SeenTexts seen = {}) {
        base::random().seed(seed);  // what flies through a picture takes the same way in all languages
        pictures::Setting setting = wish.setting;
        setting.locale = language;
        show(name, setting, loop::ClockKind::JUMPING, [&](loop::Loop& loop, display::Stage& stage) {
            eachPage(loop, stage, [&](const std::string&) { pictures::seeTexts(stage, seen); });
        });
        return seen;
    };
    pictures::SeenTexts english = see("en", 1);
    for (const std::string& language : wish.languages) {
        const std::set<std::string> found = pictures::worseThan(english, see(language, 1));
        // A language without troubles needs no second run, which saves building the picture twice
        // more.
        if (found.empty()) continue;
        // The second English run adds to the first, and the larger set stays in english for the
        // languages that follow.
        english = see("en", 2, english);  // and another one the next time
        const std::set<std::string> again = pictures::worseThan(english, see(language, 2));
        // Prints what both runs have in common: if seed 1 finds A and B and seed 2 finds B and C,
        // only B is named.
        for (const std::string& trouble : found)
            if (again.contains(trouble)) fmt::print("{} {}: {}\n", language, name, trouble);
    }
}

}  // namespace

int main(int count, char** words) {
    const auto wish = read({words + 1, words + count});
    if (!wish) return explain();
    for (const std::string& name : wish->names) {
        if (!wish->languages.empty()) {
            nameTexts(*wish, name);
            continue;
        }
        base::random().seed(1);  // the same picture each time
        show(name, wish->setting, wish->window ? loop::ClockKind::REAL : loop::ClockKind::JUMPING,
             [&](loop::Loop& loop, display::Stage& stage) {
                 if (!wish->window)
                     return eachPage(loop, stage, [&](const std::string& page) {
                         // The page suffix goes in front of the extension: "out.png" becomes
                         // "out-2.png" for the second page and stays "out.png" for a picture that
                         // does not scroll. A path without a dot is kept whole and gets ".png".
                         const std::string path = wish->out.substr(0, wish->out.rfind('.')) + page + ".png";
                         std::ofstream file(path, std::ios::binary);
                         // The flush belongs to the condition, because a full disk may show only
                         // when the buffer is written. The path is printed only after that has
                         // succeeded.
                         if (file << gpu::encodePng(*display::capture(stage)) << std::flush) fmt::print("{}\n", path);
                     });
                 // A window was asked for, yet the driver can still turn out to be the offscreen
                 // one. Running the loop would then show nothing.
                 if (display::Screen::current().context()->driver() == "offscreen")
                     return fmt::print("This machine has no screen to show it on.\n");
                 display::Screen::current().setDrawing(true);
                 loop.run();
             });
    }
    return 0;
}
