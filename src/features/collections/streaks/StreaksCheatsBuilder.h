#pragma once

#include "ui/cheats/CheatsBuilder.h"

namespace core {
class ITimeProvider;
}

namespace streaks {

class IStreakService;
class IStreaksDataStorage;

// Lets a tester have a streak of any length that ends today.
class StreaksCheatsBuilder final : public cheats::CheatsBuilder {
public:
    StreaksCheatsBuilder(IStreakService& service, IStreaksDataStorage& history,
                         const core::ITimeProvider& timeProvider)
        : _service(service), _history(history), _timeProvider(timeProvider) {}

    int Order() const override { return 6; }
    std::string Tab() const override { return cheats::CheatTabsConstants::Core; }
    void Build(cheats::ICheatsGroupBuilder& builder) override;

    // Does nothing for less than one day, or for more than the calendar has.
    void SetStreak(int days);

private:
    IStreakService& _service;
    IStreaksDataStorage& _history;
    const core::ITimeProvider& _timeProvider;
};

}  // namespace streaks
