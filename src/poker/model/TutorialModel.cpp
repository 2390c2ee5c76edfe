/*
 * The tutorial is due only while it has not been passed, at login count exactly 1, for players in
 * its split.
 */
#include "poker/model/TutorialModel.h"

#include "poker/core/Constants.h"
#include "poker/model/DataModel.h"

namespace poker {

bool TutorialModel::isAvailableTutorial() const {
    const auto dataModel = inject<DataModel>();
    return !passedTutorial && dataModel->loginCount == 1 && dataModel->isInSplit(Splits::TUTORIAL, 1);
}

}  // namespace poker
