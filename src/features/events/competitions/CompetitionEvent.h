#pragma once

#include "core/eventmachine/TimedEvent.h"
#include "features/events/CompetitionType.h"

namespace events {

class ICompetition;

// The time in which a competition runs, and what became of it.
class CompetitionEvent final : public core::TimedEvent, public core::ITutorialEvent {
public:
    static constexpr int NoPlace = -1;

    CompetitionEvent(CompetitionType type, engine::DateTime start, engine::DateTime end)
        : core::TimedEvent(ToAnalyticsName(type), start, end), _type(type) {}

    CompetitionType Type() const { return _type; }

    // The competition is null before the start.
    const std::shared_ptr<ICompetition>& Competition() const { return _competition; }
    void SetCompetition(std::shared_ptr<ICompetition> competition) { _competition = std::move(competition); }

    // The player's final place is recorded when the time is over.
    int CompletionPlace() const { return _completionPlace; }
    void SetCompletionPlace(int place) { _completionPlace = place; }

private:
    CompetitionType _type;
    std::shared_ptr<ICompetition> _competition;
    int _completionPlace = NoPlace;
};

// Hears from the runner how its event goes on.
class ICompetitionEventListener {
public:
    using EventPtr = std::shared_ptr<CompetitionEvent>;

    virtual ~ICompetitionEventListener() = default;

    // This is called for a new event as for a loaded one.
    virtual void Initialized(const EventPtr& event) = 0;
    virtual void Prepared(const EventPtr& event) = 0;
    virtual void Started(const EventPtr& event) = 0;
    virtual void Completed(const EventPtr& event) = 0;
    virtual void Ended(const EventPtr& event) = 0;
    virtual void Canceled(const EventPtr& event) = 0;
    // This is called when the event has left the machine. A cloud save takes it out without an end.
    virtual void Disposed(const EventPtr& event) = 0;
};

}  // namespace events
