#pragma once

#include "engine/scene/Node.h"
#include "engine/tween/Tween.h"
#include "features/events/competitions/screen/TrackParts.h"

namespace core {
class IVibrationService;
}
namespace engine {
class CanvasGroup;
}

namespace events {

// The boat or rocket of a competitor, with his points on it. Its parent is the lane in which it moves, and
// its position is a share of that lane: (0, 0) is the lower left corner, (1, 1) the upper right one.
class CompetitorView : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_pointsText", &CompetitorView::_pointsText);
        f("_icon", &CompetitorView::_icon);
        f("_canvasGroup", &CompetitorView::_canvasGroup);
        f("IsHorizontal", &CompetitorView::_isHorizontal);
        f("_tag", &CompetitorView::_tag);
        f("_tagAheadUntil", &CompetitorView::_tagAheadUntil);
        f.Inject(&CompetitorView::_vibration);
    }

    engine::Event<> StartedMovement;

    void SetIsPlayer(bool isPlayer) const { _icon.SetIsPlayer(isPlayer); }
    // Stops any movement and shows the view at these points.
    virtual void Init(int startingPoints, int max);
    void AnimatePoints(int from, int to, int max, double duration, double delay, bool vibrate);
    void FlyAway(int from, int to, double duration, double delay);

    engine::Vector2 GetNormalizedPosition() const { return GetNode().AnchorMin(); }

protected:
    // At both borders the view lies just inside its lane.
    struct Borders {
        engine::Vector2 start;
        engine::Vector2 end;
    };

    virtual Borders BordersFor(int points) const;
    virtual void OnStartMovement() { StartedMovement.RaiseAll(); }
    virtual void OnArrived(int /*points*/) {}

private:
    engine::Axis TrackAxis() const {
        return _isHorizontal ? engine::Axis::Horizontal : engine::Axis::Vertical;
    }
    engine::Vector2 PositionOf(int points, int max) const;
    void SetNormalizedPosition(engine::Vector2 position);
    engine::Tween Animate(int from, int to, double duration, double delay, engine::Vector2 end);

    engine::Ref<engine::Label> _pointsText;
    PlayerDependentIcon _icon;
    engine::Ref<engine::CanvasGroup> _canvasGroup;
    bool _isHorizontal = true;
    // The tag with the points follows a boat. Before this position there is no room, and it goes ahead.
    engine::Ref<engine::Node> _tag;
    float _tagAheadUntil = 0;

    core::IVibrationService* _vibration = nullptr;
};

}  // namespace events
