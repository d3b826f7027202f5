#pragma once

#include <memory>
#include <vector>

#include "engine/base/DateTime.h"
#include "engine/base/Event.h"

namespace data {
class Snapshot;
}

namespace trophies {

// A cup, a medal or a postcard that a player has won.
class ITrophy {
public:
    virtual ~ITrophy() = default;
    virtual engine::DateTime ClaimDate() const = 0;
};

using TrophyList = std::vector<std::shared_ptr<const ITrophy>>;

// The trophies of one feature. It is bound under this interface, so that they count for the collector.
class ITrophyProvider {
public:
    virtual ~ITrophyProvider() = default;

    engine::Event<> OnTrophyGranted;

    // Returns the trophies, the oldest first.
    virtual TrophyList GetTrophies() const = 0;
    virtual int GetTrophiesCount() const = 0;
    // Announces a trophy that the feature has just recorded.
    virtual void GrantTrophy() { OnTrophyGranted.RaiseAll(); }
};

// A provider whose trophies are all of one class.
template <std::derived_from<ITrophy> T>
class ITrophyProviderT : public ITrophyProvider {
public:
    // Returns the trophies, the oldest first.
    virtual std::vector<T> GetTypedTrophies() const = 0;

    TrophyList GetTrophies() const override {
        TrophyList trophies;
        for (T& trophy : GetTypedTrophies()) trophies.push_back(std::make_shared<T>(std::move(trophy)));
        return trophies;
    }
};

// Reads the trophies of another player from his cloud snapshot.
class ISnapshotTrophyProvider {
public:
    virtual ~ISnapshotTrophyProvider() = default;
    virtual TrophyList GetTrophies(const data::Snapshot& snapshot) const = 0;
};

}  // namespace trophies
