// Every look of a theme in the order of its files, on a sample of its control.
#include "Game.h"
#include "platform/kit/Callout.h"
#include "poker/theme/PokerTheme.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/toolkit/controls/MSlider.h"
#include "poker/toolkit/controls/TakesTextures.h"
#include "poker/toolkit/format/Colours.h"
#include "poker/toolkit/text/MScrollText.h"

namespace {

using namespace poker;
using kit::ButtonState;

// Makes a row for each look the theme lists and packs the rows into columns and pages of a scroll
// container. The look's class name decides what a row shows: a button in four states, a label,
// bare textures or one of a few special controls. Most samples are generic controls that claim the
// look's class name, so that the theme styles them as that class. A row has to be validated before
// its height can be used for packing. COLUMN exceeds WIDEST by 40, which leaves 20 on either side
// of the samples.
constexpr double COLUMN = 700, WIDEST = 660;

// A control that shows the looks of any class, whether it is written yet or not.
template <class Base> struct Sample : Base {
    explicit Sample(std::string name) : className(std::move(name)) {}
    // Styles are found by the name from the look and not by the C++ type, so one sample type
    // serves many classes.
    ClassNames styleClasses() const override { return {className}; }
    std::string className;
};

struct ButtonSample : Sample<MTabButton> {
    ButtonSample(const Look& look, ButtonState shown)
        : Sample(look.className), state(shown), hasText(look.get<TextLook>("text")) {
        addStyleName(look.name);
        // Without a skin the slices stay NONE, and initialize() then leaves the size alone.
        if (const auto* skin = look.get<LookPicture>("skin")) slices = skin->slices;
    }
    void initialize() override {
        // A label that is already there wins. A look without a text format gets none, as there
        // would be nothing to show of it.
        if (label().empty() && hasText) setLabel("Sample");
        // As large as its views make it.
        if (slices == Slices::THREE_DOWN) setHeight(120);
        else if (slices != Slices::NONE && skin() && skin()->width() < 250) setWidth(250);
        if (state == ButtonState::DISABLED) setEnabled(false);
        else setState(state);
    }
    void draw() override {
        MTabButton::draw();
        // Compared after the base has drawn, so both widths are those of this pass. A label may
        // stick out by a fifth: on a button 100 wide, one of 120 stays and one of 121 goes.
        const bool isCrowded = labelView() && skin() && labelView()->width() > width() * 1.2;
        if (isCrowded) setLabel("");  // its picture says it all
    }

    using Slices = LookPicture::Slices;
    ButtonState state;
    bool hasText;
    Slices slices = Slices::NONE;
};

struct TextureSample : Sample<kit::Control>, TakesTextures {
    using Sample::Sample;
    // Keeps the textures for draw(), which makes the images, so they have to be given before the
    // control is drawn.
    void setTextures(const std::vector<LookTexture>& given) override { textures = given; }
    void draw() override {
        // Each pass builds its images anew; without this they would pile up.
        removeChildren(true);
        double x = 0, y = 0, width = 0, height = 0;
        for (const LookTexture& texture : textures) {
            const auto image = texture.image();
            if (!image) continue;
            // Only ever shrinks: an image 1320 wide is scaled by 0.5, one 300 wide stays as it is.
            image->setScale(std::min(1.0, WIDEST / image->width()));
            if (x > 0 && x + image->width() > WIDEST) x = 0, y = height + 8;
            image->setX(x), image->setY(y);
            addChild(image);
            x += image->width() + 8;
            // x already includes the gap, so a single image 100 wide measures 108.
            width = std::max(width, x), height = std::max(height, y + image->height());
        }
        setMeasuredSize(width, height);
    }
    std::vector<LookTexture> textures;
};

// Keeps its own look, whatever the theme says of labels.
struct Caption : kit::Label {
    ClassNames styleClasses() const override { return {"Caption"}; }
};

// The style name in small letters, and the control below it.
struct LookRow : kit::Control {
    // Only a reference to the look is kept, so the look has to outlive the row.
    LookRow(const Look& shown, std::string_view locale) : look(shown) {
        if (locale == "ja" || locale == "cn" || locale == "ko") longText = "勝利 12,400 – 牌", shortText = "勝利 12";
    }

