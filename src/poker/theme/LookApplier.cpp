/*
 * Puts a finished look on a control. applyLook() walks the clauses in their stored order and finds
 * for each word a function in WORDS, which receives the control, look, theme and scale in a
 * Target. Such a function casts the control to the class it needs and does nothing if the cast
 * fails, so one look can serve several kinds of control. Order matters: pictures set the skin and
 * icon whose sizes later clauses measure, and the main text is set before the clauses that alter
 * it.
 */
#include "poker/theme/LookApplier.h"

#include "platform/device/Application.h"
#include "platform/display/Image.h"
#include "platform/kit/Callout.h"
#include "platform/kit/Label.h"
#include "platform/kit/ScrollBar.h"
#include "poker/assets/AssetsProxy.h"
#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/toolkit/controls/MSlider.h"
#include "poker/toolkit/controls/TakesTextures.h"
#include "poker/toolkit/text/MScrollText.h"

namespace poker {

namespace {

using kit::ButtonState;
using View = Ref<display::DisplayObject>;

// The order is that of the pictures in a row: the first id is for up, then hover, down and
// disabled.
constexpr ButtonState STATES[] = {ButtonState::UP, ButtonState::HOVER, ButtonState::DOWN, ButtonState::DISABLED};
constexpr double PRESSED_ALPHA = 0.7, LEAST_TOUCH_INCHES = 0.5;

// Everything that a clause may ask about the control that it is put on.
struct Target {
    kit::Control& control;
    const Look& look;
    const PokerTheme& theme;
    // Members are initialized in the order of declaration, so this must stay below theme.
    LookScale scale = theme.scale();

    // Null when the control is of another class; callers test for it before use.
    template <class T> T* as() const { return dynamic_cast<T*>(&control); }
    double pixels(const Length& length, double room = 0) const { return length.pixels(scale, room); }
    double sizeOf(const View& view, bool wide) const { return !view ? 0 : wide ? view->width() : view->height(); }

