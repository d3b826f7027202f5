/*
 * Puts parts into a result and answers questions about them. Points, record and streak go through
 * GetOrAdd, so a second call overwrites the part that is there instead of adding another.
 */
#include "game/result/FinalScreenData.h"

namespace game {

void AddPointsReward(FinalScreenData& data, std::int64_t startPoints, std::int64_t finishPoints,
                     std::shared_ptr<const Booster> booster) {
    auto& reward = GetOrAdd<PointsRewardFinalScreenData>(data);
    reward.StartPoints = startPoints;
    reward.FinishPoints = finishPoints;
    reward.Booster = std::move(booster);
}

void SetRecordTime(FinalScreenData& data, std::int64_t recordTime, bool isRecord) {
    auto& stats = GetOrAdd<LevelStatsFinalScreenData>(data);
    stats.RecordTime = recordTime;
    stats.IsRecord = isRecord;
}

void SetWinStreak(FinalScreenData& data, std::int64_t winStreak) {
    GetOrAdd<WinStreakFinalScreenData>(data).WinStreak = winStreak;
}

void EnableLevelStatistics(FinalScreenData& data) {
    // The part has no fields: its presence is the whole message, and LevelStatisticsEnabled asks
    // for just that.
    data.AddComponent(std::make_shared<LevelStatisticsFinalScreenData>());
}

const PointsRewardFinalScreenData* HasPointsReward(const FinalScreenData& data) {
    return data.GetComponent<PointsRewardFinalScreenData>();
}
bool IsRecord(const FinalScreenData& data) {
    const auto* stats = data.GetComponent<LevelStatsFinalScreenData>();
    return stats && stats->IsRecord;
}
// A missing part and a streak of 0 give the same answer. Code that must tell them apart, as the
// JSON converter does when it writes, has to look up the part itself.
std::int64_t GetWinStreak(const FinalScreenData& data) {
    const auto* streak = data.GetComponent<WinStreakFinalScreenData>();
    return streak ? streak->WinStreak : 0;
}
bool LevelStatisticsEnabled(const FinalScreenData& data) {
    return data.HasComponent<LevelStatisticsFinalScreenData>();
}

}  // namespace game
