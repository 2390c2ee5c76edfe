/*
 * Makes EventPubDispatcher available from the injector that the caller passes.
 */
#include "poker/lobby/notices/WireNotices.h"

#include "poker/lobby/notices/EventPubDispatcher.h"

namespace poker {

void wireNotices(Injector& injector) { injector.map<EventPubDispatcher>(); }

}  // namespace poker
