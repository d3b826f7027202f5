#include <cmath>
#include <csignal>
#include <fcntl.h>
#include <gtest/gtest.h>
#include <sched.h>
#include <sqlite3.h>
#include <sys/mount.h>
#include <sys/wait.h>
#include <unistd.h>

#include "TempFolder.h"
#include "engine/async/FrameLoop.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/Preferences.h"

namespace engine {
namespace {

// One run of the game as far as the preferences see it.
struct Session {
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
        kill(getpid(), SIGKILL);
    }
    waitpid(child, nullptr, 0);
}

TEST(Preferences, KeepKeysOfThreeKindsAcrossRuns) {
    const TempFolder folder;
    const std::string zeroInside("a\0b", 3);
    {
        Session session(folder / "prefs.db");
        Preferences& preferences = session.preferences;
        preferences.SetString("text", zeroInside);
        preferences.SetString("empty", "");
        preferences.SetInt("int", -2'147'483'648);
        preferences.SetFloat("float", 3);
        preferences.SetFloat("nan", NAN);
        preferences.SetInt("changed kind", 1);
        preferences.SetString("changed kind", "1");
        preferences.SetInt("gone", 1);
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
    int stored = 0;
    for (int round = 0; round < 15; ++round) {
        int pipes[2];
        ASSERT_EQ(pipe(pipes), 0);
        const pid_t child = fork();
        if (child == 0) {
            Session session(folder / "prefs.db");
            for (int value = session.preferences.GetInt("a") + 1;; ++value) {
                session.preferences.SetInt("a", value);
                session.preferences.SetString("long", std::string(5000, static_cast<char>('a' + value % 20)));
                session.preferences.SetInt("b", value);
                session.Frame();
                if (write(pipes[1], &value, sizeof value) != sizeof value) _exit(1);
            }
        }
        close(pipes[1]);
        int reported = 0;
        const auto hear = [&] { return read(pipes[0], &reported, sizeof reported) == sizeof reported; };
        for (int i = 0; i < 20 + 17 * round; ++i) ASSERT_TRUE(hear());
        usleep(static_cast<useconds_t>(137 * round));
        kill(child, SIGKILL);
        while (hear()) {
        }
        close(pipes[0]);
        waitpid(child, nullptr, 0);

        const Session session(folder / "prefs.db");
        stored = session.preferences.GetInt("a");
        EXPECT_GE(stored, reported);
        EXPECT_EQ(session.preferences.GetInt("b"), stored);
        EXPECT_EQ(session.preferences.GetString("long")[0], 'a' + stored % 20);
    }
    EXPECT_GT(stored, 100);
}

TEST(Preferences, ADamagedFileIsSetAsideAndTheGameStarts) {
    const TempFolder folder;
    const std::string path = folder / "prefs.db";
    {
        Session session(path);
        for (int i = 0; i < 500; ++i)
            session.preferences.SetString("key" + std::to_string(i), std::string(100, 'v'));
    }
    const std::string sound = ReadFile(path).value();
    ASSERT_GT(sound.size(), 50'000);
    std::string rubbish = sound;
    rubbish.replace(3 * 4096, 4096, std::string(4096, 'r'));
    const std::string foreign = folder / "foreign.db";
    sqlite3* database = nullptr;
    sqlite3_open(foreign.c_str(), &database);
    sqlite3_exec(database, "CREATE TABLE preferences(name)", nullptr, nullptr, nullptr);
    sqlite3_close(database);

    int number = 0;
    for (const std::string& content : {std::string("this is no database, whoever put it here"),
                                       sound.substr(0, 20'000), rubbish, ReadFile(foreign).value()}) {
        WriteFile(path, content);
        const std::string aside = path + ".damaged-" + std::to_string(++number);
        const LogCapture log;
        {
            Session session(path);
            EXPECT_FALSE(session.preferences.Has("key0"));
            session.preferences.SetInt("new", 1);
        }
        EXPECT_TRUE(log.Has(aside));
        EXPECT_EQ(ReadFile(aside), content);
        EXPECT_TRUE(Session(path).preferences.Has("new"));
    }
}

TEST(Preferences, AFullDiskLosesNothingThatWasStored) {
    const TempFolder folder;
    const std::string path = folder / "prefs.db";
    const auto test = [&] {
        const LogCapture log;
        StopClocks(0);
        const auto fill = [&](const char* name) {
            const int file = open((folder / name).c_str(), O_WRONLY | O_CREAT, 0600);
            const std::string block(4096, 'x');
            while (write(file, block.data(), block.size()) > 0) {
            }
            close(file);
        };
        {
            Session session(path);
            session.preferences.SetString("old", std::string(30'000, 'o'));
            session.Frame();
            fill("filler");
            session.preferences.SetString("new", std::string(60'000, 'n'));
            for (int i = 0; i < 3; ++i) session.Frame();
            if (log.Count(LogKind::Error) != 1) return 1;
            DeleteFile(folder / "filler");
            AdvanceStoppedClocks(2);
            session.Frame();
            if (!log.Has("stored again")) return 2;
        }
        fill("filler");
        {
            // No room even for what SQLite needs to open a file in the usual way.
            Session session(path);
            if (!log.Has("the disk is full")) return 5;
            if (session.preferences.GetString("old").size() != 30'000) return 3;
            if (session.preferences.GetString("new").size() != 60'000) return 4;
            session.preferences.SetString("lost", std::string(60'000, 'l'));
            session.Frame();
        }
        Session(path + "2").preferences.SetInt("a new file finds no room either", 1);
        if (!log.Has("nothing will be kept")) return 6;
        return 0;
    };
    const pid_t child = fork();
    if (child == 0) {
        // A private disk of 400 KB; needs no rights where users may have their own name spaces.
        if (unshare(CLONE_NEWNS) != 0 && unshare(CLONE_NEWNS | CLONE_NEWUSER) != 0) _exit(77);
        mount("none", "/", nullptr, MS_REC | MS_PRIVATE, nullptr);
        if (mount("tmpfs", folder.Path().c_str(), "tmpfs", 0, "size=400k") != 0) _exit(77);
        _exit(test());
    }
    int status = 0;
    waitpid(child, &status, 0);
    ASSERT_TRUE(WIFEXITED(status));
    if (WEXITSTATUS(status) == 77) GTEST_SKIP() << "this system allows no private disk";
    EXPECT_EQ(WEXITSTATUS(status), 0);
}

TEST(Preferences, AValueThatChangesInEveryFrameWaitsForOthersOrASecond) {
    const TempFolder folder;
    StopClocks(0);
    const auto storedAfter = [&](double seconds, bool withOther) {
        DeleteFile(folder / "prefs.db");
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
        session.preferences.SetInt("progress", 1);
        EXPECT_FALSE(session.preferences.Has("progress"));
    }
    EXPECT_FALSE(Session(folder / "prefs.db").preferences.Has("progress"));
}

}  // namespace
}  // namespace engine
