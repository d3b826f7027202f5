#pragma once

#include <map>
#include <string>

#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"

namespace races {

// What one race keeps besides its running event. All keys begin with the race's name.
class StagedRaceStorage final {
public:
    StagedRaceStorage(data::IStorage& storage, const std::string& eventName);

    // Forgets what the player has seen of the running race.
    void ClearTemporaryData();

    data::ValueData<bool> IsOpened;
    data::ValueData<bool> IsStageStartedShown;
    data::ValueData<bool> IsHowToPlayShown;
    data::ValueData<std::string> RosterCache;         // the standings that the screen showed last
    data::ValueData<engine::DateTime> LastEventTime;  // the end of the last race that started
    data::ValueData<std::string> EventsHistory;
    data::ValueData<int> StartedCount;
    data::ValueData<int> GoldenTrophiesCount;
    data::ValueData<int> SilverTrophiesCount;
    data::ValueData<int> BronzeTrophiesCount;
    data::ValueData<int> CompletedCount;
};

class StagedRacesStorage final : public data::ISaveSource {
public:
    explicit StagedRacesStorage(data::IStorage& storage) : _storage(storage) {}

    StagedRaceStorage& GetFor(const std::string& eventName) {
        return _races.try_emplace(eventName, _storage, eventName).first->second;
    }

private:
    data::IStorage& _storage;
    std::map<std::string, StagedRaceStorage> _races;
};

}  // namespace races
