/*
 * Runs the game on a small private disk that can be filled up or protected against writing, and
 * checks what a later start finds there. A kill stands between playing and checking, so that only
 * what has reached the disk counts. Each test builds its robot from the same options, whose folder
 * lies on that disk.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "SmallDisk.h"
#include "robot/LevelPlayer.h"
#include "robot/Survivor.h"

namespace robot {
namespace {

using testing::HasSubstr;

class BadDisk : public testing::Test {
protected:
    void SetUp() override {
        // A skip in SetUp also skips the body of the test, so no test goes on without the disk.
        if (!disk.Exists()) GTEST_SKIP() << "this system allows no private disk";
    }
    static void AllowDiskComplaints(Robot& robot) {
        for (const char* part : {"FileError", "/data/BI/", "prefs.db", "preferences cannot be stored"})
            robot.AllowComplaint(part);
    }
    // Returns the progress that the next start finds when the game is killed now.
    static std::string AfterKill(Robot& robot) {
        robot.Kill();
        Survivor(robot).Arrive();
        return Survivor(robot).Progress();
    }

    SmallDisk disk;
    // The folder is a path on the disk, so disk has to be declared first.
    const SessionOptions options{.folder = disk / "run", .isNew = true};
};

TEST_F(BadDisk, WhatIsPlayedWhileItIsFullIsStoredWhenThereIsRoomAgain) {
    Robot robot(options);
    AllowDiskComplaints(robot);
    Survivor survivor(robot);
    survivor.Arrive();
    survivor.ComeToBoard();
    // Hiding the game makes it store its state, so the progress read next is also what a kill
    // would leave.
    robot.Do("hide; show");
    const std::string stored = survivor.Progress();
    disk.Fill();
    survivor.Win();
    EXPECT_EQ(AfterKill(robot), stored) << "the win had no room, so its level is still there";

    survivor.Win();
    disk.Free();
    // The game has to store the win by itself once there is room, within this short wait and
    // without being hidden or quit. The log then shows that storing had failed before. It is wins
    // 1 and not 2, as the first win was lost with the kill.
    robot.Wait(1.1);
    EXPECT_THAT(survivor.Log(), HasSubstr("preferences cannot be stored"));
    const std::string won = survivor.Progress();
    EXPECT_THAT(won, HasSubstr("wins 1"));
    EXPECT_EQ(AfterKill(robot), won);
}

TEST_F(BadDisk, TheFirstStartNeedsNoRoom) {
    disk.Fill();
    Robot robot(options);
    AllowDiskComplaints(robot);
    Survivor survivor(robot);
    survivor.Arrive();
    survivor.ComeToBoard();
    EXPECT_THAT(robot.Complaints(), testing::Not(testing::Contains(HasSubstr("[Loading]"))));
    disk.Free();
    robot.Do("step 60 0.1");
    EXPECT_THAT(survivor.Log(), HasSubstr("disk is full"));
    const std::string progress = survivor.Progress();
    EXPECT_EQ(AfterKill(robot), progress);
}

TEST_F(BadDisk, AFolderThatCannotBeWrittenIsPlayedFrom) {
    const auto play = [&] {
        Robot robot(options);
        AllowDiskComplaints(robot);
        Survivor survivor(robot);
        survivor.Arrive();
        const std::string found = survivor.Progress();
        survivor.ComeToBoard();
        EXPECT_EQ(robot.Quit(), 0);
        return found;
    };
    // The first run reaches a board but can store nothing, so the second finds none either. The
    // second may write, and the third, protected again, finds its board: reading must work where
    // writing does not.
    ASSERT_TRUE(disk.Protect(true));
    EXPECT_THAT(play(), HasSubstr("board none"));
    ASSERT_TRUE(disk.Protect(false));
    EXPECT_THAT(play(), HasSubstr("board none"));
    ASSERT_TRUE(disk.Protect(true));
    EXPECT_THAT(play(), HasSubstr("current_solution"));
}

}  // namespace
}  // namespace robot
