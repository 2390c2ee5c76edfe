// Every control of the kit in every state, with plain looks of its own.
#include "Picture.h"
#include "platform/display/FrameClip.h"
#include "platform/display/Image.h"
#include "platform/display/Properties.h"
#include "platform/display/Slices.h"
#include "platform/gpu/bitmap/Drawing.h"
#include "platform/kit/Callout.h"
#include "platform/kit/Label.h"
#include "platform/kit/List.h"
#include "platform/kit/Slider.h"
#include "platform/kit/TabBar.h"
#include "platform/kit/TextInput.h"
#include "platform/kit/ToggleSwitch.h"
#include "platform/motion/Clock.h"

namespace {

using display::Grid;
using kit::ButtonState;
using text::Filter;

// Builds a label's look from a few values. The filters pointer is set even for an empty list, so
// it is never null, and both parts are const because labels may share them.
kit::LabelProperties words(double size, std::uint32_t colour, std::string_view font = "Helvetica-9-Black",
                           text::Filters filters = {}) {
    text::TextFormat format;
    format.font = font, format.size = size, format.colour = colour;
    return {.format = std::make_shared<const text::TextFormat>(format),
            .filters = std::make_shared<const text::Filters>(std::move(filters))};
}

// The gold title in texts() takes the first entry with front(), so this list must not become
// empty.
const text::Filters SHADOW{
    {.kind = Filter::Kind::SHADOW, .distance = 2, .angle = 90, .alpha = 0.6, .blurX = 2, .blurY = 2}};

// A raised plate with a lip, drawn once and sliced to any size.
Ref<display::DisplayObject> plate(std::uint32_t top, std::uint32_t bottom, std::uint32_t lip, double radius = 12,
                                  double down = 0) {
    // The lip is painted first, from y 4 to 64, and the face over it ends at y 60 at the latest.
    // At least the last four rows therefore stay lip, which makes the plate look raised.
    const auto picture = make<gpu::Bitmap>(64, 64);
    // Colours come in without alpha and the bitmap wants it in the top byte: 0xA0641A becomes
    // 0xFFA0641A.
    gpu::fillRoundedRectangle(*picture, {0, 4, 64, 60}, radius, 0xFF000000 | lip);
    const auto face = make<gpu::Bitmap>(64, 64), shape = make<gpu::Bitmap>(64, 64);
    // The gradient is a plain rectangle. Cutting it by the alpha of the rounded shape has to
    // happen before it is drawn, or its square corners would cover the lip.
    gpu::fillGradient(*face, {0, down, 64, 58}, 0xFF000000 | top, 0xFF000000 | bottom);
    // A pressed plate passes 2 for down: the face then runs from y 2 to 60, so its top sinks while
    // its lower edge stays where it was.
    gpu::fillRoundedRectangle(*shape, {0, down, 64, 60 - down}, radius, 0xFFFFFFFF);
    gpu::cutByAlpha(*face, *shape);
    gpu::draw(*picture, *face, {{}, false});
    // Corners of 20 units keep their size and the 24 between them stretch. The usual radius of 12
    // fits inside the corners, so it stays round at any width.
    return make<display::Sliced>(gpu::Texture::fromBitmap(picture), Grid::nine({20, 20, 24, 24}));
}

struct Colours {
    std::uint32_t top, bottom, lip;
};
constexpr Colours GOLD{0xFFD774, 0xE09A2B, 0xA0641A}, GREEN{0x4CCB7F, 0x1F8F55, 0x14683D},
    BLUE{0x5AA2F2, 0x2C63B8, 0x1D4585}, RED{0xF0686A, 0xB23345, 0x7E2233}, GREY{0x6B6780, 0x4A4660, 0x343146},
    VIOLET{0x6F62B5, 0x463A85, 0x2A2250};

// Gives a button its skins for three states. The disabled one is grey whatever colours are passed,
// so a disabled button looks the same in each colour.
Ref<kit::Button> button(const std::string& label, const Colours& colours, double width = 170, double height = 56) {
    const auto made = make<kit::Button>();
    made->setSkin(plate(colours.top, colours.bottom, colours.lip));
    // Pressed, the gradient gives way to the flat lower colour and the face sinks by two.
    made->setSkin(plate(colours.bottom, colours.bottom, colours.lip, 12, 2), ButtonState::DOWN);
    made->setSkin(plate(GREY.top, GREY.bottom, GREY.lip), ButtonState::DISABLED);
    made->setLabelProperties(words(22, 0xFFFFFF, "Helvetica-9-Black", SHADOW));
    made->setLabelProperties({.alpha = 0.7}, ButtonState::DOWN);
    // The lip takes 4 units at the bottom, so at height 56 the face has its middle at 26 and not
    // at 28. Moving the label up by 2 centres it on the face.
    made->setLabelOffsetY(-2);
    made->setLabel(label);
    made->setWidth(width);
    made->setHeight(height);
    return made;
}

// The fixed looks are set once in initialize(). What depends on data, index or selection is set
// anew in draw(), so a row that is drawn again for another name keeps nothing of the last one.
struct NameRow : kit::Row {
    void initialize() override {
        label->setProperties(words(17, 0xCFC8EC, "Arial"));
        label->setX(14);
        label->setY(8);
        // The ground goes in before the label, or it would cover the text.
        addChild(ground);
        addChild(label);
    }
    void draw() override {
        setMeasuredSize(220, 38);
        // Selection wins over the stripes: the chosen row is violet, the others dark at odd
        // indices and lighter at even ones.
        ground->setColour(isSelected() ? VIOLET.top : index() % 2 ? 0x2A2250 : 0x352B63);
        label->setText(data().as<std::string>());
    }
    Ref<display::Quad> ground = make<display::Quad>(220, 38);
    Ref<kit::Label> label = make<kit::Label>();
};

// Dresses the switch in plain looks, after the base class has had its own turn in initialize().
struct Switch : kit::ToggleSwitch {
    void initialize() override {
        kit::ToggleSwitch::initialize();
        setTexts("ON", "OFF");
        setOnProperties(words(18, 0x4CCB7F));
        setOffProperties(words(18, 0xF0686A));
        thumb()->setSkin(plate(0xF3EFFF, 0xCFC8EC, GREY.lip, 20));
        // With corners of 20 on either side, a width of 44 leaves a middle of just 4, so with
        // radius 20 the thumb comes out nearly round.
        thumb()->setWidth(44);
        thumb()->setHeight(44);
    }
};

// Places its samples at fixed coordinates, one method for each group. A new sample needs a free
// spot, since nothing here moves aside for it.
struct Gallery : kit::Control {
    // Returns the object with its own type and not as a plain display object, so that a caller can
    // go on with calls such as setEnabled() or setSelectedIndex().
    template <class T> Ref<T> put(Ref<T> object, double x, double y) {
        object->setX(x);
        object->setY(y);
        addChild(object);
        return object;
    }
    // The underscore keeps the parameter from hiding the function words(), which the body calls.
    void caption(const char* words_, double x, double y) {
        const auto label = make<kit::Label>();
        label->setProperties(words(13, 0x8E84C4, "Arial"));
        label->setText(words_);
        put(label, x, y);
    }

