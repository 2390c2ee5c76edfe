// The device's encrypted store, with a prefix before every key.
#pragma once

#include "platform/files/EncryptedStore.h"
#include "poker/core/files/IVeltoStorage.h"

namespace poker {

// Reads and writes texts under prefixed keys in a store that it shares with the other prefixes.
// The prefix parts the keys of single reads, writes and deletions, but it does not limit clear().
class EncryptedVeltoStorage : public IVeltoStorage {
public:
    explicit EncryptedVeltoStorage(std::string_view storageName = "com.velto.zrpoker");

    std::optional<std::string> getData(std::string_view key) const override { return store_->get(nameOf(key)); }
    bool hasData(std::string_view key) const override { return getData(key).has_value(); }
    void deleteData(std::string_view key) override;
    void clear() override;

protected:
    void write(std::string_view key, std::string_view text) override;

private:
    std::string nameOf(std::string_view key) const { return prefix_ + std::string(key); }

    // Ends with the dot that the constructor adds: the name "a" and the key "userId" give
    // "a.userId".
    std::string prefix_;
    Ref<files::EncryptedStore> store_;  // one for all prefixes
};

}  // namespace poker
