/*
 * Drives the profile dialog through the robot as a player would, typing names and tapping faces
 * and skins, then compares what the field shows with what IProfile holds. The fixture plays up to
 * the first level, starts logging reports and opens the dialog, so a test begins with it on the
 * screen.
 */
#include <gmock/gmock.h>

#include "robot/walks/Steps.h"
#include "services/analytics/LoggedReports.h"
#include "social/profile/IProfile.h"

namespace social {
namespace {

struct ProfileEditing : testing::Test {
    ProfileEditing() {
        robot::LevelPlayer(robot).BeginFirstLevel();
        analytics::LogReports(robot);
        Open();
    }
    void Open() {
        robot.Ask(robot::OpenDialog<"ProfileDialog">);
        robot.Wait(0.5);
    }
    // Empties the field from its end with as many backspaces as a name can have letters. Typing
    // goes byte by byte, so the name must be ASCII.
    void Retype(const std::string& name) {
        robot.Do("tap profile_dialog/name; key end");
        for (int i = 0; i < IProfile::MaxNameLength; ++i) robot.Key("backspace");
        for (const char letter : name) robot.Type(std::string(1, letter));
    }
    std::string Typed() { return robot.Text("profile_dialog/name/text"); }
    std::string Stored() {
        return robot.Ask([](app::Game& game) {
            const auto& profile = game.Services().Resolve<IProfile>();
            return profile.Name() + "," + profile.AvatarID() + "," + profile.SkinID();
        });
    }

    robot::Robot robot;
};

TEST_F(ProfileEditing, NameFaceAndSkinAreStoredOnlyBySave) {
    const std::string first = Stored();
    EXPECT_THAT(first, testing::MatchesRegex("Player_....,fox,[a-z]+"));
    EXPECT_TRUE(robot.Shows("fox/outline"));
    Retype("Mira");
    robot.Do("tap owl; tap profile_dialog/close; gone profile_dialog");
    EXPECT_EQ(Stored(), first);

    Open();
    Retype("  Mira  K ");
    // Leading and doubled blanks vanish while typing, but the last one stays, since another word
    // may follow; saving drops it.
    EXPECT_EQ(Typed(), "Mira K ");
    robot.Do("tap owl; tap moss");
    EXPECT_FALSE(robot.Shows("fox/outline"));
    robot.Do("tap save; gone profile_dialog; kill; wait 4");
    EXPECT_EQ(Stored(), "Mira K,owl,moss");
    Open();
    EXPECT_TRUE(robot.Shows("owl/outline") && robot.Shows("moss/outline"));
}

TEST_F(ProfileEditing, ABadNameIsExplainedAndCannotBeSaved) {
    const std::string first = Stored();
    Retype("A!!");
    robot.Wait(0.3);
    EXPECT_EQ(Typed(), "A");
    EXPECT_TRUE(robot.Shows("Only letters and digits, please"));
    robot.Do("key enter; until 'At least 3 letters, please'; gone name_error/bubble 3");

    Retype("b_i_t_c_h");
    robot.Do("tap save; until 'Please choose a kinder name'; wait 1");
    EXPECT_TRUE(robot.Shows("profile_dialog"));
    EXPECT_EQ(Stored(), first);
    // The two exclamation marks of "A!!" lead to a single incorrect_symbol report.
    EXPECT_THAT(analytics::LoggedReports(robot, "message_panel"),
                testing::ElementsAre(testing::HasSubstr("incorrect_symbol"), testing::HasSubstr("min_length"),
                                     testing::HasSubstr("incorrect_name")));
}

TEST_F(ProfileEditing, ANameEndsAtSixteenLettersOrAtTheEndOfTheField) {
    Retype("abcdefghijklmnopqr");
    EXPECT_EQ(Typed(), "abcdefghijklmnop");
    Retype("");
    // A wide letter.
    for (int i = 0; i < 16; ++i) robot.Type("Œ");
    const std::string wide = Typed();
    // Sixteen were typed, yet fewer fit, so here the width of the field sets the end and not the
    // letter count.
    EXPECT_LT(engine::Utf16Length(wide), 16);
    robot.Key("backspace");
    EXPECT_EQ(Typed() + "Œ", wide);
}

}  // namespace
}  // namespace social
