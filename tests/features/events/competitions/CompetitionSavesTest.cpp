/*
 * Follows competitions through the forms in which they are kept: the JSON of a race, the event
 * around it, the keys of local storage and the snapshot for the cloud. Many texts are compared
 * character by character, so the order of keys and the way numbers are written are part of what is
 * fixed here. Damaged variants are made by replacing a piece of a sound text. The last two
 * functions fill a game and describe it for the cloud round trip.
 */
#include "core/eventmachine/EventMachineStorage.h"
#include "data/snapshot/Snapshot.h"
#include "engine/base/Text.h"
#include "features/events/competitions/CompetitionStage.h"
#include "features/events/competitions/record/CompetitionSnapshots.h"
#include "features/events/competitions/record/CompetitionTrophies.h"
#include "features/events/competitions/saving/CompetitionEventSerializer.h"
#include "features/events/competitions/saving/CompetitionSaver.h"
#include "features/events/competitions/saving/LegacyCompetitions.h"
#include "features/events/competitions/screen/CompetitionCache.h"
#include "social/cloud/RoundTrip.h"

namespace events {

namespace {

using engine::DateTime;
using engine::Replace;
using CompetitionSaves = CompetitionStage;

// A space race from 11 to 13 March, whose bot finishes a level at eight on each day.
const std::string StoredRace =
    R"({"start_time":"638772480000000000","end_time":"638774208000000000","started":"False","id":"SpaceRace","competitors":[)"
    R"({"type":"player","data":{"earned_points":"300","last_update":"638772490000000000"}},)"
    R"({"type":"bot","data":{"id":"bot_1_Chaser","name":"Al \"B\"","avatar_id":"owl","skin_id":"moss","start_points":"40",)"
    R"("level_difficulty":"1","booster":"True","seed":"4000000000","next_shift":"5","last_update":"638772768000000000","intervals":[)"
    R"({"start_ticks":"288000000000","end_ticks":"828000000000","pay_delays_ticks":[0]},)"
    R"({"start_ticks":"1152000000000","end_ticks":"1692000000000","pay_delays_ticks":[0,6000000000]}]}}]})";

TEST_F(CompetitionSaves, ACompetitionIsWrittenAsItWasRead) {
    // The quotes inside the bot's name and a seed of 4000000000, more than a signed 32-bit number
    // can hold, have to come back unchanged.
    const auto race = Get<CompetitionSaver>().TryLoad(StoredRace);
    ASSERT_NE(race, nullptr);
    EXPECT_EQ(CompetitionSaver::Serialize(*race), StoredRace);
    // One paid level makes 100 points. The end of the race counts the three levels of both days,
    // hence 300.
    EXPECT_EQ(race->GetEarnedPointsFor("bot_1_Chaser"), 100);
    race->End();
    EXPECT_EQ(race->GetEarnedPointsFor("bot_1_Chaser"), 300);

    // This form has plain numbers, two ways to write a date and no "started", which then counts as
    // true. The unknown id becomes PaperRace, the ghost is skipped so that the player stands at
    // index 0, and his points are 500 - 200 = 300.
    const auto old = Get<CompetitionSaver>().TryLoad(
        R"({"start_time": "03/11/2025 00:00:00", "end_time": "2025-03-13T00:00:00", "id": "Regatta",
        "competitors": [{"type": "ghost"}, {"type": "player", "data": {"total_points": 500, "start_points": 200, "last_update": 0}},
                        {"type": "bot", "data": {"id": "bot_1_Leader"}}]})");
    ASSERT_NE(old, nullptr);
    EXPECT_TRUE(old->IsStarted());
    EXPECT_EQ(old->Type(), CompetitionType::PaperRace);
    EXPECT_EQ(old->Competitors().at(0)->EarnedPoints(), 300);
    EXPECT_NE(old->Competitors().at(1)->SkinID(), "");
}

