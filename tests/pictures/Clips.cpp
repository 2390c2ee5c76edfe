// Every fourth frame of an animation, from left to right. Plates stand in for the controls that it carries.
#include "BuildFolder.h"
#include "Picture.h"
#include "platform/clips/Clip.h"
#include "platform/display/Image.h"
#include "platform/files/Files.h"

namespace {

struct Shown {
    std::string bundle;
    std::size_t timeline;
    double width, height;  // of the stage
    std::map<std::string, gpu::Point> controls = {};
    std::set<std::string> hidden = {};  // as the popup hides them
};
// drawStrip picks these by position, so a new entry in the middle shifts the pictures behind it.
// The machine stands here twice: hiding animation_false gives the won picture, hiding
// animation_true the lost one.
const Shown CLIPS[] = {
    {"slot-button-blink-ani", 0, 90, 60},
    {"bling", 0, 120, 124},
    {"get-bracelet-ani", 0, 2008, 1480},
    {"get-status-ani",
     1,
     1032,
     1140,
     {{"mcBg", {878, 1038}},
      {"mcCard", {680, 420}},
      {"mcTxtCongrats", {706, 80}},
      {"mcTxtNewStatus", {770, 100}},
      {"mcBtnBonuses", {470, 110}},
      {"mcBtnClose", {90, 90}}}},
    {"halloween",
     1,
     1658,
     1110,
     {},
     {"mcCheck_first", "mcCheck_second", "mcName_third", "mcFinalPanel_en", "mcFinalPanel_ru", "mcPuzzle_first_2",
      "mcPuzzle_first_5", "mcPuzzle_third_1", "mcPuzzle_third_2", "mcPuzzle_third_3", "mcPuzzle_third_4",
      "mcPuzzle_third_5", "mcPuzzle_third_6", "mcPuzzle_third_7", "mcPuzzle_third_8", "mcPuzzle_third_9"}},
    {"gacha-machine-ani", 0, 558, 704, {}, {"animation_false"}},
    {"gacha-machine-ani", 0, 558, 704, {}, {"animation_true"}},
    {"change-chest-ani", 0, 480, 360}};

// Moves the clip and its nested clips to the same frame number. The visibility is set after goTo,
// so the choice made here is the last one, and a name in hidden stays hidden at every depth.
void showFrame(clips::Clip& clip, int frame, const std::set<std::string>& hidden) {
    clip.goTo(frame);
    for (const auto& [name, child] : clip.children()) {
        child->setVisible(!hidden.contains(name));
        showFrame(*child, frame, hidden);
    }
}

struct Strip : display::Container {
    Strip(const Shown& shown, const pictures::Setting& setting) : shown(shown), setting(setting) {}
    void init() override {
        Container::init();
        // The listener is added before convert, so "complete" is heard even if it is sent during
        // the conversion.
        bundle->addEventListener("complete", on(this, &Strip::fill));
        bundle->convert(files::read(BUILD_FOLDER + "/package/assets/gaf/" + shown.bundle + ".zip").value());
    }

    void fill() {
        const auto timeline = bundle->timeline(shown.timeline);
        // Up to four frames are all shown, longer timelines in steps of 4 with the last frame
        // added. For 10 frames count is (10 + 2) / 4 + 1 = 4, giving frames 1, 5, 9 and 10; for 9
        // frames it is 3, giving 1, 5 and 9.
        const int step = timeline->frames > 4 ? 4 : 1, count = (timeline->frames + step - 2) / step + 1;
        double scale = 0;  // the largest at which all of them fit
        int columns = 1;
        // Four frames of 480 by 360 on 960 by 640: one column fits at 0.44, two at 0.89, three at
        // 0.67 and four at 0.5, before the factor 0.96. So two columns win. On a tie the smaller
        // number of columns stays.
        for (int tried = 1; tried <= count; ++tried) {
            const int rows = (count + tried - 1) / tried;
            const double fits =
                std::min(setting.width / tried / shown.width, setting.height / rows / shown.height) * 0.96;
            if (fits > scale) scale = fits, columns = tried;
        }
        for (int i = 0; i < count; ++i) {
            const auto clip = make<clips::Clip>(timeline);
            for (const auto& [name, size] : shown.controls) {
                // The background's plate is darker, so that the plates above it stand out.
                const auto plate = make<display::Quad>(size.x, size.y, name == "mcBg" ? 0x3A3068 : 0x8E84C4);
                clip->child(name)->addChild(plate);
            }
            // The last step can pass the end of the timeline, as with 13 for 10 frames, and is
            // held at the last frame.
            showFrame(*clip, std::min(1 + i * step, timeline->frames), shown.hidden);
            clip->setScale(scale);
            clip->setX(i % columns * setting.width / columns);
            // Dividing by 0.96 gives back the full height of a row, so the 4 percent taken from
            // the scale become the gap between rows.
            clip->setY(i / columns * shown.height * scale / 0.96);
            addChild(clip);
        }
    }

    // Only a reference, so the Shown must outlive the strip; the entries of CLIPS do, as they last
    // for the whole program.
    const Shown& shown;
    const pictures::Setting setting;
    const Ref<clips::Bundle> bundle = make<clips::Bundle>();
};

// With the index as a template argument each entry of ALL gets a function of its own that takes
// just the setting.
template <std::size_t INDEX> Ref<display::DisplayObject> drawStrip(const pictures::Setting& setting) {
    return make<Strip>(CLIPS[INDEX], setting);
}
const pictures::Picture ALL[] = {{"clip-slot-button", drawStrip<0>},  {"clip-event-button", drawStrip<1>},
                                 {"clip-bracelet", drawStrip<2>},     {"clip-status", drawStrip<3>},
                                 {"clip-puzzles", drawStrip<4>},      {"clip-machine-won", drawStrip<5>},
                                 {"clip-machine-lost", drawStrip<6>}, {"clip-chest", drawStrip<7>}};

}  // namespace