    void initialize() override {
        text::TextFormat small;
        small.size = 12, small.colour = 0x8E84C4;
        const auto name = make<Caption>();
        name->setProperties({.format = std::make_shared<const text::TextFormat>(small)});
        // Reads like "MLabel  *" for a look without a style name.
        name->setText(look.className + "  " + (look.name.empty() ? "*" : look.name));
        addChild(name);
        // Tested before the other kinds, and all buttons are shown with the same sample type,
        // whatever their class is.
        const bool isButton = look.className.ends_with("Button") || look.className == "Check";
        if (isButton) {
            put(make<ButtonSample>(look, ButtonState::UP));
            put(make<ButtonSample>(look, ButtonState::DOWN));
            const auto selected = make<ButtonSample>(look, ButtonState::UP);
            // Changed before the selection, so that setSelected() already finds this id.
            selected->setChangedSoundId("");
            selected->setSelected(true);
            put(selected);
            put(make<ButtonSample>(look, ButtonState::DISABLED));
        } else if (look.className.ends_with("Label") || look.className == "InviteAwardsDigitImage") {
            const auto label = make<Sample<MLabel>>(look.className);
            label->addStyleName(look.name);
            label->setText(longText);
            // The width is known only after this. A text wider than 660 in this look gives way to
            // the short one, which is not measured again.
            label->validate();
            if (label->width() > WIDEST) label->setText(shortText);
            put(label);
        } else if (look.get<LookPicture>("textures")) {
            const auto box = make<TextureSample>(look.className);
            box->addStyleName(look.name);
            put(box);
        } else {
            other();
        }
    }

    // The pieces of a bubble, which has no shape before it points at something.
    void bubble() {
        // Backgrounds and arrows get a box each. The textures are fetched from the theme by their
        // ids here and handed over directly, and a word the look lacks is skipped.
        for (const std::string_view word : {"bg", "arrows"})
            if (const auto* picture = look.get<LookPicture>(word)) {
                const auto box = make<TextureSample>(look.className);
                std::vector<LookTexture> textures;
                for (const std::string& id : picture->ids)
                    textures.push_back({id, inject<PokerTheme>()->getTexture(id)});
                box->setTextures(textures);
                put(box);
            }
    }

    // For the classes that need a real control or special content. A class not named here leaves a
    // row with nothing but its caption.
    void other() {
        if (look.className == "MToggleSwitch") {
            const auto toggle = make<MToggleSwitch>();
            toggle->addStyleName(look.name);
            toggle->setTexts("ON", "OFF");
            put(toggle);
        } else if (look.className == "MTextInput") {
            const auto input = make<MTextInput>();
            input->addStyleName(look.name);
            // Applied before the width is set, so that a width from the style does not come after
            // the 300.
            input->applyStyle();
            input->setWidth(300);
            input->setText("Sample");
            put(input);
        } else if (look.className == "MScrollText") {
            const auto chat = make<MScrollText>();
            chat->addStyleName(look.name);
            chat->textArea().setWidth(500), chat->textArea().setHeight(90);
            chat->addText("<font color='#FFC700'>Ann</font>: Good luck!");
            put(chat);
        } else if (look.className == "Callout") {
            bubble();
        } else if (look.className == "ScrollBar") {
            const auto bar = make<kit::ScrollBar>();
            bar->addStyleName(look.name);
            bar->setHeight(120);
            bar->setRange(0.2, 0.4);
            put(bar);
        }
    }

