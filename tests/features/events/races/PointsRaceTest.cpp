/*
 * Checks the points race on its own, without a running game: racers, rules, roster, presence
 * clock, saved form and settings are built directly and compared with exact numbers or texts. Time
 * in a race is counted in seconds on the race's own clock, which keeps presence as positive
 * stretches and absence as negative ones. One saved race serves two tests: it must survive reading
 * and writing unchanged, and single edits to it must be refused. The settings are treated alike,
 * parsed once as they stand and then damaged in one place per case.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "features/events/races/StagedRaceEventRunner.h"
#include "features/events/races/StagedRaceEventSerializer.h"
#include "features/events/races/points/PointsRaceRoster.h"

namespace races {

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::ThrowsMessage;

const social::ProfileData Mira("Mira", "fox", "ember");
const engine::DateTime Nine(2025, 3, 17, 9);

// Points and timestamp are set directly instead of being earned, so a bot can stand at a chosen
// score and time without any source having run.
std::shared_ptr<BotPointRacer> BotWith(const char* id, int points, double timestamp) {
    const auto bot = std::make_shared<BotPointRacer>(id, Mira, "slow");
    bot->SetEarnedPoints(points);
    bot->SetTimestamp(timestamp);
    return bot;
}

// Only the first occurrence is replaced, so a case must name a piece whose first match is the
// place it means. A piece that is not in the text makes find return npos, and replace then throws
// std::out_of_range.
std::string Replaced(std::string text, std::string_view from, std::string_view to) {
    return text.replace(text.find(from), from.size(), to);
}

TEST(PointsRace, ThePlayersPointsStopAtTheTargetAndAtZeroButTheTotalGoesOn) {
    PointsRaceWithBots race({}, {BotWith("bot_1", 0, 0), std::make_shared<PlayerPointRacer>(Mira)});
    const auto add = [&](int points) {
        race.AddPlayerPoints(points);
        return std::vector{race.Player().EarnedPoints(), race.Player().TotalEarnedPoints()};
    };
    // No MaxPoints rule exists yet, so 5000 is not cut. Taking 5050 stops both counts at 0, and
    // the missing 50 are not owed later, as the sums below show.
    EXPECT_THAT(add(5000), ElementsAre(5000, 5000));
    EXPECT_THAT(add(-5050), ElementsAre(0, 0));
    // The rule joins a race that already runs. From zero, 900 and then 300 make a total of 1200,
    // while the earned points stop at 1000.
    race.Rules().AddRule(MaxPointsRule{1000});
    add(900);
    EXPECT_THAT(add(300), ElementsAre(1000, 1200));

    // Each of these must throw: a second rule of a type already present, a rule that was never
    // added, points with a time of -1, and a race without a player.
    EXPECT_ANY_THROW(race.Rules().AddRule(MaxPointsRule{5}));
    EXPECT_ANY_THROW(race.Rules().GetRule<BotsSettingsRule>());
    EXPECT_ANY_THROW(race.Player().AddPoints(1, -1, 0));
    EXPECT_ANY_THROW(PointsRaceWithBots({}, {BotWith("bot_1", 0, 0)}));
}

// Places go by points first and by the smaller timestamp next: 700 leads although it came last, at
// 90, and among the three with 500 the one at 12.5 comes before the two at 40. The player is ahead
// of a bot that equals him in both.
TEST(PointsRace, OfEqualRacersTheEarlierLeads) {
    const auto player = std::make_shared<PlayerPointRacer>(Mira);
    player->AddPoints(500, 40);
    const Racers racers{player, BotWith("twin", 500, 40), BotWith("early", 500, 12.5),
                        BotWith("best", 700, 90)};
    EXPECT_EQ(engine::JsonSerializer().Serialize(PointsRaceRoster(racers)),
              R"({"Roster":[{"ID":"best","Place":1,"Points":700},{"ID":"early","Place":2,"Points":500},)"
              R"({"ID":"player","Place":3,"Points":500},{"ID":"twin","Place":4,"Points":500}]})");
    // The roster made for one racer keeps his place in the whole field, 3, instead of counting
    // again from 1.
    EXPECT_EQ(PointsRaceRoster(racers, *player).Roster.at(0).Place, 3);
}

TEST(PointsRace, TheClockKeepsPresenceAndAbsenceApart) {
    PointsRacePresenceClock clock;
    clock.GoOnline(Nine);
    clock.Update(Nine.AddSeconds(4));
    clock.GoOffline(Nine.AddSeconds(10));
    clock.GoOnline(Nine.AddSeconds(110));
    // The system time jumps back by 300 days. The jump adds nothing to the segments, and counting
    // goes on from the new time, so only the 5 seconds after it are added.
    clock.Update(Nine.AddDays(-300));
    clock.Update(Nine.AddDays(-300).AddSeconds(5));
    EXPECT_THAT(clock.Segments(), ElementsAre(10, -100, 5));
    // Virtual time is what a bot lives through when absence passes at the given rate: 10 + 100 *
    // 0.1 + 5 = 25.
    EXPECT_DOUBLE_EQ(clock.NeutralToVirtual(0.1), 25);
    // The way back: 10 of the 12 seconds are used up online, and the other 2 take 20 seconds at a
    // tenth, which gives 30. At rate 0 the whole absence passes without effect, so the result is
    // 10 + 100 + 2 = 112.
    EXPECT_DOUBLE_EQ(clock.VirtualToNeutral(12, 0.1), 30);
    EXPECT_DOUBLE_EQ(clock.VirtualToNeutral(12, 0), 112);
    // Only 25 virtual seconds exist, so a request for 99 ends at the end of the clock, 10 + 100 +
    // 5 = 115.
    EXPECT_DOUBLE_EQ(clock.VirtualToNeutral(99, 0.1), 115);

    // A clock restored with its last update starts offline, so the minute until the next update
    // counts as absence.
    PointsRacePresenceClock stored({}, Nine);
    stored.Update(Nine.AddSeconds(60));
    EXPECT_THAT(stored.Segments(), ElementsAre(-60));
}

TEST(PointsRace, TheClockStillCountsSingleFramesAfterDays) {
    // Near 400,000 neighbouring float values lie 0.03125 apart, so a sum kept in float would lose
    // every step of 0.01. The thousand frames must add up to 10 seconds.
    PointsRacePresenceClock clock({400'000}, Nine);
    clock.GoOnline(Nine);
    for (int frame = 1; frame <= 1000; ++frame) clock.Update(Nine.AddSeconds(frame * 0.01));
    EXPECT_NEAR(clock.Timestamp(), 400'010, 0.001);
}

TEST(PointsRace, TheTrophyGrowsWithTheStages) {
    using enum RaceTrophyType;
    // Stage -1 means that none was won. The first stage gives bronze even when it is the only one,
    // and otherwise the last stage gives gold, so the second is silver of three but gold of two.
    for (const auto& [stage, count, trophy] : {std::tuple(-1, 3, None),
                                               {0, 3, Bronze},
                                               {1, 3, Silver},
                                               {2, 3, Gold},
                                               {0, 1, Bronze},
                                               {1, 2, Gold}}) {
        EXPECT_EQ(StagedRaceEventRunner::GetTrophy(stage, count), trophy) << stage << " of " << count;
    }
}

// The order of the keys and the form of the numbers matter, because the text is compared letter
// for letter. The player's entry holds no profile.
const std::string SavedClimb =
    R"({"StagesCount":3,"CurrentStageIndex":1,"TotalEarnedPoints":250,"TargetPoints":300,"CurrentStage":{"$Type":"BotsRace",)"
    R"("Rules":{"Rewards":{"SourceType":3,"SourceName":"climb_race","Rewards":{"1":{"hint":2,"booster_points":30},)"
    R"("2-3":{"bonus_live":1},"4-10":{}}},"Rules":{"MaxPoints":{"MaxPoints":300},"Bots":{"LevelDuration":{"Easy":300,)"
    R"("Master":750},"BotsSettings":{"slow":{"DifficultyOffsetChance":{"x":0.0,"y":0.25},)"
    R"("LevelDurationMultiplier":{"x":1.2,"y":1.3},"OfflineMultiplier":0.1,"LoseChance":0.15,"LosePenalty":0.3}},)"
    R"("LevelCooldown":{"x":60.0,"y":180.0}}}},"Racers":[{"$Type":"Player","Timestamp":12.5,"EarnedPoints":100,)"
    R"("TotalEarnedPoints":110},{"$Type":"Bot","ID":"bot_1","Type":"slow","Profile":{"Name":"Jonas","AvatarID":"owl",)"
    R"("SkinID":"dusk"},"Timestamp":40.0,"EarnedPoints":50,"NextDifficulty":1,"NextIncome":515.0}],)"
    R"("Clock":{"_segments":[10.0,-100.0,5.0],"LastUpdate":"2025-03-17T09:00:00"},"IsCompleted":true},)"
    R"("StartTime":"2025-03-17T00:00:00","EndTime":"2025-03-19T00:00:00","Name":"climb_race","State":2,"IsDirty":false})";

TEST(PointsRace, AStoredRaceIsReadAndWrittenLetterForLetter) {
    StagedRaceEventSerializer<ClimbRace> serializer(Mira);
    const auto race = std::dynamic_pointer_cast<ClimbRace>(serializer.Deserialize(SavedClimb));
    EXPECT_EQ(serializer.Serialize(*race), SavedClimb);
    // The profile comes from the serializer, which was given Mira, and not from the save.
    EXPECT_EQ(race->CurrentStage->Player().Profile().Name(), "Mira");
    const auto& clock = dynamic_cast<PointsRacePresenceClock&>(race->CurrentStage->Clock());
    // A race that was read starts offline. The segments 10, -100 and 5 give 15 seconds online and
    // 100 offline.
    EXPECT_FALSE(clock.IsOnline());
    EXPECT_EQ(clock.OnlineSeconds(), 15);
    EXPECT_EQ(clock.OfflineSeconds(), 100);

    const std::string comingRace = serializer.Serialize(ClimbRace(Nine, Nine));
    EXPECT_EQ(serializer.Serialize(*serializer.Deserialize(comingRace)), comingRace);
}

TEST(PointsRace, ADamagedRaceIsRefused) {
    StagedRaceEventSerializer<ClimbRace> serializer(Mira);
    // Each case holds the piece to replace, its replacement and a part of the expected message.
    // Two segments of 1e308 are finite one by one, but their lengths add up to more than a double
    // can hold.
    const char* const cases[][3] = {
        {"BotsRace", "Relay", "Unknown $Type for IPointsRace: Relay"},
        {R"("Bot")", R"("Ghost")", "Unknown or missing '$Type' ('Ghost')"},
        {R"({"$Type":"Bot",)", R"({"ID":"x","$Type":"Bot",)", "must begin"},
        {R"("Racers":[)", R"("Racers":[null,)", "Expected StartObject"},
        {R"("$Type":"Player")", R"("$Type":"Bot")", "No player racer provided"},
        {R"("Clock":)", R"("Clock":null,"Old":)", ""},
        {R"("Clock":)", R"("Old":)", "no clock"},
        {R"("NextDifficulty":1)", R"("NextDifficulty":5)", ""},
        {"515.0", R"("NaN")", ""},
        {"515.0", "-1e30", "before the race"},
        {"10.0,-100.0", "1e308,-1e308", "not finite"},
        {R"("LoseChance":0.15)", R"("LoseChance":1e300)", ""},
        {R"({"MaxPoints":300})", R"({"MaxPoints":-1})", "negative"},
        {":110", ":9223372036854775807", "points"},
        {R"("CurrentStageIndex":1)", R"("CurrentStageIndex":2147483647)", "stage"},
        {R"("2-3")", R"("3")", "not equal"},
    };
    for (const auto& [from, to, message] : cases) {
        // Made outside the lambda, so that a piece missing from the saved text fails the test
        // instead of counting as a refusal.
        const std::string text = Replaced(SavedClimb, from, to);
        EXPECT_THAT([&] { serializer.Deserialize(text); }, ThrowsMessage<std::exception>(HasSubstr(message)))
            << to;
    }
}

TEST(PointsRace, SettingsOutOfBoundsAreRefused) {
    const std::string race = R"({"enabled": true, "duration_hours": 48, "start_week_day": [1, 7], "stages": [
        {"levels": 4, "bots": {"total": 5, "distribution": {"b": 3, "a": 2}}, "rewards": {"1": {"hint": 1}}},
        {"levels": 9, "rewards": {"1-2": {"hint": 1}}}]})";
    DiveRaceSettings dive;
    dive.Parse(race);
    EXPECT_THAT(dive.StartingDays, ElementsAre(engine::DayOfWeek::Monday, engine::DayOfWeek::Sunday));
    // Stage numbers outside the list are moved to its nearest end: -1 gives the first stage and 5
    // the last. The bots keep the order of the text, so b comes before a.
    EXPECT_EQ(dive.GetStage(-1).Bots.begin()->first, "b");
    EXPECT_EQ(dive.GetStage(5).TargetLevels, 9);
    EXPECT_EQ(dive.GetStage(0).Rewards.SourceName, "dive_race");

    const std::string bots = R"({"cooldown_after_level_seconds": {"min": 10, "max": 20},
        "average_completion_time_seconds": {"easy": 1, "medium": 2, "hard": 3, "expert": 4, "master": 5},
        "bot_profiles": {"a": {"difficulty_weights": {"lower": 0.4, "higher": 0.5}, "lose_chance": 1,
                               "time_multiplier_range": {"min": 2, "max": 1}}}})";
    BotsSettings types;
    types.Parse(bots);
    EXPECT_EQ(types.ToRule().GetLevelDuration(model::ComplexityType::Expert), 4);
    EXPECT_EQ(types.GetBotSettings("a").LoseChance, 1);
    // A type without a profile gets the default settings instead of an error.
    EXPECT_EQ(types.GetBotSettings("misspelt").LoseChance, 0.15F);

    // The numbers sit just past a bound: a total of 4 against 3 + 2 bots, a longest cooldown of 9
    // under a shortest of 10, and weights of 0.6 + 0.5, which exceed 1.
    const char* const cases[][3] = {
        {": 48", ": 0", "duration_hours"},
        {"[1, 7]", "[0]", "start_week_day"},
        {"stages", "steps", "No stages provided"},
        {R"("levels": 4)", R"("levels": 0)", "levels"},
        {R"("total": 5)", R"("total": 4)", "Bots distribution doesn't match total bots count"},
        {R"("a": 2)", R"("a": 0)", "Invalid bots count for a"},
        {R"({"1": {"hint": 1}})", "{}", "No rewards provided"},
        {"master", "mister", "master"},
        {R"("min": 10)", R"("min": -1)", "minCooldown"},
        {R"("max": 20)", R"("max": 9)", "maxCooldown"},
        {"0.4", "0.6", "difficulty_weights is greater"},
        {R"("lose_chance": 1)", R"("lose_chance": 1.1)", "lose_chance"},
        {R"("min": 2)", R"("min": -2)", "time_multiplier_range.min"},
    };
    for (const auto& [from, to, message] : cases) {
        // The case goes to whichever text contains its piece, the race being asked first, and is
        // parsed into fresh settings so that nothing stays from the case before.
        const auto parse = [&] {
            race.contains(from) ? DiveRaceSettings().Parse(Replaced(race, from, to))
                                : BotsSettings().Parse(Replaced(bots, from, to));
        };
        EXPECT_THAT(parse, ThrowsMessage<std::exception>(HasSubstr(message))) << to;
    }
}

}  // namespace

}  // namespace races
