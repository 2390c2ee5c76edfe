#include "platform/base/FirstError.h"

#include "platform/base/Log.h"

namespace base {

void FirstError::logOther() noexcept {
    try {
        try {
            throw;
        } catch (const std::exception& error) {
            log("Loop", LogLevel::ERROR, "After another error", typeText(typeid(error).name()), error.what());
        }
    } catch (...) {  // an error about an error ends here
    }
}

}  // namespace base
