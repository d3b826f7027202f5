/*
 * Stores preferences in an SQLite database, while a second connection on its own thread moves the
 * log into it. Opening falls back step by step: a damaged file is moved away for an empty one, a
 * full disk gets an exclusive connection, and if that fails, too, there is no database and writes
 * merely report success. A transaction runs through `Begin`, `Write` and `Commit` in this order,
 * and `RollBack` ends one that failed. The worker must be gone before the files are moved away,
 * since it holds them open.
 */
#include "engine/data/preferences/PreferencesFile.h"

#include <condition_variable>
#include <cstdio>
#include <fmt/format.h>
#include <limits>
#include <mutex>
#include <sqlite3.h>
#include <thread>

#include "engine/base/Log.h"
#include "engine/data/Files.h"

namespace engine {

namespace {

constexpr int ApplicationId = 0x53756450;  // tells our files from other programs' databases
constexpr int BusyMilliseconds = 1000;

bool IsDamage(int code) {
    // Extended codes keep the general code in their low byte: SQLITE_CORRUPT_VTAB is 267, and 267
    // & 0xFF is 11, which is SQLITE_CORRUPT.
    return (code & 0xFF) == SQLITE_NOTADB || (code & 0xFF) == SQLITE_CORRUPT;
}

}  // namespace

// Moves the log into the database while the game runs, on a thread and a connection of its own: a checkpoint
// waits for the disk. It rests while the log is short.
class PreferencesFile::Checkpoints {
public:
    explicit Checkpoints(std::string path) : _path(std::move(path)), _thread([this] { Serve(); }) {}
    ~Checkpoints() {
        {
            const std::lock_guard lock(_guard);
            // Set under the lock, or the worker could test its condition just before, fall asleep
            // just after and miss the notice.
            _isEnding = true;
        }
        _hasChanged.notify_all();
        _thread.join();
    }
    Checkpoints(const Checkpoints&) = delete;
    Checkpoints& operator=(const Checkpoints&) = delete;

    void CountCommit() {
        // Commits 1 to 199 return here and the 200th wakes the worker. The count needs no lock
        // because the worker does not touch it.
        if (++_commits % CommitsPerCheckpoint != 0) return;
        {
            const std::lock_guard lock(_guard);
            _isRequested = true;
        }
        _hasChanged.notify_all();
    }

private:
    static void MoveLog(sqlite3* database) {
        int pages = 0;
        int moved = 0;
        // A passive checkpoint does not wait for other connections. It moves what it can and tells
        // how many pages the log has and how many of them are in the database.
        sqlite3_wal_checkpoint_v2(database, nullptr, SQLITE_CHECKPOINT_PASSIVE, &pages, &moved);
        // With 480 of 500 pages moved, the log cannot start over yet, so the rest is left to the
        // next request. Without a log or after an error there is nothing to do either.
        if (pages <= 0 || moved < pages) return;
        // The next write restarts the log and waits for the disk. A write that changes nothing is made here,
        // so that no frame has to wait.
        const std::string write = fmt::format("PRAGMA application_id={}", ApplicationId);
        sqlite3_exec(database, write.c_str(), nullptr, nullptr, nullptr);
    }

    void Serve() {
        sqlite3* database = nullptr;
        const int code =
            sqlite3_open_v2(_path.c_str(), &database, SQLITE_OPEN_READWRITE | SQLITE_OPEN_NOMUTEX, nullptr);
        if (code != SQLITE_OK) LogError("no second connection to " + _path + ": its log will grow");
        // Until it has read something, a connection knows of no log and its checkpoints do nothing.
        sqlite3_busy_timeout(database, BusyMilliseconds);
        sqlite3_exec(database, "PRAGMA application_id", nullptr, nullptr, nullptr);
        std::unique_lock lock(_guard);
        while (true) {
            // The condition is tested before the first wait, too, so a request made while the
            // thread was starting is not lost.
            _hasChanged.wait(lock, [this] { return _isRequested || _isEnding; });
            if (_isEnding) break;
            // Cleared before the work, so that a request arriving meanwhile leads to another
            // round.
            _isRequested = false;
            // The lock is free during the disk work, or `CountCommit` would have to wait for the
            // disk.
            lock.unlock();
            // Without a connection the thread still waits for its end, so the destructor needs no
            // special case.
            if (code == SQLITE_OK) MoveLog(database);
            lock.lock();
        }
        sqlite3_close_v2(database);
    }

