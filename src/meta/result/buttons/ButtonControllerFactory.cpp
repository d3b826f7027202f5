/*
 * Decides where the button of a finished level leads: it checks conditions in a fixed order and
 * creates the controller for the first that holds. A waiting tutorial comes first, then the kind
 * of the level. The controllers are created through the container, which supplies what is not
 * passed here, such as the screens manager.
 */
#include "meta/result/buttons/ButtonControllerFactory.h"

#include "core/eventmachine/IEventMachine.h"
#include "features/battle/BattleStorage.h"
#include "features/battle/week/BattleEvent.h"
#include "features/events/EventsStorage.h"
#include "game/level/BattleLevelComponent.h"
#include "game/level/DailyLevelComponent.h"
#include "game/level/LevelSetLevelComponent.h"
#include "game/level/LevelsHistoryComponent.h"
#include "game/result/FinalScreenData.h"
#include "meta/daily/DailyStorage.h"
#include "meta/result/buttons/ButtonControllers.h"

namespace result {

// The stores are kept as references, so each decision sees their present values.
ButtonControllerFactory::ButtonControllerFactory(engine::Container& container,
                                                 core::IReadOnlyEventsContainer& eventMachine,
                                                 data::IDatabase& database)
    : _container(container),
      _eventMachine(eventMachine),
      _daily(database.Get<daily::DailyStorage>()),
      _battle(database.Get<battle::BattleStorage>()),
      _events(database.Get<events::EventsStorage>()) {}

std::shared_ptr<game::ButtonController> ButtonControllerFactory::GetButtonController(
    const game::FinalScreenData& data) const {
    // This stands before the check for a level, so a waiting tutorial wins even over a daily
    // puzzle or a result without a level.
    if (ReturnToMainScreen()) return _container.Create<ReturnToMainButtonController>();
    if (!data.Level) return nullptr;
    const model::LevelInfo& level = *data.Level;
    if (game::IsDaily(level)) return _container.Create<OpenDailyButtonController>(data.Level);
    // Just the ID goes on, and the controller looks the set up when it is clicked.
    if (const auto* set = game::IsFromLevelSet(level)) {
        return _container.Create<ReturnToLevelSetButtonController>(set->ID);
    }
    if (game::IsLevelHistory(level)) {
        return _container.Create<ReturnToLevelHistoryButtonController>(data.Level);
    }
    if (game::IsBattle(level)) return _container.Create<ReturnToBattleButtonController>();
    return nullptr;
}

std::shared_ptr<game::ButtonController> ButtonControllerFactory::CreateContinueButton(
    ui::ActivityType screen, std::shared_ptr<ui::ScreenData> data) const {
    return _container.Create<ContinueButton>(screen, std::move(data));
}

// A feature counts only while its tutorial has not been shown. The daily puzzle must also be
// unlocked, and the other two need an event to be present. If the daily tutorial has been shown
// and there is no battle event, the last line decides.
bool ButtonControllerFactory::ReturnToMainScreen() const {
    if (_daily.IsUnlocked && !_daily.IsTutorialShown) return true;
    if (!_battle.TutorialShown && _eventMachine.HasEvent(battle::BattleEvent::EventName)) return true;
    return !_events.IsTutorialShown && _eventMachine.HasEvent<core::ITutorialEvent>();
}

}  // namespace result
