/*
 * Enters the main screen and the classes of its components by type, so that a new component needs
 * its header above and a line below. The container passed in is not used, and no object is made or
 * bound here.
 */
#include "meta/main/MainInstaller.h"

#include "core/features/IMainScreenPart.h"
#include "data/update/ForceUpdateWidgetController.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/ScrollView.h"
#include "features/collections/ranks/RankProgressView.h"
#include "features/collections/ranks/RankView.h"
#include "features/events/MainScreenButton.h"
#include "features/events/MainScreenEventsScroll.h"
#include "meta/main/LayoutPaddingProvider.h"
#include "meta/main/MainScreenScrollCatcher.h"
#include "meta/main/MainScreenView.h"
#include "meta/main/PlayGroupButtonsView.h"
#include "meta/main/RankInfoButton.h"
#include "meta/main/SudokuOfDayView.h"
#include "meta/main/TrophiesButton.h"
#include "meta/offers/plate/OfferView.h"
#include "meta/profile/ProfileButtonView.h"
#include "ui/activities/EnterActivity.h"
#include "ui/navigation/BottomPanelView.h"

namespace meta {

using engine::EnterClass;

void MainInstaller::InstallBindings(engine::Container&) {
    // The screen itself is entered as an activity, the others as plain classes.
    ui::EnterActivity<MainScreenView>();
    EnterClass<ContinueButton>();
    EnterClass<PlayGroupButtonsView>();
    EnterClass<RankInfoButton>();
    EnterClass<SudokuOfDayView>();
    EnterClass<TrophiesButton>();

    // The `events::` prefix matters: namespace meta declares a CompetitionMainScreenButton and a
    // DailyMainScreenButton of its own, which are different types.
    EnterClass<events::CompetitionMainScreenButton>();
    EnterClass<events::DailyMainScreenButton>();
    EnterClass<LayoutPaddingProvider>();
    EnterClass<events::MainScreenEventsScroll>();
    EnterClass<MainScreenScrollCatcher>();

    EnterClass<ui::BottomPanelView>();
    EnterClass<ui::ItemBottomView>();
    EnterClass<ProfileButtonView>();
}

}  // namespace meta
