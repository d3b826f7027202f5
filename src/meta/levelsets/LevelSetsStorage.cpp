/*
 * Ties each remembered value of a set to its key in the storage. The keys are made from the set's
 * ID and a fixed suffix, so sets share one storage without mixing their values. Most whole-number
 * counts go through _counts, the other values straight to the storage.
 */
#include "meta/levelsets/LevelSetsStorage.h"

namespace levelsets {

namespace {

// For the ID "birds" and the suffix "_is_new" this gives "birds_level_set_is_new". Saved progress
// is found by this text, so a changed ID, middle part or suffix would leave the old value behind
// unread.
std::string KeyOfSet(const std::string& id, const char* suffix) {
    return id + "_level_set" + suffix;
}

}  // namespace

// _counts is declared ahead of the other fields and is therefore built first, which the counts
// that refer to it rely on. Some suffixes differ from the field names, such as "_levels_per_day"
// for StartedTodayCount, and must stay as they are.
LevelSetStorage::LevelSetStorage(const std::string& id, data::IStorage& storage)
    : _counts(storage),
      Unlocked(storage, KeyOfSet(id, "_unlocked")),
      LevelState(storage, KeyOfSet(id, "_current_level_state")),
      IsNew(storage, KeyOfSet(id, "_is_new")),
      HasStartedLevel(storage, KeyOfSet(id, "_has_started_level")),
      StartedCount(_counts, KeyOfSet(id, "_started_count")),
      FinishedCount(_counts, KeyOfSet(id, "_finished_count")),
      AttemptsCount(_counts, KeyOfSet(id, "_attempts_count")),
      PerfectWinsCount(_counts, KeyOfSet(id, "_perfect_wins_count")),
      CurrentWinStreak(_counts, KeyOfSet(id, "_current_win_streak")),
      BestWinStreak(_counts, KeyOfSet(id, "_best_win_streak")),
      BestLevelTime(_counts, KeyOfSet(id, "_best_level_time")),
      AverageLevelTime(storage, KeyOfSet(id, "_average_level_time")),
      LevelTimes(storage, KeyOfSet(id, "_level_times")),
      StartedTodayCount(storage, KeyOfSet(id, "_levels_per_day")),
      Date(storage, KeyOfSet(id, "_date")),
      IsAchievementDirty(storage, KeyOfSet(id, "_is_achievement_dirty")),
      HasCompletedLevel(storage, KeyOfSet(id, "_has_completed_levels")) {}

LevelSetsStorage::LevelSetsStorage(data::IStorage& storage)
    : NewSetsMessageShown(storage, "level_sets_new_set_message_shown"), _storage(storage) {
    // Older releases kept one mark for all sets.
    data::ValueData<bool>(storage, "level_sets_has_new_sets").DeleteValue();
}

}  // namespace levelsets
