#pragma once

#include "engine/render/Sprite.h"
#include "features/events/races/points/PointRacers.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace engine {
class Image;
class Label;
}  // namespace engine
namespace social {
class AvatarView;
}

namespace races {

// The face and the points of one racer on the track.
class RacerView final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_body", &RacerView::_body);
        f("_background", &RacerView::_background);
        f("_defaultBackground", &RacerView::_defaultBackground);
        f("_badgeBackground", &RacerView::_badgeBackground);
        f("_badge", &RacerView::_badge);
        f("_playerMark", &RacerView::_playerMark);
        f("_avatar", &RacerView::_avatar);
        f("_points", &RacerView::_points);
    }

    // The index is the racer's place in the list of the race.
    void Init(std::shared_ptr<const IPointRacer> racer, std::int64_t points, int index);

    const IPointRacer& Racer() const { return *_racer; }
    bool IsPlayer() const { return _isPlayer; }
    int Index() const { return _index; }
    // Returns the racer's visible part. It may hop while the view itself runs along the track.
    engine::Node& Body() const { return *_body; }

    // While the racer runs towards its target points, it shows the points in between.
    std::int64_t TargetPoints() const { return _targetPoints; }
    std::int64_t DisplayPoints() const { return _displayPoints; }
    void SetTargetPoints(std::int64_t points) { _targetPoints = points; }
    void SetDisplayPoints(std::int64_t points);
    void SetPoints(std::int64_t points);

private:
    engine::Ref<engine::Node> _body;
    engine::Ref<engine::Image> _background;
    std::shared_ptr<const engine::Sprite> _defaultBackground;
    std::shared_ptr<const engine::Sprite> _badgeBackground;
    engine::Ref<engine::Node> _badge;
    engine::Ref<engine::Node> _playerMark;
    engine::Ref<social::AvatarView> _avatar;
    engine::Ref<engine::Label> _points;

    std::shared_ptr<const IPointRacer> _racer;
    bool _isPlayer = false;
    int _index = 0;
    std::int64_t _targetPoints = 0;
    std::int64_t _displayPoints = 0;
};

}  // namespace races
