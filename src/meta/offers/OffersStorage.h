#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"

namespace meta {

// What is remembered of offers. The first moment of the calendar stands for no time at all.
class OffersStorage final : public data::ISaveSource {
public:
    explicit OffersStorage(data::IStorage& storage)
        : ActiveOffer(storage, "active_offer_type"),
          CooldownEndTime(storage, "offer_cooldown_end_time"),
          OfferEndTime(storage, "offer_end_time"),
          LevelsWithoutRewardedHints(storage, "levels_without_rewarded_hints_db") {}

    data::ValueData<std::string> ActiveOffer;
    data::ValueData<engine::DateTime> CooldownEndTime;
    data::ValueData<engine::DateTime> OfferEndTime;
    data::ValueData<int> LevelsWithoutRewardedHints;  // -1 while they are not counted
};

}  // namespace meta
