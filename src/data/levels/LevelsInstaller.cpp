/*
 * Registers the level providers, the manager, the converters and the serializer with the
 * container.
 */
#include "data/levels/LevelsInstaller.h"

#include "data/levels/CoreLevelsProvider.h"
#include "data/levels/LevelInfosManager.h"
#include "data/levels/LevelPerksComponent.h"
#include "data/levels/LocalCoreLevelsProvider.h"
#include "data/levels/RemoteCoreLevelsProvider.h"
#include "model/saving/HistoryLevelConverter.h"
#include "model/saving/LegacyLevelConverter.h"
#include "model/saving/LevelStateConverter.h"

namespace data {

void LevelsInstaller::InstallBindings(engine::Container& container) {
    container.Bind<LocalCoreLevelsProvider>();
    container.Bind<RemoteCoreLevelsProvider>();
    // Bound under its own type as well, because LevelInfosManager asks for the concrete class and
    // not for an interface.
    container.Bind<CoreLevelsProvider>().AsSelf().As<core::IAsyncLoadable>();
    container.Bind<LevelInfosManager>().As<ILevelInfosManager>();

    // The converters share one interface and their order counts: a later one can override what an
    // earlier one did. Insert a new one with that in mind.
    container.Bind<model::LevelStateConverter>().As<model::ILevelJsonConverter>();
    container.Bind<model::LegacyLevelConverter>().As<model::ILevelJsonConverter>();
    container.Bind<model::HistoryLevelConverter>().As<model::ILevelJsonConverter>();
    container.Bind<LevelPerksJsonConverter>().As<model::ILevelJsonConverter>();
    container.Bind<model::LevelSerializer>().As<model::ILevelSerializer>();
}

}  // namespace data
