#pragma once

#include <cstdint>
#include <limits>
#include <memory>
#include <string>
#include <vector>

#include "model/ComplexityType.h"
#include "social/profile/IProfile.h"

namespace races {

// The player or a bot in a race for points.
class IPointRacer {
public:
    virtual ~IPointRacer() = default;
    virtual std::string_view ID() const = 0;
    virtual const social::IProfileData& Profile() const = 0;
    virtual std::int64_t EarnedPoints() const = 0;
    // Returns the second of the race in which the points last changed. Of two equal racers the earlier one
    // leads.
    virtual double Timestamp() const = 0;
    virtual bool HasBadge() const = 0;
};

using Racers = std::vector<std::shared_ptr<IPointRacer>>;

class IPlayerPointRacer : public IPointRacer {
public:
    // These go on counting beyond the target of the race.
    virtual std::int64_t TotalEarnedPoints() const = 0;
    // A negative delta takes points away, down to 0. A negative maximum throws.
    virtual void AddPoints(std::int64_t deltaPoints, std::int64_t maxPoints, double timestamp) = 0;
    void AddPoints(std::int64_t deltaPoints, double timestamp) {
        AddPoints(deltaPoints, std::numeric_limits<std::int64_t>::max(), timestamp);
    }
};

class PlayerPointRacer final : public IPlayerPointRacer {
public:
    static void Fields(auto& f) {
        f("Timestamp", &PlayerPointRacer::_timestamp);
        f("EarnedPoints", &PlayerPointRacer::_earnedPoints);
        f("TotalEarnedPoints", &PlayerPointRacer::_totalEarnedPoints);
    }

    explicit PlayerPointRacer(const social::IProfileData& profile) : _profile(profile) {}

    std::string_view ID() const override { return "player"; }
    const social::IProfileData& Profile() const override { return _profile; }
    std::int64_t EarnedPoints() const override { return _earnedPoints; }
    std::int64_t TotalEarnedPoints() const override { return _totalEarnedPoints; }
    double Timestamp() const override { return _timestamp; }
    bool HasBadge() const override { return true; }

    using IPlayerPointRacer::AddPoints;
    void AddPoints(std::int64_t deltaPoints, std::int64_t maxPoints, double timestamp) override;

private:
    const social::IProfileData& _profile;
    std::int64_t _earnedPoints = 0;
    std::int64_t _totalEarnedPoints = 0;
    double _timestamp = 0;
};

// A rival who only seems to play: `BotPointsSource` says when its level ends and what it brings.
class BotPointRacer final : public IPointRacer {
public:
    static void Fields(auto& f) {
        f("ID", &BotPointRacer::_id);
        f("Type", &BotPointRacer::_type);
        f("Profile", &BotPointRacer::_profile);
        f("Timestamp", &BotPointRacer::_timestamp);
        f("EarnedPoints", &BotPointRacer::_earnedPoints);
        f("NextDifficulty", &BotPointRacer::NextDifficulty);
        f("NextIncome", &BotPointRacer::NextIncome);
    }

    BotPointRacer() = default;
    BotPointRacer(std::string id, social::ProfileData profile, std::string type)
        : _id(std::move(id)), _type(std::move(type)), _profile(std::move(profile)) {}

    std::string_view ID() const override { return _id; }
    const social::IProfileData& Profile() const override { return _profile; }
    std::int64_t EarnedPoints() const override { return _earnedPoints; }
    double Timestamp() const override { return _timestamp; }
    bool HasBadge() const override { return false; }
    const std::string& Type() const { return _type; }

    void SetEarnedPoints(std::int64_t points) { _earnedPoints = points; }
    void SetTimestamp(double timestamp) { _timestamp = timestamp; }

    // The level in progress. It ends at this second of the bot's own time; 0 means that none has begun.
    double NextIncome = 0;
    model::ComplexityType NextDifficulty = model::ComplexityType::Easy;

private:
    std::string _id;
    std::string _type;
    social::ProfileData _profile;
    std::int64_t _earnedPoints = 0;
    double _timestamp = 0;
};

}  // namespace races
