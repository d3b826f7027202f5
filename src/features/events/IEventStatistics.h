#pragma once

namespace events {

// Counts the events of one feature or, as the statistics manager hands it out, of all. A feature's class
// derives from `statistics::IAggregatedStatistics<IEventStatistics>` and is bound under it.
class IEventStatistics {
public:
    virtual ~IEventStatistics() = default;
    virtual int StartedCount() const = 0;
    virtual int CompletedCount() const = 0;
};

}  // namespace events
