#include "core/vibration/VibrationService.h"

#include "data/storage/SettingsStorage.h"
#include "sdk/device/Device.h"

namespace core {

VibrationService::VibrationService(const engine::All<IVibrationPlayer>& players, data::IDatabase& database,
                                   const sdk::IDevice& device)
    : _players(players), _vibration(database.Get<data::SettingsStorage>().Vibration), _device(device) {
    UpdatePermission();
}

void VibrationService::UpdatePermission() {
    _hasPermission = _device.HasPermission("android.permission.VIBRATE");
}

void* VibrationService::GetPlayer(const std::type_info& type, Cast cast) {
    if (!_hasPermission || !_vibration) return nullptr;
    if (const auto known = _playersMap.find(type); known != _playersMap.end()) return known->second;
    for (IVibrationPlayer* player : _players) {
        if (void* found = cast(player)) return _playersMap[type] = found;
    }
    return nullptr;
}

}  // namespace core
