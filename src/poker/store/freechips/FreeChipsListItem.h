// A task that brings free chips.
#pragma once

#include "platform/kit/List.h"
#include "poker/model/records/Store.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/controls/MLabel.h"
#include "poker/toolkit/controls/TakesTextures.h"

namespace poker {

// What a row needs to draw itself: the task's state, the name of its icon and the title in the
// player's language. The icon's name is a view and owns no characters, so it must point to text
// that outlives the row, as the literals in the mediator's table do.
struct FreeChipsOptionVO {
    Ref<const FreeChipsVO> freeChipsVO;
    std::string_view texture;
    std::string text;
};

class FreeChipsListItem : public kit::Row, public TakesTextures {
public:
    static constexpr std::string_view GET = "get";  // bubbles, with its FreeChipsOptionVO

    FreeChipsListItem() { addStyleName("free-chips-list-item-style"); }
    ClassNames styleClasses() const override { return {"FreeChipsListItem"}; }
    // Has to be called before initialize(), which builds the background and the check mark from
    // these.
    void setTextures(const std::vector<LookTexture>& textures) override { textures_ = textures; }

protected:
    void initialize() override;
    void draw() override;

private:
    void onGet() { bubble(GET, data()); }

    std::vector<LookTexture> textures_;  // background and check mark
    Ref<display::Image> icon_;
    Ref<MLabel> title_, complete_;
    Ref<kit::Label> progress_;
    Ref<MButton> getButton_;
    Ref<display::DisplayObject> check_;
};

}  // namespace poker
