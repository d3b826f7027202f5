/*
 * Decides whether the all-notes aid is open to the player. The lasting answer is
 * `AllNotesUnlocked` in storage, set either by the constructor after an update or by `Activate`.
 */
#include "game/tools/allnotes/AllNotesFeatureActivator.h"

#include "core/utils/VersionsComparer.h"
#include "data/storage/GenericStorage.h"
#include "game/tools/allnotes/AllNotesSettings.h"

namespace game {

// A player who updates from a version without the aid and has played enough gets it at once.
AllNotesFeatureActivator::AllNotesFeatureActivator(
    statistics::IStatisticsManager& statistics, data::IConfigProvider<AllNotesSettings>& settings,
    data::IConfigProvider<core::FeaturesActivationSettings>& activation, data::IDatabase& database)
    : LevelGatedActivator("booster_all_notes", statistics, activation),
      _settings(settings),
      _storage(database.Get<data::GenericStorage>()) {
    if (_storage.AllNotesUnlocked) return;
    if (core::VersionsComparer::IsSmaller(_storage.LastVersion.Value(), _storage.CurrentVersion.Value())) {
        // With too few levels this stores false, and the aid stays closed until `Activate`.
        _storage.AllNotesUnlocked.SetValue(HasEnoughLevels());
    }
}

bool AllNotesFeatureActivator::IsActive() const {
    // Turning the setting off closes the aid but leaves the stored unlock, so turning it on again
    // brings the aid back.
    return _settings.Get().Enabled && _storage.AllNotesUnlocked;
}

void AllNotesFeatureActivator::Activate() {
    _storage.AllNotesUnlocked.SetValue(true);
}

}  // namespace game
