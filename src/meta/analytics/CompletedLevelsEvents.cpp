/*
 * Compares counts of finished levels with fixed milestones and reports an event named after the
 * milestone that was hit. The first three senders keep no record and match a count exactly, so
 * they belong after each win: a count that is never passed in is a milestone missed. The last
 * sender compares with lower bounds instead, and keeps a flag in the storage so that repeated
 * calls report once.
 */
#include "meta/analytics/CompletedLevelsEvents.h"

#include <algorithm>
#include <array>
#include <fmt/format.h>

#include "data/statistics/ICoreLevelStatistics.h"
#include "data/storage/IStorage.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Text.h"

namespace meta {

using namespace engine;
using analytics::AnalyticsType;
using analytics::EventData;
using model::ComplexityType;

namespace {

constexpr AnalyticsType Destinations = AnalyticsType::Firebase | AnalyticsType::AppsFlyer;
constexpr std::array ReportFinished = {1, 5, 10, 20, 50};
constexpr std::array CompoundCounts = {5, 10, 15, 20};
constexpr int LevelsThreshold = 15;
constexpr int RevenueThreshold = 15;  // in cents

const std::vector<Difficulties>& CompoundEvents() {
    using enum ComplexityType;
    // The order matters: CompositeAdRevenueCompletedLevelsEvent takes the first group for its own
    // count.
    static const std::vector<Difficulties> groups = {
        {Medium, Hard, Expert}, {Hard, Expert},   {Medium, Hard}, {Medium, Hard, Expert, Master},
        {Hard, Expert, Master}, {Expert, Master}, {Master}};
    return groups;
}

std::string NameOf(ComplexityType difficulty) {
    return ToLowerAscii(EnumExtensions<ComplexityType>::ToString(difficulty));
}

bool IsAmong(const auto& list, const auto& value) {
    return std::ranges::find(list, value) != list.end();
}

}  // namespace

std::int64_t CalculateCompoundCount(const statistics::ICoreLevelStatistics& statistics,
                                    const Difficulties& group) {
    std::int64_t count = 0;
    for (const ComplexityType difficulty : group) count += statistics.FinishedCount(difficulty);
    return count;
}

// The group's order sets the order of the letters: {Hard, Expert, Master} with 10 gives
// "complete_hema_10".
std::string GetCompoundKey(const Difficulties& group, std::int64_t count) {
    std::string shorthand;
    // Master and Medium have the same first letter, so one letter is not enough for both.
    for (const ComplexityType difficulty : group)
        shorthand += NameOf(difficulty).substr(0, difficulty == ComplexityType::Master ? 2 : 1);
    return fmt::format("complete_{}_{}", shorthand, count);
}

void CompleteLevelEvent::Send(std::int64_t finished) const {
    // The numbers in the event names count from 0.
    if (IsAmong(ReportFinished, finished))
        Report(EventData(fmt::format("complete_lvl_{}", finished - 1), Destinations));
}

void CompleteLevelByDifficultyEvent::Send(ComplexityType difficulty, std::int64_t finished) const {
    // Master is left to the compound events, where it has a group of its own.
    if (difficulty != ComplexityType::Master && IsAmong(ReportFinished, finished))
        Report(EventData(fmt::format("complete_{}_{}_lvl", NameOf(difficulty), finished), Destinations));
}

void CompoundCompleteLevelByDifficultyEvent::Send(const statistics::ICoreLevelStatistics& statistics,
                                                  ComplexityType difficulty) const {
    for (const Difficulties& group : CompoundEvents()) {
        // Groups without this difficulty have not moved with the win. If one of them still stood
        // on a milestone, it would be reported again. One win can report several groups.
        if (!IsAmong(group, difficulty)) continue;
        const std::int64_t count = CalculateCompoundCount(statistics, group);
        if (IsAmong(CompoundCounts, count)) Report(EventData(GetCompoundKey(group, count), Destinations));
    }
}

void CompositeAdRevenueCompletedLevelsEvent::Send(const statistics::ICoreLevelStatistics& statistics,
                                                  double totalRevenue) const {
    const Difficulties& group = CompoundEvents().front();
    // The revenue is scaled by 100 to compare it in cents: 0.10 gives 10 and stops here, 0.20
    // gives 20 and passes.
    if (totalRevenue * 100 < RevenueThreshold) return;
    if (CalculateCompoundCount(statistics, group) < LevelsThreshold) return;
    // Built from the thresholds and not from the actual figures, so each call gets the same name,
    // "complete_mhe_15_ad_revenue_015", which also serves as the storage key. Another threshold
    // means another key, and the event can then be reported anew.
    const std::string name =
        fmt::format("{}_ad_revenue_{:03}", GetCompoundKey(group, LevelsThreshold), RevenueThreshold);
    if (_storage.GetData<bool>(name)) return;
    _storage.SetData<bool>(name, true);
    Report(EventData(name, Destinations));
}

}  // namespace meta
