// A gift of the shop at the table.
#pragma once

#include "platform/base/Listening.h"
#include "poker/model/DataModel.h"
#include "poker/toolkit/controls/BaseListItem.h"
#include "poker/toolkit/controls/MButton.h"
#include "poker/toolkit/pictures/ImageLoader.h"

namespace poker {

// Raises "change" when it is selected or no longer.
class TableGiftData : public EventDispatcher {
public:
    explicit TableGiftData(Ref<const TableGiftVO> gift) : tableGiftVO(std::move(gift)) {}
    const Ref<const TableGiftVO> tableGiftVO;

    bool isEnabled() const { return tableGiftVO->price <= dataModel_->chips(); }  // the user can pay it
    bool isSelected() const { return selected_; }
    void setSelected(bool selected) {
        if (changes(selected_, selected)) emit(kit::CHANGE);
    }

private:
    Inject<DataModel> dataModel_;
    bool selected_ = false;
};

// The price shows with the picture. A double tap raises both events, which bubble with the TableGiftData.
class GiftListItem : public BaseListItem {
public:
    static constexpr std::string_view SELECT = "select";
    static constexpr std::string_view SELECT_AND_BUY_EVENT = "SELECT_AND_BUY_EVENT";

protected:
    void initialize() override;
    void update() override;

private:
    void onTouch(display::TouchEvent& event);
    void onPicture();
    void showSelected() { button_->setSelected(gift_->isSelected()); }

    Ref<TableGiftData> gift_;
    Listening heard_;
    Ref<MButton> button_, price_;
    Ref<ImageLoader> picture_;
};

}  // namespace poker
