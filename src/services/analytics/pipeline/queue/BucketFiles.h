#pragma once

#include <map>
#include <optional>

#include "services/analytics/pipeline/queue/TextFileStorage.h"

namespace bi {

// The three folders below a root that hold numbered line files, their temporary copies and their backups.
struct LineFolders {
    explicit LineFolders(const std::string& root)
        : files(root + "/Events"), temp(root + "/Temp"), backups(root + "/EventsBackups") {}

    void TryCreate() const;
    LinePaths PathsOf(int id) const;

    std::string files;
    std::string temp;
    std::string backups;
};

struct LinePosition {
    int bucketId = 0;
    int line = 0;
};

struct BucketLines {
    LinePosition first;  // where the lines begin
    std::vector<std::string> lines;
    bool isAllEventsReadFromBucket = true;
    bool isAllDataRead = true;  // the bucket was read to its end, and there is no newer one
};

// A queue of lines, spread over numbered files of a limited size. New lines go to the newest bucket, and
// there always is one. Faults are logged, never thrown.
class BucketFiles {
public:
    BucketFiles(LineFolders folders, IInternalLogger& logger)
        : _folders(std::move(folders)), _logger(logger) {}

    // Finds the buckets of earlier runs, and deletes all other files among them.
    void Initialize();
    // Returns the id of the bucket that took the line, or nothing on failure.
    std::optional<int> StreamSave(const std::string& line, int maxBucketSize);
    // Reads in one bucket: that of the position or, if it is gone, the next one from its beginning. A bucket
    // that cannot be read is read from its backup, or else given up.
    BucketLines StreamRead(LinePosition from, std::int64_t budget);
    // Deletes the first lines of a bucket, and all older buckets. When the last line of all is gone, the ids
    // begin again at 0.
    Deletion StreamDelete(int bucketId, int linesCount);
    // Deletes the oldest bucket, unless it is also the newest.
    void DeleteOldestBucket();
    // The length of all buckets on the disk.
    std::int64_t TotalLength() const;

private:
    void RegisterNewBucket(int id);
    void DeleteBucket(int id);
    std::optional<Lines> TryRead(LinePosition from, std::int64_t budget);
    int WritingId() const { return _buckets.rbegin()->first; }

    LineFolders _folders;
    IInternalLogger& _logger;
    std::map<int, TextFileStorage> _buckets;
};

}  // namespace bi
