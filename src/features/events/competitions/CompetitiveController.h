/*
 * Declares one object that plays four parts: it answers the screens, listens to the competition
 * event, listens to syncs and names the state for casualties. The parts share _event and _next,
 * which is why they are not separate classes. The event methods are private, so they are reached
 * through the listener interface and not through this class.
 */
#pragma once

#include <optional>

#include "core/eventmachine/IEventMachineRunner.h"
#include "engine/container/Container.h"
#include "features/events/competitions/CompetitionEvent.h"
#include "features/events/competitions/ICompetitive.h"
#include "game/play/ICasualtyStateProvider.h"

namespace core {
class IFeaturesActivator;
class ISessionInfo;
class ITimerManager;
}  // namespace core
namespace data {
class IDatabase;
}
namespace social {
class IProfile;
}

namespace events {

class CompetitionTrophyProvider;
class CompetitionsHistory;
class CompetitiveStorage;
class EventsStorage;
class ICompetitionStatistics;

// Follows the event of the current competition and answers for it to the rest of the game.
class CompetitiveController final : public ICompetitive,
                                    public ICompetitionEventListener,
                                    public core::IEventMachineSyncListener,
                                    public game::ICasualtyStateProvider {
public:
    CompetitiveController(core::ITimerManager& timers, const engine::Lazy<social::IProfile>& profile,
                          CompetitionsHistory& history,
                          const engine::Lazy<core::IFeaturesActivator>& features,
                          ICompetitionStatistics& statistics, core::ISessionInfo& session,
                          core::IEventMachineRunner& machineRunner, data::IDatabase& database,
                          CompetitionTrophyProvider& trophies, IRewardsController& rewards);

    bool IsAvailable() const override;
    // Points into _next, so the result is valid only until the announcement is replaced or
    // removed. Callers should ask again and not keep it.
    const events::NextCompetition* NextCompetition() const override { return _next ? &*_next : nullptr; }
    std::shared_ptr<ICompetition> CurrentCompetition() const override {
        // The shared pointer lets a screen hold on to the competition after _event is cleared.
        return _event ? _event->Competition() : nullptr;
    }
    IRewardsController& Rewards() const override { return _rewards; }
    void StartCompetition() override;

    void OnWillSyncEventMachine() override;
    void OnEventMachineSynced() override;
    std::string GetCasualtyState() override;

private:
    void Initialized(const EventPtr& event) override;
    void Prepared(const EventPtr& event) override;
    void Started(const EventPtr& event) override;
    void Completed(const EventPtr& event) override;
    void Ended(const EventPtr& event) override;
    // A cancelled event needs the same cleaning up, and listeners hear of it through Ended as
    // well.
    void Canceled(const EventPtr& event) override { Ended(event); }
    void Disposed(const EventPtr& event) override;

    void DisposeNextCompetitionTimer();
    // Accepts null and then does nothing, as it does for a competition that is not completed.
    void FixDoubleTrophy(const ICompetition* competition);
    std::optional<engine::DateTime> GetTutorialEventEndTime() const;

    core::ITimerManager& _timers;
    // Handed over unresolved by the constructor and first used in FixDoubleTrophy.
    engine::Lazy<social::IProfile> _profile;
    CompetitionsHistory& _history;
    engine::Lazy<core::IFeaturesActivator> _features;
    ICompetitionStatistics& _statistics;
    core::ISessionInfo& _session;
    core::IEventMachineRunner& _machineRunner;
    CompetitiveStorage& _storage;
    EventsStorage& _eventsStorage;
    CompetitionTrophyProvider& _trophies;
    IRewardsController& _rewards;

    // Set by Initialized, Prepared, Started and Completed, and null again after Ended or after the
    // Disposed of this same event.
    EventPtr _event;
    // Filled by Prepared. Empty it through DisposeNextCompetitionTimer, since a plain reset would
    // leave the timer running.
    std::optional<events::NextCompetition> _next;
    // Each count is reported. The one at the end of a sync also holds for the event that begins with it.
    bool _isCountedBySync = false;
};

}  // namespace events
