#pragma once

#include "features/events/rewards/RewardsBundle.h"

namespace data {
class GenericStorage;
class IDatabase;
}  // namespace data
namespace game {
class IBoosterController;
}

namespace events {

// Pays prizes to the player.
class IRewardsDispatcher {
public:
    virtual ~IRewardsDispatcher() = default;
    // Pays the bundle. A null bundle pays nothing.
    virtual void Claim(const RewardsBundle* rewards) = 0;
    virtual void Claim(const RewardConfig& reward) = 0;
};

class RewardsDispatcher final : public IRewardsDispatcher {
public:
    RewardsDispatcher(data::IDatabase& database, game::IBoosterController& booster);

    void Claim(const RewardsBundle* rewards) override;
    void Claim(const RewardConfig& reward) override;

private:
    void ClaimCurrency(const CurrencyRewardConfig& currencyReward);

    data::GenericStorage& _storage;
    game::IBoosterController& _booster;
};

}  // namespace events
