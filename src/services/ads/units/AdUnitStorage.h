#pragma once

#include <map>
#include <string>
#include <vector>

#include "services/ads/mediation/AdTypes.h"

namespace ads {

class AdPreferencesStorage;

// The ids of one format that have proved good or bad, each once.
struct AdUnitIdHistory {
    static void Fields(auto& f) {
        f("Positive", &AdUnitIdHistory::Positive);
        f("Negative", &AdUnitIdHistory::Negative);
    }

    std::vector<std::string> Positive;
    std::vector<std::string> Negative;
};

// The histories of all formats. All operations but the first throw for a format that was not added.
struct AdUnitIdHistoryState {
    static void Fields(auto& f) { f("History", &AdUnitIdHistoryState::History); }

    AdUnitIdHistoryState& EnsureInitialized(const std::vector<AdTypes>& types);
    AdUnitIdHistoryState& AddPositive(AdTypes type, const std::string& id);
    // Marks the id as bad and removes it from the good ones.
    AdUnitIdHistoryState& AddNegative(AdTypes type, const std::string& id);
    bool IsPositive(AdTypes type, const std::string& id) const;
    bool IsNegative(AdTypes type, const std::string& id) const;

    std::map<AdTypes, AdUnitIdHistory> History;
};

// Keeps the history, and for each slot the id that is to replace its default at the next start.
class AdUnitStorage {
public:
    explicit AdUnitStorage(AdPreferencesStorage& preferences) : _preferences(preferences) {}

    AdUnitIdHistoryState GetHistoryState() const;
    void SaveHistoryState(const AdUnitIdHistoryState& state);
    // Returns an empty text if no id is stored.
    std::string GetAdUnitId(AdTypes type, int index) const;
    void SaveAdUnitId(AdTypes type, const std::string& id, int index);

private:
    AdPreferencesStorage& _preferences;
};

}  // namespace ads
