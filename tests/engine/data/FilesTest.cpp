/*
 * Tests path building, file operations, the run folder and resource lookup against real temporary
 * folders. Names and paths that could lead out of a folder are refused by the join functions, and
 * resource lookup answers them with nothing. Writing is expected to be all or nothing, and
 * deleting must stop at symbolic links. The asynchronous calls need a FrameLoop that keeps running
 * until their coroutine has finished.
 */
#include <cerrno>
#include <csignal>
#include <filesystem>
#include <gtest/gtest.h>
#include <sys/resource.h>

#include "TempFolder.h"
#include "engine/async/FrameLoop.h"
#include "engine/data/Files.h"
#include "engine/data/Resources.h"
#include "engine/data/RunFolder.h"

namespace engine {
namespace {

using namespace std::string_view_literals;

TEST(Path, JoinsPartsAndRefusesNamesThatLeadOut) {
    EXPECT_EQ(JoinPath({"a", "", "b/", "c"}), "a/b/c");
    // An absolute part discards everything before it.
    EXPECT_EQ(JoinPath({"a", "/b", "c"}), "/b/c");
    EXPECT_EQ(JoinPath({}), "");
    // Only the exact names "." and ".." are refused; a longer name may begin with dots.
    EXPECT_EQ(JoinName("a", "..c"), "a/..c");
    // The sv suffix keeps the length of "a\0b". As a plain C string it would end at the zero and
    // pass as the valid name "a".
    for (const std::string_view name : {""sv, "."sv, ".."sv, "a/b"sv, "/a"sv, "a\\b"sv, "a\0b"sv}) {
        EXPECT_THROW(JoinName("a", name), UnsafeNameError) << name;
    }
}

TEST(Path, StaysInsideAFolder) {
    EXPECT_EQ(JoinInside("a", "b//c.d"), "a/b/c.d");
    for (const std::string_view path : {"", "/b", "b/..", "../b", "./b", "b/c\\d"}) {
        EXPECT_THROW(JoinInside("a", path), UnsafeNameError) << path;
    }
}

TEST(Files, AreReadWrittenAndListed) {
    const TempFolder folder;
    EXPECT_EQ(ReadFile(folder / "none"), std::nullopt);
    CreateFolder(folder / "sub/deep");
    WriteFile(folder / "sub/b", "\xEF\xBB\xBFtext");
    AppendFile(folder / "sub/b", "\n");
    // Appending creates the file if it does not exist.
    AppendFile(folder / "sub/a", std::string(300'000, 'x'));
    EXPECT_EQ(ReadText(folder / "sub/b"), "text\n");
    // ReadText drops the byte order mark, but the file keeps it: 3 bytes of mark, 4 of text and 1
    // line break make 8.
    EXPECT_EQ(FileLength(folder / "sub/b"), 8);
    EXPECT_EQ(ReadFile(folder / "sub/a")->size(), 300'000);
    EXPECT_EQ(ListFiles(folder / "sub"), (std::vector<std::string>{"a", "b"}));
    EXPECT_EQ(ListFolders(folder / "sub"), (std::vector<std::string>{"deep"}));
    EXPECT_TRUE(ListFiles(folder / "none").empty());
    CopyFileOver(folder / "sub/b", folder / "sub/a");
    EXPECT_EQ(FileLength(folder / "sub/a"), 8);
    DeleteFile(folder / "sub/a");
    // Deleting a file that is already gone is not an error.
    DeleteFile(folder / "sub/a");
    EXPECT_FALSE(FileExists(folder / "sub/a"));
    EXPECT_THROW(WriteFile(folder / "none/a", ""), FileError);
}

TEST(Files, ReplacingKeepsTheOldContentAsBackup) {
    const TempFolder folder;
    // The first round has no main file to back up. The second leaves main 2 and backup 1, the
    // third main 3 and backup 2, and "new" is moved away each time.
    for (const std::string content : {"1", "2", "3"}) {
        WriteFile(folder / "new", content);
        ReplaceFile(folder / "new", folder / "main", folder / "backup");
    }
    EXPECT_EQ(ReadFile(folder / "main"), "3");
    EXPECT_EQ(ReadFile(folder / "backup"), "2");
    EXPECT_EQ(ListFiles(folder.Path()), (std::vector<std::string>{"backup", "main"}));
}

TEST(Files, DeletingAFolderNeverFollowsLinks) {
    const TempFolder folder;
    const TempFolder other;
    WriteFile(other / "precious", "");
    CreateFolder(folder / "doomed");
    std::filesystem::create_directory_symlink(other.Path(), folder / "doomed/link");
    DeleteFolder(folder / "doomed");
    EXPECT_FALSE(FolderExists(folder / "doomed"));
    EXPECT_TRUE(FileExists(other / "precious"));
}

TEST(Files, AFailedWriteLeavesTheOldContentAndNothingElse) {
    const TempFolder folder;
    WriteFile(folder / "file", "old");
    rlimit old{};
    getrlimit(RLIMIT_FSIZE, &old);
    // The system now fails any write past 10,000 bytes, so the 20,000 below break off partway.
    const rlimit tiny{.rlim_cur = 10'000, .rlim_max = old.rlim_max};
    // The default action of SIGXFSZ ends the process; when it is ignored, the write returns an
    // error instead.
    const auto handler = std::signal(SIGXFSZ, SIG_IGN);
    setrlimit(RLIMIT_FSIZE, &tiny);
    EXPECT_THROW(WriteFile(folder / "file", std::string(20'000, 'x')), FileError);
    // The limit holds for the whole process, so it is lifted before anything else is written.
    setrlimit(RLIMIT_FSIZE, &old);
    std::signal(SIGXFSZ, handler);
    EXPECT_EQ(ReadFile(folder / "file"), "old");
    // The single name shows that no partly written file is left beside the old one.
    EXPECT_EQ(ListFiles(folder.Path()), (std::vector<std::string>{"file"}));
}

TEST(Files, ComeFromTheBackgroundWithoutHoldingAFrame) {
    FrameLoop loop;
    Owner owner;
    const TempFolder folder;
    std::optional<std::string> read;
    bool isRefused = false;
    // The path is taken by value and so lives in the coroutine's frame, while the two results are
    // references that must outlive it.
    auto run = [](std::string path, std::optional<std::string>& result, bool& refused) -> Task<> {
        co_await WriteFileAsync(path, "text");
        result = co_await ReadFileAsync(path);
        try {
            // The path is a file by now, so nothing can be created below it and the await throws.
            co_await WriteFileAsync(path + "/below", "");
        } catch (const FileError&) {
            refused = true;
        }
    };
    owner.Start(run(folder / "file", read, isRefused));
    while (!isRefused) loop.RunFrame(0.01);
    EXPECT_EQ(read, "text");
}

TEST(RunFolder, KeepsAllKindsSideBySideAndEmptiesOnlyTheData) {
    const TempFolder folder;
    const RunFolder run(folder / "run/");
    // The slash at the end of the folder's name is not doubled.
    EXPECT_EQ(run.Preferences(), folder / "run/prefs.db");
    WriteFile(run.Data() + "/level", "");
    WriteFile(run.Gallery() + "/picture", "");
    // Emptying the data must remove this link without touching the gallery it points to.
    std::filesystem::create_directory_symlink(run.Gallery(), run.Data() + "/link");
    run.EmptyData();
    EXPECT_EQ(ListFiles(run.Gallery()).size(), 1);

    // Once the data has been emptied, later writes raise no error but leave nothing behind; only
    // the marker file is listed.
    CreateFolder(run.Data() + "/late");
    WriteFile(run.Data() + "/late/level", "");
    AppendFile(run.Data() + "/queue", "");
    EXPECT_EQ(ListFiles(run.Data()), std::vector<std::string>{".made-by-the-game"});
    EXPECT_TRUE(ListFolders(run.Data()).empty());
}

TEST(RunFolder, EmptiesNoFolderThatItDidNotMake) {
    const TempFolder folder;
    // This folder exists before any RunFolder does, so EmptyData has to leave it alone.
    CreateFolder(folder / "data");
    WriteFile(folder / "data/thesis", "");
    RunFolder(folder.Path()).EmptyData();
    EXPECT_TRUE(FileExists(folder / "data/thesis"));
}

TEST(Resources, AreFoundByPathAndPacksByLine) {
    const TempFolder folder;
    CreateFolder(folder / "Levels");
    // The pack has four entries, numbered from 0. The blank line counts as entry 2, and a text
    // that is empty differs from one that is missing.
    WriteFile(folder / "Levels/Easy.pack", "zero\none\n\nthree");
    WriteFile(folder / "Levels/Intro.json", "{}");
    WriteFile(folder / "Levels/Star.png", "picture");
    WriteFile(folder / "secret.txt", "");
    const Resources resources(folder.Path());

    // Backslashes work as separators, and the extension is left out.
    EXPECT_EQ(resources.Text("Levels\\Intro"), "{}");
    EXPECT_EQ(resources.Text("Levels/Easy/0"), "zero");
    EXPECT_EQ(resources.Text("Levels/Easy/2"), "");
    EXPECT_EQ(resources.Bytes("Levels/Easy/3"), "three");
    EXPECT_EQ(resources.CountInPack("Levels/Easy"), 4);
    EXPECT_EQ(resources.FileOf("Levels/Star", Resources::Kind::Picture), folder / "Levels/Star.png");
    EXPECT_TRUE(resources.Has("Levels/Star"));
    EXPECT_TRUE(resources.Has("Levels/Easy/1"));
    // Rooted one level deeper, so "../secret" would reach a file that really exists.
    const Resources levels(folder / "Levels");
    // Pack numbers must be in range and in plain form, so "01", "-1" and one too large for an int
    // find nothing. Levels/Star exists but is a picture, so it has no text.
    for (const char* path :
         {"", "Levels/Easy/4", "Levels/Easy/-1", "Levels/Easy/01", "Levels/Easy/99999999999", "Levels/Star",
          "Levels/Int", "../secret", "..\\secret", "/etc/hosts"}) {
        EXPECT_EQ(levels.Text(path), std::nullopt) << path;
        EXPECT_EQ(resources.Text(path), std::nullopt) << path;
    }
    EXPECT_FALSE(levels.Has("../secret"));
}

}  // namespace
}  // namespace engine
