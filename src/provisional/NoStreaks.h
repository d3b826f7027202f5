#pragma once

#include "features/collections/IRecoverStreakMessageScheduler.h"
#include "features/collections/IStreakService.h"

namespace provisional {

// Days in a row are not counted yet.
class NoStreaks final : public collections::IStreakService {
public:
    std::optional<collections::StreakData> CurrentStreak() const override { return {}; }
    int Record() const override { return 0; }
};

class NoStreakToRecover final : public collections::IRecoverStreakMessageScheduler {
public:
    void Schedule() override {}
};

}  // namespace provisional
