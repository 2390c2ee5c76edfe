// A gift on its way over the table.
#pragma once

#include "platform/base/Injector.h"
#include "poker/core/files/ICoreLoaderFacade.h"
#include "poker/model/records/TableGifts.h"
#include "poker/toolkit/pictures/PlayerIcon.h"

namespace poker {

// Black until its picture has come.
class TableGiftsView : public PlayerIcon {
public:
    explicit TableGiftsView(const Ref<const TableGiftVO>& gift);
    void init() override;

private:
    void onPicture(const Ref<Picture>& picture);

    Ref<const TableGiftVO> gift_;
    Inject<ICoreLoaderFacade> loader_;
};

struct TableGiftViewFactory : Object {
    Ref<TableGiftsView> createGiftView(const Ref<const TableGiftVO>& gift) const { return make<TableGiftsView>(gift); }
};

}  // namespace poker
