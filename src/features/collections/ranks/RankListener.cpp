/*
 * Reports the player's rank and points to analytics. Loading sends the current rank as a user
 * property and then subscribes to the points. From there each change goes through two independent
 * checks, one for fixed milestones and one for a different rank. Both take the previous and the
 * current total, so nothing about earlier reports is kept here.
 */
#include "features/collections/ranks/RankListener.h"

#include <ranges>

#include "core/session/PlaytimeStopwatch.h"
#include "data/statistics/StatisticsStorage.h"
#include "engine/base/Numbers.h"
#include "engine/base/Regex.h"
#include "features/collections/ranks/RankConfig.h"
#include "services/analytics/CommonEvents.h"
#include "ui/localization/ILocalization.h"

namespace ranks {

using namespace engine;
using analytics::AnalyticsType;
using analytics::EventData;

namespace {

constexpr std::pair<std::int64_t, const char*> PointsEvents[] = {
    {250'000, "250k_points"}, {300'000, "300k_points"}, {350'000, "350k_points"},
    {400'000, "400k_points"}, {450'000, "450k_points"}, {500'000, "500k_points"},
};

// Builds the AppsFlyer form shared by ranks and milestones, with the total playtime as a whole
// number.
EventData AfterPlayingFor(const std::string& eventName, double totalTime) {
    return EventData(eventName, AnalyticsType::AppsFlyer)
        .Add("total_time_sec", ToInt(AddHalfAndTruncate(totalTime)));
}

class RankUserProperty final : public analytics::CommonUserProperty {
public:
    using CommonUserProperty::CommonUserProperty;
    void Send(const std::string& rank) const { Set("rank", rank); }
};

class NewRankEvent final : public analytics::AnalyticEvent {
public:
    explicit NewRankEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}
    // The rank is a parameter key for AppMetric but part of the event's name for Firebase and
    // AppsFlyer. Only AppsFlyer gets the playtime.
    void Send(const std::string& rank, double totalTime) const {
        Report(EventData("new_rank", AnalyticsType::AppMetric).Add(rank, Undefined));
        Report(EventData("new_rank_" + rank, AnalyticsType::Firebase));
        Report(AfterPlayingFor("new_rank_" + rank, totalTime));
    }
};

class PointsEvent final : public analytics::AnalyticEvent {
public:
    explicit PointsEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}
    void Send(const std::string& eventName, double totalTime) const {
        Report(AfterPlayingFor(eventName, totalTime));
    }
};

}  // namespace

RankListener::RankListener(const RankConfig& rankConfig, ui::ILocalization& localization,
                           core::IPlaytimeStopwatch& playtimeStopwatch, analytics::AnalyticEvents& analytics,
                           data::IDatabase& database)
    : _rankConfig(rankConfig),
      _localization(localization),
      _playtimeStopwatch(playtimeStopwatch),
      _analytics(analytics),
      _points(database.Get<statistics::StatisticsStorage>().Points) {}

void RankListener::OnAppLoaded() {
    // The property is sent even if no points change in this session.
    _analytics.GetEvent<RankUserProperty>().Send(GetRankName(_rankConfig.GetRankItem(_points.Value())));
    _points.Changed.Subscribe(this, &RankListener::OnPointsChanged);
}

// English is requested whatever language the player uses, so one rank has one name in the reports.
// For the third rank, "Green Leaf" becomes "3_Green_Leaf".
std::string RankListener::GetRankName(const RankItem& rank) const {
    std::string name = _localization.Get(rank.KeyLocalized, ui::Language::English);
    // Matches every character that is not a letter, a nonspacing mark, a decimal digit or
    // connector punctuation such as the underscore.
    const std::vector<Regex::Match> others = Regex(R"([^\p{L}\p{Mn}\p{Nd}\p{Pc}])").Matches(name);
    // Going from the back keeps the earlier offsets valid, since a character of several bytes
    // shrinks to one underscore.
    for (const Regex::Match& other : std::views::reverse(others)) {
        name.replace(other.start, other.text.size(), "_");
    }
    return std::to_string(rank.Index + 1) + "_" + name;
}

void RankListener::OnPointsChanged(std::int64_t previous, std::int64_t current) {
    SendPointsEvent(previous, current);
    SendRankEvents(previous, current);
}

void RankListener::SendPointsEvent(std::int64_t previous, std::int64_t current) const {
    for (const auto& [threshold, eventName] : PointsEvents) {
        // Only a rise across the threshold counts. Going from 240,000 to 310,000 sends the events
        // for 250,000 and 300,000, while a start at exactly 250,000 does not send that one again.
        if (previous < threshold && threshold <= current) {
            _analytics.GetEvent<PointsEvent>().Send(eventName, _playtimeStopwatch.Total());
        }
    }
}

void RankListener::SendRankEvents(std::int64_t previous, std::int64_t current) const {
    // A jump over several ranks reports just the one in which it ends.
    if (_rankConfig.GetRankItemIndex(previous) == _rankConfig.GetRankItemIndex(current)) return;
    const std::string name = GetRankName(_rankConfig.GetRankItem(current));
    _analytics.GetEvent<RankUserProperty>().Send(name);
    _analytics.GetEvent<NewRankEvent>().Send(name, _playtimeStopwatch.Total());
}

}  // namespace ranks
