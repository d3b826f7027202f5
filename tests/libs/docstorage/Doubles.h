/*
 * Supplies the in-memory storage, the switchable guard and the recording log that the storage
 * tests share, and a helper that runs an action in a forked process.
 */
#pragma once

#include <csignal>
#include <gmock/gmock.h>
#include <map>
#include <sys/wait.h>
#include <unistd.h>

#include "libs/docstorage/Loaders.h"
#include "libs/docstorage/storage/IStorage.h"
#include "services/analytics/pipeline/IInternalLogger.h"

namespace docstorage {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::StartsWith;

struct Hero {
    int level = 0;
    static void Fields(auto& f) { f("level", &Hero::level); }
    bool operator==(const Hero&) const = default;
};

struct MemoryStorage final : IStorage {
    void Write(Key key, const StoredValue& value) override {
        ++writes;
        values[key] = value;
    }
    StoredValue Read(Key key, const StoredValue& defaultValue) override {
        // The kind of the default chooses what may be read: a key holding text and asked with an
        // int default gives that default, as if it were missing.
        return Holds(key, KindOf(defaultValue)) ? values[key] : defaultValue;
    }
    bool Has(Key key) override { return values.contains(key); }
    bool Holds(Key key, ValueKind kind) override { return Has(key) && KindOf(values[key]) == kind; }

    std::map<std::string, StoredValue> values;
    int writes = 0;
};

struct SwitchedGuard final : IGuardOperateData {
    bool CanOperateRead() const override { return canRead; }
    bool CanOperateWrite() const override { return canWrite; }

    bool canRead = false;
    bool canWrite = false;
};

struct FailureLog final : bi::IInternalLogger {
    void SetupLog(bi::LogFunc) override {}
    void SetupException(bi::ExceptionFunc) override {}
    void Log(bi::LogTag, const std::string&) override {}
    void LogException(const std::exception& error) override { failures.emplace_back(error.what()); }

    std::vector<std::string> failures;
};

// Starts the action in another process, which is killed at its end.
template <class Action>
pid_t StartProcess(const Action& action) {
    // The caller gets the process id at once and must wait for it. Memory is copied at the fork,
    // so the action can report back only through files.
    const pid_t child = fork();
    if (child != 0) return child;
    action();
    // SIGKILL runs no destructors and no exit handlers, so nothing gets a last chance to save
    // here.
    raise(SIGKILL);
    return 0;
}

}  // namespace docstorage
