/*
 * Turns the player's base difficulty into the difficulty and pattern of the next puzzle, then asks
 * for a level of that kind and starts further downloads. Both choices depend on values kept in
 * storage, so they carry on after a restart. They are saved as soon as they are made, even if no
 * level is found afterwards.
 */
#include "meta/daily/levels/DailyLevelsHelper.h"

#include <algorithm>
#include <fmt/format.h>
#include <ranges>

#include "core/utils/RandomManager.h"
#include "meta/daily/DailyStorage.h"
#include "meta/daily/levels/DailyLevelsData.h"
#include "meta/daily/levels/DailyLevelsLoader.h"

namespace daily {

using model::ComplexityType;
using model::PatternType;

DailyLevelsHelper::DailyLevelsHelper(DailyLevelsLoader& loader, DailyLevelsData& levels,
                                     core::IRandomManager& random,
                                     data::IConfigProvider<DailySettings>& settings,
                                     data::IDatabase& database)
    : _loader(loader),
      _levels(levels),
      _random(random),
      _settings(settings),
      _storage(database.Get<DailyStorage>()) {}

std::shared_ptr<model::LevelInfo> DailyLevelsHelper::GenerateLevelForDay(std::int64_t day,
                                                                         ComplexityType base) {
    const ComplexityType difficulty = GetComplexity(base);
    const PatternType pattern = GetPatternType();
    std::shared_ptr<model::LevelInfo> level = _levels.GetLevelInfo(difficulty, pattern, day);
    // This follows GetLevelInfo because dealing a level moves the group's counter, and the loader
    // fetches a group again only from a new position.
    _loader.Download();
    return level;
}

ComplexityType DailyLevelsHelper::GetComplexity(ComplexityType base) {
    // The base is compared and stored, not the raised result, so a Medium run goes on while Hard
    // puzzles are dealt. With a setting of 3, the first call resets the counter, the next two
    // reach 1 and 2 and still return the base, and the fourth reaches 3 and is harder.
    if (std::to_underlying(base) != _storage.LastComplexity) {
        _storage.DifficultyCounter.SetValue(0);
        _storage.LastComplexity.SetValue(std::to_underlying(base));
        return base;
    }
    // The clamp keeps a damaged counter from being negative and the addition from overflowing.
    const int run = std::clamp(_storage.DifficultyCounter.Value(), 0, 1'000'000'000) + 1;
    _storage.DifficultyCounter.SetValue(run);
    if (run < _settings.Get().SudokuToIncDifficulty) return base;
    return base == ComplexityType::Medium ? ComplexityType::Hard : ComplexityType::Expert;
}

// The history holds the numbers of the last two patterns, newest first: "2;0".
PatternType DailyLevelsHelper::GetPatternType() {
    const std::string history = _storage.PatternsHistory;
    if (history.empty()) {
        _storage.PatternsHistory.SetValue("0");
        return PatternType::Asterisk;
    }
    const std::vector<PatternType>& all = engine::EnumExtensions<PatternType>::EnumsArray();
    std::vector<PatternType> candidates = all;
    for (const auto used : history | std::views::split(';')) {
        std::erase_if(candidates, [&](PatternType pattern) {
            return std::to_string(std::to_underlying(pattern)) == std::string_view(used);
        });
    }
    // If the history rules out every pattern, all are allowed again, since a draw needs at least
    // one candidate.
    if (candidates.empty()) candidates = all;
    const PatternType pattern = candidates[_random.Range(0, static_cast<int>(candidates.size()))];
    // Only the newest old entry is kept: after "2;0" a draw of 1 stores "1;2".
    _storage.PatternsHistory.SetValue(
        fmt::format("{};{}", std::to_underlying(pattern), history.substr(0, history.find(';'))));
    return pattern;
}

}  // namespace daily
