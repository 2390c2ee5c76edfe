// What the user can do with the player whose profile is open, below the player's picture. What was done shows at once.
#pragma once

#include "poker/model/DataModel.h"
#include "poker/profile/user/UsersProfilePopupParamsVO.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

// A button, and what stands in its place once it has no more use.
class ActionRow : public display::Container {
public:
    struct Text {
        std::string text;
        std::string_view style = "LABEL_MULLER_BOLD_18_FFFFFF_CENTER";
    };
    explicit ActionRow(double width) : width_(width) {}  // design units

    Ref<MButton> addButton(const Handler& listener, std::string_view label, std::string_view style);
    void showDone(std::string_view iconId, const std::string& text) {
        showBoard(iconId, {text, "LABEL_MULLER_BOLD_18_54E300_CENTER"});
    }
    void showBoard(std::string_view iconId, const Text& text);  // an empty id or text is left out
    void showText(const Text& text);

private:
    void clear();
    const double width_;
    Ref<MButton> button_;
    Ref<display::Container> notice_;
};

class ControlPanel : public kit::Control {
public:
    explicit ControlPanel(Ref<const UsersProfilePopupParamsVO> profile) : profile_(std::move(profile)) {}

protected:
    Ref<ActionRow> addRow(double x, double y, double width = WIDTH);
    void addRespectRow();

    static constexpr double LEFT = 33, WIDTH = 235;
    const Ref<const UsersProfilePopupParamsVO> profile_;
    Inject<IDataModelReader> dataModel_;

private:
    void onRespect();
    Ref<ActionRow> respect_;
};

// The user's own profile.
class PlayerControlPanel : public ControlPanel {
public:
    using ControlPanel::ControlPanel;

protected:
    void initialize() override;

private:
    void addCount(std::string_view iconId, std::string_view key, int left, int most, double y);
};

class FriendControlPanel : public ControlPanel {
public:
    using ControlPanel::ControlPanel;
    void showRemoved();

protected:
    void initialize() override;

private:
    void onSendGift();
    void showSentGift();
    Ref<ActionRow> gift_, remove_;
};

// Everybody else's.
class UserControlPanel : public ControlPanel {
public:
    using ControlPanel::ControlPanel;

protected:
    void initialize() override;

private:
    void addReportRow();
    void addChatRow();
    void onAddFriend();
    void onReport();
    void onChat();
    void showReported();
    void showChat(bool isMuted);
    Ref<ActionRow> add_, report_;
    Ref<MLabel> chatState_;
    Ref<MButton> chat_;
};

}  // namespace poker
