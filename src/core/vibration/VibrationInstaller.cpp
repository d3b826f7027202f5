#include "core/vibration/VibrationInstaller.h"

#include "core/vibration/VibrationService.h"

namespace core {

void VibrationInstaller::InstallBindings(engine::Container& container) {
    container.Bind<VibrationService>().As<IVibrationService, IAppPauseListener>();
}

}  // namespace core
