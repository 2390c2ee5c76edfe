// A text of its own.
#pragma once

#include "platform/kit/Control.h"
#include "platform/kit/TextView.h"

namespace kit {

// Without a width it is as wide as its text, up to the largest width, where it wraps; with one, the format's alignment
// works inside it and the text may stick out. An empty text measures 0 by 0.
class Label : public Control {
public:
    Label() { setTouchable(false); }
    explicit Label(std::string_view styleName) : Label() { addStyleName(styleName); }
    ClassNames styleClasses() const override { return {"Label"}; }
    void init() override;

    const std::string& text() const { return text_; }
    virtual void setText(std::string_view text);

    const LabelProperties& properties() const { return properties_; }
    void setProperties(const LabelProperties& properties);
    void setFormat(const text::TextFormat& format);  // the rest stays

    TextView& textRenderer() const { return *view_; }

protected:
    void draw() override;

private:
    std::string text_;
    LabelProperties properties_;
    Ref<TextView> view_ = make<TextView>();
};

}  // namespace kit
