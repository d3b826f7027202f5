/*
 * Registers what the events share, in two groups. The container gets the services, some of them
 * under an interface by which other code can ask for them, and the engine gets the dialog and view
 * classes by type. The installers of the event machine and of the difficulty run first, on the
 * same container.
 */
#include "features/events/EventsInstaller.h"

#include "core/eventmachine/EventMachineInstaller.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/scene/EnterClass.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/events/EventTileButton.h"
#include "features/events/EventsFeatureActivator.h"
#include "features/events/EventsStatistics.h"
#include "features/events/EventsStorage.h"
#include "features/events/UnlockEventsDialog.h"
#include "features/events/difficulty/EventsDifficultyInstaller.h"
#include "features/events/rewards/CompetitionRewardTrophyName.h"
#include "features/events/rewards/PrizeBubble.h"
#include "features/events/rewards/RewardViewContainer.h"
#include "features/events/rewards/RewardsDispatcher.h"
#include "features/events/rewards/TrophyAppearAnimation.h"
#include "features/events/schedule/EventsInitializer.h"
#include "features/events/schedule/TutorialEventFilter.h"
#include "ui/activities/EnterActivity.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/tutorial/HandView.h"

namespace events {

void EventsInstaller::InstallBindings(engine::Container& container) {
    core::EventMachineInstaller().InstallBindings(container);
    EventsDifficultyInstaller().InstallBindings(container);

    container.Bind<EventsStatistics>().As<statistics::IStatisticsProvider>();
    // Goes in under ISaveSource, while EventsFeatureActivator gets it by its own type from
    // data::IDatabase.
    container.Bind<EventsStorage>().As<data::ISaveSource>();
    container.Bind<EventsFeatureActivator>().As<core::IFeatureActivator>();
    container.Bind<RewardsDispatcher>().As<IRewardsDispatcher>();
    container.Bind<TutorialEventFilter>();
    container.Bind<EventsInitializer>().Eager();

    // The dialog goes in as an activity, the other view classes with EnterClass. Each is named by
    // type, so a new class needs its own line here.
    ui::EnterActivity<UnlockEventsDialog>();
    engine::EnterClass<CompetitionRewardTrophyName>();
    engine::EnterClass<EventTileButton>();
    engine::EnterClass<PrizeBubble>();
    engine::EnterClass<RewardView>();
    engine::EnterClass<RewardViewContainer>();
    engine::EnterClass<TrophyAppearAnimation>();
}

}  // namespace events
