/*
 * Enters the screen, components and buttons of the trophies feature with the engine, and binds
 * nothing in the container.
 */
#include "features/collections/trophies/TrophiesInstaller.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/LayoutGroups.h"
#include "engine/ui/controls/ScrollView.h"
#include "features/collections/trophies/TrophiesPanel.h"
#include "features/collections/trophies/TrophiesScreenAnalytics.h"
#include "features/collections/trophies/TrophiesScreenView.h"
#include "features/collections/trophies/TrophiesTab.h"
#include "features/collections/trophies/TrophyButtons.h"
#include "ui/activities/EnterActivity.h"
#include "ui/navigation/BottomPanelView.h"

namespace trophies {

void TrophiesInstaller::InstallBindings(engine::Container& /*container*/) {
    using engine::EnterClass;
    ui::EnterActivity<TrophiesScreenView>();
    EnterClass<TrophiesScreenAnalytics>();
    EnterClass<TrophiesPanel>();
    // This is the base tab, whose Setup does nothing. Tabs that list trophies derive from
    // `TrophiesTabBase` and are not entered here.
    EnterClass<TrophiesTab>();
    EnterClass<YearText>();
    EnterClass<TrophyDateView>();
    EnterClass<TrophiesRowAdapter>();

    // The plain button opens the panel set in its `_panel` field, while the three below it fix
    // their panel in code.
    EnterClass<TrophiesPanelButton>();
    EnterClass<DailyTrophiesButton>();
    EnterClass<CompetitiveTrophiesButton>();
    EnterClass<PostcardsTrophiesButton>();
    EnterClass<DailyMedalsAmountView>();
    // CompetitionTrophiesAmountView holds three of these, one for each place.
    EnterClass<CompetitionTrophyView>();
    EnterClass<CompetitionTrophiesAmountView>();
    EnterClass<PostcardsAmountView>();
}

}  // namespace trophies
