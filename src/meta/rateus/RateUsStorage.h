#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"

namespace meta {

// Stores whether and when the player was asked to rate the game.
class RateUsStorage final : public data::ISaveSource {
public:
    explicit RateUsStorage(data::IStorage& storage)
        : IsShown(storage, "is_rate_us_shown_db"),
          WillPrompt(storage, "will_prompt_rate_us"),
          LastShowLevel(storage, "last_rate_us_show_level_db", -1) {}

    data::ValueData<bool> IsShown;                // the player has answered and is never asked again
    data::ValueData<bool> WillPrompt;             // the player is going to be asked
    data::ValueData<std::int64_t> LastShowLevel;  // how many levels he had finished when he put it off
};

}  // namespace meta
