/*
 * Gives the cloud round trip a long streak history to store and a text by which the result can be
 * compared.
 */
#include "features/collections/streaks/StreakSteps.h"
#include "social/cloud/RoundTrip.h"

namespace streaks {
namespace {

// Five years of a player who takes each Sunday off.
void FillStreaks(app::Game& game) {
    const std::int64_t today = engine::ToGlobalDay(core::TimeProvider::Now());
    std::vector<StreakData> history;
    // Each streak lasts 6 days and the next begins after a gap of one. The loop makes 261 of them,
    // the last ending today.
    for (std::int64_t end = today - 7 * 260; end <= today; end += 7) history.emplace_back(end - 5, end);
    game.Services().Resolve<IStreaksDataStorage>().Save(history);
    robot::Stored<StreaksStorage>(game).HasActiveStreak.SetValue(true);
}

std::string DescribeStreaks(app::Game& game) {
    return std::to_string(ServiceOf(game).CurrentDays()) + " " +
           robot::Stored<StreaksStorage>(game).Streaks.Value();
}

const social::RoundTripPart StreaksPart("streaks", FillStreaks, DescribeStreaks);

}  // namespace

}  // namespace streaks
