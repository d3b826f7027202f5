/*
 * Keeps documents as numbered versions in one SQLite table, where a write adds a row instead of
 * changing one. The constructor opens the file, sets it up if need be and begins a transaction,
 * which the reads and writes then share until Commit. Without Commit, closing the connection rolls
 * the changes back. SQL statements go through Run, which throws on failure and returns rows of
 * number, path and content in this order; Row::Decode makes versions of them.
 */
#include "sdk/cloud/CloudFile.h"

#include <fmt/format.h>
#include <fstream>
#include <sqlite3.h>

#include "engine/data/json/Json.h"
#include "sdk/cloud/CloudJson.h"

namespace sdk {

namespace {

constexpr std::int64_t CloudApplicationId = 0x53756443;  // tells our files from other programs' databases
constexpr int PatienceMilliseconds = 5000;
// This many versions are enough for a listener that polls a few times a second to miss no change.
constexpr std::int64_t VersionsKept = 16;

}  // namespace

void CloudFile::Close::operator()(sqlite3* database) const {
    sqlite3_close_v2(database);
}

CloudFile::CloudFile(const std::string& path, Access access) {
    sqlite3* database = nullptr;
    // SQLITE_OPEN_NOMUTEX leaves out the connection's own lock, so two threads must not use one
    // CloudFile at the same time.
    const int code = sqlite3_open_v2(
        path.c_str(), &database, SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE | SQLITE_OPEN_NOMUTEX, nullptr);
    // SQLite usually hands out a connection even if opening fails. It is owned before the check,
    // so that Fail can read its message and it still gets closed.
    _database.reset(database);
    if (code != SQLITE_OK) Fail();
    // Has to precede the first statement, or a file locked by another game would fail at once
    // instead of after five seconds.
    sqlite3_busy_timeout(database, PatienceMilliseconds);
    // The check runs outside a transaction, so opening a finished file takes no write lock. SetUp
    // commits its own transaction, because SQLite cannot begin one inside another.
    if (!IsSetUp()) SetUp();
    // A writer takes the write lock at once, so that nothing it reads can be changed by another
    // game before it commits. A reader does not block other readers.
    Run(access == Access::Write ? "BEGIN IMMEDIATE" : "BEGIN");
}

// The head of an SQLite file counts its commits. The file's date would not do: two changes within one tick of
// the system's clock have the same.
std::string CloudFile::StateOf(const std::string& path) {
    constexpr int CounterPlace = 24;
    std::string counter(4, '\0');
    // If the file cannot be opened, nothing is read and the mark stays four zero bytes.
    std::ifstream(path, std::ios::binary).seekg(CounterPlace).read(counter.data(), std::ssize(counter));
    return counter;
}

bool CloudFile::IsSetUp() {
    return Run("PRAGMA application_id").at(0).number == CloudApplicationId;
}

void CloudFile::SetUp() {
    Run("BEGIN IMMEDIATE");
    // Another game may have set the file up meanwhile.
    if (!IsSetUp()) {
        // A file with another id is accepted only while it has no tables or other schema entries,
        // as a new one does.
        if (Run("SELECT count(*) FROM sqlite_schema").at(0).number > 0) {
            throw FirestoreError(FirestoreErrorCode::Unavailable,
                                 "The cloud's file belongs to another program");
        }
        Run(fmt::format("PRAGMA application_id={}", CloudApplicationId).c_str());
        // AUTOINCREMENT keeps numbers from being given again after their rows are deleted;
        // otherwise a listener that asks for later states could miss one. A NULL content marks a
        // deletion.
        Run("CREATE TABLE versions(number INTEGER PRIMARY KEY AUTOINCREMENT, path TEXT NOT NULL, "
            "collection TEXT NOT NULL, content TEXT)");
        Run("CREATE INDEX by_path ON versions(path, number)");
        Run("CREATE INDEX by_collection ON versions(collection, path)");
        Write({"counters/playerID", {{"Count", 0}}});
    }
    Commit();
}

CloudVersion CloudFile::Read(const std::string& path) {
    // A path without rows gives number 0, while a deleted document gives the number of its
    // deletion and no document.
    const auto rows =
        Run("SELECT number, path, content FROM versions WHERE path = ? ORDER BY number DESC LIMIT 1", {path});
    return rows.empty() ? CloudVersion() : rows[0].Decode();
}

std::vector<CloudVersion> CloudFile::ReadSince(const std::string& path, std::int64_t number) {
    std::vector<CloudVersion> versions;
    for (const Row& row :
         Run("SELECT number, path, content FROM versions WHERE path = ? AND number > ? ORDER BY number",
             {path, number})) {
        versions.push_back(row.Decode());
    }
    return versions;
}

std::vector<CloudDocument> CloudFile::ReadCollection(const std::string& collection) {
    std::vector<CloudDocument> documents;
    // With max(), SQLite takes the other columns from the row that has the maximum, so content is
    // that of the newest state. It is NULL for a deleted document, which is then skipped.
    for (const Row& row :
         Run("SELECT max(number), path, content FROM versions WHERE collection = ? GROUP BY path",
             {collection})) {
        try {
            if (row.content) documents.push_back(*row.Decode().document);
        } catch (const FirestoreError&) {
            // One player's damaged document must not hide all others.
        }
    }
    return documents;
}

void CloudFile::Write(const CloudDocument& document) {
    const std::string& path = document.path;
    // The collection is the path up to its last slash: "users/7/social/friends" belongs to
    // "users/7/social".
    Run("INSERT INTO versions(path, collection, content) VALUES(?, ?, ?)",
        {path, path.substr(0, path.rfind('/')), ToCloudJson(document.fields).ToText()});
    // Drops the oldest states of this path beyond the limit, so a 17th write removes the first.
    // Marks of deletion count as states too.
    Run("DELETE FROM versions WHERE path = ?1 AND number NOT IN "
        "(SELECT number FROM versions WHERE path = ?1 ORDER BY number DESC LIMIT ?2)",
        {path, VersionsKept});
}

// A state without content stays behind, from which listeners learn of the end.
void CloudFile::DeleteTree(const std::string& path) {
    // The slash added on both sides makes "users/7" match itself and "users/7/social/friends" but
    // not "users/71". This must run before the DELETE, which removes the rows that it takes the
    // paths from. DISTINCT gives each document one mark, however many states it has.
    Run("INSERT INTO versions(path, collection) SELECT DISTINCT path, collection FROM versions "
        "WHERE content NOT NULL AND substr(path || '/', 1, length(?1)) = ?1",
        {path + "/"});
    Run("DELETE FROM versions WHERE content NOT NULL AND substr(path || '/', 1, length(?1)) = ?1",
        {path + "/"});
}

void CloudFile::Commit() {
    Run("COMMIT");
}

std::vector<CloudFile::Row> CloudFile::Run(const char* sql, std::initializer_list<Parameter> parameters) {
    sqlite3_stmt* statement = nullptr;
    if (sqlite3_prepare_v2(_database.get(), sql, -1, &statement, nullptr) != SQLITE_OK) Fail();
    const std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)> finalize(statement, sqlite3_finalize);
    for (int place = 1; const Parameter& parameter : parameters) {
        if (const auto* text = std::get_if<std::string>(&parameter)) {
            // SQLITE_STATIC means that SQLite does not copy the text. That holds because the
            // parameters live until Run returns, after the last step.
            sqlite3_bind_text(statement, place++, text->data(), static_cast<int>(text->size()),
                              SQLITE_STATIC);
        } else {
            sqlite3_bind_int64(statement, place++, std::get<std::int64_t>(parameter));
        }
    }
    const auto text = [statement](int column) -> std::optional<std::string> {
        if (column >= sqlite3_column_count(statement)) return std::nullopt;
        const auto* start = reinterpret_cast<const char*>(sqlite3_column_text(statement, column));
        if (!start) return std::nullopt;
        return std::string(start, static_cast<std::size_t>(sqlite3_column_bytes(statement, column)));
    };
    std::vector<Row> rows;
    int code = SQLITE_OK;
    while ((code = sqlite3_step(statement)) == SQLITE_ROW) {
        rows.push_back({sqlite3_column_int64(statement, 0), text(1).value_or(""), text(2)});
    }
    // A lock that outlasts the patience ends here as well.
    if (code != SQLITE_DONE) Fail();
    return rows;
}

void CloudFile::Fail() const {
    throw FirestoreError(FirestoreErrorCode::Unavailable,
                         fmt::format("The cloud's file cannot be used: {}", sqlite3_errmsg(_database.get())));
}

CloudVersion CloudFile::Row::Decode() const {
    if (!content) return {number, std::nullopt};
    try {
        return {number, CloudDocument{path, FromCloudJson(engine::Json::Parse(*content))}};
    } catch (const engine::JsonError& error) {
        throw FirestoreError(FirestoreErrorCode::DataLoss,
                             fmt::format("{} is damaged: {}", path, error.what()));
    }
}

}  // namespace sdk
