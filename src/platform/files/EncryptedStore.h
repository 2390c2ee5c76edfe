// Small secrets and settings that only this installation can read.
#pragma once

#include "platform/base/Object.h"

namespace files {

// Blocks of bytes by name, on the disk before the call returns. A damaged store counts as empty and is kept aside.
class EncryptedStore : public Object {
public:
    explicit EncryptedStore(std::string path);  // the key lies beside it, readable by the user alone

    std::optional<std::string> get(std::string_view name) const;  // none when absent; an empty block is a value
    bool set(std::string_view name, std::string_view bytes);
    bool remove(std::string_view name);
    bool reset();  // forgets everything

private:
    std::optional<std::string> key() const;  // none when the disk refuses a new one
    void load();
    bool save() const;

    std::string path_;
    std::map<std::string, std::string, std::less<>> blocks_;
};

}  // namespace files
