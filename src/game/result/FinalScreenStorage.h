#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/IStorage.h"
#include "data/storage/ValueData.h"

namespace game {

// Stores a result that was not shown yet.
class FinalScreenStorage final : public data::ISaveSource {
public:
    explicit FinalScreenStorage(data::IStorage& storage)
        : Json(storage, "cached_final_screen_data", "{}"), ScreenType(storage, "cached_final_screen_type") {}

    data::ValueData<std::string> Json;
    data::ValueData<std::string> ScreenType;
};

}  // namespace game