TEST_F(CompetitionSaves, ADamagedCompetitionIsLoggedAndNotLoaded) {
    // In turn: no player, an end beyond the calendar, an end thousands of years away, a delay that
    // passes 64 bits once added to the start date, a negative start, an empty number, a difficulty
    // out of range, a race of type None and a text cut short. A competitor of unknown type can be
    // skipped, but a race cannot do without its player.
    for (const auto& [sound, damaged] : {std::pair(R"("type":"player")", R"("type":"ghost")"),
                                         {"638774208000000000", "9000000000000000000"},
                                         {"638774208000000000", "3000000000000000000"},
                                         {"[0,6000000000]", "[0,9000000000000000000]"},
                                         {R"("288000000000")", R"("-9000000000000000000")"},
                                         {R"("638772490000000000")", R"("")"},
                                         {R"("level_difficulty":"1")", R"("level_difficulty":"9")"},
                                         {"SpaceRace", "None"},
                                         {"]}}]}", ""}}) {
        const engine::LogCapture log;
        EXPECT_EQ(Get<CompetitionSaver>().TryLoad(Replace(StoredRace, sound, damaged)), nullptr) << damaged;
        EXPECT_TRUE(log.Has("the stored competition cannot be read")) << damaged;
    }
}

TEST_F(CompetitionSaves, AnEventNeedsItsCompetitionOnceItHasBegun) {
    CompetitionEventSerializer serializer(Get<CompetitionSaver>());
    const std::string announced =
        R"({"State":1,"StartTime":"2025-03-15T00:00:00","EndTime":"2025-03-17T00:00:00","Type":"PaperRace","CompetitionData":"","CompletionPlace":-1})";
    EXPECT_EQ(serializer.Serialize(*serializer.Deserialize(announced)), announced);
    // Empty data is accepted in state 1 alone of the three tried here; states 2 and 3 give null. A
    // type of None throws instead, so a caller has to expect both.
    EXPECT_EQ(serializer.Deserialize(Replace(announced, R"("State":1)", R"("State":2)")), nullptr);
    EXPECT_EQ(serializer.Deserialize(Replace(announced, R"("State":1)", R"("State":3)")), nullptr);
    EXPECT_ANY_THROW(serializer.Deserialize(Replace(announced, "PaperRace", "None")));

    // The two dates are left empty, so the end on 13 March has to come from the race inside.
    const auto event = std::dynamic_pointer_cast<CompetitionEvent>(serializer.Deserialize(
        CompetitionEventSerializer::CreateSave(CompetitionType::SpaceRace, {}, {}, StoredRace, 2)));
    EXPECT_EQ(std::tuple(event->State(), event->EndTime(), event->CompletionPlace()),
              std::tuple(core::EventState::Completed, DateTime(2025, 3, 13), 2));
}

TEST_F(CompetitionSaves, TheKeysOfOlderVersionsMoveOver) {
    auto& values = Get<data::IStorage>();
    // The key has to keep this spelling, or the stored value would not be found. Both values are
    // written before CompetitiveStorage is made, because creating it is what moves them over.
    values.SetData<bool>("competition_is_unloked", true);
    values.SetData<int>("competitions_second_places_count_first", 4);
    const CompetitiveStorage migrated(values);
    EXPECT_TRUE(migrated.IsUnlocked);
    // The old counter had no race type. Its value goes to PaperRace, and the old key is removed.
    EXPECT_EQ(values.GetData<int>("competitions_second_places_count_first.PaperRace"), 4);
    EXPECT_FALSE(values.HasKey("competitions_second_places_count_first"));

    Get<core::IEventMachineRunner>().Dispose();
    const engine::LogCapture log;
    // The first text cannot be read, the second is a sound race. The migrator works on being
    // created and removes the key in both cases, so a broken text is not tried again.
    for (const std::string& text : {std::string("{cut"), Replace(StoredRace, "SpaceRace", "PaperRace")}) {
        values.SetData<std::string>("competition_current_db", text);
        services.Create<LegacyCompetitionToEventMachineMigrator>();
        EXPECT_FALSE(values.HasKey("competition_current_db"));
    }
    EXPECT_TRUE(log.Has("older version is dropped"));
    EXPECT_EQ(Stored<EventsStorage>().TutorialEventEndTime.Value(), DateTime(2025, 3, 13));

    // The cloud brings a SpaceRace while the migrated PaperRace is still held. After the reset
    // only the former may be left, not both side by side.
    services.Create<CompetitionSnapshotProvider>()->Read(data::Snapshot().Write("Race", StoredRace), nullptr);
    Get<core::IEventMachineRunner>().Reset();
    EXPECT_EQ(Get<core::IEventMachine>().GetAllEvents().size(), 1U)
        << "that of the cloud takes the place of the other";
    EXPECT_EQ(Current()->Type(), CompetitionType::SpaceRace);
}

