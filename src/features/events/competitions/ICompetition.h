#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/DateTime.h"
#include "features/events/CompetitionType.h"

namespace core {
class ITimer;
}

namespace events {

struct CompetitionSettings;

// The player or one of the bots in a competition.
class ICompetitor {
public:
    virtual ~ICompetitor() = default;

    virtual std::string ID() const = 0;
    virtual std::string Name() const = 0;
    virtual std::string AvatarID() const = 0;
    virtual std::string SkinID() const = 0;
    // Returns the competitor's total points when the competition began.
    virtual std::int64_t StartPoints() const = 0;
    std::int64_t TotalPoints() const { return StartPoints() + EarnedPoints(); }
    // Returns the time of the competitor's last gain, in ticks. Of two with equal points the earlier one is
    // ahead.
    virtual std::int64_t LastUpdateTimestamp() const = 0;
    virtual bool HasBadge() const = 0;
    virtual bool Booster() const = 0;
    // Returns the points earned in the competition, which are the score.
    virtual int EarnedPoints() const = 0;
    virtual void EndCompetition() = 0;
};

using CompetitorList = std::vector<std::shared_ptr<ICompetitor>>;

// A race for points between the player and a few others. It is shared, so that the screen can still show
// one whose prize was taken.
class ICompetition {
public:
    virtual ~ICompetition() = default;

    virtual engine::DateTime StartTime() const = 0;
    virtual engine::DateTime EndTime() const = 0;
    // Only a started competition gives the player a place.
    virtual bool IsStarted() const = 0;
    // After `End` this stays true, also when the clock is set back.
    virtual bool IsCompleted() const = 0;
    virtual std::shared_ptr<core::ITimer> Timer() const = 0;
    // Returns all competitors, the player first.
    virtual const CompetitorList& Competitors() const = 0;
    virtual const CompetitionSettings& Settings() const = 0;
    virtual CompetitionType Type() const = 0;

    // Places count from 1 and are never shared. An unknown id has place 0 and no points.
    virtual int GetPlaceFor(std::string_view id) const = 0;
    virtual int GetEarnedPointsFor(std::string_view id) const = 0;
    // These return null when there is no such competitor.
    virtual ICompetitor* GetCompetitorByID(std::string_view id) const = 0;
    virtual ICompetitor* GetCompetitorByPlace(int place) const = 0;

    virtual void Start() = 0;
    virtual void End() = 0;
};

}  // namespace events
