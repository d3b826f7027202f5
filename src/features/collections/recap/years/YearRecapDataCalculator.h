#pragma once

#include <concepts>
#include <optional>
#include <utility>

#include "data/snapshot/SnapshotAggregator.h"
#include "engine/base/Log.h"

namespace recap {

// Says which figure is wanted from a snapshot.
template <class T>
using SnapshotDataGetter = T (*)(const data::ISnapshotAggregator&, const data::Snapshot&);

// Reads figures from the totals at the end of the recap year and of the year before. A figure is `T{}` where
// there is no snapshot, and also where the getter throws, which is logged.
class YearRecapDataCalculator final {
public:
    YearRecapDataCalculator(const data::ISnapshotAggregator& aggregator,
                            std::optional<data::Snapshot> current, std::optional<data::Snapshot> previous,
                            int recapYear)
        : _aggregator(aggregator),
          _current(std::move(current)),
          _previous(std::move(previous)),
          _recapYear(recapYear) {}

    int RecapYear() const { return _recapYear; }

    template <class T>
    T Get(SnapshotDataGetter<T> getter) const {
        return Read(_current, getter);
    }
    // Returns what the recap year has added. A damaged snapshot may hold any number, so this wraps around.
    std::int64_t GetDelta(SnapshotDataGetter<std::int64_t> getter) const {
        return static_cast<std::int64_t>(static_cast<std::uint64_t>(Get(getter)) -
                                         static_cast<std::uint64_t>(Read(_previous, getter)));
    }
    double GetDelta(SnapshotDataGetter<double> getter) const { return Get(getter) - Read(_previous, getter); }
    // Returns the previous value and the current one, for the caller to subtract.
    template <class T>
    std::pair<T, T> GetDelta(SnapshotDataGetter<T> getter) const {
        return {Read(_previous, getter), Get(getter)};
    }

private:
    template <class T>
    T Read(const std::optional<data::Snapshot>& snapshot, SnapshotDataGetter<T> getter) const {
        try {
            if (snapshot && getter) return getter(_aggregator, *snapshot);
        } catch (const std::exception& error) {
            engine::LogException(error, "a figure of the recap cannot be read");
        }
        return T{};
    }

    const data::ISnapshotAggregator& _aggregator;
    std::optional<data::Snapshot> _current;
    std::optional<data::Snapshot> _previous;
    int _recapYear;
};

}  // namespace recap
