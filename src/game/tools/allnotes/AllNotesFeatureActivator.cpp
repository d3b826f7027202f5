#include "game/tools/allnotes/AllNotesFeatureActivator.h"

#include "core/utils/VersionsComparer.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "data/storage/GenericStorage.h"
#include "game/tools/allnotes/AllNotesSettings.h"
#include "meta/features/FeaturesActivationSettings.h"

namespace game {

// Who comes from a version without the aid and has played enough has it at once.
AllNotesFeatureActivator::AllNotesFeatureActivator(
    statistics::IStatisticsManager& statistics, data::IConfigProvider<AllNotesSettings>& settings,
    data::IConfigProvider<meta::FeaturesActivationSettings>& activation, data::IDatabase& database)
    : _settings(settings), _activation(activation), _storage(database.Get<data::GenericStorage>()) {
    if (_storage.AllNotesUnlocked) return;
    if (core::VersionsComparer::IsSmaller(_storage.LastVersion.Value(), _storage.CurrentVersion.Value())) {
        const std::int64_t finished = statistics.Get<statistics::ILevelStatistics>()->FinishedCount();
        _storage.AllNotesUnlocked.SetValue(finished >= LevelsToOpen());
    }
}

int AllNotesFeatureActivator::LevelsToOpen() const {
    return _activation.Get().GetLevelsToOpen("booster_all_notes");
}

bool AllNotesFeatureActivator::IsActive() const {
    return _settings.Get().Enabled && _storage.AllNotesUnlocked;
}

void AllNotesFeatureActivator::Activate() {
    _storage.AllNotesUnlocked.SetValue(true);
}

}  // namespace game
