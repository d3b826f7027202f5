/*
 * Tests the storing of lines in two layers: one text file with its backup, and a row of numbered
 * buckets that hold such files. The fixture works in a temporary folder and counts the exceptions
 * that reach the logger, so that a test can tell a loss passed over in silence from one that is
 * reported.
 */
#include <gmock/gmock.h>

#include "TempFolder.h"
#include "engine/data/Files.h"
#include "services/analytics/pipeline/IInternalLogger.h"
#include "services/analytics/pipeline/queue/BucketFiles.h"

namespace bi {
namespace {

using namespace engine;
using testing::ElementsAre;

struct LineFiles : testing::Test {
    LineFiles() {
        logger.SetupException([this](LogTag, const std::exception&) { ++faults; });
        buckets.Initialize();
    }

    // Each member is built from those above it, so their order must stay.
    TempFolder root;
    LineFolders folders{root.Path()};
    FuncInternalLogger logger;
    int faults = 0;
    BucketFiles buckets{folders, logger};
};

TEST_F(LineFiles, ChangeWholeOrNotAtAllAndKeepABackup) {
    const LinePaths paths = folders.PathsOf(0);
    TextFileStorage file(paths, logger);
    for (const char* line : {"aa", "b", "aa", "cc", "d"}) file.StreamAddLineAndSave(line);
    EXPECT_THAT(file.StreamReadLines(1, 0).lines, ElementsAre("b"));
    // With line ends, b, aa and cc take 2, 3 and 3 bytes. The line that passes the limit of 6 is
    // still returned whole, and so a limit of 0 yields one line.
    EXPECT_THAT(file.StreamReadLines(1, 6).lines, ElementsAre("b", "aa", "cc"));
    EXPECT_FALSE(file.StreamReadLines(1, 6).isAllDataRead);
    EXPECT_TRUE(file.StreamReadLines(9, 6).isAllDataRead);

    file.StreamDeleteLine("aa");
    // Both lines "aa" are gone by now, so the first line is b. The backup keeps the state before
    // this last change.
    EXPECT_EQ(file.StreamDeleteLines(1), Deletion::Done);
    EXPECT_EQ(ReadFile(paths.file), "cc\nd\n");
    EXPECT_THAT(file.StreamReadAllLinesBackup(), ElementsAre("b", "cc", "d"));

    // Without the folder for temporary files neither change can be made, and each of the two
    // failures is logged once.
    DeleteFolder(folders.temp);
    EXPECT_FALSE(file.StreamAddLineAndSave("e"));
    EXPECT_EQ(file.StreamDeleteLines(5), Deletion::Failed);
    EXPECT_EQ(ReadFile(paths.file), "cc\nd\n");
    EXPECT_EQ(faults, 2);
}

TEST_F(LineFiles, ALostBucketIsReadFromItsBackupOrPassedOver) {
    // A bucket of exactly the limit still takes a line.
    for (const auto& [line, bucket] : {std::pair{"a", 0}, {"b", 0}, {"c", 1}, {"d", 1}, {"e", 2}}) {
        EXPECT_EQ(buckets.StreamSave(line, 2), bucket);
    }
    DeleteFile(folders.PathsOf(0).file);
    // The backup is one change behind: it was made before b was added.
    EXPECT_THAT(buckets.StreamRead({0, 0}, 100).lines, ElementsAre("a"));
    EXPECT_EQ(faults, 0);

    DeleteFile(folders.PathsOf(0).backup);
    EXPECT_FALSE(buckets.StreamRead({0, 1}, 100).isAllDataRead);
    EXPECT_EQ(faults, 2);
    EXPECT_THAT(buckets.StreamRead({0, 1}, 100).lines, ElementsAre("c", "d"));

    DeleteFile(folders.PathsOf(2).file);
    // Bucket 2 held only e and had room left, but a bucket whose file is lost is not continued.
    EXPECT_EQ(buckets.StreamSave("f", 2), 3);
}

}  // namespace
}  // namespace bi
