/*
 * Maps EventPubDispatcher in the injector, so that it can be injected.
 */
#include "poker/panel/notices/WireNotices.h"

#include "poker/table/hand/EventPubDispatcher.h"

namespace poker {

void wireNotices(Injector& injector) { injector.map<EventPubDispatcher>(); }

}  // namespace poker
