/*
 * Turns stored texts back into flags and numbers and gathers chosen values for the log, all
 * through getData() of the subclass.
 */
#include "poker/core/files/IVeltoStorage.h"

namespace poker {

bool IVeltoStorage::getFlag(std::string_view key, bool missing) const {
    const auto text = getData(key);
    // The fallback counts only when the key is absent: a stored "1" gives false even if missing is
    // true.
    return text ? *text == "true" : missing;
}

double IVeltoStorage::getNumber(std::string_view key, double missing) const {
    const double number = base::toNumber(getData(key).value_or(""));
    return std::isnan(number) ? missing : number;
}

Value StorageUtil::getStorageData(const IVeltoStorage& storage) {
    using Keys = VeltoStorageKeys;
    Value data = Value::map();
    // A list of what is let through: a new key stays out of the log until it is added here, and
    // absent keys are left out of the map.
    for (const std::string_view key :
         {Keys::MUSIC_VOLUME, Keys::SOUND_VOLUME, Keys::CAN_CHANGE_FB_USER, Keys::USER_ID, Keys::SOC_ID, Keys::FB_LOGIN,
          Keys::PUSH_NOTIFICATIONS, Keys::PARAMS, Keys::GUEST_USER_ID, Keys::FB_USER_ID})
        if (const auto text = storage.getData(key)) data.set(key, *text);
    return data;
}

}  // namespace poker
