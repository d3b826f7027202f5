#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Text.h"

namespace bi {

// Budgets count two bytes for each character.
inline std::int64_t GetSizeInBytes(std::string_view text) {
    return std::int64_t{2} * engine::Utf16Length(text);
}

struct Lines {
    std::vector<std::string> lines;
    bool isAllDataRead = false;
};

enum class Deletion { Failed, Done, Emptied };

// A file of lines that holds, whenever the game is killed, what it held before a change or after it. Its
// backup is one change behind. Any thread may call. Reads throw `FileError`; changes only log their faults.
class ITextFileStorage {
public:
    virtual ~ITextFileStorage() = default;

    // Reading ends with the line that exceeds the budget, so at least one line is read.
    virtual Lines StreamReadLines(int readFromLine, std::int64_t budget) = 0;
    virtual std::vector<std::string> StreamReadAllLines() = 0;
    virtual Lines StreamReadLinesBackup(int readFromLine, std::int64_t budget) = 0;
    virtual std::vector<std::string> StreamReadAllLinesBackup() = 0;

    // Returns false if the line was not stored.
    virtual bool StreamAddLineAndSave(const std::string& line) = 0;
    // Deletes the first lines. A file that is missing counts as emptied.
    virtual Deletion StreamDeleteLines(int linesCount) = 0;
    // Deletes every line that equals this one.
    virtual void StreamDeleteLine(const std::string& line) = 0;
    // Leaves the backup as it is.
    virtual void StreamDeleteAllLines() = 0;
    virtual void TryCreateFiles() = 0;
};

}  // namespace bi
