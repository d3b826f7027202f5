/*
 * Binds each remembered value to its key, then moves data from older keys to the current ones. The
 * moves run in the constructor, so whoever gets the storage from the database already sees the new
 * keys. Each move deletes the old key, which makes later starts skip it.
 */
#include "meta/daily/DailyStorage.h"

#include <algorithm>

#include "meta/daily/levels/DailyLevelsKeys.h"

namespace daily {
namespace {

// Moves one value to its new key and overwrites what was there. Without the old key nothing
// changes, so a current value is kept. The old key is deleted only after the value is set, so a
// stop between the two steps repeats the copy instead of losing the value.
template <class T>
void TakeOver(data::IStorage& storage, std::string_view oldKey, data::ValueData<T>& value) {
    if (!storage.HasKey(oldKey)) return;
    value.SetValue(storage.GetData<T>(oldKey));
    storage.DeleteKey(oldKey);
}

}  // namespace

// The counts object is declared before the values that are built on it. Members are initialized in
// the order of their declaration, so it must stay first in the class.
DailyStorage::DailyStorage(data::IStorage& storage)
    : _counts(storage),
      IsUnlocked(storage, "is_unlocked_sudoku_of_day_db"),
      VisitedToday(storage, "daily_screen_visited_today"),
      IsTutorialShown(storage, "daily_tutorial_shown_db"),
      ShowHowToPlay(storage, "can_show_help_daily_dialog_db", true),
      DifficultyCounter(storage, "increment_difficulty_for_daily_db"),
      LastComplexity(storage, "complexity_for_daily_generate_db"),
      PatternsHistory(storage, "last_pattern_types_for_daily_generate_db"),
      Trophies(storage, "daily_trophies_db"),
      DaysData(storage, "daily_info_data_{0}_db"),
      CompletedDays(storage, "daily_info_completed_{0}_db"),
      PlayedMonths(storage, "daily_played_months"),
      ActiveLevelsCount(_counts, "daily_active_levels_count"),
      FinishedLevelsCount(_counts, "daily_finished_count"),
      BestLevelTime(_counts, "daily_best_level_time"),
      AverageLevelTime(_counts, "daily_average_level_time"),
      LevelTimesArray(storage, "daily_level_times_array"),
      BestWinStreak(_counts, "daily_best_win_streak"),
      CurrentWinStreak(_counts, "daily_current_win_streak"),
      PerfectWinsCount(_counts, "daily_perfect_wins_count"),
      CompletedMonthsCount(storage, "daily_months_completed") {
    // Players who had the daily puzzle before there was a pointer at it need none. New players get
    // the value now, or a restart between the unlocking win and the main screen would cost them the pointer.
    if (!IsTutorialShown.HasValue()) IsTutorialShown.SetValue(IsUnlocked);
    MigrateStatistics(storage);
    MigrateKeys(storage);
}

// Daily puzzles were once counted as one more difficulty of the classic game.
void DailyStorage::MigrateStatistics(data::IStorage& storage) {
    // This old flag has no successor and is simply dropped.
    storage.DeleteKey("level_is_started_st_db.Daily");
    TakeOver(storage, "level_finished_st_db.Daily", FinishedLevelsCount);
    TakeOver(storage, "better_time_st_db.Daily", BestLevelTime);
    TakeOver(storage, "average_time_st_db.Daily", AverageLevelTime);
    TakeOver(storage, "average_time_array_st_db.Daily", LevelTimesArray);
    TakeOver(storage, "better_series_victories_st_db.Daily", BestWinStreak);
    TakeOver(storage, "current_series_victories_st_db.Daily", CurrentWinStreak);
    TakeOver(storage, "victories_without_errors_st_db.Daily", PerfectWinsCount);
    TakeOver(storage, "amount_months_completed_st_db.Daily", CompletedMonthsCount);

    constexpr std::string_view started = "level_started_st_db.Daily";
    if (!storage.HasKey(started)) return;
    // The old data held the number started, the new one holds the number still active. The
    // finished count must be taken over before this line: 12 started and 9 finished leave 3
    // active. If finished is the larger, the result is 0.
    ActiveLevelsCount.SetValue(
        std::max<std::int64_t>(storage.GetData<int>(started) - FinishedLevelsCount, 0));
    storage.DeleteKey(started);
}

// Two patterns were once spelled differently.
void DailyStorage::MigrateKeys(data::IStorage& storage) {
    // The temporary value is bound to the new key, so setting it writes to the storage and the
    // object itself can be dropped.
    const auto move = [&](const std::string& from, const std::string& to) {
        data::ValueData<int> counter(storage, to);
        TakeOver(storage, from, counter);
    };
    for (const auto& [oldName, name] :
         {std::pair("asterix", "asterisk"), std::pair("girandole", "girandola")}) {
        // Each difficulty has its own pair of counters for a pattern, so both are moved for each
        // one. Only the keys of BuiltInVersion are touched.
        for (const auto difficulty : engine::EnumExtensions<model::ComplexityType>::EnumsArray()) {
            const DailyLevelsKeys from(difficulty, oldName, BuiltInVersion);
            const DailyLevelsKeys to(difficulty, name, BuiltInVersion);
            move(from.LastIndex, to.LastIndex);
            move(from.Index, to.Index);
        }
    }
}

}  // namespace daily
