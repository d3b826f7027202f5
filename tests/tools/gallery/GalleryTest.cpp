#include <gtest/gtest.h>

#include "robot/Robot.h"

namespace ui {
namespace {

using robot::Robot;

robot::SessionOptions InGallery() {
    robot::SessionOptions options;
    options.gameOptions = {"--gallery"};
    return options;
}

TEST(Gallery, EveryPageOpensInEveryTheme) {
    Robot robot(InGallery());
    for (const char* theme : {"light", "dark", "sepia"}) {
        robot.Tap(std::string("Theme: ") + theme);
        for (const char* page :
             {"Parts", "Common templates", "Scripts", "Effects", "Long list", "Bubble", "Ranks", "Pages",
              "Light and shapes", "Levels", "Events", "Prizes", "Game", "Result"}) {
            robot.Tap(page);
            robot.Wait(0.2);
            robot.Shoot();
            robot.Key("escape");
        }
    }
}

TEST(Gallery, FieldsTakeWhatThePlayerTypesAndChooses) {
    Robot robot(InGallery());
    robot.Tap("Common templates");
    robot.Do("scroll kit_view -12");
    robot.Tap("field");
    robot.Type("Mira");
    robot.Key("enter");
    robot.Type("x");
    EXPECT_EQ(robot.Text("field"), "Mira");
    robot.Tap("choice");
    robot.Tap("Hard");
    EXPECT_EQ(robot.Text("choice"), "Hard");
    robot.Tap("choice");
    robot.Do("scroll panel -5; tap Samurai");
    EXPECT_EQ(robot.Text("choice"), "Samurai");
    robot.Do("scroll kit_view 100; tap action; scroll kit_view -12");
    EXPECT_EQ(robot.Text("field"), "Mira") << "another theme changes colours only";
}

TEST(Gallery, ALongListGlidesAndComesToRest) {
    Robot robot(InGallery());
    robot.Tap("Long list");
    EXPECT_TRUE(robot.Shows("Row 4"));
    robot.Do("drag 320,900 320,300 0.1; wait 4");
    EXPECT_FALSE(robot.Shows("Row 4"));
    const std::string atRest = robot.Do("texts");
    robot.Wait(1);
    EXPECT_EQ(robot.Do("texts"), atRest);
    robot.Do("scroll long_list_view 1000");
    EXPECT_TRUE(robot.Shows("Row 4"));
    robot.Tap("back");
    EXPECT_TRUE(robot.Shows("Effects"));
}

TEST(Gallery, EventsStandInTheirOrderAndSnapToTheEnds) {
    Robot robot(InGallery());
    robot.Tap("Events");
    robot.Wait(0.2);
    EXPECT_EQ(robot.Text("events_row"), "Finished See result Paper race 2 d 04:18")
        << "the oldest comes first";
    robot.Tap("race");
    EXPECT_EQ(robot.Text("pressed"), "race");
    robot.Do("drag 300,680 100,680 0.1; wait 0.5");
    EXPECT_EQ(robot.Text("pressed"), "race") << "who drags does not press";

    robot.Do("tap More; tap More; wait 0.2");
    const std::string atLeftEnd = robot.Do("tree events_row");
    robot.Do("tap race; wait 0.5");
    const std::string atRightEnd = robot.Do("tree events_row");
    EXPECT_NE(atRightEnd, atLeftEnd) << "a button that is cut off comes into view";
    robot.Tap("postcards");
    EXPECT_EQ(robot.Text("pressed"), "postcards");
    robot.Do("drag 200,680 420,680 0.1; wait 0.5");
    EXPECT_EQ(robot.Do("tree events_row"), atLeftEnd);
    robot.Do("tap Fewer; tap Fewer; tap Fewer; wait 0.2");
    EXPECT_EQ(robot.Text("events_row"), "Paper race 2 d 04:18");
}

}  // namespace
}  // namespace ui
