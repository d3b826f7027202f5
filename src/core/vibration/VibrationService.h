#pragma once

#include <typeindex>
#include <unordered_map>

#include "core/lifecycle/AppListeners.h"
#include "core/vibration/IVibrationService.h"
#include "data/storage/ValueContainers.h"
#include "engine/container/Container.h"

namespace data {
class IDatabase;
}
namespace sdk {
class IDevice;
}

namespace core {

// Vibrates only when the player wants it and the phone allows it. The latter may change while the game is
// away.
class VibrationService final : public IVibrationService, public IAppPauseListener {
public:
    VibrationService(const engine::All<IVibrationPlayer>& players, data::IDatabase& database,
                     const sdk::IDevice& device);

    void OnAppPause(bool isPaused) override {
        if (!isPaused) UpdatePermission();
    }

protected:
    void* GetPlayer(const std::type_info& type, Cast cast) override;

private:
    void UpdatePermission();

    engine::All<IVibrationPlayer> _players;
    std::unordered_map<std::type_index, void*> _playersMap;
    const data::IValueContainer<bool>& _vibration;
    const sdk::IDevice& _device;
    bool _hasPermission = false;
};

}  // namespace core
