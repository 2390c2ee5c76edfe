// Cards that are turned up for the user.
#pragma once

#include "platform/base/Injector.h"
#include "poker/model/TempModel.h"
#include "poker/tableview/commands/AnimationCommand.h"

namespace poker {

// From its building to its end, whichever that is, the player cannot act and his time does not run.
class BaseCardAnimationCommand : public AnimationCommand {
public:
    BaseCardAnimationCommand() { tempModel_->setRunningCardAnimation(true); }

    void execute() override { finish(); }
    void clear() override { stop(), execute(); }
    void dispose() override { AnimationCommand::dispose(), finish(); }

protected:
    void complete() override { finish(), AnimationCommand::complete(); }

private:
    void finish() {
        if (std::exchange(isRunning_, false)) tempModel_->setRunningCardAnimation(false);
    }

    Inject<TempModel> tempModel_;
    bool isRunning_ = true;
};

}  // namespace poker