TEST_F(CompetitionSaves, TheHistoryAndTheLastSeenStandingsKeepTheirForm) {
    auto& history = Get<CompetitionsHistory>();
    Stored().History.SetValue("[cut");
    const engine::LogCapture log;
    // Saving over a broken history logs the damage and begins a new list with this entry. Only
    // whole days are kept, so 10:30 and 23:59 are lost: day 739318 is 9 March 2025. The missing
    // completion time is stored as 0 and read back as midnight of the last day.
    history.Save(
        {CompetitionType::SpaceRace, DateTime(2025, 3, 3, 10, 30), DateTime(2025, 3, 9, 23, 59), {}, 2});
    EXPECT_TRUE(log.Has("the history of competitions is damaged"));
    const std::string text =
        R"({"_saves":[{"_startDay":739312,"_endDay":739318,"_completionTime":0,"_place":2,"_competitionType":1}]})";
    EXPECT_EQ(Stored().History.Value(), text);
    EXPECT_EQ(history.First()->CompletionTime(), DateTime(2025, 3, 9).Ticks());
    // An unknown type reads as PaperRace. The history needs no call to notice that the stored text
    // has changed.
    Stored().History.SetValue(Replace(text, R"(Type":1)", R"(Type":7)"));
    EXPECT_EQ(history.First()->Type(), CompetitionType::PaperRace);

    CompetitionCache cache(Stored().PointsCache);
    // The second entry for "a" replaces the points of the first but keeps its position at the
    // head.
    for (const auto& [id, points] : {std::pair("a", 1), {"b", 2}, {"a", 3}}) cache.SaveEntry(id, points, 4);
    cache.Save();
    EXPECT_EQ(Stored().PointsCache.Value(),
              R"({"_value":[{"_key":"a","_value":3,"_place":4},{"_key":"b","_value":2,"_place":4}]})");
    Stored().PointsCache.SetValue("{cut");
    // A failed load has to empty the cache too, or "a" would still have its 3 points.
    cache.Load();
    EXPECT_EQ(cache.GetPoints("a"), 0);
}

