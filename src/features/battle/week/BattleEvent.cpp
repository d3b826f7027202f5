/*
 * Turns a count of wins into trophies and thresholds, and condenses a week into a result.
 * GetTrophy is the base: the current trophy, the thresholds around it and the surplus in
 * GetThreshold follow from it and from ThresholdOf. A week without thresholds earns None.
 */
#include "features/battle/week/BattleEvent.h"

#include <algorithm>

#include "engine/base/Numbers.h"

namespace battle {

using engine::DateTime;

BattleTrophyType NextTrophy(BattleTrophyType trophy) {
    // Gold plus one is cut back to Gold; this needs Gold to be the highest trophy value.
    return std::min(static_cast<BattleTrophyType>(static_cast<int>(trophy) + 1), BattleTrophyType::Gold);
}

int BattleEvent::ThresholdOf(BattleTrophyType trophy) const {
    return TrophyThresholds && TrophyThresholds->contains(trophy) ? TrophyThresholds->at(trophy) : 0;
}

BattleTrophyType BattleEvent::GetTrophy(int wins) const {
    auto earned = BattleTrophyType::None;
    if (!TrophyThresholds) return earned;
    // The last threshold reached decides, so the entries have to come in rising order. With 5, 10
    // and 20, say, 12 wins end at the entry for 10.
    for (const auto& [trophy, threshold] : *TrophyThresholds) {
        if (threshold <= wins) earned = trophy;
    }
    return earned;
}

std::pair<BattleTrophyType, int> BattleEvent::GetThreshold() const {
    const BattleTrophyType trophy = GetCurrentTrophy();
    if (trophy == BattleTrophyType::None) return {trophy, 0};
    return {trophy, engine::ToInt(std::int64_t{WinsCount} - ThresholdOf(trophy))};
}

std::pair<int, int> BattleEvent::GetThresholds(BattleTrophyType trophy) const {
    return {ThresholdOf(trophy), ThresholdOf(NextTrophy(trophy))};
}

int BattleEvent::GetWinsAboveThreshold(BattleTrophyType trophy, int wins) const {
    if (!TrophyThresholds) return 0;
    // Counts from 1 at the threshold of the next trophy. For Gold that is its own: at 20, say, 19
    // wins give 0, 20 give 1 and 22 give 3.
    return std::max(0, engine::ToInt(std::int64_t{wins} - GetThresholds(trophy).second + 1));
}

BattleEventResult::BattleEventResult(DateTime startTime, DateTime endTime, DateTime completionTime,
                                     int winsCount, int loseCount, BattleTrophyType trophyType,
                                     int winsAboveThreshold)
    : WinsCount(winsCount),
      LoseCount(loseCount),
      TrophyType(trophyType),
      WinsAboveThreshold(winsAboveThreshold),
      _startTime(startTime.Ticks()),
      _endTime(endTime.Ticks()),
      _completionTime(completionTime.Ticks()) {}

// The surplus kept here starts at 0 on the threshold itself, where GetWinsAboveThreshold starts at
// 1.
BattleEventResult::BattleEventResult(const BattleEvent& event, DateTime completionTime)
    : BattleEventResult(event.StartTime(), event.EndTime(), completionTime, event.WinsCount, event.LoseCount,
                        event.GetCurrentTrophy(), event.GetThreshold().second) {}

bool BattleEventResult::IsSound() const {
    const auto [earliest, latest] = std::minmax({_startTime, _endTime, _completionTime});
    return earliest >= 0 && latest <= DateTime::MaxTicks;
}

}  // namespace battle
