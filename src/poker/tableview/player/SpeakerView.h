// Whoever can speak at the table: the players and the dealer.
#pragma once

#include "platform/kit/Callout.h"
#include "platform/kit/Label.h"
#include "poker/shell/files/ICoreLoaderFacade.h"
#include "poker/tableview/player/SmileIcon.h"
#include "poker/toolkit/pictures/UrlFactory.h"

namespace poker {

// Shows one line or one smile at a time, each for its own time; the next one replaces it.
class SpeakerView : public kit::Control {
public:
    explicit SpeakerView(kit::Direction direction = kit::Direction::DOWN) : direction_(direction) {}

    virtual Ref<kit::Callout> showChatMessage(const std::string& message);  // markup; cut when it is long
    Ref<kit::Callout> showSmile(const std::string& smileId);
    void hideChatMessage();

    kit::Direction chatCalloutDirection() const { return direction_; }  // where the balloons lie
    void setChatCalloutDirection(kit::Direction direction);

    void dispose() override { hideChatMessage(); }  // nothing else: who is released speaks again for another player

protected:
    void initialize() override;
    virtual Ref<kit::Callout> createChatCallout(const Ref<display::DisplayObject>& origin, const std::string& text);
    Ref<kit::Callout> createSmileCallout(const Ref<display::DisplayObject>& origin, const std::string& smileId);
    virtual void updateChatMarkerPosition();
    virtual void onTimeout();

    // A balloon with this text in the style of the label.
    Ref<kit::Callout> showBalloon(const Ref<display::DisplayObject>& origin, const std::string& text,
                                  std::string_view labelStyle);
    Ref<kit::Callout> showCallout(const Ref<display::DisplayObject>& content, const Ref<display::DisplayObject>& origin,
                                  std::string_view styleName);
    void closeAfter(double ms);

    Ref<kit::Callout> callout_;
    const Ref<display::Container> chatMarker_ = make<display::Container>();
    loop::Timer timeout_;

private:
    void onSmilePicture(const Ref<Picture>& picture);

    const Ref<display::Container> smileMarker_ = make<display::Container>();
    kit::Direction direction_;
    const Ref<SmileIcon> smileIcon_ = make<SmileIcon>();
    Inject<ICoreLoaderFacade> pictures_;
    Inject<UrlFactory> urlFactory_;
};

}  // namespace poker
