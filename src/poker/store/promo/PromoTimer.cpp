#include "poker/store/promo/PromoTimer.h"

#include "poker/strings/Strings.h"
#include "poker/toolkit/controls/Factories.h"
#include "poker/toolkit/format/Durations.h"

namespace poker {

void PromoTimer::init() {
    const auto title = LabelFactory::createMLabel(Strings::getString(design_.title) + ":", design_.titleStyle);
    title->setWidth(scaleValue(design_.titleWidth));
    title->mMaxWidth = scaleValue(design_.titleWidth);
    addChild(title);
    title->validate();
    time_ = LabelFactory::create("", design_.timeStyle, title->width() + scaleValue(10));
    addChild(time_);
    Container::init();
}

void PromoTimer::setTime(double seconds) { time_->setText(convertMilliseconds(seconds * 1000)); }

}  // namespace poker
