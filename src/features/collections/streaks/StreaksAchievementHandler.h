#pragma once

#include "features/collections/achievements/CountingAchievementHandler.h"

namespace streaks {

class IStreakService;
class StreaksRewardsConfig;

// Gives a stage for each reward that the current streak reaches. The achievement is hidden until the first
// day.
class StreaksAchievementHandler final : public achievements::CountingAchievementHandler {
public:
    static constexpr const char* ID = "streak";

    StreaksAchievementHandler(const core::ITimeProvider& timeProvider, IStreakService& service,
                              const StreaksRewardsConfig& rewards);

private:
    std::int64_t Count() const override;
    void Listen(engine::Owner* listener) override;

    IStreakService& _service;
};

}  // namespace streaks
