/*
 * Registers the classes of the postcards in one place, so that views can refer to them. Screens
 * and dialogs go through EnterActivity, while plain components go through EnterClass. The Fields
 * templates mention types that their own headers only declare, such as TimerView and Label, and
 * the full definitions are included here.
 */
#include "features/collections/postcards/screens/PostcardsViewClasses.h"

#include "core/time/TimerView.h"
#include "engine/ui/Label.h"
#include "engine/ui/LayoutGroups.h"
#include "features/collections/postcards/screens/PostcardTilesView.h"
#include "features/collections/postcards/screens/PostcardsButton.h"
#include "features/collections/postcards/screens/PostcardsDialogs.h"
#include "features/collections/postcards/screens/PostcardsEventTrophiesTab.h"
#include "features/collections/postcards/screens/PostcardsFinalScreenAnimation.h"
#include "features/collections/postcards/screens/PostcardsScreen.h"
#include "features/collections/postcards/screens/PostcardsTrophyDialog.h"
#include "features/collections/postcards/screens/PostcardsWidgetView.h"
#include "ui/activities/EnterActivity.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/StyleSwitch.h"
#include "ui/themes/ThemeComponents.h"

namespace postcards {

void EnterPostcardsViewClasses() {
    using engine::EnterClass;
    // A screen is entered apart from its parts: the tiles and their mask are components with
    // entries of their own.
    ui::EnterActivity<PostcardsScreen>();
    EnterClass<PostcardTilesView>();
    EnterClass<PostcardTilesMask>();
    EnterClass<PostcardTile>();

    ui::EnterActivity<PostcardsSoonDialog>();
    ui::EnterActivity<PostcardsStartedDialog>();
    ui::EnterActivity<HowToPlayPostcardsDialog>();
    ui::EnterActivity<PostcardsWinDialog>();
    ui::EnterActivity<PostcardsLoseDialog>();
    ui::EnterActivity<PostcardsTrophyDialog>();

    EnterClass<PostcardsButton>();
    EnterClass<MainScreenPostcardEventFilter>();

    EnterClass<PostcardsFinalScreenAnimation>();
    EnterClass<PostcardsWidgetView>();
    EnterClass<PostcardsWidgetProgressBar>();

    // The tab needs the two entries after it as well, for the trophies and the rows it lists.
    EnterClass<PostcardsEventTrophiesTab>();
    EnterClass<PostcardsEventTrophy>();
    EnterClass<PostcardsRow>();
}

}  // namespace postcards
