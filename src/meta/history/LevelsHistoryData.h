#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "model/ComplexityType.h"

namespace model {
class LevelInfo;
}

namespace meta {

// One classic level that was left unfinished. Only its name is kept, not what was entered.
struct LevelsHistoryData {
    static constexpr std::int64_t NoDay = -1;

    static LevelsHistoryData Of(std::int64_t playDay, const model::LevelInfo& level);

    std::int64_t PlayDay = NoDay;  // the global day on which it was left
    model::ComplexityType Difficulty = model::ComplexityType::Easy;
    int Index = 0;
    std::string Version;  // of the set of levels in which the index counts

    bool HasDate() const { return PlayDay >= 0; }
    // Returns true if the entry stands for this level, whatever the day.
    bool Equals(const model::LevelInfo& level) const;
    bool operator==(const LevelsHistoryData&) const = default;
};

using LevelsHistoryList = std::vector<LevelsHistoryData>;

// The stored form of the list: [{"_playDay":739319,"_difficulty":2,"_index":17,"_version":"6"}].
namespace LevelsHistoryDataSerializer {

std::string Serialize(const LevelsHistoryList& list);
// Returns nothing for an empty or damaged text, and leaves out entries that name no level. Damage is logged.
std::optional<LevelsHistoryList> Deserialize(const std::string& text);

}  // namespace LevelsHistoryDataSerializer

}  // namespace meta
