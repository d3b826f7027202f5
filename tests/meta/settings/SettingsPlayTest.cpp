/*
 * Plays the whole game through a robot that taps, waits and reads the screen, to check that
 * settings act during a level and outlast a kill. What the screen does not tell, such as the
 * clipboard or a font size, is asked of the running game by functions passed to Ask. Each test is
 * one long session, so a step relies on the screen and the settings left by the steps before it.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "app/Game.h"
#include "engine/audio/AudioMixer.h"
#include "engine/container/Container.h"
#include "engine/scene/Node.h"
#include "engine/ui/Label.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"
#include "sdk/simulation/Simulation.h"

namespace meta {
namespace {

using testing::HasSubstr;

// Gives the arguments of the latest call as JSON text, so something must have been copied before.
std::string Clipboard(app::Game& game) {
    return game.Services().Resolve<sdk::Simulation>().CallsOf("system.setClipboard").back().ToText();
}

// Only active nodes count, so a hidden panel is passed over. It throws when no key is visible,
// because an empty text would not convert to a number later.
std::string SizeOfDigitOnKey(app::Game&) {
    for (engine::Node* root : engine::World::Current().Roots()) {
        if (const engine::Node* digit = root->FindNode("number_panel/digit", engine::Node::Among::Active)) {
            return std::to_string(digit->Find<engine::Label>()->FontSize());
        }
    }
    throw std::runtime_error("there is no key");
}

// Judges the theme by the background colour in a corner of the screen.
bool IsDark(robot::Robot& robot) {
    // Reads the first channel of the pixel at 2, 2. Values run from 0 to 255, so below 128 is the
    // darker half.
    return *robot.Shoot().At(2, 2) < 128;
}

TEST(Settings, ActAtOnceInTheMiddleOfALevelAndAreKept) {
    robot::Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    EXPECT_TRUE(robot.Shows("number_panel/fast_input"));
    robot.Tap("navigation/settings");
    robot.Until("settings_screen");
    // Fast input was on until now, and this tap is why its button is gone once the level is back.
    robot.Tap("settings_screen/fast_input");
    robot.Tap("language");
    robot.Tap("Deutsch");
    // From here on the robot finds the German texts only if the change reached the other screens
    // as well.
    robot.Until("Einstellungen");
    EXPECT_EQ(robot.Text("language/value"), "Deutsch");
    robot.Tap("feedback");
    EXPECT_THAT(robot.Ask(robot::LastOpenedAddress), HasSubstr("?subject=Sudoku%20Support&body=%0A"));
    // The address is encoded: %3A%20 is a colon with a space and %0A a line break. The language is
    // named in English although the game now speaks German.
    EXPECT_THAT(robot.Ask(robot::LastOpenedAddress), HasSubstr("App_Language%3A%20German%0A"));
    robot.Tap("OK");
    robot.Tap("header/back");
    robot.Until("Notizen");
    EXPECT_FALSE(robot.Shows("number_panel/fast_input"));

    EXPECT_FALSE(IsDark(robot));
    const std::string digitSize = robot.Ask(SizeOfDigitOnKey);
    robot.Tap("theme");
    robot.Tap("settings_dialog/dark");
    EXPECT_TRUE(IsDark(robot));
    robot.Tap("settings_dialog/large");
    const std::string largeSize = robot.Ask(SizeOfDigitOnKey);
    // Compared as numbers, since as texts "100" would come before "90".
    EXPECT_GT(std::stof(largeSize), std::stof(digitSize));
    const int time = robot::LevelPlayer(robot).Time();
    robot.Wait(2);
    EXPECT_GT(robot::LevelPlayer(robot).Time(), time) << "the board can be seen, so its clock runs";
    robot.Tap("320,900");
    robot.Wait(0.5);
    EXPECT_FALSE(robot.Shows("settings_dialog")) << "a touch beside it closes it";

    // The game is killed in the middle of the level, so the settings must have been stored when
    // they were changed.
    robot.Kill();
    robot.Until("Fortsetzen");
    robot.Tap("Fortsetzen");
    robot::LevelPlayer(robot).WaitForInput();
    EXPECT_FALSE(robot.Shows("number_panel/fast_input"));
    EXPECT_TRUE(IsDark(robot));
    EXPECT_EQ(robot.Ask(SizeOfDigitOnKey), largeSize);
}

// Returns what the player notices of an entry.
std::string EnterAndNotice(robot::Robot& robot) {
    // Remembers the length of the log, so that only lines added by this entry are searched for a
    // vibration.
    const std::size_t known = robot.Do("log").size();
    robot::LevelPlayer(robot).EnterRight();
    robot.Wait(0.5);
    std::string noticed = robot.Ask([](app::Game&) -> std::string {
        // A volume of 0 means that sound is on here, not that it is silent.
        return engine::AudioMixer::Current().GetFloat("EffectsVolume") == 0 ? "sound " : "";
    });
    if (robot.Do("log").substr(known).contains("[Taptic]")) noticed += "vibration ";
    if (robot.Shows("number_panel/count")) noticed += "counts ";
    return noticed;
}

TEST(Settings, EachSwitchTakesAwayWhatItNames) {
    robot::Robot robot;
    robot::LevelPlayer player(robot);
    player.BeginFirstLevel();
    EXPECT_EQ(EnterAndNotice(robot), "sound vibration counts ");
    // A switch is not turned back on, so what is left shrinks with each round until nothing
    // remains.
    for (const auto& [name, left] :
         {std::pair("sound", "vibration counts "), {"vibration", "counts "}, {"visible_numbers", ""}}) {
        robot.Tap("navigation/settings");
        robot.Tap(std::string("settings_screen/") + name);
        robot.Do("key escape; gone settings_screen");
        player.WaitForInput();
        EXPECT_EQ(EnterAndNotice(robot), left);
    }
    robot.Do("kill; tap continue");
    player.WaitForInput();
    EXPECT_EQ(EnterAndNotice(robot), "");
}

TEST(Settings, EveryLanguageIsWithinReachAndTheIdCanBeCopied) {
    robot::Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    robot.Do("restart; open SettingsScreenView; gone main_screen");

    // Dragging up by 600 brings the lower part of the screen, with the id, into view.
    robot.Do("drag 320,900 320,300; wait 1");
    const std::string id = robot.Text("player_id");
    robot.Do("tap player_id; wait 0.5");
    EXPECT_TRUE(robot.Shows("Copied"));
    // Stops the test here, because substr(4) below relies on this prefix.
    ASSERT_TRUE(id.starts_with("ID: "));
    EXPECT_EQ(robot.Ask(Clipboard), R"({"text":")" + id.substr(4) + R"("})");
    // Together with the 0.5 above this makes 1.8 seconds, by which time the message must have
    // given way to the id.
    robot.Wait(1.3);
    EXPECT_FALSE(robot.Shows("Copied"));
    EXPECT_TRUE(robot.Shows("id_text"));

    robot.Do("tap language; tap languages_dialog/language#1; wait 0.5");
    EXPECT_TRUE(robot.Shows("languages_dialog")) << "that one is set already";
    // Counts down so that the language already set, at place 1, comes last. Tapping it first would
    // not close the dialog, and ending with it lets the last line wait for an English text.
    for (int place = 11; place > 0; --place) {
        const std::string entry = "languages_dialog/language#" + std::to_string(place);
        const std::string name = robot.Text(entry);
        robot.Tap(entry);
        robot.Do("gone languages_dialog");
        EXPECT_EQ(robot.Text("language/value"), name);
        robot.Do("tap language; wait 0.3");
        EXPECT_THAT(robot.Do("tree " + entry), HasSubstr("language_check"));
    }
    robot.Do("key escape; gone languages_dialog; wait 0.2; key escape; until 'New game'");
}

}  // namespace
}  // namespace meta
