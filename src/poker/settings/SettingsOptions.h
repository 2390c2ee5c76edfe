// The rows of the settings: each 620 x 90 with a line below.
#pragma once

#include "platform/kit/Label.h"
#include "poker/core/sound/ISoundManager.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/controls/MSlider.h"

namespace poker {

class SettingsOption : public kit::Control {
public:
protected:
    void initialize() override;
    // In design units: the left edge, and how far below the middle.
    void place(display::DisplayObject& part, double x, double below = 0) const;
};

class OptionWithLabel : public SettingsOption {
public:
    explicit OptionWithLabel(std::string_view text) : text_(text) {}

protected:
    static constexpr double CONTROL_X = 440;
    void initialize() override;

private:
    const std::string text_;
};

class PushNotificationOption : public OptionWithLabel {
public:
    explicit PushNotificationOption(std::string_view text);
    const Ref<MToggleSwitch> toggle = make<MToggleSwitch>();

protected:
    void initialize() override;
};

class CustomerSupportOption : public OptionWithLabel {
public:
    CustomerSupportOption(std::string_view text, std::string_view buttonText);
    const Ref<MButton> button = make<MButton>();

protected:
    void initialize() override;
};

// Raises "change" when its button is tapped, and already shows the other one then.
class FacebookConnectOption : public OptionWithLabel {
public:
    explicit FacebookConnectOption(std::string_view text);
    bool isLogin() const { return logoutButton->visible(); }
    void setLogin(bool isLogin);
    const Ref<MButton> loginButton = make<MButton>(), logoutButton = make<MButton>();

protected:
    void initialize() override;

private:
    void onTap();
};

// The volume of a sound manager, and of the table's sounds if they follow it.
class SoundOption : public SettingsOption {
public:
    SoundOption(Ref<ISoundManager> manager, Ref<ITableSoundManager> tableManager, std::string_view lowIcon,
                std::string_view highIcon)
        : manager_(std::move(manager)), tableManager_(std::move(tableManager)), icons_{lowIcon, highIcon} {}

protected:
    void initialize() override;

private:
    void onMove();
    void onLift();

    const Ref<ISoundManager> manager_;
    const Ref<ITableSoundManager> tableManager_;
    const std::string_view icons_[2];
    const Ref<MSlider> slider_ = make<MSlider>();
};

}  // namespace poker
