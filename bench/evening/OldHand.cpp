/*
 * Makes the saved game of a player with five years behind him by writing to the game's stores
 * instead of playing. A robot starts a game on a copy of the veteran's folder, one function after
 * another fills the features from within that game, and a few visits then use up the news. A
 * second step can move the saved game to the last hour of its events. The constants at the top tie
 * the features together, so their counts and dates span the same years.
 */
#include "evening/OldHand.h"

#include "core/time/CustomTimeProvider.h"
#include "features/battle/BattleSteps.h"
#include "features/collections/achievements/AchievementSteps.h"
#include "features/collections/postcards/PostcardSteps.h"
#include "features/collections/recap/RecapSteps.h"
#include "features/collections/streaks/StreakSteps.h"
#include "features/events/competitions/CompetitionSteps.h"
#include "features/events/races/RaceSteps.h"
#include "meta/daily/DailySteps.h"
#include "meta/history/HistorySteps.h"
#include "meta/levelsets/LevelSetSteps.h"
#include "robot/Survivor.h"
#include "robot/Veteran.h"
#include "social/friends/SocialStorage.h"

namespace evening {

using engine::DateTime;
using model::ComplexityType;
using robot::Stored;

namespace {

constexpr int Years = 5;
constexpr int Weeks = Years * 52;
constexpr int Days = Years * 365;
constexpr int LeftLevels = 2000;
const DateTime Today(2025, 3, 13, 9, 15);  // a little after the veteran's last visit
const DateTime LastHour(2025, 3, 14, 23, 10);

// The last of the weeks is the one before today's.
DateTime StartOfWeek(int week) {
    // Week 0 starts on 16 March 2020 and week 259, the last, on 3 March 2025.
    return DateTime(2025, 3, 10).AddDays(7 * (week - Weeks));
}

// He has won five levels a day and left one.
void FillClassicLevels(app::Game& game) {
    const auto& difficulties = engine::EnumExtensions<ComplexityType>::EnumsArray();
    const int kinds = static_cast<int>(difficulties.size());
    auto& record = Stored<statistics::StatisticsStorage>(game);
    record.DaysInGame.SetValue(Days);
    record.SessionsCount.SetValue(std::int64_t{3} * Days);
    // A second storage object has no listeners, so the running events do not take these points as just won.
    statistics::StatisticsStorage(game.Services().Resolve<data::IStorage>()).Points.SetValue(1'500'000);
    for (const ComplexityType difficulty : difficulties) {
        // Started levels must exceed finished ones by those left. With five difficulties each
        // gains 1825 + 400 started and 1825 finished levels. These two add to what the veteran
        // has; the perfect wins and the best streak replace it.
        record.LevelStartedCount.Set(difficulty,
                                     record.LevelStartedCount.Get(difficulty) + Days + LeftLevels / kinds);
        record.LevelFinishedCount.Set(difficulty, record.LevelFinishedCount.Get(difficulty) + Days);
        record.PerfectWinsCount.Set(difficulty, Days / 3);
        record.BestWinStreak.Set(difficulty, 61);
        for (int day = 0; day < Days; ++day) record.LevelTimesArray.Add(difficulty, 200 + day % 700);
    }
    const std::int64_t today = daily::ManagerOf(game).CurrentDay();
    meta::LevelsHistoryList left;
    for (int i = 0; i < LeftLevels; ++i) {
        // The product is divided last, which spreads 2000 levels evenly over 1825 days, oldest
        // first: i = 0 falls on today - 1825 and i = 1999 on yesterday. The third value moves on
        // once all difficulties have had a turn, and starts again at 0 after 99.
        left.push_back({today - Days + i * Days / LeftLevels, difficulties[i % kinds], i / kinds % 100, "6"});
    }
    game.Services().Resolve<meta::LevelsHistoryDataStorage>().Save(std::move(left));
}

// He has solved every daily puzzle but those of the last month, which the evening plays.
void FillDays(app::Game& game) {
    data::IDailyManager& manager = daily::ManagerOf(game);
    const std::int64_t today = manager.CurrentDay();
    Stored<statistics::StatisticsStorage>(game).FirstSession.SetValue(
        engine::ToDateTimeFromGlobalDay(today - Days));
    // The end is excluded, so this completes 1795 days, the same number that SetStats gets below.
    // The 30 must change in both places.
    for (std::int64_t day = today - Days; day < today - 30; ++day) manager.SetDayCompleted(day, true);
    daily::RecordOf(game).SetStats(Days - 30);

    auto& streaks = game.Services().Resolve<streaks::IStreaksDataStorage>();
    streaks.Save({});
    // A streak starts every 14 days and ends 11 days later, so neighbours never touch. The last of
    // them ends on today - 400, well before the long one that starts on today - 380.
    for (std::int64_t day = today - Days; day < today - 400; day += 14) streaks.Add({day, day + 11});
    streaks.Add({today - 380, today});
}

void FillLevelSets(app::Game& game) {
    for (const char* id : {"top_hardest", "16x16", "6x6", "samurai"})
        levelsets::SetOf(game, id).Statistics().SetFinishedCount(900);
}

void FillBattles(app::Game& game) {
    for (int week = 0; week < Weeks; ++week) {
        const DateTime start = StartOfWeek(week);
        game.Services().Resolve<battle::IBattleStatistics>().Start();
        // Each End follows its own Start, from the oldest week on. The trophy's value runs through
        // 1, 2 and 3, so 0 does not occur.
        game.Services().Resolve<battle::BattleCompletionService>().End(
            {start, start.AddDays(7), start.AddDays(7), week % 40, 3,
             static_cast<battle::BattleTrophyType>(1 + week % 3), 1});
    }
    // Won and lost battles must add up to the started ones: 20 + 3 = 23 a week.
    battle::StorageOf(game).WonLevelsCount.SetValue(std::int64_t{20} * Weeks);
    battle::StorageOf(game).LostLevelsCount.SetValue(std::int64_t{3} * Weeks);
    battle::StorageOf(game).StartedLevelsCount.SetValue(std::int64_t{23} * Weeks);
}

template <class Race>
void FillRaces(app::Game& game) {
    constexpr std::array Trophies = {races::RaceTrophyType::Gold, races::RaceTrophyType::Silver,
                                     races::RaceTrophyType::Bronze};
    for (int week = 0; week < Weeks; ++week) {
        const races::RaceTrophyType trophy = Trophies[week % Trophies.size()];
        // The same trophy goes into the statistics and the history of this kind of race, so the
        // two agree: 87 gold, 87 silver and 86 bronze.
        races::Own<races::StagedRaceEventStatistics, Race>(game).Complete(trophy);
        races::Own<races::StagedRacesHistory, Race>(game).SaveEvent(
            {StartOfWeek(week), StartOfWeek(week).AddDays(2), trophy});
    }
}

void FillCompetitions(app::Game& game) {
    std::vector<int> places(Weeks);
    for (int week = 0; week < Weeks; ++week) places[week] = 1 + week % 3;
    for (const auto type : {events::CompetitionType::SpaceRace, events::CompetitionType::PaperRace})
        events::RecordPlaces(game.Services(), type, places, StartOfWeek(0));
}

std::string FillFiveYears(app::Game& game) {
    FillClassicLevels(game);
    FillDays(game);
    FillLevelSets(game);
    FillBattles(game);
    FillRaces<races::ClimbRace>(game);
    FillRaces<races::DiveRace>(game);
    FillCompetitions(game);
    postcards::CollectPostcards(game.Services(), Weeks);
    achievements::EarnAllKinds(game.Services());
    // Counts down so that the years are saved in order, from 2020 to 2024; the current year gets
    // no snapshot.
    for (int ago = Years; ago > 0; --ago) recap::YearsOf(game).SaveSnapshot(Today.Year() - ago);
    // These are the cloud's sample players who are not his friends yet.
    Stored<social::SocialStorage>(game).PendingFriends.SetValue(
        "05QVRDZX;06QVRDZY;07QVRDZZ;08QVREAA;09QVREAB;10QVREAC;11QVREAD;12QVREAE");
    return {};
}

// The hub tells only some of its news at each visit.
void HearAllNews(robot::Robot& robot) {
    robot::Survivor player(robot);
    // Every visit begins with a restart, which gives the hub another turn to tell its news.
    for (int visit = 0; visit < 4; ++visit) {
        robot.Restart();
        player.Arrive();
        player.GoHome();
        robot.Do("step 300 0.1");
        player.GoHome();
    }
}

void Leave(robot::Robot& robot) {
    // Quits before it looks at the complaints, so that those made while quitting count too. Only
    // the first one is thrown.
    robot.Quit();
    if (!robot.Complaints().empty()) throw std::runtime_error(robot.Complaints().front());
}

std::string SetTestersClock(app::Game& game) {
    Stored<core::TimeProviderStorage>(game).StartTime.SetValue(DateTime::Now());
    Stored<core::TimeProviderStorage>(game).Enabled.SetValue(true);
    return {};
}

}  // namespace

void MakeOldHand(const std::string& folder) {
    robot::Robot robot(robot::Veteran().CopyTo(folder));
    robot::Survivor(robot).Arrive();
    robot.Ask(FillFiveYears);
    // The visits come after the filling, so that news caused by the new history is told here and
    // not in the later measurements.
    HearAllNews(robot);
    Leave(robot);
}

void GoToLastHour(const std::string& folder) {
    robot::Robot robot({.folder = folder, .utcTicks = LastHour.Ticks(), .isNew = true});
    HearAllNews(robot);
    // Comes after the visits because they restart the game and let time pass: the testers' clock
    // then starts from the moment they ended, not from an earlier one.
    robot.Ask(SetTestersClock);
    Leave(robot);
}

robot::SessionOptions CopyOldHand(const std::string& folder, const std::string& copy) {
    // Games run on the copy, so the folder itself stays as it is and can serve for further runs.
    robot::CopyRunFolder(folder, copy);
    return {.folder = copy, .utcTicks = Today.Ticks(), .isNew = true};
}

}  // namespace evening
