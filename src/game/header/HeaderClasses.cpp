#include "game/header/HeaderClasses.h"

#include "engine/scene/EnterClass.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/LayoutElement.h"
#include "game/header/GameScreenNavigationView.h"
#include "game/header/GridHeaderView.h"
#include "game/header/HeartView.h"
#include "game/header/LivesView.h"
#include "game/header/OpenSettingsDialog.h"
#include "game/header/TimeView.h"
#include "game/screen/HidingElement.h"
#include "meta/booster/BoosterAppbarButton.h"
#include "meta/booster/BoosterView.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/ThemeComponents.h"
#include "ui/themes/UIGradient.h"

namespace game {

using namespace engine;

void EnterHeaderClasses() {
    meta::EnterBoosterViewClasses();
    EnterClass<GameScreenNavigationView>();
    EnterClass<GridHeaderView>();
    EnterClass<HeartView>();
    EnterClass<LivesView>();
    EnterClass<OpenSettingsDialog>();
    EnterClass<TimeView>();
}

}  // namespace game
