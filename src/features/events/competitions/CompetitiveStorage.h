#pragma once

#include "core/lifecycle/AppListeners.h"
#include "data/settings/BaseDataRemoteConfig.h"
#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"
#include "features/events/CompetitionType.h"

namespace events {

class CompetitionDifficultySettings;

template <class T>
using CompetitionMultiKeyValue = data::MultiKeyValue<T, CompetitionType>;

// Returns the new count.
int CountOneMore(CompetitionMultiKeyValue<int>& counter, CompetitionType type);

// What the competitions keep besides their event, which the event machine stores.
class CompetitiveStorage final : public data::ISaveSource {
public:
    explicit CompetitiveStorage(data::IStorage& storage);

    // Forgets what the player has seen of the current competition.
    void ClearCompetitionData();

    // These are counted anew from the history whenever an event is loaded.
    CompetitionMultiKeyValue<int> StartedCount;
    CompetitionMultiKeyValue<int> CompletedCount;
    CompetitionMultiKeyValue<int> FirstPlaceCount;
    CompetitionMultiKeyValue<int> SecondPlaceCount;
    CompetitionMultiKeyValue<int> ThirdPlaceCount;

    data::ValueData<std::string> History;
    data::ValueData<bool> IsUnlocked;
    data::ValueData<bool> IsHowToPlayShown;

    // These belong to the current competition.
    data::ValueData<std::string> PointsCache;
    data::ValueData<bool> IsCompetitionOpened;
    data::ValueData<bool> IsCompetitionSoonShown;
    data::ValueData<bool> IsCompetitionStartedShown;
    data::ValueData<bool> IsFinalAnimationShown;

    // A bot that has answered a win needs the time of a level before it answers again.
    data::ValueData<bool> ShiftsAccountForLevelDuration;
    data::ValueData<bool> LogBotsIncomes;
};

// Gives the switch for the bots' shifts its first value, once the settings are loaded.
class CompetitiveStorageInitializer final : public core::IAppLoadedListener {
public:
    CompetitiveStorageInitializer(data::IDatabase& database,
                                  data::IConfigProvider<CompetitionDifficultySettings>& settings)
        : _storage(database.Get<CompetitiveStorage>()), _settings(settings) {}

    void OnAppLoaded() override;

private:
    CompetitiveStorage& _storage;
    data::IConfigProvider<CompetitionDifficultySettings>& _settings;
};

}  // namespace events
