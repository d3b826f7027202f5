#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"

namespace social {

// The player's name and look, and how far the bots' names are used up.
class ProfileStorage final : public data::ISaveSource {
public:
    explicit ProfileStorage(data::IStorage& storage)
        : Name(storage, "profile_name_db"),
          AvatarID(storage, "profile_picture_id_db"),
          SkinID(storage, "profile_skin_id_db"),
          ChosenAt(storage, "profile_chosen_at"),
          NamesGeneratorSeed(storage, "competition_names_generator_seed_db"),
          NamesGeneratorIndex(storage, "competition_names_generator_index_db") {}

    data::ValueData<std::string> Name;
    data::ValueData<std::string> AvatarID;
    data::ValueData<std::string> SkinID;
    // When the player himself last changed one of these, in milliseconds since 1970 (UTC), or 0.
    data::ValueData<std::int64_t> ChosenAt;

    data::ValueData<int> NamesGeneratorSeed;  // shuffles the lists of names
    data::ValueData<int> NamesGeneratorIndex;
};

}  // namespace social
