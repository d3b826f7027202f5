#pragma once

#include "data/storage/ValueContainers.h"
#include "features/events/competitions/ICompetition.h"

namespace game {
class IBoosterController;
}
namespace social {
class IProfile;
}

namespace events {

// The player's score is what all his points have grown by since the competition began.
class PlayerCompetitor final : public ICompetitor {
public:
    PlayerCompetitor(const social::IProfile& profile, const data::IValueContainer<std::int64_t>& points,
                     const game::IBoosterController& booster)
        : _profile(profile), _points(points), _booster(booster) {}

    engine::Event<int> PointsChanged;  // passes the income of a win

    std::string ID() const override;
    std::string Name() const override;
    std::string AvatarID() const override;
    std::string SkinID() const override;
    std::int64_t StartPoints() const override;
    std::int64_t LastUpdateTimestamp() const override { return _lastUpdateTimestamp; }
    bool HasBadge() const override { return true; }
    bool Booster() const override;
    int EarnedPoints() const override;
    void EndCompetition() override { PointsChanged.Clear(); }

    void OnPointsChanged(std::int64_t previous, std::int64_t current);
    void Restore(std::int64_t deltaPoints, std::int64_t lastUpdateTimestamp) {
        _deltaPoints = deltaPoints;
        _lastUpdateTimestamp = lastUpdateTimestamp;
    }

private:
    const social::IProfile& _profile;
    const data::IValueContainer<std::int64_t>& _points;
    const game::IBoosterController& _booster;
    std::int64_t _deltaPoints = 0;  // losses count too, so it may be negative
    std::int64_t _lastUpdateTimestamp = 0;
};

}  // namespace events
