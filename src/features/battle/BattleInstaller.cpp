#include "features/battle/BattleInstaller.h"

#include "engine/container/Container.h"
#include "features/battle/BattleStorage.h"

namespace battle {

void BattleInstaller::InstallBindings(engine::Container& container) {
    container.Bind<BattleStorage>().As<data::ISaveSource>();
}

}  // namespace battle
