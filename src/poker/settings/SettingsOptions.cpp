/*
 * Implements the rows that the settings are made of. The base row sets the size and draws the
 * line, OptionWithLabel adds a text at the left, and the rows derived from it put a switch or a
 * button at CONTROL_X; each initialize calls the one of its base first, because placing a part
 * needs the height of the row. SoundOption has no label and puts a slider between two icons. Its
 * slider writes straight to the sound managers, while the Facebook row only raises an event and
 * leaves the login itself to its listener.
 */
#include "poker/settings/SettingsOptions.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/pictures/ImageFactory.h"
#include "poker/tracking/Tracker.h"

namespace poker {

void SettingsOption::initialize() {
    setWidth(scaleValue(620));
    setHeight(scaleValue(90));
    const auto line = ImageFactory::createByTextureId("popups/settings/line");
    line->setY(height() - line->height());
    addChild(line);
}

// Centres the part in the height of the row, then shifts it by the scaled offset. The division is
// cut to a whole number: in a row 90 high, a part 25 high gives 65 / 2 = 32.5 and lands at 32.
void SettingsOption::place(display::DisplayObject& part, double x, double below) const {
    // A control knows its size only once it is validated; without this the centring could work
    // with a stale height. Plain pictures need no such step.
    if (auto* control = dynamic_cast<kit::Control*>(&part)) control->validate();
    setPosition(part, scaleValue(x), std::trunc((height() - part.height()) / 2) + scaleValue(below));
}

void OptionWithLabel::initialize() {
    SettingsOption::initialize();
    const auto label = LabelFactory::create(text_, "option-with-label-label-style");
    addChild(label);
    place(*label, 20);
}

PushNotificationOption::PushNotificationOption(std::string_view text) : OptionWithLabel(text) {
    toggle->addStyleName("push-notification-option-toggle-switch-style");
    toggle->setTexts(Strings::getString("settings_push_notifications_on"),
                     Strings::getString("settings_push_notifications_off"));
}

void PushNotificationOption::initialize() {
    OptionWithLabel::initialize();
    const auto well = ImageFactory::createByTextureId("popups/settings/switcher-back");
    addChild(well);
    place(*well, CONTROL_X);
    addChild(toggle);
    toggle->validate();
    // The switch is centred on the picture of the well, not on the row, so it follows the well if
    // CONTROL_X changes. It is validated just before because its width is used here.
    setPosition(*toggle, well->x() + std::trunc((well->width() - toggle->width()) / 2), well->y() - scaleValue(2));
}

CustomerSupportOption::CustomerSupportOption(std::string_view text, std::string_view buttonText)
    : OptionWithLabel(text) {
    ButtonFactory::prepare(button, {}, buttonText, "CustomerSupportOption.STYLE");
    button->setAutoFlatten(false);
    button->mMaxWidth = scaleValue(115);
}

void CustomerSupportOption::initialize() {
    OptionWithLabel::initialize();
    addChild(button);
    place(*button, CONTROL_X, 2);
}

FacebookConnectOption::FacebookConnectOption(std::string_view text) : OptionWithLabel(text) {
    // Both buttons share one handler, since a tap means the same for either: go to the other
    // state.
    const Handler tap = on(this, &FacebookConnectOption::onTap);
    ButtonFactory::prepare(loginButton, tap, Strings::getString("settings_login"),
                           "facebook-connect-option-log-in-button-style");
    ButtonFactory::prepare(logoutButton, tap, Strings::getString("settings_logout"),
                           "facebook-connect-option-log-out-button-style");
    loginButton->mMaxWidth = scaleValue(100);
    logoutButton->mMaxWidth = scaleValue(115);
    // Hides one of the two buttons from the start; they are placed at the same spot and would
    // otherwise overlap.
    setLogin(false);
}

void FacebookConnectOption::initialize() {
    OptionWithLabel::initialize();
    for (const auto& button : {loginButton, logoutButton}) {
        addChild(button);
        place(*button, CONTROL_X);
    }
}

// The visibility of the buttons is the state itself: isLogin reads it back from logoutButton. No
// event is raised here, so the owner can set the state without hearing its own change.
void FacebookConnectOption::setLogin(bool isLogin) {
    loginButton->setVisible(!isLogin);
    logoutButton->setVisible(isLogin);
}

void FacebookConnectOption::onTap() {
    // Flips before the event, so a listener that calls isLogin gets the state the player asked
    // for, not the one he had. If the login then fails, the listener has to call setLogin to turn
    // the row back.
    setLogin(!isLogin());
    emit(kit::CHANGE);
}

void SoundOption::initialize() {
    SettingsOption::initialize();
    slider_->setMinimum(0);
    slider_->setMaximum(1);
    slider_->setStep(0.01);
    slider_->setTracks(kit::Slider::Tracks::MIN_MAX);
    slider_->setMinimumTrack("sound-option-slider-min-track-style");
    slider_->setMaximumTrack("sound-option-slider-max-track-style");
    slider_->setThumb("sound-option-slider-thumb-style");
    slider_->thumbOffsetY = scaleValue(3);
    slider_->setPaddings(scaleValue(-12), scaleValue(-12));
    // A muted manager is shown as 0 while its own volume stays as it was. Were onMove already
    // listening, a change raised here would write that 0 over the volume.
    slider_->kit::Slider::setValue(manager_->mute() ? 0 : manager_->volume());  // at once, while nobody listens
    slider_->addEventListener(kit::CHANGE, on(this, &SoundOption::onMove));
    slider_->addEventListener(kit::END_INTERACTION, on(this, &SoundOption::onLift));
    addChild(slider_);
    slider_->validate();
    setPosition(*slider_, std::trunc((width() - slider_->width()) / 2),
                std::trunc((height() - slider_->height()) / 2) - scaleValue(1));

    // The icons are centred in the free room at each side, and the second middle mirrors the
    // first. In a row 620 wide with the slider at x = 100, the low icon is centred at 50 and the
    // high one at 620 - 50 = 570.
    double middle = slider_->x() / 2;  // of the room beside the slider
    for (const std::string_view icon : icons_) {
        const auto picture = ImageFactory::createByTextureId(icon);
        setPosition(*picture, std::trunc(middle - picture->width() / 2),
                    std::trunc((height() - picture->height()) / 2));
        addChild(picture);
        middle = width() - middle;
    }
}

void SoundOption::onMove() {
    manager_->setVolume(slider_->value());
    // Mute follows the slider both ways: exactly 0 mutes, and any move above it unmutes.
    manager_->setMute(slider_->value() == 0);
    if (tableManager_) tableManager_->setVolume(slider_->value());
}

// Tracks the final value once the player lets go, so a drag gives one record however many changes
// onMove has handled.
void SoundOption::onLift() {
    Tracker::track("end_change_volume", "settings_menu", Value::map({{"volume", slider_->value()}}));
}

}  // namespace poker
