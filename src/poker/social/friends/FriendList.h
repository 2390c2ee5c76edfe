// The scrolling list of a friends popup. It keeps its place when the friends change.
#pragma once

#include "poker/social/friends/FriendDescription.h"
#include "poker/toolkit/controls/MSlider.h"

namespace poker {

class FriendList : public MList {
public:
    explicit FriendList(RowFactory rows, std::string_view scrollBarStyle = SCROLL_BAR_STYLE) {
        setRowFactory(std::move(rows));
        setDataProvider(friends_);
        setSelectable(false);
        setAxes(kit::Axis::OFF, kit::Axis::ON);
        setBars(kit::BarDisplay::FIXED, "", scrollBarStyle);
    }
    void show(const FriendDescriptions& friends) {
        friends_->replace(std::vector<Any>(friends.begin(), friends.end()));
    }

private:
    const Ref<kit::ListData> friends_ = make<kit::ListData>();
};

}  // namespace poker
