// Whether the lobby's tutorial is due.
#pragma once

#include "poker/model/Stored.h"

namespace poker {

struct TutorialModel : Object {
    Stored<bool> passedTutorial{"passedTutorial"};
    bool isAvailableTutorial() const;
};

}  // namespace poker
