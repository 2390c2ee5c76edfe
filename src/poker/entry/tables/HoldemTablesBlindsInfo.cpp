#include "poker/entry/tables/HoldemTablesBlindsInfo.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"

namespace poker {

void HoldemTablesBlindsInfo::init() {
    setWidth(scaleValue(700)), setHeight(scaleValue(130));
    const auto add = [this](std::string_view text, std::string_view style) {
        const auto label = LabelFactory::createMLabel(text, style);
        addChild(label);
        return label;
    };
    const auto addHeader = [&](std::string_view key) {
        const auto label = add(Strings::getString(key), "HoldemTablesBlindsInfo.HEADER_LABEL_STYLE");
        label->mMaxWidth = scaleValue(300);
        return label;
    };
    blindsHeader_ = addHeader("user_table_preferences_blinds");
    buyinHeader_ = addHeader("user_table_preferences_min_max_buyin");
    blinds_ = add("", "HoldemTablesBlindsInfo.AMOUNT_LABEL_STYLE");
    buyin_ = add("", "HoldemTablesBlindsInfo.AMOUNT_LABEL_STYLE");
    Control::init();
}

void HoldemTablesBlindsInfo::highlightBuyin(bool highlight) {
    if (!changes(highlight_, highlight)) return;
    buyin_->applyStyle();
    text::TextFormat format = *buyin_->properties().format;
    format.colour = highlight ? 0xF83E35 : 0xFFFFFF;
    buyin_->forgetBaseFormat();
    buyin_->setFormat(format);
}

void HoldemTablesBlindsInfo::draw() {
    const double half = width() / 2;
    const auto centre = [half](kit::Label& label, double left, double y) {
        label.validate();
        setPosition(label, std::trunc(left + (half - label.width()) / 2), scaleValue(y));
    };
    centre(*blindsHeader_, 0, 0);
    centre(*blinds_, 0, 30);
    centre(*buyinHeader_, half, 0);
    centre(*buyin_, half, 30);
}

}  // namespace poker
