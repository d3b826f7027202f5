/*
 * Enters the component classes of the level header with the engine in one call. The booster's
 * classes come in through a function of their own, and OpenSettingsDialog is entered here although
 * it belongs to the meta namespace. Only concrete components are entered, not interfaces such as
 * ITimeView.
 */
#include "game/header/HeaderClasses.h"

#include "engine/scene/EnterClass.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/LayoutElement.h"
#include "game/booster/BoosterAppbarButton.h"
#include "game/booster/BoosterView.h"
#include "game/header/GameScreenNavigationView.h"
#include "game/header/GridHeaderView.h"
#include "game/header/HeartView.h"
#include "game/header/LivesView.h"
#include "game/header/TimeView.h"
#include "game/level/HidingElement.h"
#include "meta/settings/appearance/OpenSettingsDialog.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/ThemeComponents.h"
#include "ui/themes/UIGradient.h"

namespace game {

using namespace engine;

void EnterHeaderClasses() {
    EnterBoosterViewClasses();
    EnterClass<GameScreenNavigationView>();
    EnterClass<GridHeaderView>();
    EnterClass<HeartView>();
    EnterClass<LivesView>();
    EnterClass<meta::OpenSettingsDialog>();
    EnterClass<TimeView>();
}

}  // namespace game
