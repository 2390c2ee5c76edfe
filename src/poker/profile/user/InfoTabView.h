// The statistics of a player: a list of names and values.
#pragma once

#include "platform/kit/ScrollContainer.h"
#include "poker/profile/user/UsersProfilePopupParamsVO.h"

namespace poker {

class InfoTabView : public kit::Control {
public:
    explicit InfoTabView(Ref<const UsersProfilePopupParamsVO> profile) : profile_(std::move(profile)) {}

protected:
    void initialize() override;

private:
    void addRow(std::string_view key, const std::string& value);
    void addHand();
    void addShadows();
    void refreshShadows();

    const Ref<const UsersProfilePopupParamsVO> profile_;
    const Ref<kit::ScrollContainer> rows_ = make<kit::ScrollContainer>();
    Ref<display::DisplayObject> topShadow_, bottomShadow_;
    bool isStriped_ = true;  // every other row
};

}  // namespace poker
