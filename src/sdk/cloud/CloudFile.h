#pragma once

#include <cstdint>
#include <initializer_list>
#include <memory>
#include <optional>
#include <string>
#include <variant>
#include <vector>

#include "sdk/cloud/Firestore.h"

struct sqlite3;

namespace sdk {

// One state of a document. Later states have higher numbers; 0 stands for a document that never was.
struct CloudVersion {
    std::int64_t number = 0;
    std::optional<CloudDocument> document;  // absent once the document is deleted
};

// One connection to the SQLite file that simulates the cloud. Several games may use it at the same time: each
// sees one state of it, and its changes are stored together by `Commit` or not at all. A connection waits for
// the disk and for other games, so it belongs on a worker thread. Every failure is a `FirestoreError`.
class CloudFile {
public:
    enum class Access { Read, Write };
    // Creates the file at its first use.
    CloudFile(const std::string& path, Access access);
    // Returns a mark that differs after each change of the file. Asking for it costs far less than a
    // connection.
    static std::string StateOf(const std::string& path);

    CloudVersion Read(const std::string& path);
    // Returns the states after that of this number, oldest first. Only the last few are kept.
    std::vector<CloudVersion> ReadSince(const std::string& path, std::int64_t number);
    // Leaves out the documents that cannot be read.
    std::vector<CloudDocument> ReadCollection(const std::string& collection);

    void Write(const CloudDocument& document);
    // Deletes the document and all below it, with their earlier states.
    void DeleteTree(const std::string& path);
    void Commit();

private:
    using Parameter = std::variant<std::int64_t, std::string>;
    struct Row {
        std::int64_t number;
        std::string path;
        std::optional<std::string> content;
        CloudVersion Decode() const;
    };
    struct Close {
        void operator()(sqlite3* database) const;
    };

    bool IsSetUp();
    void SetUp();
    std::vector<Row> Run(const char* sql, std::initializer_list<Parameter> parameters = {});
    [[noreturn]] void Fail() const;

    std::unique_ptr<sqlite3, Close> _database;
};

}  // namespace sdk
