#pragma once

#include <deque>
#include <utility>
#include <vector>

#include "data/storage/ValueContainers.h"
#include "model/ComplexityType.h"
#include "ui/cheats/CheatsBuilder.h"

namespace daily {
class DailyLevelsSettings;
}
namespace data {
template <class T>
class IConfigProvider;
class IDailyManager;
class IDatabase;
class ILevelInfosManager;
class LevelsSettings;
}  // namespace data
namespace engine {
class LayoutElement;
}
namespace levelsets {
class ILevelSetsManager;
}
namespace statistics {
class IStatisticsManager;
}

namespace cheats {

// Sets which level comes next and how many count as won, and lets levels begin one step before their end.
class LevelCheatsBuilder final : public CheatsBuilder {
public:
    LevelCheatsBuilder(data::ILevelInfosManager& levels,
                       data::IConfigProvider<data::LevelsSettings>& settings, data::IDatabase& database,
                       statistics::IStatisticsManager& statistics, data::IDailyManager& daily,
                       data::IConfigProvider<daily::DailyLevelsSettings>& dailySettings,
                       levelsets::ILevelSetsManager& levelSets)
        : _levels(levels),
          _settings(settings),
          _database(database),
          _statistics(statistics),
          _daily(daily),
          _dailySettings(dailySettings),
          _levelSets(levelSets) {}

    int Order() const override { return 1; }
    std::string Tab() const override { return CheatTabsConstants::Core; }
    void Build(ICheatsGroupBuilder& builder) override;
    void Disable() override;

private:
    void AddDifficultyRow(ICheatsGroupBuilder& builder, model::ComplexityType difficulty);
    void OnComplexitySubmitted(model::ComplexityType difficulty, ui::InputField& field);
    void LevelCompletedApply(model::ComplexityType difficulty, int count);
    void AddDailyRow(ICheatsGroupBuilder& builder);
    void DailyLevelCompletedApply(int count);
    void AddLevelSetRows(ICheatsGroupBuilder& builder);
    // Adds a narrow "+", which passes on the number in the field unless it is invalid or negative.
    void AddApplyButton(ICheatsGroupBuilder& builder, ui::InputField& field, std::function<void(int)> apply);

    data::ILevelInfosManager& _levels;
    data::IConfigProvider<data::LevelsSettings>& _settings;
    data::IDatabase& _database;
    statistics::IStatisticsManager& _statistics;
    data::IDailyManager& _daily;
    data::IConfigProvider<daily::DailyLevelsSettings>& _dailySettings;
    levelsets::ILevelSetsManager& _levelSets;
    std::deque<data::FuncValueContainer<std::int64_t>> _levelSetWins;
    // The buttons' widths must be restored, since the buttons go back to a pool that all sections share.
    std::vector<std::pair<engine::Ref<engine::LayoutElement>, float>> _widthsToRestore;
};

}  // namespace cheats
