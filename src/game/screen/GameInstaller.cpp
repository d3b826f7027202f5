#include "game/screen/GameInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "engine/ui/CanvasGroup.h"
#include "game/analytics/AdsSyncListener.h"
#include "game/analytics/LevelEvent.h"
#include "game/analytics/LevelRangeAdRevenueSettings.h"
#include "game/board/BoardInstaller.h"
#include "game/board/GridsBuilder.h"
#include "game/header/HeaderClasses.h"
#include "game/input/FastInputToggle.h"
#include "game/modes/GameModesConfig.h"
#include "game/panel/InputPanelView.h"
#include "game/panel/PanelClasses.h"
#include "game/play/GameVibrations.h"
#include "game/screen/GameFieldButton.h"
#include "game/screen/GameScreenInstaller.h"
#include "game/screen/GameScreenView.h"
#include "game/screen/HidingElement.h"
#include "game/tools/EraseButton.h"
#include "game/tools/NoteButton.h"
#include "game/tools/ResourceButton.h"
#include "game/tools/ToolsInstaller.h"
#include "game/tools/UndoButton.h"
#include "game/tools/allnotes/AllNotesButton.h"
#include "game/tools/autofinish/AutoFinishButton.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/buttons/BaseButton.h"

namespace game {

using namespace engine;

void EnterGameClasses() {
    EnterBoardClasses();
    EnterHeaderClasses();
    EnterPanelClasses();
    EnterToolClasses();
    EnterClass<GameFieldButton>();
    EnterClass<GameModesConfig>();
    EnterClass<GameScreenInstaller>();
    EnterClass<HidingElement>();
    ui::EnterActivity<GameScreenView>();
}

void GameInstaller::InstallBindings(Container& container) {
    EnterGameClasses();
    container.Bind<LevelEvent>().As<ILevelEvent>();
    container.Bind<GameVibrationPlayer>().As<core::IVibrationPlayer>();
    container.Bind<AdsSyncListener>().As<social::IRemoteStorageSyncListener>();
    data::BindRemoteConfig<LevelRangeAdRevenueSettings>(container, "level_range_ad_revenue_settings");
}

}  // namespace game
