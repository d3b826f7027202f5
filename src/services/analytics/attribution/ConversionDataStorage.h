/*
 * Holds four saved texts about the origin of the install, each under its own key. On construction
 * it also moves a value from the key "appsflyer_source_db" into Source.
 */
#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"

namespace analytics {

// Where this install came from, as far as it is known.
class ConversionDataStorage final : public data::ISaveSource {
public:
    explicit ConversionDataStorage(data::IStorage& storage)
        : Source(storage, "conversion_data_source"),
          MediaSource(storage, "conversion_data_media_source"),
          Campaign(storage, "conversion_data_campaign"),
          Agency(storage, "conversion_data_agency") {
        // The value is copied before the old key is deleted. With the key gone, later
        // constructions return early and leave Source as it is.
        data::ValueData<std::string> formerSource(storage, "appsflyer_source_db");
        if (!formerSource.HasValue()) return;
        Source.SetValue(formerSource.Value());
        formerSource.DeleteValue();
    }

    data::ValueData<std::string> Source;  // "Organic" or "paid"
    data::ValueData<std::string> MediaSource;
    data::ValueData<std::string> Campaign;
    data::ValueData<std::string> Agency;
};

}  // namespace analytics
