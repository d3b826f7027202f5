#include "game/panel/PanelClasses.h"

#include "engine/scene/EnterClass.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/LayoutGroups.h"
#include "game/input/FastInputErrorDialog.h"
#include "game/input/FastInputToggle.h"
#include "game/panel/GamePanelLayout.h"
#include "game/panel/GameScreenToggleView.h"
#include "game/panel/GridHeaderView.h"
#include "game/panel/HeartView.h"
#include "game/panel/HidingElement.h"
#include "game/panel/InputItemGridView.h"
#include "game/panel/InputItemView.h"
#include "game/panel/InputPageButton.h"
#include "game/panel/InputPageView.h"
#include "game/panel/InputPagesTutorialDialog.h"
#include "game/panel/InputPanelEventsCatcher.h"
#include "game/panel/InputPanelView.h"
#include "game/panel/LivesView.h"
#include "game/panel/OpenSettingsDialog.h"
#include "game/panel/ResourceButton.h"
#include "game/panel/SelectItemView.h"
#include "game/panel/TimeView.h"
#include "game/tools/EraseButton.h"
#include "game/tools/NoteButton.h"
#include "game/tools/ToolsInstaller.h"
#include "game/tools/UndoButton.h"
#include "meta/booster/BoosterAppbarButton.h"
#include "meta/settings/FontSizeConfig.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/pages/PagesView.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/StyleSwitch.h"
#include "ui/themes/UIGradient.h"

namespace game {

using namespace engine;

void EnterPanelClasses() {
    EnterToolClasses();
    EnterClass<meta::BoosterAppbarButton>();
    EnterClass<meta::FontSizeConfig>();
    EnterClass<EraseButton>();
    EnterClass<FastInputToggle>();
    EnterClass<GamePanelLayout>();
    EnterClass<GameScreenToggleView>();
    EnterClass<GridHeaderView>();
    EnterClass<HeartView>();
    EnterClass<HidingElement>();
    EnterClass<InputConfig>();
    EnterClass<InputItemGridView>();
    EnterClass<InputItemView>();
    EnterClass<InputPageButton>();
    EnterClass<InputPageView>();
    EnterClass<InputPanelEventsCatcher>();
    EnterClass<InputPanelView>();
    EnterClass<LivesView>();
    EnterClass<NoteButton>();
    EnterClass<OpenSettingsDialog>();
    EnterClass<ResourceButton>();
    EnterClass<SelectItemView>();
    EnterClass<TimeView>();
    EnterClass<UndoButton>();
    EnterClass<ui::PageButton>();
    EnterClass<ui::PagesView>();
    EnterClass<ui::ToggleConfig>();
    ui::EnterActivity<FastInputErrorDialog>();
    ui::EnterActivity<InputPagesTutorialDialog>();
}

}  // namespace game
