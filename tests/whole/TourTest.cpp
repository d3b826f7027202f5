#include <gtest/gtest.h>
#include <pugixml.hpp>

#include "robot/LevelPlayer.h"
#include "robot/Tour.h"

namespace robot {
namespace {

std::vector<std::string> Listed(const char* file, const char* attributes) {
    pugi::xml_document settings;
    settings.load_file(file);
    std::vector<std::string> values;
    for (const pugi::xpath_node& found : settings.select_nodes(attributes)) {
        values.emplace_back(found.attribute().value());
    }
    if (values.empty()) throw std::runtime_error(std::string(file) + " lists nothing");
    return values;
}

TEST(Proofreading, FindsATextThatHasNoRoom) {
    Robot robot;
    LevelPlayer(robot).BeginFirstLevel();
    EXPECT_EQ(robot.Do("proofread"), "");
    const std::string flaws = robot.Do("retext undo/tool_label consent.tracking; proofread");
    EXPECT_TRUE(flaws.starts_with("tool_label 'Your phone")) << flaws;
}

class EveryLanguage : public testing::TestWithParam<std::string> {};

TEST_P(EveryLanguage, FitsEveryScreenAndDialog) {
    Tour tour({.language = GetParam()});
    const std::string flaws = tour.Walk();
    EXPECT_TRUE(flaws.empty()) << flaws << "look at it: robot --language " << GetParam() << " 'tour FOLDER'";
    for (const std::string& name : Listed("assets/settings/Activities.xml", "//entry/@_key")) {
        EXPECT_TRUE(tour.Visited().contains(name)) << name << " needs a stop in tests/robot/Walks.cpp";
    }
}

INSTANTIATE_TEST_SUITE_P(Tour, EveryLanguage,
                         testing::ValuesIn(Listed("assets/settings/LanguageSettings.xml", "//item/@lang")),
                         [](const auto& test) { return test.param; });

TEST(Tour, CanBeWalkedInATallAndInAWideWindow) {
    EXPECT_EQ(Tour({.width = 640, .height = 1387, .hasNotch = true, .theme = "dark"}).Walk(), "");
    EXPECT_EQ(Tour({.width = 1280, .height = 800, .language = "German", .theme = "sepia"}).Walk(), "");
}

}  // namespace
}  // namespace robot
