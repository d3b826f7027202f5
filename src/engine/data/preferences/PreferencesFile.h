#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/data/preferences/PreferencesStamp.h"

struct sqlite3;
struct sqlite3_stmt;

namespace engine {

// Keeps the preferences in an SQLite database with a write-ahead log. A damaged file is set aside for an
// empty one. Where none can be opened, it reads nothing and accepts every write without storing it.
class PreferencesFile {
public:
    static constexpr int CommitsPerCheckpoint = 200;  // a log of about two megabytes

    explicit PreferencesFile(std::string path);
    ~PreferencesFile();
    PreferencesFile(const PreferencesFile&) = delete;
    PreferencesFile& operator=(const PreferencesFile&) = delete;

    PreferenceValues ReadAll();
    // Sets the file aside as damaged and goes on with an empty one.
    void BeginAnew();

    // Changes between `Begin` and the commit are stored together or not at all. Each call returns whether it
    // worked.
    bool Begin();
    bool Write(std::string_view key, const PreferenceValue& value);
    bool Commit();
    void RollBack();
    std::string LastError() const;

    // Moves the log into the database and flushes both.
    void Flush();

private:
    class Checkpoints;
    struct Close {
        void operator()(sqlite3* database) const;
        void operator()(sqlite3_stmt* statement) const;
    };
    using Statement = std::unique_ptr<sqlite3_stmt, Close>;

    void Connect();

    // Each of these returns an SQLite result code.
    int Open(bool isExclusive);
    int Check(bool& isNew);
    int Create();
    int Run(const char* sql);
    int RunOnce(const Statement& statement);
    int Ask(const char* sql, std::string& answer);
    int Compile(const char* sql, Statement& statement);

    void CloseDatabase();
    void SetAside();

    std::string _path;
    std::unique_ptr<sqlite3, Close> _database;
    Statement _begin;
    Statement _replace;
    Statement _delete;
    Statement _commit;
    std::unique_ptr<Checkpoints> _checkpoints;
};

}  // namespace engine
