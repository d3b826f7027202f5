/*
 * Passes an id from outside through a chain of checks, where the first that applies decides the
 * result. Only an accepted or default id reaches the slot's storage; a duplicate changes just the
 * history.
 */
#include "services/ads/units/AdUnitSavePipeline.h"

#include <algorithm>

#include "engine/base/Text.h"
#include "services/ads/units/AdUnitIdCollection.h"
#include "services/ads/units/AdUnitStorage.h"

namespace ads {

bool AdUnitIdValidatorRegex::IsValid(const std::string& id) const {
    return _pattern.IsMatch(engine::Trim(id));
}

AdUnitSaveResultType AdUnitSavePipeline::Execute(AdTypes type, const std::string& id, int index) {
    const std::string& defaultId = _collection.MainUnit(type).DefaultId;
    // Default ids skip the pattern, and an empty id is the way to ask for the default.
    if (id.empty() || id == defaultId) {
        _storage.SaveAdUnitId(type, defaultId, index);
        return AdUnitSaveResultType::ResetToDefault;
    }
    if (!_validator.IsValid(id)) return AdUnitSaveResultType::InvalidFormat;
    if (_history.IsNegative(type, id)) return AdUnitSaveResultType::Negative;
    if (BelongsToOtherFormat(type, id)) {
        // The id becomes bad for this format only; the other format keeps it.
        _storage.SaveHistoryState(_history.AddNegative(type, id));
        return AdUnitSaveResultType::Duplicate;
    }
    _storage.SaveAdUnitId(type, id, index);
    return AdUnitSaveResultType::Saved;
}

bool AdUnitSavePipeline::BelongsToOtherFormat(AdTypes type, const std::string& id) const {
    return std::ranges::any_of(_collection.GetOtherRewardTypeAdUnits(type), [&](const AdUnitId& other) {
        // The history also catches an id that another format used in an earlier run but no longer
        // has in a slot.
        return other.ActualId == id || _history.IsPositive(other.AdType, id);
    });
}

}  // namespace ads
