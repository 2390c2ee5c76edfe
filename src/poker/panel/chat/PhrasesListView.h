// Quick phrases, each in a balloon. Raises "select" with the text of the one that was tapped.
#pragma once

#include "poker/toolkit/controls/MLabel.h"
#include "poker/toolkit/controls/MSlider.h"

namespace poker {

inline constexpr std::string_view SELECT = "select";  // bubbles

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
public:
    const Ref<MList>& list() const { return list_; }

protected:
    void initialize() override;
    void draw() override;

private:
    const Ref<MList> list_ = make<MList>();
};

}  // namespace poker
