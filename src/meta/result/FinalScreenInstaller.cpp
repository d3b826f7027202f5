/*
 * Binds the factory for the result's buttons and the statistics controller, which receives the
 * theme place set on this component and is bound as its interface.
 */
#include "meta/result/FinalScreenInstaller.h"

#include "meta/result/buttons/ButtonControllerFactory.h"
#include "meta/result/comparison/LevelStatisticsController.h"

namespace result {

void FinalScreenInstaller::InstallBindings(engine::Container& container) {
    container.Bind<ButtonControllerFactory>();
    container.Bind<LevelStatisticsController>()
        .With(_levelStatisticsThemePlace)
        .As<ILevelStatisticsController>();
}

}  // namespace result
