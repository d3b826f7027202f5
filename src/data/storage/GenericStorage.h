#pragma once

#include "data/storage/Currency.h"
#include "data/storage/IDatabase.h"

namespace sdk {
struct DeviceFacts;
}

namespace data {

// What the game keeps that belongs to no single feature.
class GenericStorage final : public ISaveSource {
public:
    static constexpr const char* TimeSpentKey = "app_time_spent";

    GenericStorage(IStorage& storage, analytics::AnalyticEvents& analytics, const sdk::DeviceFacts& device);

    ValueData<std::string> DeviceID;    // from the analytics service
    ValueData<double> TimeSpent;        // seconds played since the install
    ValueData<bool> IsAutoOpenLevel;    // the next start opens a new level directly
    ValueData<std::string> LevelState;  // the classic level in play
    ValueData<bool> RankInfoIconEnable;
    Currency Hints;
    Currency BonusLives;
    ValueData<bool> ShowHowToPlayDialog;
    ValueData<bool> InputPagesTutorialShown;
    Currency AllNotesCount;
    ValueData<bool> AllNotesTutorialShown;
    ValueData<bool> AllNotesUnlocked;
    ValueData<bool> IsOnlyLastStepForGame;  // for testers: a level starts one step before its end
    ValueData<bool> IsLoggerEnable;
    ValueData<std::string> CurrentVersion;
    FuncValueContainer<std::string> LastVersion;  // of the previous launch; empty on the first
    ValueData<int> CurrentEchoServerIndex;        // which connectivity probe is asked
    ValueData<bool> ProfileVisited;               // since the profile screen was introduced

private:
    std::string _lastVersion;
};

}  // namespace data
