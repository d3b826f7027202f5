#pragma once

#include <optional>
#include <vector>

#include "engine/base/DateTime.h"

namespace races {

class IPointsRaceClock {
public:
    virtual ~IPointsRaceClock() = default;
    // Returns the seconds since the race began.
    virtual double Timestamp() const = 0;
    virtual void Update(engine::DateTime now) = 0;
};

// Counts the time in which the player is in the game ("online") apart from the time away, so that bots can
// slow down meanwhile. Neutral time is the plain sum. A bot's virtual time takes only a share of the absence.
class PointsRacePresenceClock final : public IPointsRaceClock {
public:
    PointsRacePresenceClock() = default;
    // A clock that is restored from storage starts offline.
    PointsRacePresenceClock(std::vector<double> segments, std::optional<engine::DateTime> lastUpdate);

    // Returns the stretches in their order: seconds online are positive, seconds offline negative.
    const std::vector<double>& Segments() const { return _segments; }
    std::optional<engine::DateTime> LastUpdate() const { return _lastUpdate; }
    bool IsOnline() const { return _isOnline; }
    double OnlineSeconds() const { return _onlineSeconds; }
    double OfflineSeconds() const { return _offlineSeconds; }
    double Total() const { return _onlineSeconds + _offlineSeconds; }
    double Timestamp() const override { return Total(); }

    // A date that has moved backwards adds nothing.
    void Update(engine::DateTime now) override;
    void ToggleOnline(engine::DateTime now, bool isOnline);
    void GoOnline(engine::DateTime now) { ToggleOnline(now, true); }
    void GoOffline(engine::DateTime now) { ToggleOnline(now, false); }

    double NeutralToVirtual(double offlineScale) const {
        return _onlineSeconds + _offlineSeconds * offlineScale;
    }
    double VirtualToNeutral(double time, double offlineScale) const;

private:
    void AddOnline(double delta);
    void AddOffline(double delta);

    std::vector<double> _segments{0};
    std::optional<engine::DateTime> _lastUpdate;
    double _onlineSeconds = 0;
    double _offlineSeconds = 0;
    bool _isOnline = false;
};

}  // namespace races
