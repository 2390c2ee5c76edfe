// The smiles, two in a row. Raises "select" with the id of the one that was tapped.
#pragma once

#include "poker/panel/chat/PhrasesListView.h"
#include "poker/toolkit/pictures/ImageLoader.h"

namespace poker {

class SmilesListItemRenderer : public kit::Row {
public:
    static constexpr std::string_view BUTTON_STYLE = "smiles-list-item-renderer-button-style";
    static constexpr double ICON_SIZE = 60;

    void setData(const Any& smileId) override;

protected:
    void initialize() override;
    void draw() override;

private:
    void showPicture();
    void onPicture() { button_->setIcon(picture_->image()); }
    void onTap() { bubble(SELECT, data()); }

    Ref<MButton> button_;
    Ref<ImageLoader> picture_;
};

// As high as the keyboard leaves it.
class SmilesListView : public kit::Control {
protected:
    void initialize() override;
    void draw() override;

private:
    Ref<display::DisplayObject> background_;
    Ref<MList> list_;
};

}  // namespace poker
