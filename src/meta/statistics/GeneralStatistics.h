/*
 * Offers points and the time since the first session as one provider of the statistics manager,
 * which finds it by the interface asked for. It holds references only, so the database and the
 * clock must outlive it.
 */
#pragma once

#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/base/Owner.h"

namespace core {
class ITimeProvider;
}
namespace data {
class IDatabase;
}

namespace statistics {

class StatisticsStorage;

class GeneralStatistics final : public IGeneralStatistics, public IStatisticsProvider, public engine::Owner {
public:
    GeneralStatistics(data::IDatabase& database, const core::ITimeProvider& timeProvider);

    std::int64_t Points() const override;
    std::int64_t AddPoints(std::int64_t delta) override;
    int DaysSinceInstall() const override;
    engine::TimeSpan TimeSinceInstall() const override;

private:
    StatisticsStorage& _storage;
    const core::ITimeProvider& _timeProvider;
};

}  // namespace statistics