TEST_F(CompetitionSaves, CupsGoToTheCloudAsTheirPlaceAndDay) {
    const auto provider = services.Create<CompetitionTrophiesSnapshotProvider>();
    auto& history = Get<CompetitionsHistory>();
    // The places are recorded a week apart, hence 3 and 10 March. An entry holds the place, then
    // day, month and year, and those of PaperRace go under TrophiesRace.
    RecordPlaces(services, CompetitionType::PaperRace, {1, 5}, DateTime(2025, 3, 3));
    data::Snapshot save;
    provider->Write(save, nullptr);
    EXPECT_EQ(save.Data, data::Snapshot()
                             .WriteNested("Progression", "TrophiesRace",
                                          data::SnapshotList{"1_03_03_2025", "5_10_03_2025"})
                             .Data);

    // A save without trophies takes nothing away from the history.
    provider->Read(data::Snapshot(), nullptr);
    EXPECT_EQ(history.GetSaves().size(), 2U);
    EXPECT_FALSE(Stored().IsHowToPlayShown);

    // "abc" is left out, so one entry joins the two for PaperRace. Only two of the three count as
    // trophies, since a fifth place earns none.
    save.WriteNested("Progression", "TrophiesSpaceRace", data::SnapshotList{"abc", "3_04_03_2024"});
    provider->Read(save, nullptr);
    EXPECT_EQ(history.GetSaves().size(), 3U);
    EXPECT_EQ(history.First()->EndDate(), DateTime(2024, 3, 4));
    EXPECT_TRUE(Stored().IsHowToPlayShown);
    EXPECT_EQ(Get<SnapshotCompetitionTrophiesProvider>().GetTrophies(save).size(), 2U);

    // The place is a letter, the year is absent, or the day is the 32nd. The sound entry beside it
    // is already in the history and is not added again, so the size stays at 3.
    for (const char* damaged : {"x_03_03_2025", "1_03_03", "1_32_03_2025"}) {
        save.WriteNested("Progression", "TrophiesSpaceRace", data::SnapshotList{damaged, "3_04_03_2024"});
        const engine::LogCapture log;
        provider->Read(save, nullptr);
        EXPECT_TRUE(log.Has("an entry of TrophiesSpaceRace in the cloud save is left out")) << damaged;
        EXPECT_EQ(history.GetSaves().size(), 3U);
        EXPECT_EQ(Get<SnapshotCompetitionTrophiesProvider>().GetTrophies(save).size(), 2U);
    }
}

TEST_F(CompetitionSaves, TheYearRecapGetsTheCounts) {
    // A fourth place counts as completed and nothing else. The first places are 2 + 1 = 3, and the
    // races 4 + 2 = 6.
    RecordPlaces(services, CompetitionType::PaperRace, {1, 4, 2, 1}, DateTime(2025, 1, 4));
    RecordPlaces(services, CompetitionType::SpaceRace, {3, 1}, DateTime(2025, 1, 7));
    const auto provider = services.Create<CompetitionYearRecapSnapshotProvider>();
    data::Snapshot year;
    provider->Write(year, nullptr);
    EXPECT_EQ(*year.TryReadNested<std::int64_t>("Events", "PaperRace", "Completed"), 4);
    const CompetitionsYearRecapSnapshot recap = provider->Convert(year);
    EXPECT_EQ(std::tuple(recap.TotalFirstPlaces(), recap.TotalSecondPlaces(), recap.TotalThirdPlaces(),
                         recap.TotalCompleted()),
              std::tuple(3, 1, 1, 6));
    // A snapshot without counts converts to zeros instead of failing.
    EXPECT_EQ(provider->Convert(data::Snapshot()).GetFor(CompetitionType::SpaceRace).Completed, 0);
}

void FillCompetitions(app::Game& game) {
    std::vector<int> places;
    // The places go round from 1 to 5, so 260 weeks give 52 of each for either type.
    for (int week = 0; week < 260; ++week) places.push_back(week % 5 + 1);
    RecordPlaces(game.Services(), CompetitionType::PaperRace, places, DateTime(2020, 1, 4));
    RecordPlaces(game.Services(), CompetitionType::SpaceRace, places, DateTime(2020, 1, 7));
}

// The set sorts the cups, so the text does not depend on the order in which they are kept. Dates
// stop at the day, as the entries in the cloud have no time.
std::string DescribeCompetitions(app::Game& game) {
    std::set<std::string> cups;
    for (const CompetitionTrophyData& cup :
         game.Services().Resolve<CompetitionTrophyProvider>().GetTypedTrophies()) {
        cups.insert(fmt::format("{} {} {}", ToAnalyticsName(cup.Type), cup.Place,
                                cup.ClaimDate().ToText("yyyy-MM-dd")));
    }
    return fmt::format("{} completed: {}", game.Services().Resolve<ICompetitionStatistics>().CompletedCount(),
                       engine::Join({cups.begin(), cups.end()}, ", "));
}

// Nothing in here calls the two functions above; they are handed to the round trip through this
// object.
const social::RoundTripPart CompetitionsPart("competitions", FillCompetitions, DescribeCompetitions);

}  // namespace

}  // namespace events
