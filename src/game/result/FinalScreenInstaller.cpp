/*
 * Binds the factory for the buttons and the statistics controller, which gets its theme place from
 * this installer and is offered by its interface.
 */
#include "game/result/FinalScreenInstaller.h"

#include "game/result/buttons/ButtonControllerFactory.h"
#include "game/result/comparison/LevelStatisticsController.h"

namespace game {

void FinalScreenInstaller::InstallBindings(engine::Container& container) {
    container.Bind<ButtonControllerFactory>();
    container.Bind<LevelStatisticsController>()
        .With(_levelStatisticsThemePlace)
        .As<ILevelStatisticsController>();
}

}  // namespace game
