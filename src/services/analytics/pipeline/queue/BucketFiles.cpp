/*
 * Spreads a queue of lines over files named by rising numbers, held in a map sorted by id: the
 * first entry is the oldest bucket, the last one takes new lines. Saving opens another bucket once
 * the newest has outgrown the limit, reading moves from a position towards higher ids, and
 * deleting removes older buckets whole before it cuts lines from the front of the given one.
 * Initialize has to run first, because saving needs at least one bucket in the map.
 */
#include "services/analytics/pipeline/queue/BucketFiles.h"

#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "engine/data/Files.h"
#include "services/analytics/pipeline/IInternalLogger.h"

namespace bi {

using namespace engine;

namespace {

constexpr int FirstBucketId = 0;
constexpr int MostBuckets = 1'000'000'000;  // leaves room to count on

// Accepts a name only if the number turns back into the same text. "7" is a bucket, but "07" is
// not, since 7 is written as "7".
std::optional<int> BucketIdOf(const std::string& fileName) {
    const int id = ParseInt(fileName).value_or(-1);
    if (id < FirstBucketId || id > MostBuckets || std::to_string(id) != fileName) return std::nullopt;
    return id;
}

void TryDeleteFile(const std::string& path) {
    try {
        DeleteFile(path);
    } catch (const FileError& error) {
        LogException(error, "a file of the event queue stays");
    }
}

}  // namespace

void LineFolders::TryCreate() const {
    try {
        for (const std::string& folder : {files, temp, backups}) CreateFolder(folder);
    } catch (const FileError& error) {
        LogException(error, "events that cannot be delivered are not kept");
    }
}

LinePaths LineFolders::PathsOf(int id) const {
    const std::string name = "/" + std::to_string(id);
    return {files + name, temp + name, backups + name};
}

void BucketFiles::Initialize() {
    _folders.TryCreate();
    try {
        for (const std::string& name : ListFiles(_folders.files)) {
            if (const std::optional<int> id = BucketIdOf(name)) {
                RegisterNewBucket(*id);
            } else {
                TryDeleteFile(JoinPath({_folders.files, name}));
            }
        }
    } catch (const FileError& error) {
        _logger.LogException(error);
    }
    // WritingId reads the last map entry, so there must be one even when the folder was empty or
    // could not be listed.
    if (_buckets.empty()) RegisterNewBucket(FirstBucketId);
}

std::optional<int> BucketFiles::StreamSave(const std::string& line, int maxBucketSize) {
    // The length is checked before the line is added, so a bucket may pass the limit by its last
    // line. With a limit of 100, a file of 100 bytes still takes a line and one of 101 does not.
    const std::optional<std::int64_t> length = _buckets.at(WritingId()).Length();
    if (!length || *length > maxBucketSize) RegisterNewBucket(WritingId() + 1);
    if (!_buckets.at(WritingId()).StreamAddLineAndSave(line)) return std::nullopt;
    return WritingId();
}

BucketLines BucketFiles::StreamRead(LinePosition from, std::int64_t budget) {
    const auto bucket = _buckets.lower_bound(from.bucketId);
    if (bucket == _buckets.end()) return {.first = from};
    if (bucket->first != from.bucketId) from = {bucket->first, 0};
    const bool isNewest = from.bucketId == WritingId();

    if (std::optional<Lines> read = TryRead(from, budget)) {
        return {from, std::move(read->lines), read->isAllDataRead, read->isAllDataRead && isNewest};
    }
    // The lost bucket's id is not used again: lines that were read from it before may still be deleted under
    // that id.
    if (isNewest) RegisterNewBucket(from.bucketId + 1);
    DeleteBucket(from.bucketId);
    // No lines come back, but isAllEventsReadFromBucket keeps its default of true, so the caller
    // goes on to the next id unless this was the newest bucket.
    return {.first = from, .isAllDataRead = isNewest};
}

std::optional<Lines> BucketFiles::TryRead(LinePosition from, std::int64_t budget) {
    TextFileStorage& bucket = _buckets.at(from.bucketId);
    try {
        return bucket.StreamReadLines(from.line, budget);
    } catch (const FileError& error) {
        try {
            return bucket.StreamReadLinesBackup(from.line, budget);
        } catch (const FileError& backupError) {
            _logger.LogException(error);
            _logger.LogException(backupError);
            return std::nullopt;
        }
    }
}

Deletion BucketFiles::StreamDelete(int bucketId, int linesCount) {
    // The bucket may have been given up while its lines were being sent; then there is nothing
    // left to delete.
    if (!_buckets.contains(bucketId)) return Deletion::Emptied;
    while (_buckets.begin()->first < bucketId) DeleteOldestBucket();
    const Deletion deletion = _buckets.at(bucketId).StreamDeleteLines(linesCount);
    if (deletion == Deletion::Emptied) DeleteBucket(bucketId);
    if (_buckets.empty()) RegisterNewBucket(FirstBucketId);
    return deletion;
}

void BucketFiles::DeleteOldestBucket() {
    if (_buckets.size() > 1) DeleteBucket(_buckets.begin()->first);
}

std::int64_t BucketFiles::TotalLength() const {
    std::int64_t length = 0;
    for (const auto& [id, bucket] : _buckets) length += bucket.Length().value_or(0);
    return length;
}

// The storage is built inside the map because its mutex makes it impossible to move. Files from
// earlier runs keep their lines, as TryCreateFiles leaves an existing file alone.
void BucketFiles::RegisterNewBucket(int id) {
    _buckets.try_emplace(id, _folders.PathsOf(id), _logger).first->second.TryCreateFiles();
}

void BucketFiles::DeleteBucket(int id) {
    const LinePaths paths = _folders.PathsOf(id);
    // The main file goes last: if the run ends in between, Initialize still finds the bucket by
    // it.
    for (const std::string& path : {paths.backup, paths.temp, paths.file}) TryDeleteFile(path);
    _buckets.erase(id);
}

}  // namespace bi
