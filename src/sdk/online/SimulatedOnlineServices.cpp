/*
 * Asks the simulation how "online.initialize" should end; an answer with an error code other than
 * 0 is thrown as a ServiceError, and any other answer means success.
 */
#include "sdk/online/SimulatedOnlineServices.h"

#include "engine/async/Combine.h"
#include "sdk/simulation/ServiceError.h"

namespace sdk {

using namespace engine;

Completion<> SimulatedOnlineServices::Initialize(std::string environmentName) {
    return Share(*this, InitializeAsync(std::move(environmentName)));
}

Task<> SimulatedOnlineServices::InitializeAsync(std::string environmentName) {
    ServiceError::ThrowIf(
        co_await _simulation.Ask("online.initialize", Json::Object{{"environment", environmentName}}));
}

}  // namespace sdk
