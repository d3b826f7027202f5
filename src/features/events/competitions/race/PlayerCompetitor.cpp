/*
 * Presents the player as a competitor: his identity and booster are read live from the game, while
 * his score is a running sum of point changes.
 */
#include "features/events/competitions/race/PlayerCompetitor.h"

#include <algorithm>

#include "core/time/TimeProvider.h"
#include "engine/base/Numbers.h"
#include "game/booster/IBoosterController.h"
#include "social/profile/IProfile.h"

namespace events {

std::string PlayerCompetitor::ID() const {
    return _profile.ID();
}

std::string PlayerCompetitor::Name() const {
    return _profile.Name();
}

std::string PlayerCompetitor::AvatarID() const {
    return _profile.AvatarID();
}

std::string PlayerCompetitor::SkinID() const {
    return _profile.SkinID();
}

std::int64_t PlayerCompetitor::StartPoints() const {
    // A total of 1200 with 200 earned gives 1000.
    return std::max<std::int64_t>(_points.Value() - EarnedPoints(), 0);
}

bool PlayerCompetitor::Booster() const {
    return _booster.Booster() != nullptr;
}

int PlayerCompetitor::EarnedPoints() const {
    return std::max(engine::ToInt(_deltaPoints), 0);
}

void PlayerCompetitor::OnPointsChanged(std::int64_t previous, std::int64_t current) {
    const int income = engine::ToInt(current - previous);
    _deltaPoints += income;
    // A loss lowers the score but keeps the timestamp and raises no event, so listeners hear of
    // wins alone.
    if (income < 1) return;
    _lastUpdateTimestamp = core::TimeProvider::Timestamp();
    PointsChanged.Raise(income);
}

}  // namespace events
