/*
 * Turns records into the counts that the trophy buttons show. The player's providers ask the
 * statistics at each call, so they hold no count that could grow old. Those for a visited player
 * read his snapshot once in `Init`, limit or filter what it says, and answer from the result until
 * `Clear` or the next `Init`.
 */
#include "meta/profile/TrophyAmounts.h"

#include <algorithm>

#include "core/time/TimeProvider.h"
#include "data/levels/IDailyManager.h"
#include "engine/base/DateTimeExtensions.h"
#include "features/collections/postcards/record/PostcardsSnapshotProvider.h"
#include "features/collections/postcards/record/PostcardsStatistics.h"
#include "features/events/competitions/CompetitionsSettings.h"
#include "features/events/competitions/record/CompetitionSnapshots.h"
#include "features/events/competitions/record/CompetitionStatistics.h"
#include "meta/daily/DailyStorage.h"
#include "meta/daily/cloud/DailySnapshotProvider.h"
#include "meta/daily/rewards/DailyTrophiesProvider.h"
#include "social/friends/RemoteUser.h"

namespace meta {

PlayerDailyMedalsAmountProvider::PlayerDailyMedalsAmountProvider(data::IDatabase& database,
                                                                 data::IDailyManager& manager,
                                                                 const daily::DailyTrophiesProvider& medals)
    : _storage(database.Get<daily::DailyStorage>()), _manager(manager), _medals(medals) {}

trophies::MedalsAmount PlayerDailyMedalsAmountProvider::GetMedalsAmount() const {
    // A locked daily puzzle gives the empty amount, so `HasTrophies` does not count its months.
    if (!IsUnlocked()) return {};
    // Medals won, out of the months that can be played.
    return {_medals.GetTrophiesCount(), static_cast<int>(_manager.GetAllAvailableMonths().size())};
}

bool PlayerDailyMedalsAmountProvider::IsUnlocked() const {
    return _storage.IsUnlocked;
}

void RemoteUserDailyMedalsAmountProvider::Init(const social::RemoteUser& user) {
    // Must come first: the early return below would otherwise leave the counts of the player
    // visited before.
    Clear();
    const auto days = user.Read<daily::DailySnapshot>(_converter);
    // Without completed days the amount stays empty, and `IsUnlocked` then answers false.
    if (!days.CompletedDays) return;
    const engine::DateTime now = core::TimeProvider::Now();
    // The 1 counts the month of the install itself: installed in March and seen in May makes 3
    // months, installed this month makes 1.
    const auto months = engine::ToGlobalMonth(now) - engine::ToGlobalMonth(user.InstallDate(_converter)) + 1;
    // Months are compared as day numbers, so one that is dated after today does not count as won.
    const auto won = std::ranges::count_if(
        days.CompletedMonths(), [&](std::int64_t first) { return first <= engine::ToGlobalDay(now); });
    // Nobody can show more medals than months: 5 won in 3 months becomes 3 of 3.
    _medals = {static_cast<int>(std::min(won, months)), static_cast<int>(months)};
}

int PlayerPostcardsAmountProvider::TrophiesCount() const {
    return _statistics.WinsCount();
}

void RemoteUserPostcardsAmountProvider::Init(const social::RemoteUser& user) {
    // Needs no `Clear` before, as the count is overwritten in any case.
    _count = user.Read<postcards::PostcardsTrophiesSnapshot>(_converter).TrophiesCount;
}

int PlayerTrophiesAmountProvider::FirstPlaceAmount(events::CompetitionType type) const {
    return _statistics.FirstPlacesFor(type);
}

int PlayerTrophiesAmountProvider::SecondPlaceAmount(events::CompetitionType type) const {
    return _statistics.SecondPlacesFor(type);
}

int PlayerTrophiesAmountProvider::ThirdPlaceAmount(events::CompetitionType type) const {
    return _statistics.ThirdPlacesFor(type);
}

bool PlayerTrophiesAmountProvider::HasTrophies(events::CompetitionType type) const {
    return _statistics.HasTrophiesFor(type);
}

void RemoteUserCompetitionTrophiesAmountProvider::Init(const social::RemoteUser& user) {
    // Needed because the loop writes enabled competitions only. An old entry of a disabled one
    // would survive.
    Clear();
    const auto competitions = user.Read<events::CompetitionsTrophiesSnapshot>(_converter);
    for (const auto& [type, settings] : _settings.Get().CompetitionsMap) {
        const events::CompetitionTrophiesSnapshot cups = competitions.GetFor(type);
        // A competition that is disabled or absent from the settings gets no entry, and `CountOf`
        // then answers with zeros, whatever the snapshot holds.
        if (settings.Enabled) _counts[type] = {cups.FirstPlace, cups.SecondPlace, cups.ThirdPlace};
    }
}

}  // namespace meta
