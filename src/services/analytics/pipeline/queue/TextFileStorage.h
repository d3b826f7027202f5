#pragma once

#include <functional>
#include <mutex>
#include <optional>

#include "services/analytics/pipeline/queue/ITextFileStorage.h"

namespace bi {

class IInternalLogger;

struct LinePaths {
    std::string file;
    std::string temp;
    std::string backup;
};

// Writes each change into a temporary copy, which then takes the file's place.
class TextFileStorage final : public ITextFileStorage {
public:
    TextFileStorage(LinePaths paths, IInternalLogger& logger) : _paths(std::move(paths)), _logger(logger) {}

    Lines StreamReadLines(int readFromLine, std::int64_t budget) override;
    std::vector<std::string> StreamReadAllLines() override;
    Lines StreamReadLinesBackup(int readFromLine, std::int64_t budget) override;
    std::vector<std::string> StreamReadAllLinesBackup() override;

    bool StreamAddLineAndSave(const std::string& line) override;
    Deletion StreamDeleteLines(int linesCount) override;
    void StreamDeleteLine(const std::string& line) override;
    void StreamDeleteAllLines() override;
    void TryCreateFiles() override;

    // Returns nothing if the file is missing.
    std::optional<std::int64_t> Length() const;

private:
    Lines Read(const std::string& path, int readFromLine, std::int64_t budget);
    // Returns false, and leaves the file as it is, when the disk refuses.
    bool Change(const std::function<void(std::vector<std::string_view>& lines)>& edit);

    LinePaths _paths;
    IInternalLogger& _logger;
    std::mutex _guard;
};

}  // namespace bi
