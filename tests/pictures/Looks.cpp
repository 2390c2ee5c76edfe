// Every look of a theme in the order of its files, on a sample of its control.
#include "Game.h"
#include "platform/kit/Callout.h"
#include "poker/theme/PokerTheme.h"
#include "poker/theme/TakesTextures.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/toolkit/controls/MSlider.h"

namespace {

using namespace poker;
using kit::ButtonState;

// A control that shows the looks of any class, whether it is written yet or not.
template <class Base> struct Sample : Base {
    explicit Sample(std::string name) : className(std::move(name)) {}
    ClassNames styleClasses() const override { return {className}; }
    std::string className;
};

struct ButtonSample : Sample<MTabButton> {
    ButtonSample(const Look& look, ButtonState shown) : Sample(look.className), state(shown) {
        addStyleName(look.name);
    }
    void initialize() override {
        if (label().empty()) setLabel("Sample");
        if (state == ButtonState::DISABLED) setEnabled(false);
        else setState(state);
    }
    ButtonState state;
};

struct TextureSample : Sample<kit::Control>, TakesTextures {
    using Sample::Sample;
    void setTextures(const std::vector<LookTexture>& given) override { textures = given; }
    void draw() override {
        removeChildren(true);
        double x = 0, height = 0;
        for (const LookTexture& texture : textures) {
            const auto image = texture.image();
            if (!image) continue;
            image->setX(x);
            addChild(image);
            x += image->width() + 8, height = std::max(height, image->height());
        }
        setMeasuredSize(x, height);
    }
    std::vector<LookTexture> textures;
};

// Keeps its own look, whatever the theme says of labels.
struct Caption : kit::Label {
    ClassNames styleClasses() const override { return {"Caption"}; }
};

// The style name in small letters, and the control below it.
struct LookRow : kit::Control {
    explicit LookRow(const Look& shown) : look(shown) {}

    void initialize() override {
        text::TextFormat small;
        small.size = 12, small.colour = 0x8E84C4;
        const auto name = make<Caption>();
        name->setProperties({.format = std::make_shared<const text::TextFormat>(small)});
        name->setText(look.className + "  " + (look.name.empty() ? "*" : look.name));
        addChild(name);
        const bool isButton = look.className.ends_with("Button") || look.className == "Check";
        if (isButton) {
            put(make<ButtonSample>(look, ButtonState::UP));
            put(make<ButtonSample>(look, ButtonState::DOWN));
            const auto selected = make<ButtonSample>(look, ButtonState::UP);
            selected->setChangedSoundId("");
            selected->setSelected(true);
            put(selected);
            put(make<ButtonSample>(look, ButtonState::DISABLED));
        } else if (look.className.ends_with("Label") || look.className == "InviteAwardsDigitImage") {
            const auto label = make<Sample<MLabel>>(look.className);
            label->addStyleName(look.name);
            label->setText("You win 12,400 – Ääß 牌");
            put(label);
        } else if (look.get<LookPicture>("textures")) {
            const auto box = make<TextureSample>(look.className);
            box->addStyleName(look.name);
            put(box);
        } else {
            other();
        }
    }

    void other() {
        if (look.className == "MToggleSwitch") {
            const auto toggle = make<MToggleSwitch>();
            toggle->addStyleName(look.name);
            toggle->setTexts("ON", "OFF");
            put(toggle);
        } else if (look.className == "MTextInput") {
            const auto input = make<MTextInput>();
            input->addStyleName(look.name);
            input->setWidth(300);
            input->setText("Sample");
            put(input);
        } else if (look.className == "ScrollBar") {
            const auto bar = make<kit::ScrollBar>();
            bar->addStyleName(look.name);
            bar->setHeight(120);
            bar->setRange(0.2, 0.4);
            put(bar);
        }
    }

    template <class T> void put(const Ref<T>& control) {
        addChild(control);
        samples.push_back(control);
    }

    void draw() override {
        double x = 0, height = 10;
        for (const auto& sample : samples) {
            sample->validate();
            const double above = std::max(0.0, -sample->getBounds(this).y);
            sample->setX(x + 20);
            sample->setY(sample->y() + above + 20);
            x += sample->width() + 16, height = std::max(height, sample->height());
        }
        setMeasuredSize(1400, height + 28);
    }

    const Look& look;
    std::vector<Ref<kit::Control>> samples;
};

Ref<display::DisplayObject> draw(const pictures::Setting& setting) {
    pictures::startGame(setting);
    const auto list = make<kit::ScrollContainer>();
    list->setLayout({.kind = kit::Layout::VERTICAL, .gap = 2, .left = 10, .top = 10});
    list->setWidth(setting.width);
    list->setHeight(setting.height);
    for (const Look* look : inject<PokerTheme>()->looks().inFileOrder()) list->addChild(make<LookRow>(*look));
    return list;
}
const pictures::Picture LOOKS{"looks", draw};

}  // namespace
