/*
 * Shows a speaker's line or smile in a callout that points at one of two invisible markers. Both
 * ways begin with hideChatMessage, which stops the old timer and closes the old callout, then open
 * a new one and set its time. Off the stage no callout is made and the result is null. A smile's
 * picture is loaded separately and reaches the icon through onSmilePicture.
 */
#include "poker/tableview/player/SpeakerView.h"

#include "platform/base/Texts.h"
#include "platform/display/Properties.h"
#include "platform/motion/Clock.h"
#include "poker/toolkit/controls/Factories.h"

namespace poker {

namespace {

constexpr std::size_t LONGEST_LINE = 70, SHORT_LINE = 20;

// At most the longest line. Tags stay whole and do not count, and what stands for one character counts as one.
std::string cutLine(std::string_view markup) {
    std::string cut, whole;
    std::size_t length = 0;
    bool isCut = false;
    for (std::size_t place = 0; place < markup.size();) {
        const std::size_t begin = place, end = markup.find_first_of("<>;& ", begin + 1);
        // A bracket is a tag only if it closes before the next one opens, so the sign in "a < b"
        // counts as plain text.
        const bool isTag = markup[begin] == '<' && markup.find('>', begin) < markup.find('<', begin + 1);
        // The name must reach its semicolon without a space, bracket or second ampersand; "&amp;"
        // then counts as 1.
        const bool isEntity = markup[begin] == '&' && end != markup.npos && markup[end] == ';';
        if (isTag) place = markup.find('>', begin) + 1;
        else if (isEntity) place = end + 1;
        else base::nextCharacter(markup, place);
        const std::string_view piece = markup.substr(begin, place - begin);
        if (!isTag) length += isEntity ? 1 : base::utf16Length(piece);
        whole += piece;
        // Leaves room for the dots: 70 units stay whole, 71 become 67 and "...". Tags are still
        // copied after the cut, so that opened ones get closed.
        if (isTag || length <= LONGEST_LINE - 3) cut += piece;
        else if (!std::exchange(isCut, true)) cut += "...";
    }
    return length > LONGEST_LINE ? cut : whole;
}

}  // namespace

void SpeakerView::initialize() {
    addChild(chatMarker_);
    addChild(smileMarker_);
    updateChatMarkerPosition();
}

Ref<kit::Callout> SpeakerView::showChatMessage(const std::string& message) {
    hideChatMessage();
    const std::string text = cutLine(message) + "\u2002";
    callout_ = createChatCallout(text);
    // Counts the added space and any tags too: 19 plain characters make 20 and stay 3 seconds, 20
    // stay 6.
    closeAfter(base::utf16Length(text) <= SHORT_LINE ? 3000 : 6000);
    return callout_;
}

Ref<kit::Callout> SpeakerView::showSmile(const std::string& smileId) {
    hideChatMessage();
    loader_->removeLoadImageHandlerForAllUrls(on(this, &SpeakerView::onSmilePicture));  // only the latest counts
    loader_->loadImage(urlFactory_->getSmileImageUrl(smileId), on(this, &SpeakerView::onSmilePicture));
    callout_ = showCallout(smileIcon_, smileMarker_, "smile-style");
    closeAfter(2000);
    return callout_;
}

void SpeakerView::onSmilePicture(const Ref<Picture>& picture) {
    smileIcon_->setIconTexture(gpu::Texture::fromBitmap(picture));
}

void SpeakerView::hideChatMessage() {
    timeout_.cancel();
    // The member is emptied before the callout closes, so isSpeaking() is already false and a
    // nested call finds nothing to close.
    if (const auto callout = std::exchange(callout_, nullptr)) callout->close();
}

void SpeakerView::closeAfter(double ms) { timeout_.after(ms, on(this, &SpeakerView::onTimeout)); }

void SpeakerView::setChatCalloutDirection(kit::Direction direction) {
    if (changes(direction_, direction)) updateChatMarkerPosition();
}

void SpeakerView::updateChatMarkerPosition() {
    const bool isUp = direction_ == kit::Direction::UP;
    chatMarker_->setY(scaleValue(isUp ? -43 : 33));
    smileMarker_->setY(scaleValue(isUp ? 73 : -73));  // beyond the speaker, so that the smile covers him
}

Ref<kit::Callout> SpeakerView::createChatCallout(const std::string& text) {
    return showBalloon(text, "balloon-label-style");
}

Ref<kit::Callout> SpeakerView::showBalloon(const std::string& text, std::string_view labelStyle) {
    const auto label = LabelFactory::create(text, labelStyle);
    label->setMaxWidth(scaleValue(170));
    return showCallout(label, chatMarker_, "balloon-style");
}

Ref<kit::Callout> SpeakerView::showCallout(const Ref<display::DisplayObject>& content,
                                           const Ref<display::DisplayObject>& origin,
                                           std::string_view styleName) const {
    // A callout needs an origin on the stage; callers must expect null.
    if (!origin->stage()) return nullptr;
    const auto callout = kit::Callout::show(content, origin, {direction_}, false, [&] {
        const auto bubble = make<kit::Callout>();
        bubble->addStyleName(styleName);
        bubble->setAlpha(0);
        motion::animate(bubble, 0.2).to(display::ALPHA, 1);
        return bubble;
    });
    // Touches elsewhere do not end a message; its timer, the next message or hideChatMessage does.
    callout->setClosesOnTouchBeganOutside(false);
    callout->setClosesOnTouchEndedOutside(false);
    // Over what others have said, and under every popup.
    display::Container& layer = kit::PopUps::current().layer();
    // Counts the callouts at the bottom of the layer. With two of them below a popup, the new one
    // goes to index 2 and the popup moves up.
    std::size_t place = 0;
    while (std::dynamic_pointer_cast<kit::Callout>(layer.getChildAt(place))) ++place;
    layer.setChildIndex(callout, place);
    return callout;
}

}  // namespace poker
