/*
 * Picks at most one explanation when a game starts: the one for the game itself comes first, and
 * the one for the daily puzzle is considered only if that doesn't apply. Each has a stored flag,
 * which its callback sets to false, so scheduling alone doesn't use it up.
 */
#include "meta/dialogs/TutorialDialogsScheduler.h"

#include <limits>

#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "data/storage/GenericStorage.h"
#include "game/level/DailyLevelComponent.h"
#include "game/level/GameScreenDialogsDispatcher.h"
#include "game/level/GameState.h"
#include "meta/daily/DailyStorage.h"

namespace meta {

class HowToPlayDailyDialog;
class HowToPlaySudokuDialog;

namespace {

// No int is smaller, so no dialog can be given a value below this one.
constexpr int Lowest = std::numeric_limits<int>::min();

}  // namespace

TutorialDialogsScheduler::TutorialDialogsScheduler(game::GameScreenDialogsDispatcher& scheduler,
                                                   statistics::IStatisticsManager& statistics,
                                                   data::IDatabase& database)
    : _scheduler(scheduler),
      _statistics(statistics),
      _storage(database.Get<data::GenericStorage>()),
      _dailyStorage(database.Get<daily::DailyStorage>()) {}

void TutorialDialogsScheduler::OnGameStarted(game::GameState& gameState) {
    const model::LevelInfo& level = gameState.LevelInfo();
    if (_storage.ShowHowToPlayDialog && IsFirstLevel(level)) {
        // The callback captures this, so the object must live for as long as the callback may run.
        _scheduler.Schedule<HowToPlaySudokuDialog>(Lowest, {},
                                                   [this] { _storage.ShowHowToPlayDialog.SetValue(false); });
    } else if (game::IsDaily(level) && _dailyStorage.ShowHowToPlay) {
        _scheduler.Schedule<HowToPlayDailyDialog>(Lowest, {},
                                                  [this] { _dailyStorage.ShowHowToPlay.SetValue(false); });
    }
}

// This level is already in the statistics, since it was counted when it was opened.
bool TutorialDialogsScheduler::IsFirstLevel(const model::LevelInfo& level) const {
    // A count of 1 is this level itself and passes, as does 0. From the second start on, with a
    // count of 2, the answer is false.
    return game::IsDefaultGameMode(level) && level.complexityType == model::ComplexityType::Easy &&
           _statistics.Get<statistics::ILevelStatistics>()->StartedCount() <= 1;
}

}  // namespace meta
