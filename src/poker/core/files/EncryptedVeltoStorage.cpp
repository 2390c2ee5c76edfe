/*
 * Puts small texts into one encrypted store shared by the instances, with the instance's prefix
 * before each key. A deletion that fails throws, while a write does not pass through mustWork().
 */
#include "poker/core/files/EncryptedVeltoStorage.h"

#include "platform/files/Files.h"
#include "platform/loop/Loop.h"

namespace poker {

namespace {

struct DeviceStore : files::EncryptedStore {
    DeviceStore() : EncryptedStore(files::inside(files::Folder::STORAGE, "values")) {}
};

void mustWork(bool works) {
    if (!works) throw std::runtime_error("The device's store cannot be written.");
}

}  // namespace

EncryptedVeltoStorage::EncryptedVeltoStorage(std::string_view storageName)
    : prefix_(std::string(storageName) + "."), store_(self(&loop::shared<DeviceStore>())) {}

void EncryptedVeltoStorage::deleteData(std::string_view key) { mustWork(store_->remove(nameOf(key))); }
// Resets the whole shared store, so what was written under other prefixes goes too.
void EncryptedVeltoStorage::clear() { mustWork(store_->reset()); }
void EncryptedVeltoStorage::write(std::string_view key, std::string_view text) { store_->set(nameOf(key), text); }

}  // namespace poker
