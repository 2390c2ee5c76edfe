#include "poker/model/TutorialModel.h"

#include "poker/model/DataModel.h"

namespace poker {

bool TutorialModel::isAvailableTutorial() const {
    const auto dataModel = inject<DataModel>();
    return !passedTutorial && dataModel->loginCount == 1 && base::looseEquals(dataModel->split()["tutorial"], 1);
}

}  // namespace poker
