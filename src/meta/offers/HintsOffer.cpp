/*
 * Decides from a stored counter when a player without hints is offered some, and hands them out on
 * acceptance. The counter is -1 while idle, becomes 0 at the next fresh level start or level end,
 * and then rises by one for a level ended with no hints in hand.
 */
#include "meta/offers/HintsOffer.h"

#include <algorithm>

#include "data/storage/GenericStorage.h"
#include "meta/offers/OffersSettings.h"
#include "meta/offers/OffersStorage.h"
#include "meta/offers/dialogs/OfferDialogSettings.h"
#include "meta/offers/dialogs/ReceiveResourceDialogSettings.h"
#include "ui/activities/IDialogsManager.h"

namespace meta {

namespace {

constexpr int NotCounting = -1;
constexpr int MostLevels = 1'000'000;

}  // namespace

HintsOffer::HintsOffer(const OfferViewConfig& viewConfig, data::IConfigProvider<OffersSettings>& settings,
                       ui::IDialogsManager& dialogsManager, data::IDatabase& database)
    : _viewConfig(viewConfig),
      _settings(settings),
      _dialogsManager(dialogsManager),
      _hintCount(database.Get<data::GenericStorage>().Hints),
      _levelsWithoutHints(database.Get<OffersStorage>().LevelsWithoutRewardedHints) {}

const HintsOfferSettings& HintsOffer::Settings() const {
    return _settings.Get().HintsOffer;
}

bool HintsOffer::Enabled() const {
    return Settings().Enabled;
}

// With a setting of 3 the counter must reach 3. The idle value -1 fails even a setting of 0.
bool HintsOffer::IsAvailable() const {
    return Enabled() && _hintCount <= 0 && _levelsWithoutHints >= Settings().LevelWithoutHints;
}

int HintsOffer::ResourceAmount() const {
    return Settings().Amount;
}

void HintsOffer::Enable() {
    _levelsWithoutHints.SetValue(NotCounting);
}

// Drops what was counted while the offer ran, so the next count starts afresh.
void HintsOffer::Disable() {
    _levelsWithoutHints.SetValue(NotCounting);
}

void HintsOffer::Accept(bool) {
    // Read before Add changes the count: with 0 hints and an amount of 3, the dialog gets 3 and 0.
    const int oldAmount = _hintCount;
    const int amount = ResourceAmount();
    _hintCount.Add(amount, analytics::SourceTypes::Offers, "offer_hint_rewarded",
                   analytics::MonetizationTypes::Rewarded);
    // OffersManager ends the offer on this event, which calls Disable.
    Accepted.Raise();
    _dialogsManager.Open<ReceiveResourceDialog>(
        ReceiveResourceDialogSettings(oldAmount + amount, oldAmount, OfferResourceType::Hint));
}

std::shared_ptr<OfferDialogSettings> HintsOffer::GetOfferDialogSettings() {
    auto settings = std::make_shared<OfferDialogSettings>();
    settings->Offer = this;
    settings->ResourceType = OfferResourceType::Hint;
    settings->Amount = ResourceAmount();
    settings->CurrentAmount = _hintCount;
    settings->RewardedPlacement = "RewardedOfferHint";
    return settings;
}

void HintsOffer::UsedHint() {
    _levelsWithoutHints.SetValue(NotCounting);
}

void HintsOffer::LevelStarted(bool isReopen) {
    if (!isReopen && _levelsWithoutHints == NotCounting) _levelsWithoutHints.SetValue(0);
}

void HintsOffer::LevelCompleted() {
    // Hints in hand freeze a running count without resetting it. From -1 the code goes on and
    // stores 0, so the level in which a hint was used is not counted.
    if (_hintCount > 0 && _levelsWithoutHints != NotCounting) return;
    // The clamp keeps the addition from overflowing: the stored count stops at 1'000'001.
    _levelsWithoutHints.SetValue(std::clamp(_levelsWithoutHints.Value(), NotCounting, MostLevels) + 1);
}

}  // namespace meta