    // What is left of the up skin beside its icon, or of the skin alone.
    double room(bool wide, bool besideIcon) const {
        const auto* button = as<kit::Button>();
        // Other controls have no skin to measure, so "center" comes out as 0 for them.
        if (!button) return 0;
        // With a skin 200 wide and an icon 40 wide, 160 is left beside the icon, and "center" then
        // gives 80. Without the icon it gives 100.
        return sizeOf(button->skin(), wide) - (besideIcon ? sizeOf(button->icon(), wide) : 0);
    }
};

LookTexture textureOf(const Target& target, const LookPicture& picture, const std::string& id) {
    LookTexture made{id, inject<AssetsProxy>()->getTexture(id), {}, picture.isFlipped};
    // A border that the row does not give counts as 0. Three slices use the first two entries,
    // nine slices use all four.
    const auto grid = [&](std::size_t i) { return picture.grid[i] ? target.pixels(*picture.grid[i]) : 0; };
    using Slices = LookPicture::Slices;
    if (picture.slices == Slices::THREE) made.grid = display::Grid::three(grid(0), grid(1));
    if (picture.slices == Slices::THREE_DOWN) made.grid = display::Grid::three(grid(0), grid(1), true);
    if (picture.slices == Slices::NINE) made.grid = display::Grid::nine({grid(0), grid(1), grid(2), grid(3)});
    return made;
}

// A new view for each state that the row names; none where no atlas holds the picture.
View viewOf(const Target& target, const LookPicture& picture, const std::string& id) {
    // A clear picture is a quad with alpha 0. Each side comes from the row if given, else from the
    // named texture, else it is 0.
    if (picture.isClear) {
        const Ref<gpu::Texture> size = id.empty() ? nullptr : inject<AssetsProxy>()->getTexture(id);
        const auto side = [&](std::size_t i, double own) {
            return picture.size[i] ? target.pixels(*picture.size[i]) : own;
        };
        const auto quad = make<display::Quad>(side(0, size ? size->width() : 0), side(1, size ? size->height() : 0));
        quad->setAlpha(0);
        return quad;
    }
    const View image = textureOf(target, picture, id).image();
    if (!image || !picture.slot) return image;
    // The offset is set on the image inside a container, so whoever places the returned view moves
    // the container and leaves the offset alone.
    const auto slot = make<display::Container>();
    image->setY(target.pixels(*picture.slot));
    slot->addChild(image);
    return slot;
}

template <auto SET, bool SELECTED> void pictures(const Target& target, const ClauseValue& value) {
    auto* button = target.as<kit::Button>();
    const auto& picture = std::get<LookPicture>(value);
    if (!button) return;
    // Without ids there is nothing to loop over, so the single quad goes to the up state.
    if (picture.isClear && picture.ids.empty())
        return (button->*SET)(viewOf(target, picture, ""), ButtonState::UP, SELECTED);
    for (std::size_t i = 0; i < picture.ids.size(); ++i) {
        // An empty id keeps its place in the row, so the ids after it still meet their own states,
        // and this state is left as it was.
        if (picture.ids[i].empty()) continue;
        if (const View view = viewOf(target, picture, picture.ids[i])) (button->*SET)(view, STATES[i], SELECTED);
    }
}

// The second picture belongs to the skin: it sinks and greys with it, and touches count on both.
void above(const Target& target, const ClauseValue& value) {
    auto* button = target.as<kit::Button>();
    const auto& top = std::get<LookTop>(value);
    if (!button) return;
    for (const ButtonState state : STATES) {
        const View skin = button->skin(state);
        // The image is made anew on each turn because a display object can have only one parent.
        const View arrow = textureOf(target, {}, top.id).image();
        if (!skin || !arrow) continue;
        const auto both = make<display::Container>();
        // The arrow is centred over the skin: at widths 20 and 100 its x is 40. The skin moves
        // down by the arrow's height and the gap.
        arrow->setX((skin->width() - arrow->width()) / 2);
        skin->setY(arrow->height() + target.pixels(top.gap));
        both->addChild(skin);
        both->addChild(arrow);
        button->setSkin(both, state);
    }
}

void textures(const Target& target, const ClauseValue& value) {
    auto* taker = target.as<TakesTextures>();
    if (!taker) return;
    std::vector<LookTexture> all;  // of all rows, in their order
    for (const Clause& clause : target.look.clauses) {
        if (clause.kind->word != "textures") continue;
        const auto& picture = std::get<LookPicture>(clause.value);
        for (const std::string& id : picture.ids) all.push_back(textureOf(target, picture, id));
    }
    // This function runs once for each "textures" clause and gathers the same full list each time.
    // Comparing addresses lets only the first clause hand it over, so the value must be the one
    // inside look.clauses and not a copy.
    if (std::get_if<LookPicture>(&value) == target.look.get<LookPicture>("textures")) taker->setTextures(all);
}

void mainText(const Target& target, const ClauseValue& value) {
    const auto& text = std::get<TextLook>(value);
    const kit::LabelProperties properties = target.theme.properties(text);
    if (auto* button = target.as<kit::Button>()) {
        if (auto* mButton = target.as<MButton>()) mButton->forgetBaseFormats();
        button->setLabelProperties(properties);
        // Pressed text is only faded here. A "down" clause ranks after "text" in the order made by
        // joined(), so it can still set its own properties for this state.
        button->setLabelProperties({.alpha = PRESSED_ALPHA}, ButtonState::DOWN);
    } else if (auto* label = target.as<kit::Label>()) {
        if (auto* mLabel = target.as<MLabel>()) mLabel->forgetBaseFormat();
        label->setProperties(properties);
        // A positive pivot lifts the text by a share of its size, cut to whole pixels: size 30
        // with a raise of 0.05 gives 1.
        label->setPivotY(std::trunc(properties.format->size * target.theme.looks().raise));
    }
}

template <ButtonState STATE, bool SELECTED> void stateText(const Target& target, const ClauseValue& value) {
    // The text of a state already contains the main text, merged in by joined(), so the properties
    // can be built from it alone.
    if (auto* button = target.as<kit::Button>())
        button->setLabelProperties(target.theme.properties(std::get<TextLook>(value)), STATE, SELECTED);
}

void fill(const Target& target, const ClauseValue& value) {
    const auto gradient = std::make_shared<const text::Fill>(std::get<LookFill>(value).pixels(target.scale));
    if (auto* button = target.as<kit::Button>()) {
        // The current properties are read, changed in one field and set again, so font and size
        // survive. "text" must have been applied before, since it sets the properties as a whole.
        kit::LabelProperties properties = button->labelProperties();
        properties.fill = gradient;
        button->setLabelProperties(properties);
    } else if (auto* label = target.as<kit::Label>()) {
        kit::LabelProperties properties = label->properties();
        properties.fill = gradient;
        label->setProperties(properties);
    }
}

// Two lengths, each for a setter of the control; an empty one leaves the thing as it is.
template <class T, auto SET_X, auto SET_Y> void pair(const Target& target, const ClauseValue& value) {
    auto* control = target.as<T>();
    const Lengths& lengths = std::get<Lengths>(value);
    if (!control) return;
    // "center" is measured against the button's up skin, so a pivot of "center" on a skin 200 wide
    // becomes 100.
    if (lengths[0]) (control->*SET_X)(target.pixels(*lengths[0], target.room(true, false)));
    if (lengths[1]) (control->*SET_Y)(target.pixels(*lengths[1], target.room(false, false)));
}
// Like pair(), but for plain data members. No room is passed, so only lengths that do not depend
// on it make sense here.
template <class T, auto X, auto Y> void fields(const Target& target, const ClauseValue& value) {
    auto* control = target.as<T>();
    const Lengths& lengths = std::get<Lengths>(value);
    if (control && lengths[0]) control->*X = target.pixels(*lengths[0]);
    if (control && lengths[1]) control->*Y = target.pixels(*lengths[1]);
}

void heldAt(const Target& target, const ClauseValue& value) {
    const Lengths& lengths = std::get<Lengths>(value);
    // Only the second length is applied, as an offset in y; the first merely holds its place in
    // the row.
    if (auto* tab = target.as<MTabButton>(); tab && lengths[1])
        tab->setDownSelectedLabelOffsetY(target.pixels(*lengths[1]));
}
void heldIconAt(const Target& target, const ClauseValue& value) {
    const Lengths& lengths = std::get<Lengths>(value);
    if (auto* tab = target.as<MTabButton>(); tab && lengths[1])
        tab->setDownStateSelectedIconOffsetY(target.pixels(*lengths[1]));
}

void moveIcon(const Target& target, const ClauseValue& value) {
    auto* button = target.as<kit::Button>();
    const Lengths& lengths = std::get<Lengths>(value);
    if (!button) return;
    // The room beside the icon depends on both skin and icon, so their clauses must come earlier,
    // as the order of KINDS provides.
    if (lengths[0]) button->setIconOffsetX(target.pixels(*lengths[0], target.room(true, true)));
    if (lengths[1]) button->setIconOffsetY(target.pixels(*lengths[1], target.room(false, true)));
}
void iconAt(const Target& target, const ClauseValue& value) {
    // The position becomes manual first, and then the offsets are applied as for "icon-move",
    // which leaves the position mode alone.
    if (auto* button = target.as<kit::Button>()) button->setIconPosition(kit::IconPosition::MANUAL);
    moveIcon(target, value);
}
void iconSide(const Target& target, const ClauseValue& value) {
    const bool isTop = std::get<std::string>(value) == "top";
    // Any word other than "top" puts the icon on the left.
    if (auto* button = target.as<kit::Button>())
        button->setIconPosition(isTop ? kit::IconPosition::TOP : kit::IconPosition::LEFT);
}

void padding(const Target& target, const ClauseValue& value) {
    const Lengths& lengths = std::get<Lengths>(value);
    // A "-" counts as 0 here, because the setter takes all sides at once; it does not keep the old
    // padding.
    const auto side = [&](std::size_t i) { return lengths[i] ? target.pixels(*lengths[i]) : 0; };
    if (auto* button = target.as<kit::Button>()) button->setPadding(side(0), side(1), 0, 0);
}

void textWidth(const Target& target, const ClauseValue& value) {
    const double width = target.pixels(*std::get<Lengths>(value)[0]);
    // On a button the width belongs to the label's properties and the button's own width stays;
    // any other control is itself made this wide.
    if (auto* button = target.as<kit::Button>()) {
        kit::LabelProperties properties = button->labelProperties();
        properties.width = width;
        button->setLabelProperties(properties);
    } else {
        target.control.setWidth(width);
    }
}

void caption(const Target& target, const ClauseValue& value) {
    if (auto* button = target.as<kit::Button>())
        button->setLabel(Strings::getUpperCaseString(std::get<std::string>(value)));
}
void toggle(const Target& target, const ClauseValue&) {
    if (auto* button = target.as<kit::Button>()) button->setToggle(true);
}
void alpha(const Target& target, const ClauseValue& value) { target.control.setAlpha(std::get<double>(value)); }

void skinPivot(const Target& target, const ClauseValue& value) {
    auto* button = target.as<kit::Button>();
    const Lengths& lengths = std::get<Lengths>(value);
    if (!button) return;
    // After an "above" clause the skin of a state is the container with both pictures, so the
    // pivot shifts them together.
    for (const ButtonState state : STATES)
        if (const View& skin = button->skin(state)) {
            if (lengths[0]) skin->setPivotX(target.pixels(*lengths[0]));
            if (lengths[1]) skin->setPivotY(target.pixels(*lengths[1]));
        }
}

void touch(const Target& target, const ClauseValue& value) {
    auto* button = target.as<kit::Button>();
    const double times = std::get<double>(value), least = LEAST_TOUCH_INCHES * device::Application::current().dpi();
    if (!button) return;
    // The touch area is the up skin times the factor, but at least half an inch. At 320 dpi the
    // least is 160 pixels, so a skin 100 wide with a factor of 1.2 gets 160 and not 120.
    button->setMinTouchWidth(std::max(target.sizeOf(button->skin(), true) * times, least));
    button->setMinTouchHeight(std::max(target.sizeOf(button->skin(), false) * times, least));
}

void thumbName(const Target& target, const ClauseValue& value) {
    const std::string& name = std::get<std::string>(value);
    // Two classes share this word but no common setter, so each is tried in turn.
    if (auto* bar = target.as<kit::ScrollBar>()) bar->setThumbName(name);
    if (auto* toggle = target.as<kit::ToggleSwitch>()) toggle->setThumbName(name);
}
void trackName(const Target& target, const ClauseValue& value) {
    if (auto* toggle = target.as<kit::ToggleSwitch>()) toggle->setTrackName(std::get<std::string>(value));
}
template <auto SET> void switchText(const Target& target, const ClauseValue& value) {
    if (auto* toggle = target.as<kit::ToggleSwitch>())
        (toggle->*SET)(target.theme.properties(std::get<TextLook>(value)));
}

// The editor takes the size as it is written, whatever scales the language gives to packs and faces.
void input(const Target& target, const ClauseValue& value) {
    const auto& look = std::get<TextLook>(value);
    kit::LabelProperties properties = target.theme.properties(look);
    text::TextFormat format = *properties.format;
    // The size must be present, either in this clause or through the "text" merged into it.
    // Dividing by the scale of the face cancels that scale: 36 pixels with a face scale of 1.2 are
    // stored as 30.
    format.size = target.pixels(*look.size) / text::Fonts::current().scaleOf(format.font);
    // The format is shared and constant, so a changed copy replaces it, and other holders of the
    // old one see no difference.
    properties.format = std::make_shared<const text::TextFormat>(format);
    if (auto* editor = target.as<kit::TextInput>()) editor->setProperties(properties);
    if (auto* lines = target.as<MScrollText>()) lines->textArea().setProperties(properties);
}

// Indexed by the side of the bubble in the order top, right, bottom, left. The value is where the
// bubble lies, so an arrow on its right side goes with LEFT.
constexpr kit::Direction ARROW_SIDES[] = {kit::Direction::DOWN, kit::Direction::LEFT, kit::Direction::UP,
                                          kit::Direction::RIGHT};

void background(const Target& target, const ClauseValue& value) {
    const auto& picture = std::get<LookPicture>(value);
    // A bubble has a single background, so the first picture is the one taken.
    if (auto* callout = target.as<kit::Callout>()) callout->setBackground(viewOf(target, picture, picture.ids.front()));
}
// Arrows and gaps are named by the side of the bubble: the top one belongs to a bubble that lies below.
void arrows(const Target& target, const ClauseValue& value) {
    const auto& picture = std::get<LookPicture>(value);
    if (auto* callout = target.as<kit::Callout>())
        for (std::size_t i = 0; i < picture.ids.size(); ++i)
            if (!picture.ids[i].empty()) callout->setArrow(ARROW_SIDES[i], viewOf(target, picture, picture.ids[i]));
}
void gaps(const Target& target, const ClauseValue& value) {
    const Lengths& lengths = std::get<Lengths>(value);
    // A "-" leaves the gap of that side unchanged, unlike in the padding below.
    if (auto* callout = target.as<kit::Callout>())
        for (std::size_t i = 0; i < 4; ++i)
            if (lengths[i]) callout->setArrowGap(ARROW_SIDES[i], target.pixels(*lengths[i]));
}
template <int DIRECTION> void calloutPadding(const Target& target, const ClauseValue& value) {
    auto* callout = target.as<kit::Callout>();
    if (!callout) return;
    // A negative DIRECTION fits every callout. Otherwise the callout must allow exactly that one
    // direction: one that may open both up and down keeps the general "padding".
    const bool isMeant = DIRECTION < 0 || callout->directions() == std::vector{static_cast<kit::Direction>(DIRECTION)};
    const Lengths& lengths = std::get<Lengths>(value);
    const auto side = [&](std::size_t i) { return lengths[i] ? target.pixels(*lengths[i]) : 0; };
    // All four sides are replaced at once, with 0 for a "-". "padding-up" and "padding-down" rank
    // after "padding", so they override it where they fit.
    if (isMeant) callout->setPadding(side(0), side(1), side(2), side(3));
}

struct Applied {
    std::string_view word;
    void (*apply)(const Target& target, const ClauseValue& value);
};
using B = kit::Button;
using M = MButton;
using S = MToggleSwitch;
// Rows are found by word, so their order has no effect; the order of applying comes from KINDS.
// The function of a row must ask for the same variant alternative that the reader in KINDS stores,
// or std::get throws.
constexpr Applied WORDS[] = {
    {"skin", pictures<&B::setSkin, false>},
    {"selected-skin", pictures<&B::setSkin, true>},
    {"above", above},
    {"icon", pictures<&B::setIcon, false>},
    {"selected-icon", pictures<&B::setIcon, true>},
    {"textures", textures},
    {"bg", background},
    {"arrows", arrows},
    {"gaps", gaps},
    {"padding", calloutPadding<-1>},
    {"padding-up", calloutPadding<static_cast<int>(kit::Direction::UP)>},
    {"padding-down", calloutPadding<static_cast<int>(kit::Direction::DOWN)>},
    {"size", pair<kit::Control, &kit::Control::setWidth, &kit::Control::setHeight>},
    {"min", pair<kit::Control, &kit::Control::setMinWidth, &kit::Control::setMinHeight>},
    {"pad", padding},
    {"toggle", toggle},
    {"text", mainText},
    {"down", stateText<ButtonState::DOWN, false>},
    {"hover", stateText<ButtonState::HOVER, false>},
    {"disabled", stateText<ButtonState::DISABLED, false>},
    {"selected", stateText<ButtonState::UP, true>},
    {"on", switchText<&kit::ToggleSwitch::setOnProperties>},
    {"off", switchText<&kit::ToggleSwitch::setOffProperties>},
    {"input", input},
    {"area", input},
    {"fill", fill},
    {"caption", caption},
    {"at", pair<B, &B::setLabelOffsetX, &B::setLabelOffsetY>},
    {"down-at", pair<M, &M::setDownLabelOffsetX, &M::setDownLabelOffsetY>},
    {"held-at", heldAt},
    {"text-width", textWidth},
    {"icon-side", iconSide},
    {"icon-at", iconAt},
    {"icon-move", moveIcon},
    {"down-icon-at", pair<M, &M::setDownStateIconOffsetX, &M::setDownStateIconOffsetY>},
    {"held-icon-at", heldIconAt},
    {"thumb", thumbName},
    {"track-name", trackName},
    {"thumb-at", fields<S, &S::thumbOffsetX, &S::thumbOffsetY>},
    {"on-at", fields<S, &S::onLabelOffsetX, &S::onLabelOffsetY>},
    {"off-at", fields<S, &S::offLabelOffsetX, &S::offLabelOffsetY>},
    {"pivot", pair<kit::Control, &kit::Control::setPivotX, &kit::Control::setPivotY>},
    {"skin-pivot", skinPivot},
    {"touch", touch},
    {"alpha", alpha},
};

}  // namespace

void applyLook(const Look& look, kit::Control& control, const PokerTheme& theme) {
    const Target target{control, look, theme};
    for (const Clause& clause : look.clauses) {
        const auto found = std::ranges::find(WORDS, clause.kind->word, &Applied::word);
        // A word without a row is passed over, as happens with "use".
        if (found != std::end(WORDS)) found->apply(target, clause.value);
    }
}

}  // namespace poker
