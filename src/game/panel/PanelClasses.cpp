/*
 * Makes the classes of the panel known to the engine in one call, which PanelInstaller runs before
 * it loads the input settings. Components, settings and dialogs are entered side by side, and the
 * includes above bring in the full types that the panel's headers only declare.
 */
#include "game/panel/PanelClasses.h"

#include "data/settings/BannerOffsetSettings.h"
#include "data/storage/IDatabase.h"
#include "engine/scene/EnterClass.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/LayoutGroups.h"
#include "game/board/FontSizeConfig.h"
#include "game/input/FastInputErrorDialog.h"
#include "game/input/FastInputToggle.h"
#include "game/level/HidingElement.h"
#include "game/panel/GamePanelLayout.h"
#include "game/panel/GamePanelOffset.h"
#include "game/panel/GameScreenToggleView.h"
#include "game/panel/InputItemGridView.h"
#include "game/panel/InputItemView.h"
#include "game/panel/InputPanelEventsCatcher.h"
#include "game/panel/InputPanelView.h"
#include "game/panel/SelectItemView.h"
#include "game/panel/pages/InputPageButton.h"
#include "game/panel/pages/InputPageView.h"
#include "game/panel/pages/InputPagesTutorialDialog.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/pages/PagesView.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/StyleSwitch.h"
#include "ui/themes/UIGradient.h"

namespace game {

using namespace engine;

// A new class that a view or a settings asset is to name needs its own line here.
void EnterPanelClasses() {
    EnterClass<FontSizeConfig>();
    EnterClass<FastInputToggle>();
    EnterClass<GamePanelLayout>();
    EnterClass<GamePanelOffset>();
    EnterClass<GameScreenToggleView>();
    EnterClass<InputConfig>();
    EnterClass<InputItemGridView>();
    EnterClass<InputItemView>();
    EnterClass<InputPageButton>();
    EnterClass<InputPageView>();
    EnterClass<InputPanelEventsCatcher>();
    EnterClass<InputPanelView>();
    EnterClass<SelectItemView>();
    // These belong to the ui kit but are entered here too; the panel and its events catcher both
    // refer to a PagesView.
    EnterClass<ui::PageButton>();
    EnterClass<ui::PagesView>();
    EnterClass<ui::ToggleConfig>();
    // Dialogs are activities and go through the ui layer's own function instead of EnterClass.
    ui::EnterActivity<FastInputErrorDialog>();
    ui::EnterActivity<InputPagesTutorialDialog>();
}

}  // namespace game
