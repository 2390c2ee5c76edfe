// Whoever can speak at the table: the players and the dealer.
#pragma once

#include "platform/kit/Callout.h"
#include "platform/kit/Label.h"
#include "poker/assets/UrlFactory.h"
#include "poker/core/files/ICoreLoaderFacade.h"
#include "poker/tableview/player/SmileIcon.h"

namespace poker {

// Shows one line or one smile at a time, each for its own time; the next one replaces it.
class SpeakerView : public kit::Control {
public:
    explicit SpeakerView(kit::Direction direction = kit::Direction::DOWN) : direction_(direction) {}

    // Markup, cut when it is long. None while the speaker is not on the stage.
    virtual Ref<kit::Callout> showChatMessage(const std::string& message);
    Ref<kit::Callout> showSmile(const std::string& smileId);
    void hideChatMessage();

    kit::Direction chatCalloutDirection() const { return direction_; }  // where the balloons lie
    void setChatCalloutDirection(kit::Direction direction);

    void dispose() override { hideChatMessage(); }  // nothing else: who is released speaks again for another player

protected:
    void initialize() override;
    virtual Ref<kit::Callout> createChatCallout(const std::string& text);
    virtual void updateChatMarkerPosition();
    virtual void onTimeout() { hideChatMessage(); }

    Ref<kit::Callout> showBalloon(const std::string& text, std::string_view labelStyle);
    void closeAfter(double ms);
    bool isSpeaking() const { return callout_ != nullptr; }

    const Ref<display::Container> chatMarker_ = make<display::Container>();  // what the balloons point at

private:
    Ref<kit::Callout> showCallout(const Ref<display::DisplayObject>& content, const Ref<display::DisplayObject>& origin,
                                  std::string_view styleName) const;
    void onSmilePicture(const Ref<Picture>& picture);

    const Ref<display::Container> smileMarker_ = make<display::Container>();
    const Ref<SmileIcon> smileIcon_ = make<SmileIcon>();
    kit::Direction direction_;
    Ref<kit::Callout> callout_;
    loop::Timer timeout_;
    Inject<ICoreLoaderFacade> loader_;
    Inject<UrlFactory> urlFactory_;
};

}  // namespace poker
