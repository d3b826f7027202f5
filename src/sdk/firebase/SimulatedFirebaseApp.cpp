/*
 * Answers the dependency check by asking the simulation and turning the text of its answer into a
 * status.
 */
#include "sdk/firebase/SimulatedFirebaseApp.h"

#include "engine/async/Combine.h"
#include "engine/base/EnumExtensions.h"

namespace sdk {

using namespace engine;

Completion<DependencyStatus> SimulatedFirebaseApp::CheckAndFixDependenciesAsync() {
    return Share(*this, Check());
}

Task<DependencyStatus> SimulatedFirebaseApp::Check() {
    const Answer answer = co_await _simulation.Ask("firebase.checkDependencies");
    // Without a value in the answer, the status is Available.
    co_return EnumExtensions<DependencyStatus>::GetEnumType(answer.Value<std::string>("Available"));
}

}  // namespace sdk
