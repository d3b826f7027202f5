/*
 * Runs the startup consent flow as a loading step, which ends at once if the flow is not required.
 */
#include "services/consent/ConsentLoader.h"

#include "services/consent/ConsentFlows.h"

namespace consent {

engine::Task<> ConsentLoader::LoadAsync() {
    if (_flow.IsFlowRequired()) co_await _flow.ExecuteConsentFlow();
}

}  // namespace consent
