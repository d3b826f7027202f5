/*
 * Checks when the logger writes and in what form. The fixture's Write sends one tagged message
 * through a new log and returns the lines that were captured meanwhile, or none if the logger gave
 * no log.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "core/logging/ILoggerManager.h"
#include "data/storage/GenericStorage.h"
#include "engine/base/Log.h"

namespace core {
namespace {

using namespace engine;

class LoggerTest : public testing::Test {
protected:
    LoggerTest() { stage.services.Start(); }

    std::vector<std::string> Write(const std::string& tag, const std::string& text) {
        const LogCapture capture;
        if (const auto log = logger.CreateLog()) log->WithTag(tag).Append(text).Log();
        std::vector<std::string> lines;
        for (const LogLine& line : capture.Lines()) lines.push_back(line.text);
        return lines;
    }

    using Lines = std::vector<std::string>;
    ProjectStage stage;
    ILoggerManager& logger = stage.Get<ILoggerManager>();
    data::ValueData<bool>& isOn = stage.Get<data::IDatabase>().Get<data::GenericStorage>().IsLoggerEnable;
};

TEST_F(LoggerTest, WritesOnlyWhileItIsOnAndOnlySomeCategories) {
    EXPECT_FALSE(logger.CreateLog());
    isOn.SetValue(true);
    EXPECT_EQ(Write("Firebase", "started"), Lines{"[Firebase] started"});
    EXPECT_EQ(Write("unknown", "x"), Lines{"[Game] x"});
    EXPECT_EQ(Write("Sounds", "x"), Lines{});
    // The switch counts again when the message is written, so a log that was created earlier falls
    // silent, too.
    const auto begun = logger.CreateLog();
    isOn.SetValue(false);
    const LogCapture capture;
    begun->Append("late").Log();
    EXPECT_TRUE(capture.Lines().empty());
}

TEST_F(LoggerTest, CutsLongMessagesIntoNumberedParts) {
    isOn.SetValue(true);
    const std::string fits(789 - 5, 'x');  // "[BI] " takes the other five
    EXPECT_EQ(Write("BI", fits).size(), 1);
    // The message above has 784 + 5 = 789 characters and stays whole. With "ü" it is cut after
    // those 789; the letter moves undivided into a second part, which repeats the tag, and two
    // rulers of 49 characters enclose the parts.
    const Lines parts = Write("BI", fits + "ü");
    ASSERT_EQ(parts.size(), 4);
    EXPECT_EQ(parts[0], std::string(49, '='));
    EXPECT_EQ(parts[1], "Part 1/2: [BI] " + fits);
    EXPECT_EQ(parts[2], "Part 2/2: [BI]  ü");
    EXPECT_EQ(parts[3], "<" + std::string(47, '=') + ">");
}

}  // namespace
}  // namespace core
