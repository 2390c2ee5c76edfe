#include "poker/table/hand/PossibleActionsEntity.h"

#include "platform/base/Texts.h"

namespace poker {

void PossibleActionsEntity::reset() {
    const bool keepsOpenRaise = needOpenRaise;
    *this = {};
    needOpenRaise = keepsOpenRaise;
}

void PossibleActionsEntity::unselectAll() {
    selectFoldOption = selectCheckOption = selectCallOption = false;
    selectCallAnyOption = selectCheckFoldOption = selectAllinOption = false;
}

void PossibleActionsEntity::hideAll() {
    showFold = showCheck = showCall = showRaise = showBet = showAllin = false;
    showFoldOption = showCheckOption = showCallOption = false;
    showCallAnyOption = showCheckFoldOption = showAllinOption = false;
}

Value PossibleActionsEntity::toValue() const {
    return Value::map({{"act", act},
                       {"play", play},
                       {"needOpenRaise", needOpenRaise},
                       {"amount", amount},
                       {"minAmount", minAmount},
                       {"maxAmount", maxAmount},
                       {"showFold", showFold},
                       {"showCheck", showCheck},
                       {"showCall", showCall},
                       {"showRaise", showRaise},
                       {"showBet", showBet},
                       {"showAllin", showAllin},
                       {"showFoldOption", showFoldOption},
                       {"showCheckOption", showCheckOption},
                       {"showCallOption", showCallOption},
                       {"showCallAnyOption", showCallAnyOption},
                       {"showCheckFoldOption", showCheckFoldOption},
                       {"showAllinOption", showAllinOption},
                       {"selectFoldOption", selectFoldOption},
                       {"selectCheckOption", selectCheckOption},
                       {"selectCallOption", selectCallOption},
                       {"selectCallAnyOption", selectCallAnyOption},
                       {"selectCheckFoldOption", selectCheckFoldOption},
                       {"selectAllinOption", selectAllinOption}});
}

std::string PossibleActionsEntity::toString() const { return base::replaceAll(toValue().write(), ",", "\n"); }

}  // namespace poker
