/*
 * Registers the difficulty dialog with the classes of its panel and buttons, and binds the two
 * services of this feature. The dialog relies on the binding of NewGameStarter, which is injected
 * into its _starter.
 */
#include "meta/newgame/NewGameInstaller.h"

#include "game/booster/BoostersPanel.h"
#include "meta/newgame/ChoiceComplexityDialog.h"
#include "meta/newgame/DifficultyUnlocker.h"
#include "meta/newgame/ItemChoiceComplexity.h"
#include "meta/newgame/PanelChoiceComplexity.h"
#include "ui/activities/EnterActivity.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/StyleSwitch.h"

namespace meta {

void NewGameInstaller::InstallBindings(engine::Container& container) {
    ui::EnterActivity<ChoiceComplexityDialog>();
    engine::EnterClass<ItemChoiceComplexity>();
    engine::EnterClass<PanelChoiceComplexity>();
    container.Bind<DifficultyUnlocker>();
    container.Bind<NewGameStarter>();
}

}  // namespace meta
