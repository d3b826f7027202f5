#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"

namespace game {

// What the player has set for fast input.
class FastInputStorage final : public data::ISaveSource {
public:
    explicit FastInputStorage(data::IStorage& storage)
        : Visible(storage, "fast_input_visible", true),
          Enabled(storage, "fast_input_enabled"),
          EnableWithNotes(storage, "fast_input_enable_with_notes"),
          ErrorHandled(storage, "fast_input_error_handled") {}

    data::ValueData<bool> Visible;          // the player wants the switch on the game screen
    data::ValueData<bool> Enabled;          // fast input is on, also in the next level
    data::ValueData<bool> EnableWithNotes;  // fast input comes on by itself in notes mode
    data::ValueData<bool> ErrorHandled;     // the one forgiven mistake was made
};

}  // namespace game
