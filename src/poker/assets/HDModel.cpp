/*
 * Answers from the device, the configuration and the stored parameters whether the finer textures
 * may be used and which address the installed ones came from. The stored path is the proof of a
 * complete set: it is written after a successful save and compared with the configured one by
 * isNeedUpdate(). The count of failed downloads is shared, so it survives a new model.
 */
#include "poker/assets/HDModel.h"

#include "platform/device/Application.h"
#include "platform/loop/Loop.h"
#include "poker/core/device/DeviceClass.h"

namespace poker {

namespace {

constexpr double TOO_LOW = 540;  // screens up to this height gain nothing
constexpr int MOST_FAILURES = 2;

struct FailedDownloads : Object {  // outlives the restarts
    int inARow = 0;
};

}  // namespace

// All conditions must hold. A screen of exactly 540 is still too low, and the second failed
// download in a row switches the finer set off.
bool HDModel::isHdEnabled() const {
    return device::Application::current().screenHeight() > TOO_LOW &&
           GpuProfileUtil::compareCurrentProfileWith("baselineExtended") >= 0 && flashVars_->getBoolean("hd_enabled") &&
           !hdGraphicsPath().empty() && loop::shared<FailedDownloads>().inARow < MOST_FAILURES;
}

bool HDModel::autoUpdate() const {
    const Value params = mobileModel_->params();
    const bool* chosen = params["autoUpdate"].asFlag();
    // Until the player has chosen, the answer follows isHdEnabled().
    return chosen ? *chosen : isHdEnabled();
}

std::string HDModel::hdGraphicsPath() const {
    const std::string path = flashVars_->text("hd_graphics_path");
    return path.starts_with("http://") || path.starts_with("https://") ? path : "";
}

// No stored path is told apart from an empty one: nullopt differs from every string, so
// isNeedUpdate() is then true.
std::optional<std::string> HDModel::pathToGraphics() const {
    const Value params = mobileModel_->params();
    const std::string* path = params["pathToGraphics"].asText();
    return path ? std::optional(*path) : std::nullopt;
}

void HDModel::setPathToGraphics(const std::optional<std::string>& path) {
    mobileModel_->setParam("pathToGraphics", path ? Value(*path) : Value(nullptr));
}

void HDModel::onDownloadSaved(bool isSaved) {
    if (isSaved) updatePathToGraphics();  // else the next start downloads them again
}

void HDModel::downloadEnded(bool isComplete) {
    int& failures = loop::shared<FailedDownloads>().inARow;
    // Only failures in a row count: failure, success, failure leaves 1.
    failures = isComplete ? 0 : failures + 1;
}

}  // namespace poker
