/*
 * Translates between the ad unit types and the key-value preferences: one object for the whole
 * history and one text for each slot. The history methods change memory only, so a caller must
 * pass the state to SaveHistoryState to keep it. They return the state itself so that both steps
 * fit in one expression.
 */
#include "services/ads/units/AdUnitStorage.h"

#include <algorithm>
#include <fmt/format.h>

#include "engine/base/Text.h"
#include "services/ads/mediation/AdPreferencesStorage.h"

namespace ads {

namespace {

constexpr const char* HistoryKey = "ad_unit_history_state";

// The key is built from the format's name and the index, so renaming a format or reordering its
// slots detaches the stored ids.
std::string SlotKey(AdTypes type, int index) {
    return fmt::format("ad_unit_id_{0}_{1}", NameOf(type), index);
}

}  // namespace

AdUnitIdHistoryState& AdUnitIdHistoryState::EnsureInitialized(const std::vector<AdTypes>& types) {
    // Formats that were loaded keep their lists; only missing ones get an empty entry.
    for (const AdTypes type : types) History.try_emplace(type);
    return *this;
}

AdUnitIdHistoryState& AdUnitIdHistoryState::AddPositive(AdTypes type, const std::string& id) {
    // The negative list is not consulted, so an id can stand in both; AddNegative is what clears
    // the other side.
    if (!IsPositive(type, id)) History.at(type).Positive.push_back(id);
    return *this;
}

AdUnitIdHistoryState& AdUnitIdHistoryState::AddNegative(AdTypes type, const std::string& id) {
    if (!IsNegative(type, id)) History.at(type).Negative.push_back(id);
    std::erase(History.at(type).Positive, id);
    return *this;
}

bool AdUnitIdHistoryState::IsPositive(AdTypes type, const std::string& id) const {
    return std::ranges::count(History.at(type).Positive, id) > 0;
}

bool AdUnitIdHistoryState::IsNegative(AdTypes type, const std::string& id) const {
    return std::ranges::count(History.at(type).Negative, id) > 0;
}

AdUnitIdHistoryState AdUnitStorage::GetHistoryState() const {
    return _preferences.GetObject<AdUnitIdHistoryState>(HistoryKey);
}

void AdUnitStorage::SaveHistoryState(const AdUnitIdHistoryState& state) {
    _preferences.SetObject(HistoryKey, state);
}

std::string AdUnitStorage::GetAdUnitId(AdTypes type, int index) const {
    return _preferences.GetString(SlotKey(type, index));
}

void AdUnitStorage::SaveAdUnitId(AdTypes type, const std::string& id, int index) {
    // Trimmed because the restorer later compares the stored text exactly with the default and the
    // history.
    _preferences.SetString(SlotKey(type, index), engine::Trim(id));
}

}  // namespace ads
