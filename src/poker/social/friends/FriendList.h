// The scrolling list of a friends popup. It keeps its place when the friends change.
#pragma once

#include "poker/social/friends/FriendDescription.h"
#include "poker/toolkit/controls/Pieces.h"

namespace poker {

class FriendList : public MList {
public:
    explicit FriendList(RowFactory rows, std::string_view scrollBarStyle = SCROLL_BAR_STYLE) {
        setRows(*this, std::move(rows), kit::BarDisplay::FIXED, scrollBarStyle);
        setDataProvider(friends_);
    }
    void show(const FriendDescriptions& friends) {
        friends_->replace(std::vector<Any>(friends.begin(), friends.end()));
    }

private:
    const Ref<kit::ListData> friends_ = make<kit::ListData>();
};

}  // namespace poker
