/*
 * Sends a robot on walks through the game, once for each listed language and in a tall and a wide
 * window, and expects no flaws in what it sees. AllOutings combines the walks with the languages
 * of the settings file, and gtest makes a Fits test of each outing. Two more tests check that
 * proofreading notices a flaw and that the walks together reach all listed activities. The
 * settings have relative paths, so the tests must run in the folder that holds assets.
 */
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
    // A file that is missing or cannot be parsed ends up here as an empty list. Without the throw,
    // a test that loops over the list would check nothing and pass.
    if (values.empty()) throw std::runtime_error(std::string(file) + " lists nothing");
    return values;
}

TEST(Proofreading, FindsATextThatHasNoRoom) {
    Robot robot;
    LevelPlayer(robot).BeginFirstLevel();
    // Nothing may be found before the text is replaced, so that the flaw below can only come from
    // the replacement.
    EXPECT_EQ(robot.Do("proofread"), "");
    const std::string flaws = robot.Do("retext undo/tool_label consent.tracking; proofread");
    EXPECT_TRUE(flaws.starts_with("tool_label 'Your phone")) << flaws;
}

TEST(Tour, SomeWalkAnswersForEveryScreenAndDialog) {
    std::set<std::string> walked;
    for (const auto& [name, walk] : TourWalk::All()) {
        walked.insert(walk->activities.begin(), walk->activities.end());
    }
    for (const std::string& name : Listed("assets/settings/Activities.xml", "//entry/@_key")) {
        EXPECT_TRUE(walked.contains(name)) << name << " needs a stop and a mention in tests/robot/walks";
    }
}

// One walk in one language or window. Each is a test of its own, so that they run side by side.
struct Outing {
    std::string walk;
    std::string look;
    SessionOptions options;
};

// gtest takes the name of each test from this text, so walks and looks may hold only letters,
// digits and underscores, and no two outings may print the same.
void PrintTo(const Outing& outing, std::ostream* out) {
    *out << outing.walk << "_" << outing.look;
}

std::vector<Outing> AllOutings() {
    const auto languages = Listed("assets/settings/LanguageSettings.xml", "//item/@lang");
    std::vector<Outing> outings;
    for (const auto& [name, walk] : TourWalk::All()) {
        for (const std::string& language : languages)
            outings.push_back({name, language, {.language = language}});
        outings.push_back({name, "Tall", {.width = 640, .height = 1387, .hasNotch = true, .theme = "dark"}});
        outings.push_back(
            {name, "Wide", {.width = 1280, .height = 800, .language = "German", .theme = "sepia"}});
    }
    return outings;
}

class Walk : public testing::TestWithParam<Outing> {};

TEST_P(Walk, Fits) {
    const auto& [walk, look, options] = GetParam();
    const std::string flaws = Tour(options).Walk(walk);
    EXPECT_TRUE(flaws.empty()) << flaws << "look at it: robot --size " << options.width << "x"
                               << options.height << (options.hasNotch ? " --notch" : "")
                               << (options.language.empty() ? "" : " --language " + options.language)
                               << " 'tour FOLDER " << walk << "'";
}

INSTANTIATE_TEST_SUITE_P(Tour, Walk, testing::ValuesIn(AllOutings()), testing::PrintToStringParamName());

}  // namespace
}  // namespace robot
