#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"

namespace recap {

// What is remembered of the years and of their recap.
class YearRecapStorage final : public data::ISaveSource {
public:
    explicit YearRecapStorage(data::IStorage& storage)
        : IsShown(storage, "year_recap_is_shown"),
          IsFirstCheck(storage, "year_recap_is_first_check", true),
          RecapYear(storage, "year_recap_current_year", -1),
          RecapData(storage, "year_recap_data", "{}"),
          IsRemoteStorageDirty(storage, "year_recap_is_remote_storage_dirty"),
          UserToDownload(storage, "year_recap_user_to_download") {}

    data::ValueData<bool> IsShown;
    data::ValueData<bool> IsFirstCheck;  // also after the cloud turned out to have no years
    data::ValueData<int> RecapYear;      // -1 until the game has loaded once
    data::ValueData<std::string> RecapData;
    data::ValueData<bool> IsRemoteStorageDirty;
    // The user whose progress has come from the cloud while his years have not yet; usually empty.
    data::ValueData<std::string> UserToDownload;
};

}  // namespace recap
