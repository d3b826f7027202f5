/*
 * Reports the life of a competition to analytics along two routes. CompetitiveReport builds events
 * and user properties for AppMetric, while InGameEventEvent gets starts, finishes and prizes. A
 * start or finish goes both ways, and UpdateState sends the current scores along with it, or a
 * marker when no race runs. ToAnalyticsName supplies the names used in keys, so an event and its
 * counters match by type.
 */
#include "features/events/competitions/record/CompetitionAnalytics.h"

#include <fmt/format.h>

#include "data/statistics/ILevelStatistics.h"
#include "engine/base/Numbers.h"
#include "engine/base/Text.h"
#include "features/events/competitions/ICompetition.h"
#include "features/events/competitions/record/CompetitionStatistics.h"
#include "services/analytics/InGameEventEvent.h"

namespace events {

namespace {

using analytics::AnalyticsType;
using analytics::InGameEventEvent;

// Sends to the one service that hears of competitions. It is made at its first use, since the statistics that
// it reads report through it.
class CompetitiveReport final : public analytics::AnalyticEvent {
public:
    // Keeps a reference to the level statistics, so these must outlive the report. The pointer
    // from Get is dereferenced at once and must not be null.
    CompetitiveReport(analytics::IAnalyticsManager& manager, statistics::IStatisticsManager& statistics)
        : AnalyticEvent(manager), _levels(*statistics.Get<statistics::ILevelStatistics>()) {}

    void Send(const char* event, const std::string& key, const char* value) const {
        Report(analytics::EventData(event, AnalyticsType::AppMetric).Add(key, value));
    }

    void SendStart(const std::string& name) const {
        Report(analytics::EventData("events", AnalyticsType::AppMetric)
                   .Add(name, "start")
                   .Add("total_levels_completed", _levels.FinishedCount()));
    }

    // The place is nested under the name and "finish". The points get a flat key at the top level,
    // which is why all groups are ended before they are added.
    void SendFinish(const std::string& name, int points, int place) const {
        Report(analytics::EventData("events", AnalyticsType::AppMetric)
                   .StartGroup(name)
                   .StartGroup("finish")
                   .Add("place", place)
                   .EndAllGroups()
                   .Add(name + "_finish_points", points)
                   .Add("total_levels_completed", _levels.FinishedCount()));
    }

    void SetProperty(std::string key, engine::Json value) const {
        Report(
            analytics::UserPropertyData(std::move(key), std::move(value), false, AnalyticsType::AppMetric));
    }

private:
    const statistics::ILevelStatistics& _levels;
};

// Null, finished and not yet started races all read as no_race. Otherwise the text holds the type
// and the scores in list order, such as "type: T,p1: 30, bot_1_Chaser: 20" for a type T and a
// player p1.
std::string RaceState(const ICompetition* competition) {
    if (!competition || competition->IsCompleted() || !competition->IsStarted()) return "no_race";
    std::vector<std::string> scores;
    for (const auto& competitor : competition->Competitors()) {
        scores.push_back(fmt::format("{0}: {1}", competitor->ID(), competitor->EarnedPoints()));
    }
    return fmt::format("type: {0},", engine::EnumExtensions<CompetitionType>::ToString(competition->Type())) +
           engine::Join(scores, ", ");
}

}  // namespace

void CompetitionAnalytics::Unlocked(CompetitionType type) const {
    _events.GetEvent<CompetitiveReport>().Send("events", ToAnalyticsName(type), "unlock");
}

void CompetitionAnalytics::TrackCompetitionStarted(const ICompetition& competition, int count) const {
    const std::string name = ToAnalyticsName(competition.Type());
    _events.GetEvent<CompetitiveReport>().SendStart(name);
    SetCount(competition.Type(), "_start_number", count);
    // The scores are in this state only if Start was called before; otherwise it still reads
    // no_race.
    UpdateState(&competition);
    const double hours = (competition.EndTime() - competition.StartTime()).TotalHours();
    // Hours are rounded to whole numbers, so 47.6 is sent as 48.
    _events.GetEvent<InGameEventEvent>().Started(name, engine::ToInt(engine::AddHalfAndTruncate(hours)),
                                                 count);
}

void CompetitionAnalytics::Finished(const ICompetition& competition, int points, int place,
                                    int eventNumber) const {
    const std::string name = ToAnalyticsName(competition.Type());
    _events.GetEvent<CompetitiveReport>().SendFinish(name, points, place);
    // For a race that is over, this sets the property back to no_race.
    UpdateState(&competition);
    _events.GetEvent<InGameEventEvent>().CompletedAtPlace(name, eventNumber, points, place);
}

void CompetitionAnalytics::PrizeReceived(CompetitionType type, int eventNumber, int prizeNumber) const {
    _events.GetEvent<InGameEventEvent>().PrizeReceived(ToAnalyticsName(type), eventNumber, prizeNumber);
}

void CompetitionAnalytics::UpdateState(const ICompetition* competition) const {
    _events.GetEvent<CompetitiveReport>().SetProperty("race_state", RaceState(competition));
}

void CompetitionAnalytics::UpdateUserProperties(CompetitionType type, const CompetitionStats& stats) const {
    // TrackCompetitionStarted writes the same key, so the count must mean the same in both.
    SetCount(type, "_start_number", stats.Started);
    FirstPlace(type, stats.FirstPlace);
    SecondPlace(type, stats.SecondPlace);
    ThirdPlace(type, stats.ThirdPlace);
    Lost(type, stats.Lost());
}

void CompetitionAnalytics::SetCount(CompetitionType type, const char* suffix, int count) const {
    _events.GetEvent<CompetitiveReport>().SetProperty(ToAnalyticsName(type) + suffix, count);
}

void CompetitionAnalytics::MedalClicked(int place) const {
    // Any place other than 1 and 2 counts as third, so callers should pass medal places alone.
    const char* reward = place == 1   ? "reward_first_place"
                         : place == 2 ? "reward_second_place"
                                      : "reward_third_place";
    _events.GetEvent<CompetitiveReport>().Send("message_panel", reward, analytics::AnalyticEvent::Undefined);
}

void CompetitionAnalytics::Dialog(const std::string& dialog, CompetitionType type, const char* action) const {
    // The two names are joined without a separator, so the dialog must bring its own if one is
    // wanted.
    _events.GetEvent<CompetitiveReport>().Send("dialogs", dialog + ToAnalyticsName(type), action);
}

}  // namespace events
