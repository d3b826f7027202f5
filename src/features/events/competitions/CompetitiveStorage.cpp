/*
 * Ties the stored values of the competitions to their keys and carries data from older versions
 * over. The constructor first builds the members, then moves the old values into them and deletes
 * the old keys, so each move happens once. Later, ClearCompetitionData drops what belongs to a
 * single competition, and the initializer fills one switch from the settings.
 */
#include "features/events/competitions/CompetitiveStorage.h"

#include "engine/base/Numbers.h"
#include "features/events/competitions/CompetitionsSettings.h"

namespace events {

namespace {

// Each of these keys serves twice: the counter is built on it, and MigrateCounter looks for the
// old plain number under it.
constexpr const char* StartedKey = "competition_started_count_db";
constexpr const char* CompletedKey = "competition_completed_count_db";
constexpr const char* FirstPlacesKey = "competitions_first_places_count_first";
constexpr const char* SecondPlacesKey = "competitions_second_places_count_first";
constexpr const char* ThirdPlacesKey = "competitions_third_places_count_first";

// Older versions knew only the paper race and kept its count under the main key.
void MigrateCounter(data::IStorage& storage, const char* key, CompetitionMultiKeyValue<int>& counter) {
    // No key means a new player or a finished move. Going on would overwrite the paper race count.
    if (!storage.HasKey(key)) return;
    counter.Set(CompetitionType::PaperRace, storage.GetData<int>(key));
    // An old count of 7 is now the paper race's 7. If the key stayed, the next start would put 7
    // back over a newer count.
    storage.DeleteKey(key);
}

}  // namespace

int CountOneMore(CompetitionMultiKeyValue<int>& counter, CompetitionType type) {
    // Adds in 64 bits, because 2147483647 + 1 would overflow an int, and then converts back.
    counter.Set(type, engine::ToInt(std::int64_t{counter.Get(type)} + 1));
    return counter.Get(type);
}

CompetitiveStorage::CompetitiveStorage(data::IStorage& storage)
    : StartedCount(storage, StartedKey),
      CompletedCount(storage, CompletedKey),
      FirstPlaceCount(storage, FirstPlacesKey),
      SecondPlaceCount(storage, SecondPlacesKey),
      ThirdPlaceCount(storage, ThirdPlacesKey),
      History(storage, "competition_history_db", "{}"),
      IsUnlocked(storage, "competition_is_unlocked"),
      IsHowToPlayShown(storage, "competition_how_to_play_shown_db"),
      PointsCache(storage, "competition_points_cache_db"),
      IsCompetitionOpened(storage, "competition_opened_db"),
      IsCompetitionSoonShown(storage, "competition_soon_shown_db"),
      IsCompetitionStartedShown(storage, "competition_started_shown_db"),
      IsFinalAnimationShown(storage, "competition_final_animation_shown_db"),
      ShiftsAccountForLevelDuration(storage, "competition_shifts_account_for_level_duration_db", true),
      LogBotsIncomes(storage, "competition_log_bots_incomes_db") {
    // The flag was once saved under this spelling, so the text must stay as it is for the old
    // value to be found.
    constexpr const char* MisspeltKey = "competition_is_unloked";
    if (storage.HasKey(MisspeltKey)) {
        IsUnlocked.SetValue(storage.GetData<bool>(MisspeltKey));
        storage.DeleteKey(MisspeltKey);
    }
    MigrateCounter(storage, StartedKey, StartedCount);
    MigrateCounter(storage, CompletedKey, CompletedCount);
    MigrateCounter(storage, FirstPlacesKey, FirstPlaceCount);
    MigrateCounter(storage, SecondPlacesKey, SecondPlaceCount);
    MigrateCounter(storage, ThirdPlacesKey, ThirdPlaceCount);
    storage.DeleteKey("competition_last_ended_db");
}

void CompetitiveStorage::ClearCompetitionData() {
    // The history, the counters and the unlock and how-to-play flags stay, since they outlast a
    // single competition.
    IsCompetitionSoonShown.DeleteValue();
    IsCompetitionStartedShown.DeleteValue();
    IsCompetitionOpened.DeleteValue();
    IsFinalAnimationShown.DeleteValue();
    PointsCache.DeleteValue();
}

void CompetitiveStorageInitializer::OnAppLoaded() {
    // A stored value wins, so a later change of the setting does not reach a player who already
    // has one.
    if (_storage.ShiftsAccountForLevelDuration.HasValue()) return;
    _storage.ShiftsAccountForLevelDuration.SetValue(_settings.Get().ShiftsAccountForDuration);
}

}  // namespace events