    void initialize() override {
        buttons();
        controls();
        texts();
        pictures();
    }

    void buttons() {
        caption("Buttons", 20, 8);
        double x = 20;
        for (const auto& [label, colours] :
             {std::pair("FOLD", RED), {"CALL 1,200", BLUE}, {"RAISE", GREEN}, {"GET CHIPS", GOLD}}) {
            put(button(label, colours), x, 28);
            // A button of 170 and a gap of 10. After four of them x is 740, where the disabled
            // button goes, and the toggle follows at 920.
            x += 180;
        }
        put(button("DISABLED", GOLD), x, 28)->setEnabled(false);
        const auto toggle = put(button("TOGGLE", VIOLET), x + 180, 28);
        toggle->setToggle(true);
        // The last argument makes this the skin for the selected state. As the button is selected
        // below, the picture shows it green and not violet.
        toggle->setSkin(plate(GREEN.top, GREEN.bottom, GREEN.lip), ButtonState::UP, true);
        toggle->setSelected(true);
    }

    void controls() {
        caption("List", 20, 100);
        const auto list = make<kit::List>();
        std::vector<Any> names;
        for (const char* name : {"Aiko", "Bao", "Ines", "Jonas", "Lena", "Mila", "Omar", "Rafa", "Zoë", "Ümit"})
            names.emplace_back(name);
        // Ten rows of 38 need 380 units and the list is 200 high, so about five names show and the
        // rest must be scrolled to.
        list->setRowFactory([] { return make<NameRow>(); });
        list->setDataProvider(make<kit::ListData>(names));
        list->setWidth(220);
        list->setHeight(200);
        // Selected after the data is there, as the index refers to it: 1 is the second name, Bao.
        put(list, 20, 120)->setSelectedIndex(1);

        caption("Slider, switch, tabs, input", 260, 100);
        const auto slider = make<kit::Slider>();
        // A function that makes factories: the slider gets something it can call later to build a
        // track. The inner lambda must hold the colour by value, because the outer call is over by
        // then.
        const auto track = [](std::uint32_t colour) {
            return [colour] {
                const auto part = make<kit::Button>();
                part->setSkin(plate(colour, colour, colour, 10));
                part->setWidth(260);
                part->setHeight(24);
                return part;
            };
        };
        slider->setMinimumTrack("", track(GOLD.bottom));
        slider->setMaximumTrack("", track(0x151029));
        // Two tracks share the length, gold for the part below the value and dark for the part
        // above it.
        slider->setTracks(kit::Slider::Tracks::MIN_MAX);
        slider->setThumb("", [] {
            const auto thumb = make<kit::Button>();
            thumb->setSkin(plate(0xF3EFFF, 0xCFC8EC, GREY.lip, 20));
            thumb->setWidth(40);
            thumb->setHeight(40);
            return thumb;
        });
        // The maximum is set before the value, so 40 lies within the range when it arrives.
        slider->setMaximum(100);
        slider->setValue(40);
        put(slider, 260, 126);

        const auto toggle = make<Switch>();
        toggle->setWidth(120);
        toggle->setSelected(true);
        put(toggle, 560, 122);

        // Overrides how a tab is made and leaves the label empty, since the names come with
        // setTabs(). Three tabs of 98 with two gaps of 4 come to 302 units.
        struct Tabs : kit::TabBar {
            Ref<kit::Button> makeTab() override {
                const auto tab = button("", VIOLET, 98, 44);
                tab->setSkin(plate(GOLD.top, GOLD.bottom, GOLD.lip), ButtonState::UP, true);
                return tab;
            }
        };
        const auto tabs = make<Tabs>();
        tabs->setTabs({{"Cash"}, {"Dash"}, {"Sit&Go"}});
        tabs->setGap(4);
        put(tabs, 260, 184);

        const auto input = make<kit::TextInput>();
        input->setBackground(plate(0x151029, 0x1E1838, 0x352B63));
        input->setProperties(words(18, 0xFFFFFF, "Arial"));
        input->setPadding(12, 6, 12, 8);
        // No text is given to the input, so the prompt is what the picture shows.
        input->setPrompt("Say something nice");
        input->setWidth(260);
        input->setHeight(44);
        put(input, 260, 244);
    }

