/*
 * Damages what a saved player has on disk and in his cloud save, and checks that the game starts,
 * keeps what can be kept and logs the rest. Damage holds a folder with such a player: Undo
 * restores it, Spoil harms whole files and Store replaces single preferences, after which a robot
 * starts on the folder. DamageSweep does the same for single fields and returns its findings as
 * text, where an empty text means that nothing was lost. The log is checked too, since a start
 * that never met the damage would also lose nothing.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "app/Game.h"
#include "engine/base/EnumExtensions.h"
#include "engine/data/Files.h"
#include "engine/data/preferences/Preferences.h"
#include "robot/Survivor.h"
#include "robot/damage/Damage.h"
#include "robot/damage/DamageSweep.h"

// `tools/knocks damage` is the long form of these tests.
namespace robot {
namespace {

using namespace engine;
using testing::HasSubstr;

TEST(DamagedFiles, CostNoProgressWhileThePreferencesOrTheirCopyAreLeft) {
    Damage folder(1);
    const auto check = [&](FileDamage damage, const std::string& spared, const char* logged) {
        SCOPED_TRACE(EnumExtensions<FileDamage>::ToString(damage) + ", all but " + spared);
        // Each case starts from the whole folder again, or the damage of the case before would
        // still be in it.
        folder.Undo();
        for (const std::string& file : folder.Files()) {
            // Spoils all files but one side of the preferences. With "prefs.db.copy" spared,
            // prefs.db is spoiled and its copy stays; with "prefs.db" spared, it is the other way
            // round. Files that do not start with prefs.db are spoiled in both cases.
            if (!file.starts_with("prefs.db") || file.ends_with(".copy") != spared.ends_with(".copy"))
                folder.Spoil(file, damage);
        }
        Robot robot(folder.Options());
        // The damage causes complaints that differ from case to case, and a complaint that is not
        // announced would fail the test.
        robot.AllowAllComplaints();
        Survivor survivor(robot);
        survivor.Arrive();
        EXPECT_EQ(survivor.Progress(), folder.Progress());
        EXPECT_THAT(survivor.Log(), HasSubstr(logged));
    };
    for (const FileDamage damage : {FileDamage::Cut, FileDamage::Emptied, FileDamage::Noise})
        check(damage, "prefs.db.copy", "goes on with its copy");
    check(FileDamage::Noise, "prefs.db", "prefs.db.copy is damaged");

    // With nothing left the player begins anew.
    folder.Undo();
    for (const std::string& file : folder.Files()) folder.Spoil(file, FileDamage::Noise);
    Robot robot(folder.Options());
    robot.AllowAllComplaints();
    robot.Until("terms/agree");
    Survivor(robot).Arrive();
    EXPECT_THAT(Survivor(robot).Log(), HasSubstr("prefs.db is damaged"));
}

TEST(DamagedDownloads, AreDroppedAndThePlayerPlaysOn) {
    Damage folder(1);
    folder.Undo();
    const std::string path = folder.Options().folder + "/data/Levels/Easy/7/1.json";
    WriteFile(path, R"({"problem":"1000","solution":"1222"})");
    WriteFile(path + ".12-1.unfinished", "what a kill has left");
    folder.Store({"rc_helper_key_value_lives_settings"}, "noise");
    // The text breaks off inside a string, as a write that was cut short would leave it, so it
    // cannot be parsed.
    folder.Store({"level_state_db"}, R"({"$Version":1,"level":{"problem":"10)");

    Robot robot(folder.Options());
    robot.ExpectComplaint("1.json is damaged");
    robot.ExpectComplaint("lives_settings");
    robot.ExpectComplaint("the saved level cannot be read");
    Survivor survivor(robot);
    survivor.Arrive();
    // The saved level could not be read, so there is nothing to continue and the player gets a new
    // board.
    EXPECT_FALSE(robot.Shows("main_screen/continue"));
    survivor.ComeToBoard();
    // The state of the new level shows which settings were in force: five lives can only be there
    // if the noise stored above was replaced by a proper document.
    EXPECT_THAT(robot.Ask([](app::Game& game) {
        return game.Services().Resolve<Preferences>().GetString("level_state_db");
    }),
                HasSubstr(R"("max_lives":5)"))
        << "the document was fetched again";
    EXPECT_FALSE(FileExists(path));
    EXPECT_FALSE(FileExists(path + ".12-1.unfinished"));
}

TEST(OddStoredValues, KeepNobodyFromPlaying) {
    Damage folder(1);
    for (std::size_t i = 0; const PreferenceValue& value : OddValues()) {
        SCOPED_TRACE(i++);
        folder.Undo();
        // One odd value goes under all keys at once, so a single start meets it wherever a
        // preference is read. The index in the trace tells which value it was.
        folder.Store(folder.Keys(), value);
        Robot robot(folder.Options());
        robot.AllowAllComplaints();
        Survivor survivor(robot);
        survivor.Arrive();
        survivor.Win();
        EXPECT_THAT(survivor.Log(), HasSubstr("the stored \"points_st_db\""));
    }
}

TEST(OddFields, OfStoredValuesCostNothingElse) {
    // Each entry names a stored key, a path inside its document and the oddity to put there. All
    // of them are applied to one player, so a fault in one feature must not take another down with
    // it.
    DamageSweep sweep(DamageSweep::Part::Values);
    EXPECT_EQ(sweep.Try({{"level_state_db", "/max_lives", Oddity::LastDay},
                         {"event_machine_state", "/Events/climb_race/Data/StartTime", Oddity::Noise},
                         {"postcards_history", "/_saves/*/_startDay", Oddity::LargestLong},
                         {"battle_perfect_wins_count", "", Oddity::LargestLong},
                         {"climb_race_golden_trophies_count", "", Oddity::LargestInt},
                         {"last_rate_us_show_level_db", "", Oddity::LargestLong},
                         {"year_recap_data", "", Oddity::Cut},
                         {"count_sessions_db", "", Oddity::OtherKind}}),
              "");
    for (const char* logged :
         {"\"climb_race\" is dropped", "postcards", "is no count", "recap", "count_sessions_db"})
        EXPECT_THAT(sweep.Log(), HasSubstr(logged));
}

TEST(OddSections, OfTheCloudSaveCostNothingElse) {
    const std::string document = SavedPlayer::Get().Document();
    DamageSweep sweep(DamageSweep::Part::Cloud);
    EXPECT_EQ(sweep.Try({{document, "/Data/map/Statistics/map/Daily/map/BestTime", Oddity::Negative},
                         {document, "/Data/map/Achievements/map/State", Oddity::Cut},
                         {document, "/Data/map/Progression/map/TrophiesRace/*", Oddity::Noise},
                         {document, "/Data/map/Profile/map/Name", Oddity::Noise}}),
              "");
    EXPECT_THAT(sweep.Log(),
                HasSubstr("impossible BestTime (a damaged section of the cloud save is left out)"));
}

TEST(DamageSweep, RefusesANameThatNoFieldHas) {
    // Without the exception, a mistyped name would select no field, and a run that tried nothing
    // would look like a success.
    EXPECT_THROW(DamageSweep(DamageSweep::Part::Settings).Run("no such field"), std::invalid_argument);
}

}  // namespace
}  // namespace robot
