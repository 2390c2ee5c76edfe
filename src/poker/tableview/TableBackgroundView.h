// The felt with the chairs round it.
#pragma once

#include "platform/display/Container.h"
#include "platform/display/Image.h"

namespace poker {

class TableEntity;

class TableBackgroundView : public display::Container {
public:
    void setTableEntity(const Ref<TableEntity>& table);
    void updateTableBackground();  // after the player has chosen another design

private:
    void show(Ref<display::Image>& shown, std::string_view textureId, std::size_t index);

    Ref<TableEntity> table_;
    Ref<display::Image> felt_, chairs_;
};

}  // namespace poker