    std::string _path;
    std::uint64_t _commits = 0;
    std::mutex _guard;
    std::condition_variable _hasChanged;
    bool _isRequested = false;
    bool _isEnding = false;
    // Stays the last member: the thread starts in the initializer list and uses all the others at
    // once.
    std::thread _thread;
};

void PreferencesFile::Close::operator()(sqlite3* database) const {
    sqlite3_close_v2(database);
}
void PreferencesFile::Close::operator()(sqlite3_stmt* statement) const {
    sqlite3_finalize(statement);
}

PreferencesFile::PreferencesFile(std::string path) : _path(std::move(path)) {
    // SQLite removes the log when the last connection closes properly, so one that is still there
    // tells of a run that was cut short. Opening the database takes up its content.
    if (FileExists(_path + "-wal")) LogInfo("the last run ended without closing " + _path);
    Connect();
}

void PreferencesFile::BeginAnew() {
    _checkpoints.reset();
    SetAside();
    Connect();
}

void PreferencesFile::Connect() {
    int code = Open(false);
    // Tried once only: if the empty file fails as well, the code goes on to the cases below.
    if (IsDamage(code)) {
        SetAside();
        code = Open(false);
    }
    const bool isFull = code == SQLITE_IOERR_SHMSIZE || code == SQLITE_FULL;
    // A full disk has no room for the memory file that connections share. An exclusive connection needs none.
    if (isFull) code = Open(true);
    if (code != SQLITE_OK) {
        LogError(fmt::format("{} cannot be used in this run: {}", _path, sqlite3_errstr(code)));
        CloseDatabase();
    } else if (isFull) {
        LogError(fmt::format("the disk is full: {} can be read but may not take new values", _path));
    } else {
        // Only for a shared connection, since an exclusive one would lock the worker out.
        _checkpoints = std::make_unique<Checkpoints>(_path);
    }
}

PreferencesFile::~PreferencesFile() {
    // The worker goes first, so that its connection does not get in the way of the last
    // checkpoint. After the body the members go in reverse order, the statements before their
    // database.
    _checkpoints.reset();
    Flush();
}

int PreferencesFile::Open(bool isExclusive) {
    CloseDatabase();
    sqlite3* database = nullptr;
    const int code = sqlite3_open_v2(
        _path.c_str(), &database, SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE | SQLITE_OPEN_NOMUTEX, nullptr);
    // SQLite usually hands out a connection even when opening fails, so it is taken over before
    // the code is looked at and gets closed in any case.
    _database.reset(database);
    if (code != SQLITE_OK) return code;
    // Without this, codes are cut to their low byte and `Connect` would not recognize
    // SQLITE_IOERR_SHMSIZE.
    sqlite3_extended_result_codes(database, 1);
    sqlite3_busy_timeout(database, BusyMilliseconds);
    if (isExclusive) Run("PRAGMA locking_mode=EXCLUSIVE");  // must come first

    bool isNew = false;
    if (const int failure = Check(isNew)) return failure;
    // In exclusive mode no worker keeps the log short, so SQLite has to.
    const char* checkpoints = isExclusive ? "PRAGMA wal_autocheckpoint=1000" : "PRAGMA wal_autocheckpoint=0";
    // In WAL mode, NORMAL lets a commit return without waiting for the disk. A power cut may undo
    // the last commits, but the end of the process does not.
    for (const char* sql : {"PRAGMA journal_mode=WAL", "PRAGMA synchronous=NORMAL", checkpoints}) {
        if (const int failure = Run(sql)) return failure;
    }
    if (isNew) {
        if (const int failure = Create()) return failure;
    }
    // Compiled after `Create`, because SQLite looks up the table while it compiles.
    for (const auto& [sql, statement] :
         {std::pair("BEGIN IMMEDIATE", &_begin),
          std::pair("REPLACE INTO preferences VALUES(?, ?)", &_replace),
          std::pair("DELETE FROM preferences WHERE key = ?", &_delete), std::pair("COMMIT", &_commit)}) {
        if (const int failure = Compile(sql, *statement)) return failure;
    }
    return SQLITE_OK;
}

// Only a clear answer counts as damage: a file that is merely busy or unreadable now must stay in its place.
int PreferencesFile::Check(bool& isNew) {
    std::string answer;
    if (const int failure = Ask("PRAGMA quick_check(1)", answer)) return failure;
    if (answer != "ok") return SQLITE_CORRUPT;  // a page of rubbish shows only here
    if (const int failure = Ask("PRAGMA application_id", answer)) return failure;
    if (answer == std::to_string(ApplicationId)) return SQLITE_OK;
    // An empty database has no entry in its schema and counts as new. One that has tables but
    // another id is not ours.
    if (const int failure = Ask("SELECT count(*) FROM sqlite_schema", answer)) return failure;
    isNew = answer == "0";
    return isNew ? SQLITE_OK : SQLITE_NOTADB;
}

int PreferencesFile::Create() {
    // The id and the table come in one transaction. If the game is killed in between, neither is
    // there and the next start finds a new file again.
    const std::string sql = fmt::format(
        "BEGIN IMMEDIATE; PRAGMA application_id={}; "
        "CREATE TABLE preferences(key TEXT PRIMARY KEY, value) WITHOUT ROWID; COMMIT",
        ApplicationId);
    const int code = Run(sql.c_str());
    if (code != SQLITE_OK) RollBack();
    return code;
}

int PreferencesFile::Run(const char* sql) {
    return sqlite3_exec(_database.get(), sql, nullptr, nullptr, nullptr);
}

int PreferencesFile::RunOnce(const Statement& statement) {
    // The result can be dropped: `sqlite3_reset` returns the error of the last step, and makes the
    // statement ready for its next use.
    sqlite3_step(statement.get());
    return sqlite3_reset(statement.get());
}

int PreferencesFile::Compile(const char* sql, Statement& statement) {
    sqlite3_stmt* compiled = nullptr;
    const int code =
        sqlite3_prepare_v3(_database.get(), sql, -1, SQLITE_PREPARE_PERSISTENT, &compiled, nullptr);
    statement.reset(compiled);
    return code;
}

int PreferencesFile::Ask(const char* sql, std::string& answer) {
    Statement statement;
    if (const int failure = Compile(sql, statement)) return failure;
    const int code = sqlite3_step(statement.get());
    // A query without a row gives SQLITE_DONE, which is not zero and so counts as a failure for
    // the callers.
    if (code != SQLITE_ROW) return code;
    const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement.get(), 0));
    answer = text ? text : "";
    return SQLITE_OK;
}