    void texts() {
        caption("Texts", 20, 340);
        // The look is taken by value, so markup can be switched on here without changing the
        // caller's copy. The line with the cards needs it for its tags.
        const auto line = [&](const char* written, kit::LabelProperties look, double x, double y) {
            const auto label = make<kit::Label>();
            look.markup = true;
            label->setProperties(look);
            label->setText(written);
            put(label, x, y);
        };
        // A narrow glow of high strength has hardly any soft edge left, so it reads as an outline.
        const Filter outline{.kind = Filter::Kind::GLOW, .blurX = 2, .blurY = 2, .strength = 15};
        const Filter light{.kind = Filter::Kind::BEVEL,
                           .distance = 2,
                           .angle = 90,
                           .colour = 0xFFFFFF,
                           .alpha = 0.8,
                           .shade = 0x804000,
                           .shadeAlpha = 0.8,
                           .blurX = 2,
                           .blurY = 2,
                           .inner = true};
        // The filters go from the letters outward: the bevel inside, the outline round them, the
        // shadow last.
        kit::LabelProperties gold = words(44, 0, "Helvetica-9-Black", {light, outline, SHADOW.front()});
        // words() knows one plain colour, so the gradient is added to its result afterwards.
        gold.fill = std::make_shared<const text::Fill>(text::Fill{.top = 0xFFE9A0, .bottom = 0xE09A2B, .height = 56});
        line("YOU WIN 12,400", gold, 20, 356);
        line("A♠ <font color='#F0686A'>K♥ Q♦</font> J♣ <b>bold</b> <i>italic</i> <u>underlined</u>",
             words(24, 0xFFFFFF, "Arial"), 20, 420);
        const char* hello[] = {"Good luck!",     "Viel Glück!", "Held og lykke!",    "¡Suerte!",
                               "Bonne chance !", "Onnea!",      "In bocca al lupo!", "Lykke til!",
                               "Boa sorte!",     "Lycka till!", "Bol şans!",         "Удачи!",
                               "祝你好运！",     "幸運を！",    "행운을 빌어요!"};
        for (int i = 0; i < 15; ++i)
            line(hello[i], words(17, 0xCFC8EC, "Helvetica Neue Cyr", SHADOW), 20 + i % 4 * 170, 470 + i / 4 * 30);
    }

