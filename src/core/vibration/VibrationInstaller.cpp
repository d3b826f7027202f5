#include "core/vibration/VibrationInstaller.h"

#include "core/vibration/VibrationService.h"
#include "features/events/CompetitionVibrations.h"
#include "game/play/GameVibrations.h"
#include "game/result/FinalScreenVibrations.h"
#include "meta/daily/DailyVibrations.h"

namespace core {

void VibrationInstaller::InstallBindings(engine::Container& container) {
    container.Bind<VibrationService>().As<IVibrationService, IAppPauseListener>();
    container.Bind<game::GameVibrationPlayer>().As<IVibrationPlayer>();
    container.Bind<events::CompetitionVibrationPlayer>().As<IVibrationPlayer>();
    container.Bind<game::FinalScreenVibrationPlayer>().As<IVibrationPlayer>();
    container.Bind<daily::DailyVibrationPlayer>().As<IVibrationPlayer>();
}

}  // namespace core