void PreferencesFile::CloseDatabase() {
    // Statements belong to their connection and must be finalized before it can really close.
    for (Statement* statement : {&_begin, &_replace, &_delete, &_commit}) statement->reset();
    _database.reset();
}

// The log is moved first: left beside a new file, it would be taken for that file's own.
void PreferencesFile::SetAside() {
    CloseDatabase();
    std::string name;
    // The empty name forces a first round. If ".damaged-1" exists, the second round tries
    // ".damaged-2".
    for (int number = 1; name.empty() || FileExists(name); ++number) {
        name = fmt::format("{}.damaged-{}", _path, number);
    }
    for (const char* part : {"-wal", "-shm", ""}) std::rename((_path + part).c_str(), (name + part).c_str());
    LogError(fmt::format("{} is damaged: it is kept as {}", _path, name));
}

PreferenceValues PreferencesFile::ReadAll() {
    PreferenceValues values;
    Statement rows;
    if (!_database || Compile("SELECT key, value FROM preferences", rows) != SQLITE_OK) return values;
    // Takes the length from SQLite, so zeros inside a text survive. For an empty value the pointer
    // may be null.
    const auto text = [&](int column) {
        const auto* start = static_cast<const char*>(sqlite3_column_blob(rows.get(), column));
        return std::string(start ? start : "",
                           static_cast<std::size_t>(sqlite3_column_bytes(rows.get(), column)));
    };
    while (sqlite3_step(rows.get()) == SQLITE_ROW) {
        switch (sqlite3_column_type(rows.get(), 1)) {
            case SQLITE_INTEGER:
                values.emplace(text(0), static_cast<std::int32_t>(sqlite3_column_int64(rows.get(), 1)));
                break;
            case SQLITE_FLOAT:
                values.emplace(text(0), static_cast<float>(sqlite3_column_double(rows.get(), 1)));
                break;
            // SQLite stores a NaN as NULL, so a NULL is a float that was not a number.
            case SQLITE_NULL:
                values.emplace(text(0), std::numeric_limits<float>::quiet_NaN());
                break;
            default:
                values.emplace(text(0), text(1));
        }
    }
    return values;
}

