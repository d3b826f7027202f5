#pragma once

#include <algorithm>
#include <string>
#include <variant>
#include <vector>

#include "services/analytics/CurrencyEvent.h"

namespace events {

// What prizes are called in settings and saves.
namespace RewardNames {
inline constexpr const char* Hint = "hint";
inline constexpr const char* BonusLife = "bonus_live";
inline constexpr const char* AllNotes = "booster_all_notes";
inline constexpr const char* Booster = "booster_points";
}  // namespace RewardNames

struct CurrencyRewardConfig {
    std::string Currency;
    int Amount = 0;
    // The analytics report these as where the income came from.
    analytics::SourceTypes SourceType{};
    std::string SourceName;

    bool operator==(const CurrencyRewardConfig&) const = default;
};

struct BoosterRewardConfig {
    int Duration = 0;  // minutes

    bool operator==(const BoosterRewardConfig&) const = default;
};

using RewardConfig = std::variant<CurrencyRewardConfig, BoosterRewardConfig>;

// Returns one of the `RewardNames`.
inline std::string_view NameOf(const RewardConfig& reward) {
    const auto* currency = std::get_if<CurrencyRewardConfig>(&reward);
    return currency ? std::string_view(currency->Currency) : RewardNames::Booster;
}

// Returns the amount of a currency, or the minutes of a booster.
inline int AmountOf(const RewardConfig& reward) {
    const auto* currency = std::get_if<CurrencyRewardConfig>(&reward);
    return currency ? currency->Amount : std::get<BoosterRewardConfig>(reward).Duration;
}

// All that one prize consists of.
struct RewardsBundle {
    std::vector<RewardConfig> Rewards;

    void AddReward(RewardConfig reward) { Rewards.push_back(std::move(reward)); }
    // Removes the first equal reward, and returns whether there was one.
    bool RemoveReward(const RewardConfig& reward) {
        const auto found = std::ranges::find(Rewards, reward);
        if (found == Rewards.end()) return false;
        Rewards.erase(found);
        return true;
    }
    bool operator==(const RewardsBundle&) const = default;
};

}  // namespace events
