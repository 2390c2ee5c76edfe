#include "poker/lobby/controlpanel/WireControlPanel.h"

#include "poker/lobby/controlpanel/UpdateControlPanelController.h"

namespace poker {

void wireControlPanel(Injector& injector) { injector.map<UpdateControlPanelController>(); }

}  // namespace poker
