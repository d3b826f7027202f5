#pragma once

#include "engine/base/Event.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class IEventMachineRunner;
}

namespace battle {

class BattleEvent;
class IBattleStatistics;

// Hears the course of a week from its runner, and tells the views of it.
class IBattleEventListener {
public:
    virtual ~IBattleEventListener() = default;

    engine::Event<> BattleStarted;
    engine::Event<> BattleEnded;      // the prize is claimed
    engine::Event<> BattleCompleted;  // the time is over

    virtual void Started(const BattleEvent& event) = 0;
    virtual void Completed(const BattleEvent& event) = 0;
    virtual void RewardClaimed(const BattleEvent& event) = 0;
};

// Reports each step, and asks for the next week right after a claim.
class BattleEventListener final : public IBattleEventListener {
public:
    BattleEventListener(analytics::AnalyticEvents& analytics, IBattleStatistics& statistics,
                        core::IEventMachineRunner& machineRunner)
        : _analytics(analytics), _statistics(statistics), _machineRunner(machineRunner) {}

    void Started(const BattleEvent& event) override;
    void Completed(const BattleEvent& event) override;
    void RewardClaimed(const BattleEvent& event) override;

private:
    analytics::AnalyticEvents& _analytics;
    IBattleStatistics& _statistics;
    core::IEventMachineRunner& _machineRunner;
};

}  // namespace battle
