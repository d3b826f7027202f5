#include "sdk/device/DeviceFacts.h"

#include "engine/base/Log.h"
#include "engine/data/json/JsonSerializer.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

using namespace engine;

DeviceFacts DeviceFacts::Read(const Simulation& simulation) {
    try {
        return JsonSerializer().Read<DeviceFacts>(simulation.Settings("device"));
    } catch (const JsonError& error) {
        LogException(error, "the settings of the device");
        return {};
    }
}

}  // namespace sdk
