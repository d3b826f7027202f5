#include "game/screen/GameInstaller.h"

#include "game/analytics/LevelEvent.h"
#include "game/board/BoardInstaller.h"
#include "game/board/GridsBuilder.h"
#include "game/input/FastInputToggle.h"
#include "game/panel/InputPanelView.h"
#include "game/panel/PanelClasses.h"
#include "game/panel/ResourceButton.h"
#include "game/screen/GameFieldButton.h"
#include "game/screen/GameModesConfig.h"
#include "game/screen/GameScreenInstaller.h"
#include "game/screen/GameScreenNavigationView.h"
#include "game/screen/GameScreenView.h"
#include "game/tools/EraseButton.h"
#include "game/tools/NoteButton.h"
#include "game/tools/UndoButton.h"
#include "game/tools/allnotes/AllNotesButton.h"
#include "game/tools/autofinish/AutoFinishButton.h"
#include "game/tutorial/HowToPlayDialogs.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/buttons/BaseButton.h"

namespace game {

using namespace engine;

void EnterGameClasses() {
    EnterBoardClasses();
    EnterPanelClasses();
    EnterHowToPlayDialogs();
    EnterClass<GameFieldButton>();
    EnterClass<GameModesConfig>();
    EnterClass<GameScreenInstaller>();
    EnterClass<GameScreenNavigationView>();
    ui::EnterActivity<GameScreenView>();
}

void GameInstaller::InstallBindings(Container& container) {
    EnterGameClasses();
    container.Bind<LevelEvent>().As<ILevelEvent>();
}

}  // namespace game
