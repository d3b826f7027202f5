#pragma once

#include "sdk/device/Device.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

// Follows the offline switch, never the network of the machine it runs on.
class SimulatedDevice final : public IDevice {
public:
    explicit SimulatedDevice(const Simulation& simulation) : _simulation(simulation) {}

    bool IsNetworkReachable() const override { return !_simulation.IsOffline(); }
    bool HasPermission(std::string_view permission) const override {
        return permission == "android.permission.VIBRATE";
    }

private:
    const Simulation& _simulation;
};

}  // namespace sdk
