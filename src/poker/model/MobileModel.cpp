#include "poker/model/MobileModel.h"

namespace poker {

// Older versions kept the ids of guests and of signed-in players apart.
void MobileModel::init() {
    using Keys = VeltoStorageKeys;
    if (storage_->hasData(Keys::USER_ID)) return;
    userId = storage_->getData(fbLogin ? Keys::FB_USER_ID : Keys::GUEST_USER_ID).value_or("");
    for (const std::string_view key : {Keys::FB_USER_ID, Keys::GUEST_USER_ID}) storage_->deleteData(key);
}

}  // namespace poker
