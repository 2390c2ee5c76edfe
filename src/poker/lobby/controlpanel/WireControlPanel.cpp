/*
 * Maps the controller that ControlPanelMediator asks before it updates the chips.
 */
#include "poker/lobby/controlpanel/WireControlPanel.h"

#include "poker/model/UpdateControlPanelController.h"

namespace poker {

void wireControlPanel(Injector& injector) { injector.map<UpdateControlPanelController>(); }

}  // namespace poker
