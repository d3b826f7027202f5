#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <utility>

#include "core/eventmachine/TimedEvent.h"
#include "features/battle/BattleTrophyType.h"
#include "game/level/BattleLevelComponent.h"

namespace core {
class ITimer;
}

namespace battle {

// A week of battles: its wins and losses, and the trophy that they earn.
class BattleEvent final : public core::TimedEvent {
public:
    static constexpr const char* EventName = "battle";

    static void Fields(auto& f) {
        TimedEvent::Fields(f);
        f("WinsCount", &BattleEvent::WinsCount);
        f("LoseCount", &BattleEvent::LoseCount);
        f("TrophyThresholds", &BattleEvent::TrophyThresholds);
    }

    BattleEvent(engine::DateTime startTime, engine::DateTime endTime)
        : TimedEvent(EventName, startTime, endTime) {}

    BattleTrophyType GetTrophy(int wins) const;
    BattleTrophyType GetCurrentTrophy() const { return GetTrophy(WinsCount); }
    // Returns the trophy earned and the wins beyond its threshold.
    std::pair<BattleTrophyType, int> GetThreshold() const;

    // These return the threshold of a trophy and that of the next one; after gold comes gold again.
    std::pair<int, int> GetThresholds(BattleTrophyType trophy) const;
    std::pair<int, int> GetThresholds(int wins) const { return GetThresholds(GetTrophy(wins)); }
    std::pair<int, int> GetCurrentThresholds() const { return GetThresholds(WinsCount); }

    // Returns the number on the gold trophy: 1 for the win that earned it, and one more for each after it.
    int GetWinsAboveMax(int wins) const { return GetWinsAboveThreshold(BattleTrophyType::Gold, wins); }
    int GetWinsAboveThreshold(BattleTrophyType trophy, int wins) const;

    void SetThresholds(battle::TrophyThresholds thresholds) { TrophyThresholds = std::move(thresholds); }

    int WinsCount = 0;
    int LoseCount = 0;
    // The thresholds are fixed when the week starts, so new settings do not move them.
    std::optional<battle::TrophyThresholds> TrophyThresholds;
    std::shared_ptr<core::ITimer> Timer;  // only while the week runs

private:
    int ThresholdOf(BattleTrophyType trophy) const;
};

// Returns the trophy that is to be won after this one.
BattleTrophyType NextTrophy(BattleTrophyType trophy);

// What is kept of a week that has ended.
struct BattleEventResult {
    static void Fields(auto& f) {
        f("_startTime", &BattleEventResult::_startTime);
        f("_endTime", &BattleEventResult::_endTime);
        f("_completionTime", &BattleEventResult::_completionTime);
        f("_winsCount", &BattleEventResult::WinsCount);
        f("_loseCount", &BattleEventResult::LoseCount);
        f("_trophyType", &BattleEventResult::TrophyType);
        f("_winsAboveThreshold", &BattleEventResult::WinsAboveThreshold);
    }

    BattleEventResult() = default;
    BattleEventResult(engine::DateTime startTime, engine::DateTime endTime, engine::DateTime completionTime,
                      int winsCount, int loseCount, BattleTrophyType trophyType, int winsAboveThreshold);
    BattleEventResult(const BattleEvent& event, engine::DateTime completionTime);

    engine::DateTime StartTime() const { return engine::DateTime(_startTime); }
    engine::DateTime EndTime() const { return engine::DateTime(_endTime); }
    engine::DateTime CompletionTime() const { return engine::DateTime(_completionTime); }

    // Returns false if a stored time lies outside the calendar.
    bool IsSound() const;

    int WinsCount = 0;
    int LoseCount = 0;
    BattleTrophyType TrophyType = BattleTrophyType::None;
    int WinsAboveThreshold = 0;

private:
    std::int64_t _startTime = 0;
    std::int64_t _endTime = 0;
    std::int64_t _completionTime = 0;
};

}  // namespace battle
