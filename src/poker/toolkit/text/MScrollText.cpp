/*
 * Joins a text area, its thumb and an invisible touch surface. New lines and scroll values only
 * mark the data as invalid; draw() then redraws the text, places the thumb and passes the scroll
 * value on. Touches go past that path and move the text directly, so scrollValue_ keeps its value
 * during a drag.
 */
#include "poker/toolkit/text/MScrollText.h"

#include "poker/toolkit/controls/Factories.h"

namespace poker {

void MScrollText::addTexts(const std::vector<std::string>& lines) {
    textArea_->addStrings(lines);
    invalidate(kit::DATA);
}

void MScrollText::clear() {
    textArea_->clear();
    // 1 is the end of the text, so lines added later show from the latest one.
    scrollValue_ = 1;
    invalidate(kit::DATA);
}

void MScrollText::setScrollValue(double value) {
    if (value == scrollValue_) return;
    scrollValue_ = value;
    invalidate(kit::DATA);
    emit(kit::CHANGE);
}

void MScrollText::initialize() {
    addChild(textArea_);
    thumb_ = ButtonFactory::create({}, {}, thumbStyle_);
    addChild(thumb_);
    // Validated at once because fitSurface() reads the thumb's width.
    thumb_->validate();
    // Over both, so that a finger may begin anywhere.
    surface_ = make<display::Quad>(1, 1);
    surface_->setAlpha(0);
    surface_->addEventListener(display::TOUCH, on(this, &MScrollText::onTouch));
    addChild(surface_);
    fitSurface();
}

void MScrollText::fitSurface() {
    setPosition(*surface_, textArea_->x(), textArea_->y());
    surface_->setWidth(textArea_->width() + thumb_->width());
    surface_->setHeight(textArea_->height());
    setMeasuredSize(surface_->width(), surface_->height());
}

void MScrollText::draw() {
    if (!isInvalid(kit::DATA)) return;
    fitSurface();
    // Comes first because isCanScroll() and setScroll() rely on the text height that it measures.
    if (textArea_->needRedraw()) textArea_->redraw();
    thumb_->setVisible(textArea_->isCanScroll());
    // Area 200 high, thumb 40, padding 10: the way is 150, and a value of 0.5 puts the thumb 75
    // below the area's top.
    const double way = textArea_->height() - thumb_->height() - maximumPadding_;
    setPosition(*thumb_, textArea_->x() + textArea_->width(), textArea_->y() + scrollValue_ * way);
    textArea_->setScroll(scrollValue_);
}

void MScrollText::onTouch(display::TouchEvent& event) {
    if (!isEnabled() || !textArea_->isCanScroll()) return touch_.reset();
    if (!touch_) {
        const display::Touch* began = event.touch(this, display::TouchPhase::BEGAN);
        if (!began) return;
        // This finger leads until it ends or is cancelled; others are ignored meanwhile.
        touch_ = began->id;
        lastY_ = began->in(*this).y;
        return emit(kit::BEGIN_INTERACTION);
    }
    const auto touch = std::ranges::find(event.touches, *touch_, &display::Touch::id);
    if (touch == event.touches.end()) return;
    if (touch->phase == display::TouchPhase::MOVED) {
        const double y = touch->in(*this).y;
        textArea_->move(y - std::exchange(lastY_, y));
    } else if (touch->phase == display::TouchPhase::ENDED || touch->phase == display::TouchPhase::CANCELLED) {
        textArea_->stop();
        touch_.reset();
        emit(kit::END_INTERACTION);
    }
}

}  // namespace poker
