#pragma once

#include "data/settings/BaseDataRemoteConfig.h"

namespace data {

// What a new player owns, and the hints that a level gives to one who has none.
class ResourceSettings final : public BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override;

    int hintStartAmount = 0;
    int hintFreeForLevel = 0;
    int bonusLiveStartAmount = 0;
    int allNotesStartAmount = 0;
};

}  // namespace data
