#pragma once

#include "features/events/rewards/RewardsBundle.h"

namespace events {

// The prizes of a race by place.
class RewardTable {
public:
    // Both ends are included.
    struct PlaceRange {
        PlaceRange(int place) : From(place), To(place) {}
        PlaceRange(int from, int to) : From(std::min(from, to)), To(std::max(from, to)) {}

        int Size() const { return To - From + 1; }
        bool Fits(int value) const { return From <= value && value <= To; }
        std::string DebugMessage() const {
            return From == To ? std::to_string(From) : std::to_string(From) + " - " + std::to_string(To);
        }
        bool operator==(const PlaceRange&) const = default;

        int From;
        int To;
    };

    RewardTable() = default;
    RewardTable(analytics::SourceTypes sourceType, std::string sourceName)
        : SourceType(sourceType), SourceName(std::move(sourceName)) {}

    int RewardedPlaces() const {
        int places = 0;
        for (const auto& [range, bundle] : Rewards) places += range.Size();
        return places;
    }
    // Returns null for a place without a prize. A bundle may also be empty, and still counts as a prize.
    const RewardsBundle* GetRewards(int place) const {
        for (const auto& [range, bundle] : Rewards) {
            if (range.Fits(place)) return &bundle;
        }
        return nullptr;
    }
    bool IsRewarded(int place) const { return GetRewards(place) != nullptr; }

    void AddReward(PlaceRange range, RewardsBundle bundle) { Rewards.emplace_back(range, std::move(bundle)); }
    void AddReward(int from, int to, RewardsBundle bundle) { AddReward({from, to}, std::move(bundle)); }
    void Clear() { Rewards.clear(); }
    bool operator==(const RewardTable&) const = default;

    // The parser copies these into every currency reward.
    analytics::SourceTypes SourceType{};
    std::string SourceName;
    std::vector<std::pair<PlaceRange, RewardsBundle>> Rewards;
};

}  // namespace events
