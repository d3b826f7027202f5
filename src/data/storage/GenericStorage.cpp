/*
 * Ties each general value to its key and, while it is constructed, settles which version ran last
 * time. That answer is taken before the current version overwrites the stored one, is kept in
 * memory for LastVersion, and decides the first value of ProfileVisited.
 */
#include "data/storage/GenericStorage.h"

#include "core/utils/VersionsComparer.h"
#include "engine/base/Log.h"
#include "sdk/device/DeviceFacts.h"

namespace data {

namespace {

constexpr const char* LastWithoutVersion = "1.4.29";  // launches up to this one did not write theirs down
constexpr const char* FirstWithProfile = "1.5";

}  // namespace

GenericStorage::GenericStorage(IStorage& storage, analytics::AnalyticEvents& analytics,
                               const sdk::DeviceFacts& device)
    : DeviceID(storage, "id_device_db"),
      TimeSpent(storage, TimeSpentKey),
      IsAutoOpenLevel(storage, "is_auto_open_level_db", true),
      LevelState(storage, "level_state_db"),
      RankInfoIconEnable(storage, "rank_info_icon_enable_db", true),
      Hints(storage, "hints_db", "hint", analytics),
      BonusLives(storage, "bonus_lives_db", "bonus_lives", analytics),
      ShowHowToPlayDialog(storage, "show_how_to_play_dialog_db", true),
      InputPagesTutorialShown(storage, "input_pages_tutorial_shown"),
      AllNotesCount(storage, "all_notes_count_db", "booster_all_notes", analytics),
      AllNotesTutorialShown(storage, "all_notes_tutorial_shown_db"),
      AllNotesUnlocked(storage, "all_notes_unlocked_db"),
      IsOnlyLastStepForGame(storage, "is_only_last_step_for_game_db"),
      IsLoggerEnable(storage, "is_logger_enable_db"),
      CurrentVersion(storage, "app_last_launch_version"),
      LastVersion("GenericStorage.LastVersion", [this] { return _lastVersion; }),
      CurrentEchoServerIndex(storage, "app_current_echo_server_index"),
      ProfileVisited(storage, "new_profile_visited"),
      _lastVersion(CurrentVersion) {
    // No member here uses these keys, so whatever is left under them is deleted at each
    // construction.
    for (const char* retired : {"interesting_facts_db", "learning_facts_db", "frequency_learning_facts_db"}) {
        storage.DeleteKey(retired);
    }
    // An unreadable text gives way to the current version, so that the comparison below gets one
    // it can parse. An empty text is no damage: nothing was stored.
    if (!_lastVersion.empty() && !core::VersionsComparer::IsVersion(_lastVersion)) {
        engine::LogError("the stored version of the last start cannot be read");
        _lastVersion = device.version;
    }
    // A device ID without a version means an earlier launch that did not record it. With neither,
    // this is a first launch and the text stays empty.
    if (_lastVersion.empty() && DeviceID.HasValue()) _lastVersion = LastWithoutVersion;
    // This must come after _lastVersion was copied, or the previous version would be lost.
    CurrentVersion.SetValue(device.version);
    // Decided once, then the stored answer holds. A last version of 1.4.29 gives false; 1.5 or a
    // first launch gives true.
    if (!ProfileVisited.HasValue()) {
        // Only players who knew the game before are shown that the profile is new.
        const bool knewItBefore =
            !_lastVersion.empty() && core::VersionsComparer::IsSmaller(_lastVersion, FirstWithProfile);
        ProfileVisited.SetValue(!knewItBefore);
    }
}

}  // namespace data
