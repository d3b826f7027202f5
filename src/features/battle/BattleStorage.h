/*
 * Lists what battles store, each value tied to its key in the storage. The statistics, the
 * activator and the cheats share this object and see each other's changes through it. The keys and
 * the enum numbers are the saved format: under a renamed key the player's old value is no longer
 * found.
 */
#pragma once

#include <cstdint>
#include <string>

#include "data/storage/IDatabase.h"
#include "data/storage/IStorage.h"
#include "data/storage/StoredCounts.h"
#include "data/storage/ValueData.h"
#include "engine/base/Numbers.h"

namespace battle {

// How testers force the rival's fate. The numbers are stored.
enum class BotCheatResult { None, AlwaysWin, AlwaysLose };
// Stored as numbers too, so new entries belong at the end. One placed before Speed would give a
// stored 1 another meaning.
enum class CheatWinType { None, Speed, Mistakes };

// What battles remember.
class BattleStorage final : public data::ISaveSource {
    template <class T>
    using Value = data::ValueData<T>;

    // This and _counts must stay above the values: members are initialised in the order of
    // declaration, and the values are built from these two.
    data::IStorage& _values;
    data::StoredCounts _counts{_values};

public:
    // The body runs after the values below have been set up, although they are written further
    // down.
    explicit BattleStorage(data::IStorage& storage) : _values(storage) {
        storage.DeleteKey("battle_new_trophies");  // older versions wrote it
    }

    Value<bool> Unlocked{_values, "battle_unlocked"};
    Value<bool> TutorialShown{_values, "battle_tutorial_shown"};

    // These record what the player has seen of the running week.
    Value<bool> BattleScreenOpened{_values, "battle_screen_opened"};
    Value<bool> BattleStartedMessageShown{_values, "battle_started_shown"};
    // The 64-bit values go through _counts, while the bool, int and text ones use _values
    // directly.
    Value<std::int64_t> PreviousWonLevelsCount{_counts, "battle_previous_won_count"};
    Value<std::int64_t> PreviousLostLevelsCount{_counts, "battle_previous_lost_count"};

    // These values belong to all weeks together.
    Value<int> BattleBestRecord{_values, "battle_best_record"};
    Value<int> StartedCount{_values, "battle_started_count"};
    Value<int> CompletedCount{_values, "battle_completed_count"};
    Value<int> BronzeCount{_values, "battle_bronze_count"};
    Value<int> SilverCount{_values, "battle_silver_count"};
    Value<int> GoldCount{_values, "battle_gold_count"};
    // Starts as an empty JSON object, so that the text is valid JSON even before the first entry.
    Value<std::string> History{_values, "battle_history", "{}"};

    // These values belong to the battles, whatever their week.
    Value<int> WinChance{_values, "battle_win_chance", -1};
    // Doubles as the mark of an open battle: while it has a value ActiveCount is 1, and the next
    // start books a loss. It therefore has to be cleared once a battle is decided.
    Value<std::string> ActiveLevel{_values, "battle_active_level"};
    Value<std::int64_t> StartedLevelsCount{_counts, "battle_started_levels_count"};
    Value<std::int64_t> WonLevelsCount{_counts, "battle_won_levels_count"};
    Value<std::int64_t> LostLevelsCount{_counts, "battle_lost_levels_count"};
    Value<std::int64_t> BestLevelTime{_counts, "battle_best_level_time"};
    Value<std::int64_t> AverageLevelTime{_counts, "battle_average_level_time"};
    Value<std::string> LevelTimesArray{_values, "battle_level_times_array"};
    Value<std::int64_t> BestWinStreak{_counts, "battle_best_win_streak"};
    // Goes back to 0 with each loss, after BestWinStreak has taken it into account.
    Value<std::int64_t> CurrentWinStreak{_counts, "battle_current_win_streak"};
    Value<std::int64_t> PerfectWinsCount{_counts, "battle_perfect_wins_count"};

    Value<bool> UseCheats{_values, "battle_cheats_enabled"};
    // Kept as an int because the dropdown of the cheats hands over plain numbers.
    Value<int> CheatsBotResult{_values, "battle_cheats_bot_result"};     // a `BotCheatResult`
    Value<int> CheatsBotWinType{_values, "battle_cheats_bot_win_type"};  // a `CheatWinType`
};

}  // namespace battle
