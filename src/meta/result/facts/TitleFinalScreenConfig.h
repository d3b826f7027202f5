#pragma once

#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Owner.h"

namespace result {

enum class TitleScreenFinalType { Usual, Streak, NewRecord };

// The words that greet a winner: assets/settings/TitleFinalScreenConfig.xml. The words of one kind come in a
// random order, each once before one comes again.
class TitleFinalScreenConfig final : public engine::Owner {
public:
    static void Fields(auto& f) {
        f("_map", &TitleFinalScreenConfig::_map);
        f("_groupSeries", &TitleFinalScreenConfig::_groupSeries);
    }

    TitleScreenFinalType GetTitleScreenFinalType(bool isRecord, std::int64_t currentStreak) const;
    // Returns nothing for a kind without words.
    std::optional<std::string> GetKey(TitleScreenFinalType type);

private:
    std::map<TitleScreenFinalType, std::vector<std::string>> _map;
    int _groupSeries = 0;  // a streak is praised every so many wins; 0 means never
    std::map<TitleScreenFinalType, std::size_t> _indexes;
};

}  // namespace result