    // draw() places only what is in samples. The caption goes straight to addChild() and therefore
    // stays at the top, outside the flow.
    template <class T> void put(const Ref<T>& control) {
        addChild(control);
        samples.push_back(control);
    }

    void draw() override {
        // The samples start at 20 to leave room for the caption, and a row without samples still
        // measures 30 + 12 = 42.
        double x = 0, line = 20, below = 30, right = 0;
        for (const auto& sample : samples) {
            sample->validate();
            if (x > 0 && x + sample->width() > WIDEST) x = 0, line = below + 8;
            sample->setX(x + 20 + sample->pivotX());  // whatever the look moves it by
            // The container's own version is called by name, to get the extent of what is drawn
            // and not an answer the control may give instead. Content that reaches above the
            // origin has a negative y: at -6 the sample moves down by 6, clear of the caption or
            // the line before.
            const gpu::Rectangle shown = sample->display::Container::getBounds(sample.get());
            const double top = line + std::max(0.0, -shown.y);
            sample->setY(top + sample->pivotY());
            right = std::max(right, x + sample->width());
            // The lowest edge of either the control's nominal size or its drawn content, as one
            // may exceed the other.
            below = std::max({below, line + sample->height(), top + shown.bottom()});
            x += sample->width() + 16;
        }
        setMeasuredSize(COLUMN, below + 12);
        if (!isDark()) return;
        // The plate leaves 4 at the sides, from 16 to right + 24 around samples from 20 to right +
        // 20, and 2 above and below them. At index 0 it lies behind the caption and the samples.
        const auto plate = make<display::Quad>(right + 8, below - 16, 0xE8DFC8);
        plate->setX(16), plate->setY(18);
        addChildAt(plate, 0);
    }

    // Such a text stands on light plates in the game.
    bool isDark() const {
        const auto* text = look.get<TextLook>("text");
        const bool hasSkin = look.get<LookPicture>("skin");
        // Sums the channels: 0x333333 gives 3 * 51 = 153 and counts as dark, while 0x8E84C4 gives
        // 142 + 132 + 196 = 470 and does not. A look with a skin brings its own background, and
        // one without a colour is taken as light.
        return text && text->colour && !hasSkin &&
               getRed(*text->colour) + getGreen(*text->colour) + getBlue(*text->colour) < 300;
    }

    const Look& look;
    std::string_view longText = "You win 12,400 – Äjß", shortText = "Win 12 Äg";
    std::vector<Ref<kit::Control>> samples;
};

// As many columns as fit, each filled from top to bottom, one page below the other.
Ref<display::DisplayObject> draw(const pictures::Setting& setting) {
    // Only the copy gets the fixed size; the pages below are measured by the sheet's own width and
    // height.
    pictures::Setting device = setting;  // of the design's size, however large the sheet is
    device.width = setting.tablet ? 1024 : 1136, device.height = setting.tablet ? 768 : 640;
    pictures::startGame(device);
    const auto pages = make<kit::ScrollContainer>();
    pages->setWidth(setting.width);
    pages->setHeight(setting.height);
    double x = 0, y = 0, page = 0;
    for (const Look* look : inject<PokerTheme>()->looks().inFileOrder()) {
        const auto row = make<LookRow>(*look, setting.locale);
        row->validate();
        // The column has to advance before the page is tested, because this step may push x past
        // the edge. On a sheet 1136 wide the second column would end at 700 + 700 = 1400, so it
        // becomes the first column of the next page.
        if (y + row->height() > setting.height) y = 0, x += COLUMN;
        if (x + COLUMN > setting.width) x = 0, page += setting.height;
        row->setX(x), row->setY(page + y);
        y += row->height();
        pages->addChild(row);
    }
    const auto end = make<display::Quad>(1, 1, 0x1E1838);  // the last page is as long as the others
    end->setY(page + setting.height - 1);
    pages->addChild(end);
    return pages;
}
const pictures::Picture LOOKS{"looks", draw};

}  // namespace