bool PreferencesFile::Begin() {
    // BEGIN IMMEDIATE takes the write lock at once, waiting up to `BusyMilliseconds` for it, so a
    // rival shows here and not halfway through the changes.
    return !_database || RunOnce(_begin) == SQLITE_OK;
}

bool PreferencesFile::Write(std::string_view key, const PreferenceValue& value) {
    if (!_database) return true;
    const auto bindText = [](const Statement& statement, int place, std::string_view text) {
        // A null pointer would bind NULL instead of an empty text. SQLITE_STATIC makes no copy,
        // which is enough because the statement runs before `Write` returns.
        sqlite3_bind_text(statement.get(), place, text.data() ? text.data() : "",
                          static_cast<int>(text.size()), SQLITE_STATIC);
    };
    // A deleted value has only its key to bind: none of the three kinds below matches it, and
    // `_delete` has no second place.
    const Statement& statement = std::holds_alternative<std::monostate>(value) ? _delete : _replace;
    bindText(statement, 1, key);
    if (const auto* text = std::get_if<std::string>(&value)) bindText(statement, 2, *text);
    if (const auto* integer = std::get_if<std::int32_t>(&value))
        sqlite3_bind_int(statement.get(), 2, *integer);
    if (const auto* number = std::get_if<float>(&value)) sqlite3_bind_double(statement.get(), 2, *number);
    return RunOnce(statement) == SQLITE_OK;
}

bool PreferencesFile::Commit() {
    if (!_database) return true;
    if (RunOnce(_commit) != SQLITE_OK) return false;
    if (_checkpoints) _checkpoints->CountCommit();
    return true;
}

void PreferencesFile::RollBack() {
    // After some errors, such as a full disk, SQLite may have rolled back by itself. Autocommit is
    // then on again and a ROLLBACK would fail.
    if (_database && !sqlite3_get_autocommit(_database.get())) Run("ROLLBACK");
}

std::string PreferencesFile::LastError() const {
    return sqlite3_errmsg(_database.get());
}

void PreferencesFile::Flush() {
    if (!_database) return;
    // Unlike the worker's passive checkpoint, this one waits for other connections, up to the busy
    // time, and cuts the log to nothing. What cannot be moved stays in the log and is still read
    // from there.
    sqlite3_wal_checkpoint_v2(_database.get(), nullptr, SQLITE_CHECKPOINT_TRUNCATE, nullptr, nullptr);
}

}  // namespace engine
