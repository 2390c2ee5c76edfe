// Small secrets and settings that only this installation can read.
#pragma once

#include "platform/base/Object.h"
#include "platform/loop/Loop.h"

namespace files {

// Blocks of bytes by name. What was set is read back at once, and saved beside the loop after the turn in which it
// changed, or at the latest when the store ends. A copy of file and key takes their place when they are damaged;
// without one the store counts as empty, and the damaged file is kept aside.
class EncryptedStore : public Object {
public:
    explicit EncryptedStore(const std::string& path);  // the key lies beside it, readable by the user alone
    ~EncryptedStore() override;

    std::optional<std::string> get(std::string_view name) const;  // none when absent; an empty block is a value
    void set(std::string_view name, std::string_view bytes);      // what the disk refuses holds until the run ends
    bool remove(std::string_view name);                           // these two are on the disk before they return
    bool reset();                                                 // forgets everything

private:
    struct File;
    void load(const std::string& path);
    void saveLater();
    void saved(bool isSaved);

    Ref<File> file_;
    std::map<std::string, std::string, std::less<>> blocks_;
    std::uint64_t changes_ = 0;
    loop::Timer saving_;
};

}  // namespace files
