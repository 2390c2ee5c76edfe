/*
 * Registers the pre-flop and post-flop hand strength services with the injector.
 */
#include "poker/panel/WirePanel.h"

#include "poker/panel/strength/HandStrengthServices.h"

namespace poker {

void wirePanel(Injector& injector) {
    injector.map<HandPreFlopStrengthService>();
    injector.map<HandPostFlopStrengthService>();
}

}  // namespace poker
