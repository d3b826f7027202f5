#pragma once

#include "engine/base/Event.h"
#include "features/events/races/points/PointRacers.h"
#include "features/events/races/points/PointsRaceClock.h"
#include "features/events/races/points/PointsRaceRules.h"

namespace races {

// A short contest for the points that the player wins anywhere in the game. It is only a record, and its
// runner moves it.
class IPointsRace {
public:
    virtual ~IPointsRace() = default;

    engine::Event<> PointsChanged;
    engine::Event<> Completed;

    virtual PointsRaceRules& Rules() = 0;
    virtual IPlayerPointRacer& Player() const = 0;
    virtual const races::Racers& Racers() const = 0;
    virtual IPointsRaceClock& Clock() const = 0;
    virtual bool IsCompleted() const = 0;

    virtual void AddPlayerPoints(std::int64_t points) = 0;
    virtual void RaisePointsChanged() = 0;
    virtual void Complete() = 0;
    // Drops the subscribers of both events.
    virtual void Dispose() = 0;
};

class PointsRace : public IPointsRace {
public:
    // Throws when the player is not among the racers.
    PointsRace(PointsRaceRules rules, races::Racers racers, std::unique_ptr<IPointsRaceClock> clock);

    PointsRaceRules& Rules() final { return _rules; }
    IPlayerPointRacer& Player() const final { return _player; }
    const races::Racers& Racers() const final { return _racers; }
    IPointsRaceClock& Clock() const override { return *_clock; }
    bool IsCompleted() const final { return _isCompleted; }

    void AddPlayerPoints(std::int64_t points) final;
    void RaisePointsChanged() final { PointsChanged.Raise(); }
    void Complete() final;
    void Dispose() final;

private:
    PointsRaceRules _rules;
    races::Racers _racers;
    IPlayerPointRacer& _player;
    std::unique_ptr<IPointsRaceClock> _clock;
    bool _isCompleted = false;
};

class PointsRaceWithBots final : public PointsRace {
public:
    PointsRaceWithBots(PointsRaceRules rules, races::Racers racers, PointsRacePresenceClock clock = {})
        : PointsRace(std::move(rules), std::move(racers),
                     std::make_unique<PointsRacePresenceClock>(std::move(clock))) {}

    PointsRacePresenceClock& Clock() const override {
        return static_cast<PointsRacePresenceClock&>(PointsRace::Clock());
    }
};

}  // namespace races
