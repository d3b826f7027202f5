#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/base/Event.h"
#include "services/ads/mediation/AdTypes.h"

namespace ads {

// Counts the loads of each format that the ad service has answered in this run.
class IAdLoadCounterProvider {
public:
    virtual ~IAdLoadCounterProvider() = default;
    // Forgets the last run and begins to watch this one.
    virtual void Reinitialize() = 0;
    // Returns the count of the last run, if that was long enough and online. Ask before `Reinitialize`.
    virtual std::optional<int> TryGetSavedCounter(AdTypes type) const = 0;
    // Returns nothing until a load of the format was asked for.
    virtual std::optional<int> TryGetCounter(AdTypes type) const = 0;
    virtual void AddCounter(AdTypes type) = 0;
    // Throws for a format that has no counter.
    virtual void IncrementCounter(AdTypes type) = 0;
};

// Which of the offered ids were refused. Duplicates are not named.
struct AdUnitIdSetResult {
    AdUnitsByType NegativeAdUnits;
    AdUnitsByType InvalidFormatAdUnits;
};

// Knows which ad unit each provider has to use.
class IAdUnitIdProvider {
public:
    virtual ~IAdUnitIdProvider() = default;

    // This is raised when the main unit of this format has gone back to its default.
    engine::Event<AdTypes> AdUnitInvalidated;
    virtual IAdLoadCounterProvider& CounterProvider() = 0;

    // Returns every default and actual id, each once.
    virtual std::vector<std::string> FetchAdUnitIds() const = 0;
    // Stores new ids, which take effect at the next start.
    virtual AdUnitIdSetResult SetAdUnits(const AdUnitsByType& adUnits) = 0;
    // An index without a unit gives the main one. Throws for a format without units.
    virtual std::string GetAdUnitId(AdTypes type, int index) const = 0;
    virtual AdUnitsByType GetAdUnitIds() const = 0;
    virtual bool ContainsAdUnitId(AdTypes type) const = 0;
    // Takes the main unit back to its default and never uses the id again.
    virtual void InvalidateAdUnitId(AdTypes type) = 0;
};

}  // namespace ads
