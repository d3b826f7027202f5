/*
 * Takes the preferences through whole lifetimes on real files: restarts, killed processes, damaged
 * files, a full disk and a sealed store. A Session joins the store with a frame loop; changes are
 * stored by its frames or when it ends, and opening the same path again shows what was kept. Tests
 * that depend on the time between frames stop the clocks first, so that waiting is a call and not
 * a delay.
 */
#include <cmath>
#include <csignal>
#include <gtest/gtest.h>
#include <sqlite3.h>
#include <sys/wait.h>
#include <unistd.h>

#include "SmallDisk.h"
#include "TempFolder.h"
#include "engine/async/FrameLoop.h"
#include "engine/async/WorkerPool.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/preferences/Preferences.h"

namespace engine {
namespace {

// One run of the game, from the point of view of the preferences.
struct Session {
    // Declared first, so the loop exists before the preferences and is destroyed after them.
    FrameLoop loop;
    Preferences preferences;
    explicit Session(const std::string& path) : preferences(path) {}
    void Frame() { loop.RunFrame(0.02); }
};

// Plays in a process that is killed while the preferences are still open.
template <class Function>
void PlayAndKill(const std::string& path, const Function& play) {
    const pid_t child = fork();
    if (child == 0) {
        Session session(path);
        play(session);
        // SIGKILL runs no destructor, so closing the session cannot store what the frames did not.
        kill(getpid(), SIGKILL);
    }
    waitpid(child, nullptr, 0);
}

TEST(Preferences, KeepKeysOfThreeKindsAcrossRuns) {
    const TempFolder folder;
    // The explicit length keeps the zero byte; without it the text would end after "a".
    const std::string zeroInside("a\0b", 3);
    {
        Session session(folder / "prefs.db");
        Preferences& preferences = session.preferences;
        preferences.SetString("text", zeroInside);
        preferences.SetString("empty", "");
        preferences.SetInt("int", -2'147'483'648);
        preferences.SetFloat("float", 3);
        preferences.SetFloat("nan", NAN);
        // Setting the key again as a text replaces both value and kind, so no second entry
        // remains.
        preferences.SetInt("changed kind", 1);
        preferences.SetString("changed kind", "1");
        preferences.SetInt("gone", 1);
        // Stores "gone" first, so the deletion has to remove an entry from the file and not just a
        // waiting change.
        session.Frame();
        preferences.Delete("gone");
    }
    Session session(folder / "prefs.db");
    const Preferences& preferences = session.preferences;
    EXPECT_EQ(preferences.GetString("text"), zeroInside);
    EXPECT_TRUE(preferences.Has("empty"));
    EXPECT_EQ(preferences.GetString("empty", "x"), "");
    EXPECT_EQ(preferences.GetInt("int"), -2'147'483'648);
    EXPECT_EQ(preferences.GetFloat("float"), 3);
    EXPECT_TRUE(std::isnan(preferences.GetFloat("nan")));
    EXPECT_EQ(preferences.GetString("changed kind"), "1");
    EXPECT_EQ(preferences.GetInt("text", 5), 5) << "another kind gives the fallback";
    EXPECT_FALSE(preferences.Has("Text"));
    EXPECT_FALSE(preferences.Has("gone"));
}

TEST(Preferences, AKilledGameKeepsWholeFramesUpToTheLast) {
    const TempFolder folder;
    const LogCapture log;
    int stored = 0;
    // Each round kills the writer at another moment and then checks that a, long and b come from
    // the same frame.
    for (int round = 0; round < 15; ++round) {
        int pipes[2];
        ASSERT_EQ(pipe(pipes), 0);
        const pid_t child = fork();
        if (child == 0) {
            Session session(folder / "prefs.db");
            // Goes on from the number that the last round left, so the values keep growing. The
            // loop ends with the kill or with a failed write to the pipe.
            for (int value = session.preferences.GetInt("a") + 1;; ++value) {
                session.preferences.SetInt("a", value);
                // The letter follows from the number, so the long text can be checked against a:
                // 43 gives 43 % 20 = 3 and thus "d".
                session.preferences.SetString("long", std::string(5000, static_cast<char>('a' + value % 20)));
                session.preferences.SetInt("b", value);
                session.Frame();
                // Reported only after the frame, so any number the parent hears must already be
                // stored.
                if (write(pipes[1], &value, sizeof value) != sizeof value) _exit(1);
            }
        }
        // As long as the parent held this end open, its reads would not see the end of the pipe
        // after the child's death, and draining it would block.
        close(pipes[1]);
        int reported = 0;
        const auto hear = [&] { return read(pipes[0], &reported, sizeof reported) == sizeof reported; };
        // Waits for 20 frames in the first round and 258 in the last; the pause that follows grows
        // by 137 microseconds a round, which moves the kill to other points within a frame.
        for (int i = 0; i < 20 + 17 * round; ++i) ASSERT_TRUE(hear());
        usleep(static_cast<useconds_t>(137 * round));
        kill(child, SIGKILL);
        // Empties the pipe, so that reported holds the last number the child managed to send.
        while (hear()) {
        }
        close(pipes[0]);
        waitpid(child, nullptr, 0);

        const Session session(folder / "prefs.db");
        stored = session.preferences.GetInt("a");
        // More than reported is possible if the kill came between the storing and the report.
        EXPECT_GE(stored, reported);
        EXPECT_EQ(session.preferences.GetInt("b"), stored);
        EXPECT_EQ(session.preferences.GetString("long")[0], 'a' + stored % 20);
    }
    EXPECT_GT(stored, 100);
    EXPECT_EQ(log.Count(LogKind::Error), 0);
}

void RunSql(const std::string& path, const char* sql) {
    sqlite3* database = nullptr;
    sqlite3_open(path.c_str(), &database);
    EXPECT_EQ(sqlite3_exec(database, sql, nullptr, nullptr, nullptr), SQLITE_OK);
    sqlite3_close(database);
}

TEST(Preferences, TheCopyTakesThePlaceOfADamagedFile) {
    const TempFolder folder;
    const std::string path = folder / "prefs.db";
    {
        Session session(path);
        for (int i = 0; i < 500; ++i)
            session.preferences.SetString("key" + std::to_string(i), std::string(100, 'v'));
        session.preferences.SetInt("gone", 1);
    }
    // Taken before the second session, so this version is a whole database that lacks "points" and
    // still has "gone".
    const std::string old = ReadFile(path).value();
    {
        Session session(path);
        session.preferences.SetString("points", "4711");
        session.preferences.SetFloat("nan", NAN);
        session.preferences.SetFloat("zero", -0.0F);
        session.preferences.Delete("gone");
    }
    const std::string sound = ReadFile(path).value();
    const std::string copy = ReadFile(path + ".copy").value();
    RunSql(folder / "foreign.db", "CREATE TABLE preferences(name)");
    // Not all of these are broken for SQLite: a foreign table, an older version and a single digit
    // that turns 4711 into 9711 can still be opened. They have to be recognised by what they
    // contain.
    const std::pair<const char*, std::string> damages[] = {
        {"text", "this is no database, whoever put it here"},
        {"cut", sound.substr(0, 20'000)},
        {"a page of rubbish", std::string(sound).replace(3 * 4096, 4096, std::string(4096, 'r'))},
        {"another program's", ReadFile(folder / "foreign.db").value()},
        {"a changed digit", std::string(sound).replace(sound.find("4711"), 1, "9")},
        {"without its log", old},
        {"empty", ""},
    };
    for (int number = 0; const auto& [name, content] : damages) {
        SCOPED_TRACE(name);
        WriteFile(path, content);
        WriteFile(path + ".copy", copy);
        // The second run shows that the file itself is whole again.
        for (const bool isFirst : {true, false}) {
            const LogCapture log;
            {
                const Session session(path);
                EXPECT_EQ(session.preferences.GetString("points"), "4711");
                EXPECT_FALSE(session.preferences.Has("gone"));
            }
            EXPECT_EQ(log.Count(LogKind::Error) > 0, isFirst);
            // Takes the copy away, so the second run has nothing but the repaired file to read
            // from.
            DeleteFile(path + ".copy");
        }
        // Contents that were replaced are kept beside the file and numbered from 1. The folder is
        // shared by all cases, so the numbers go on from case to case; the empty content comes
        // last and raises none.
        if (!content.empty()) EXPECT_TRUE(ReadFile(path + ".damaged-" + std::to_string(++number)) == content);
    }
}

TEST(Preferences, WithoutAWholeCopyTheFileCountsForWhatItIs) {
    const TempFolder folder;
    const std::string path = folder / "prefs.db";
    // The temporary session ends with this statement, which stores the value and leaves the copy
    // that is read next.
    Session(path).preferences.SetString("points", "4711");
    std::string copy = ReadFile(path + ".copy").value();
    // Now neither matches what was stored: the copy says 9711 and the file, after the SQL below,
    // says 12. The file's own value is the one to be used.
    WriteFile(path + ".copy", copy.replace(copy.find("4711"), 1, "9"));
    RunSql(path, "UPDATE preferences SET value = '12' WHERE key = 'points'");
    const LogCapture log;
    EXPECT_EQ(Session(path).preferences.GetString("points"), "12");
    EXPECT_EQ(Session(path).preferences.GetString("points"), "12");
    EXPECT_EQ(log.Count(LogKind::Error), 2) << "one for each file, in the first run";
}

TEST(Preferences, TheLogIsMovedIntoTheFileWhileTheGameRuns) {
    const TempFolder folder;
    Session session(folder / "prefs.db");
    for (int frame = 0; frame < PreferencesFile::CommitsPerCheckpoint; ++frame) {
        session.preferences.SetInt("points", frame);
        session.Frame();
    }
    // A length beyond 4096 bytes shows that content has reached the main file. The move does not
    // happen within the frames, so the test looks every 10 milliseconds for up to 30 seconds.
    const auto isMoved = [&] { return FileLength(folder / "prefs.db") > 4096; };
    for (int i = 0; i < 3000 && !isMoved(); ++i) usleep(10'000);
    EXPECT_TRUE(isMoved());

    // The header of SQLite's log counts how often the log was restarted, and each restart waits for the disk.
    const auto beginnings = [&] { return ReadFile(folder / "prefs.db-wal")->at(15); };
    for (int i = 0; i < 3000 && beginnings() == 0; ++i) usleep(10'000);
    EXPECT_EQ(beginnings(), 1) << "that is left to no frame";
}

TEST(Preferences, AFullDiskLosesNothingThatWasStored) {
    const SmallDisk disk;
    if (!disk.Exists()) GTEST_SKIP() << "this system allows no private disk";
    const std::string path = disk / "prefs.db";
    const LogCapture log;
    StopClocks(0);
    {
        Session session(path);
        session.preferences.SetString("old", std::string(30'000, 'o'));
        session.Frame();
        // Lets the background work finish while there is still room, so that the filled disk meets
        // only the new value.
        session.loop.Workers().WaitUntilDone();
        disk.Fill();
        session.preferences.SetString("new", std::string(60'000, 'n'));
        // Three frames fail to store the same value, but a lasting failure is to be logged once
        // and not in each frame.
        for (int i = 0; i < 3; ++i) session.Frame();
        EXPECT_EQ(log.Count(LogKind::Error), 1);
        disk.Free();
        // The next attempt depends on the clock, which stands still until it is moved here. The
        // waiting value must then be stored without being set again.
        AdvanceStoppedClocks(2);
        session.Frame();
        EXPECT_TRUE(log.Has("stored again"));
    }
    ReleaseClocks();
    // Without the copy, both values can come only from the file itself.
    DeleteFile(path + ".copy");
    disk.Fill();
    // The disk has no room even for what SQLite needs to open a file in the usual way.
    const Session session(path);
    EXPECT_TRUE(log.Has("the disk is full"));
    EXPECT_EQ(session.preferences.GetString("old").size(), 30'000);
    EXPECT_EQ(session.preferences.GetString("new").size(), 60'000);
}

TEST(Preferences, AValueThatChangesInEveryFrameWaitsForOthersOrASecond) {
    StopClocks(0);
    // Tells whether "time" had reached the disk when the process was killed. The child inherits
    // the stopped clock and advances its own copy of it, so each call starts from 0 again.
    const auto storedAfter = [&](double seconds, bool withOther) {
        const TempFolder folder;
        PlayAndKill(folder / "prefs.db", [&](Session& session) {
            session.preferences.StoreWithOthers("time");
            session.preferences.SetString("time", "1");
            session.Frame();
            if (withOther) session.preferences.SetInt("other", 1);
            AdvanceStoppedClocks(seconds);
            session.Frame();
        });
        return Session(folder / "prefs.db").preferences.Has("time");
    };
    EXPECT_FALSE(storedAfter(0.5, false));
    EXPECT_TRUE(storedAfter(1.1, false));
    // No time passes here: the change of "other" alone makes the second frame store both.
    EXPECT_TRUE(storedAfter(0, true));
    ReleaseClocks();
}

TEST(Preferences, ASealedStoreStaysEmpty) {
    const TempFolder folder;
    {
        Session session(folder / "prefs.db");
        session.preferences.SetInt("progress", 1);
        session.Frame();
        session.preferences.Seal();
        // Sealing has removed the stored value, and a later Set must change neither the open store
        // nor the file.
        session.preferences.SetInt("progress", 1);
        EXPECT_FALSE(session.preferences.Has("progress"));
    }
    EXPECT_FALSE(Session(folder / "prefs.db").preferences.Has("progress"));
}

}  // namespace
}  // namespace engine