    void pictures() {
        caption("Slices, clips, masks, tweens", 760, 100);
        // The width also sets the place: the first plate runs from 760 to 820 and the second from
        // 840 to 980, a gap of 20. Both should show the same corners.
        for (const double width : {60.0, 140.0}) {
            const auto panel = plate(VIOLET.top, VIOLET.bottom, VIOLET.lip);
            panel->setWidth(width);
            panel->setHeight(60);
            put(panel, 700 + width, 126);
        }
        const auto card = make<gpu::Bitmap>(84, 118);
        gpu::fillRoundedRectangle(*card, {0, 0, 84, 118}, 9, 0xFFFBF8F1);
        // The slanted stroke gives the card a direction, so that bending, clipping and masking can
        // be told from the plain card.
        gpu::drawLine(*card, {14, 14}, {70, 104}, 8, 0xFFD8334A);
        const Ref<gpu::Texture> face = gpu::Texture::fromBitmap(card);
        const auto turned = make<display::Image>(face);  // leans into the screen
        // Just the right corners move: in from 84 to 62, and 14 closer to the middle at top and
        // bottom. The right edge is then 90 high against 118 on the left, which gives the
        // perspective.
        turned->setCorner(display::Image::TOP_RIGHT, {62, 14});
        turned->setCorner(display::Image::BOTTOM_RIGHT, {62, 104});
        put(turned, 920, 200);
        const auto group = make<display::Container>();
        group->addChild(make<display::Image>(face));
        // Keeps the upper 60 of the card's 118 units, so the picture ends at y 186, above the
        // masked one at 200.
        group->setClipRect(display::Rectangle{0, 0, 84, 60});
        put(group, 1020, 126);
        const auto disc = make<gpu::Bitmap>(84, 84);
        // A radius of half the side turns the square into a circle. The chip below uses the same
        // disc as its mask.
        gpu::fillRoundedRectangle(*disc, {0, 0, 84, 84}, 42, 0xFFFFFFFF);
        put(make<display::Image>(display::maskedTexture(face, gpu::Texture::fromBitmap(disc))), 1020, 200);

        const auto chip = put(make<display::Image>(display::maskedTexture(gpu::Texture::fromColour(84, 84, 0xFFE2A52E),
                                                                          gpu::Texture::fromBitmap(disc))),
                              760, 330);
        chip->setScale(0.4);
        swing(chip);
    }

    // Sends the chip to the other end and calls itself when it arrives, so the motion has no end.
    // The 900 lies between the two ends and tells which one it is at: from 760 it goes to 980,
    // from 980 back to 760.
    void swing(Ref<display::Image> chip) {
        const double end = chip->x() > 900 ? 760 : 980;
        motion::animate(chip, 1.5, "easeInOut").to(display::X, end).onComplete(on(this, &Gallery::swing).with(chip));
    }
};

// The setting is ignored, so the gallery is laid out alike for each device and language.
Ref<display::DisplayObject> draw(const pictures::Setting&) { return make<Gallery>(); }
const pictures::Picture GALLERY{"gallery", draw};

}  // namespace
