/*
 * Fills a racer's view once from its profile and badge, then lets the points on the label move
 * apart from the points the racer is heading for.
 */
#include "features/events/races/screens/RacerView.h"

#include "engine/base/Numbers.h"
#include "engine/scene/Node.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "social/profile/AvatarView.h"

namespace races {

void RacerView::Init(std::shared_ptr<const IPointRacer> racer, std::int64_t points, int index) {
    _racer = std::move(racer);
    // The player's own racer is known by its type, not by its ID.
    _isPlayer = dynamic_cast<const IPlayerPointRacer*>(_racer.get()) != nullptr;
    _index = index;
    GetNode().SetName(std::string(_racer->ID()));

    _avatar->Show(_racer->Profile());
    _background->SetSprite(_racer->HasBadge() ? _badgeBackground : _defaultBackground);
    _badge->SetActive(_racer->HasBadge());
    _playerMark->SetActive(_isPlayer);
    SetPoints(points);
}

void RacerView::SetDisplayPoints(std::int64_t points) {
    _displayPoints = points;
    _points->SetText(engine::ToStringWithDivision(points));
}

void RacerView::SetPoints(std::int64_t points) {
    // Target and shown points are equal afterwards, so nothing is left to run.
    SetTargetPoints(points);
    SetDisplayPoints(points);
}

}  // namespace races
