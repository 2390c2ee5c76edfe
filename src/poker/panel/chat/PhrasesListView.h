// Quick phrases, each in a balloon. Raises "select" with the text of the one that was tapped.
#pragma once

#include "poker/core/screen/Scale.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/toolkit/controls/MSlider.h"

namespace poker {

inline constexpr std::string_view SELECT = "select";  // bubbles

// Of the screen, less a margin in design units.
inline double heightAboveKeyboard(double margin) {
    return RelativePlacer::forUI().baseHeight() - kit::Focus::current().keyboardRect().height - scaleValue(margin);
}

struct PhrasesDescription {
    std::string label, text;  // what the balloon shows, and what is said
};

class PhrasesListItemRenderer : public kit::Row {
public:
    static constexpr std::string_view NAME_LABEL_STYLE = "phrases-list-item-renderer-name-label-style";

protected:
    void initialize() override;
    void draw() override;

private:
    void onTap() { bubble(SELECT, data().as<PhrasesDescription>().text); }

    Ref<MButton> balloon_;
    Ref<MLabel> label_;
};

// As high as the keyboard leaves it.
class PhrasesListView : public kit::Control {
protected:
    void initialize() override;
    void draw() override;

private:
    Ref<MList> list_;
};

}  // namespace poker
