/*
 * Pays rewards by their kind: currencies are added to the storage, and boosters are handed to the
 * booster controller. The bundle overload passes its rewards one by one to the overload for a
 * single reward, so both pay in the same way. Storage and controller are held by reference and
 * have to outlive the dispatcher.
 */
#include "features/events/rewards/RewardsDispatcher.h"

#include "data/storage/GenericStorage.h"
#include "game/booster/IBoosterController.h"

namespace events {
namespace {

// A new currency needs a line here, or `ClaimCurrency` finds null and pays nothing, without an
// error.
data::Currency* FindCurrency(data::GenericStorage& storage, std::string_view name) {
    if (name == RewardNames::Hint) return &storage.Hints;
    if (name == RewardNames::BonusLife) return &storage.BonusLives;
    if (name == RewardNames::AllNotes) return &storage.AllNotesCount;
    return nullptr;
}

}  // namespace

RewardsDispatcher::RewardsDispatcher(data::IDatabase& database, game::IBoosterController& booster)
    : _storage(database.Get<data::GenericStorage>()), _booster(booster) {}

void RewardsDispatcher::Claim(const RewardsBundle* rewards) {
    if (!rewards) return;
    // Equal rewards in a bundle are not merged; each is paid.
    for (const RewardConfig& reward : rewards->Rewards) Claim(reward);
}

void RewardsDispatcher::Claim(const RewardConfig& reward) {
    if (const auto* currency = std::get_if<CurrencyRewardConfig>(&reward)) ClaimCurrency(*currency);
    if (const auto* booster = std::get_if<BoosterRewardConfig>(&reward)) _booster.ClaimReward(*booster);
}

void RewardsDispatcher::ClaimCurrency(const CurrencyRewardConfig& currencyReward) {
    if (data::Currency* currency = FindCurrency(_storage, currencyReward.Currency)) {
        currency->Add(currencyReward.Amount, currencyReward.SourceType, currencyReward.SourceName,
                      analytics::MonetizationTypes::Free);
    }
}

}  // namespace events
