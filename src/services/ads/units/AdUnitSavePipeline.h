#pragma once

#include <string>

#include "engine/base/Regex.h"
#include "services/ads/mediation/AdTypes.h"

namespace ads {

class AdUnitIdCollection;
struct AdUnitIdHistoryState;
class AdUnitStorage;

enum class AdUnitSaveResultType { None, Negative, InvalidFormat, Saved, ResetToDefault, Duplicate };

constexpr bool IsPositive(AdUnitSaveResultType result) {
    return result == AdUnitSaveResultType::Saved || result == AdUnitSaveResultType::ResetToDefault;
}

class AdUnitIdValidatorRegex {
public:
    // Spaces around the id are allowed.
    bool IsValid(const std::string& id) const;

private:
    engine::Regex _pattern{"^[0-9a-f]{16}$"};
};

// Checks an id that has come from outside and stores it for the next start. No slot changes its id here.
class AdUnitSavePipeline {
public:
    AdUnitSavePipeline(const AdUnitIdCollection& collection, AdUnitStorage& storage,
                       AdUnitIdHistoryState& history)
        : _collection(collection), _storage(storage), _history(history) {}

    AdUnitSaveResultType Execute(AdTypes type, const std::string& id, int index);

private:
    bool BelongsToOtherFormat(AdTypes type, const std::string& id) const;

    const AdUnitIdCollection& _collection;
    AdUnitStorage& _storage;
    AdUnitIdHistoryState& _history;
    AdUnitIdValidatorRegex _validator;
};

}  // namespace ads
