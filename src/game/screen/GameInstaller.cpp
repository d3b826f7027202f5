/*
 * Enters the classes of the game screen and its neighbours, and binds the services that are not
 * tied to one screen. `InstallBindings` enters the classes first and then binds the services under
 * the interfaces by which other code asks for them.
 */
#include "game/screen/GameInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "engine/ui/CanvasGroup.h"
#include "game/board/BoardInstaller.h"
#include "game/board/GridsBuilder.h"
#include "game/header/HeaderClasses.h"
#include "game/input/FastInputToggle.h"
#include "game/level/GameVibrations.h"
#include "game/level/HidingElement.h"
#include "game/modes/GameModesConfig.h"
#include "game/panel/InputPanelView.h"
#include "game/panel/PanelClasses.h"
#include "game/screen/GameFieldButton.h"
#include "game/screen/GameScreenInstaller.h"
#include "game/screen/GameScreenView.h"
#include "game/tools/EraseButton.h"
#include "game/tools/NoteButton.h"
#include "game/tools/ResourceButton.h"
#include "game/tools/ToolsInstaller.h"
#include "game/tools/UndoButton.h"
#include "game/tools/allnotes/AllNotesButton.h"
#include "game/tools/autofinish/AutoFinishButton.h"
#include "meta/analytics/AdsSyncListener.h"
#include "meta/analytics/LevelEvent.h"
#include "meta/analytics/LevelRangeAdRevenueSettings.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/buttons/BaseButton.h"

namespace game {

using namespace engine;

void EnterGameClasses() {
    EnterBoardClasses();
    EnterHeaderClasses();
    EnterPanelClasses();
    EnterToolClasses();
    // The calls above enter the classes of the neighbouring folders. A new component that belongs
    // to none of them is entered here.
    EnterClass<GameFieldButton>();
    EnterClass<GameModesConfig>();
    EnterClass<GameScreenInstaller>();
    EnterClass<HidingElement>();
    // The screen is an activity, so it goes through `EnterActivity` and not `EnterClass`.
    ui::EnterActivity<GameScreenView>();
}

void GameInstaller::InstallBindings(Container& container) {
    EnterGameClasses();
    container.Bind<meta::LevelEvent>().As<ILevelEvent>();
    container.Bind<GameVibrationPlayer>().As<core::IVibrationPlayer>();
    container.Bind<meta::AdsSyncListener>().As<data::IRemoteStorageSyncListener>();
    // The string is the key of the remote config, so it must stay the same as the key used there.
    data::BindRemoteConfig<meta::LevelRangeAdRevenueSettings>(container, "level_range_ad_revenue_settings");
}

}  // namespace game
