/*
 * Holds the general values of the player's record as separate entries of the storage, each under
 * its own key.
 */
#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"

namespace statistics {

// The player's record.
class StatisticsStorage final : public data::ISaveSource {
public:
    // The strings are the keys of saved values, so changing one loses touch with what was saved
    // under it. Where a third argument is given, it is the starting value: a new player's first
    // session is now.
    explicit StatisticsStorage(data::IStorage& storage)
        : FirstSession(storage, "first_run_db", engine::DateTime::Now()),
          LastSession(storage, "last_session_date", engine::DateTime::Now()),
          DaysInGame(storage, "days_in_game"),
          SessionsCount(storage, "count_sessions_db"),
          Points(storage, "points_st_db") {}

    data::ValueData<engine::DateTime> FirstSession;
    data::ValueData<engine::DateTime> LastSession;  // its last full minute
    data::ValueData<std::int64_t> DaysInGame;       // on which the game was played
    data::ValueData<std::int64_t> SessionsCount;
    data::ValueData<std::int64_t> Points;
};

}  // namespace statistics
