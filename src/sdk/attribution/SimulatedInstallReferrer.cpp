/*
 * Connects to a simulated store: once Connect has succeeded, GetInstallReferrer returns the text
 * it kept.
 */
#include "sdk/attribution/SimulatedInstallReferrer.h"

#include "engine/async/Combine.h"

namespace sdk {

using namespace engine;

Completion<int> SimulatedInstallReferrer::StartConnection() {
    return Share(*this, Connect());
}

Task<int> SimulatedInstallReferrer::Connect() {
    const Answer answer = co_await _simulation.Ask("installReferrer.connect");
    // A failed connection leaves the referrer as it was.
    if (answer.Error() != 0) co_return answer.Error();
    _referrer = answer.Get<std::string>("referrer", "utm_source=google-play&utm_medium=organic");
    co_return Ok;
}

}  // namespace sdk
