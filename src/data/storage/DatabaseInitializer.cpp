/*
 * Waits for the remote configuration, gives a start amount to currencies without a usable count,
 * then takes one setting's default from the remote value and again at each reported change.
 */
#include "data/storage/DatabaseInitializer.h"

#include "data/settings/IRemoteConfigsManager.h"
#include "data/settings/ResourceSettings.h"
#include "data/storage/GenericStorage.h"
#include "data/storage/SettingsStorage.h"

namespace data {

using namespace engine;

namespace {

// A count of 0 is valid and stays. Only a missing or negative one is replaced, so -3 becomes
// startAmount.
void Validate(Currency& currency, int startAmount) {
    if (!currency.HasValue() || currency < 0) currency.Init(startAmount);
}

}  // namespace

Task<> DatabaseInitializer::LoadAsync() {
    co_await _rcManager.Load();
    auto& storage = _database.Get<GenericStorage>();
    const ResourceSettings& resources = _resources.Get();
    Validate(storage.Hints, resources.hintStartAmount);
    Validate(storage.BonusLives, resources.bonusLiveStartAmount);
    Validate(storage.AllNotesCount, resources.allNotesStartAmount);
    // Without a network nothing is fetched, and the stored value holds.
    OnRemoteConfigChanged();
    _rcManager.SubscribeToValuesChangedEvent(this, [this] { OnRemoteConfigChanged(); }, false);
}

void DatabaseInitializer::OnRemoteConfigChanged() {
    // Only the default is set here, so a choice that the player has stored still wins.
    _database.Get<SettingsStorage>().ShowNumbersCount.DefaultValue = _rcManager.ShowNumbersCount();
}

}  // namespace data
