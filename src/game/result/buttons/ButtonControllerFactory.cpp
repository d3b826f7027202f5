/*
 * Chooses the button at the bottom of the result screen. A waiting tutorial comes first and leads
 * home; after that the kind of the level decides. Each button is created by the container, which
 * adds the services to the arguments given here.
 */
#include "game/result/buttons/ButtonControllerFactory.h"

#include "features/battle/BattleLevelComponent.h"
#include "features/battle/BattleStorage.h"
#include "features/events/EventsStorage.h"
#include "features/events/IEventMachine.h"
#include "game/result/buttons/ButtonControllers.h"
#include "game/result/data/FinalScreenData.h"
#include "meta/daily/DailyLevelComponent.h"
#include "meta/daily/DailyStorage.h"
#include "meta/history/LevelsHistoryComponent.h"
#include "meta/levelsets/LevelSetLevelComponent.h"

namespace game {

ButtonControllerFactory::ButtonControllerFactory(engine::Container& container,
                                                 events::IReadOnlyEventsContainer& eventMachine,
                                                 data::IDatabase& database)
    : _container(container),
      _eventMachine(eventMachine),
      _daily(database.Get<daily::DailyStorage>()),
      _battle(database.Get<battle::BattleStorage>()),
      _events(database.Get<events::EventsStorage>()) {}

// The first check that fits wins, so a daily level that also has the history mark gets the daily
// button. The answer is null for a result without a level and for a level of no special kind, and
// the caller must expect that.
std::shared_ptr<ButtonController> ButtonControllerFactory::GetButtonController(
    const FinalScreenData& data) const {
    // Asked before the level is looked at, so a result without a level can get this button, too.
    if (ReturnToMainScreen()) return _container.Create<ReturnToMainButtonController>();
    if (!data.Level) return nullptr;
    const model::LevelInfo& level = *data.Level;
    if (daily::IsDaily(level)) return _container.Create<OpenDailyButtonController>(data.Level);
    if (const auto* set = levelsets::IsFromLevelSet(level)) {
        return _container.Create<ReturnToLevelSetButtonController>(set->ID);
    }
    if (meta::IsLevelHistory(level)) {
        return _container.Create<ReturnToLevelHistoryButtonController>(data.Level);
    }
    if (battle::IsBattle(level)) return _container.Create<ReturnToBattleButtonController>();
    return nullptr;
}

std::shared_ptr<ButtonController> ButtonControllerFactory::CreateContinueButton(
    ui::ActivityType screen, std::shared_ptr<ui::ScreenData> data) const {
    return _container.Create<ContinueButton>(screen, std::move(data));
}

// True while a feature is available whose tutorial was not shown. With the daily tutorial seen,
// the battle tutorial not seen and no battle event running, the first two checks fall through and
// the events decide.
bool ButtonControllerFactory::ReturnToMainScreen() const {
    if (_daily.IsUnlocked && !_daily.IsTutorialShown) return true;
    if (!_battle.TutorialShown && _eventMachine.HasEvent(battle::EventName)) return true;
    return !_events.IsTutorialShown && _eventMachine.HasEvent<events::ITutorialEvent>();
}

}  // namespace game
