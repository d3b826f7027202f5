#pragma once

#include "core/time/TimeProvider.h"
#include "features/collections/streaks/IStreakService.h"
#include "features/collections/streaks/record/StreaksDataStorage.h"
#include "features/collections/streaks/record/StreaksStorage.h"
#include "robot/walks/Steps.h"

// These steps act on the running game, for the tests and walks of the streaks.
namespace streaks {

inline IStreakService& ServiceOf(app::Game& game) {
    return game.Services().Resolve<IStreakService>();
}

// Opens the feature and adds a streak of this length that ended so many days ago.
template <int Days, int EndedAgo>
void AddStreak(app::Game& game) {
    const std::int64_t end = engine::ToGlobalDay(core::TimeProvider::Now()) - EndedAgo;
    game.Services().Resolve<IStreaksDataStorage>().Add({end - Days + 1, end});
    robot::Stored<StreaksStorage>(game).Unlocked.SetValue(true);
    robot::Stored<StreaksStorage>(game).HasActiveStreak.SetValue(true);
}

// Counts today as a win does.
inline void RegisterToday(app::Game& game) {
    ServiceOf(game).RegisterTodayStreak();
}

inline constexpr const char* ToStreaksScreen = "tap main_screen/streak; gone main_screen; wait 0.3";

}  // namespace streaks
