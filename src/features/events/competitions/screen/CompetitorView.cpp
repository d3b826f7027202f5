/*
 * Moves a competitor's marker along its lane by setting its anchors, and counts the points on it
 * in step. Points become a share of the maximum, and that share a position between two borders.
 * Init jumps there, while AnimatePoints and FlyAway share one tween, which begins wherever the
 * marker stands. The position is not stored apart from the anchors. Subclasses can shift the
 * borders and react to the start and the arrival.
 */
#include "features/events/competitions/screen/CompetitorView.h"

#include <algorithm>

#include "engine/base/Numbers.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "features/events/competitions/CompetitionVibrations.h"

namespace events {

using engine::Vector2;

namespace {

constexpr double SecondsBetweenVibrations = 0.1;
constexpr float FlightLanes = 2;

}  // namespace

// The running tween has to end first, or its next step would overwrite the position and text set
// here.
void CompetitorView::Init(int startingPoints, int max) {
    engine::KillTweens(this);
    _pointsText->SetText(engine::ToStringWithDivision(startingPoints));
    SetNormalizedPosition(PositionOf(startingPoints, max));
}

CompetitorView::Borders CompetitorView::BordersFor(int) const {
    const engine::Axis axis = TrackAxis();
    const float lane = At(GetNode().Parent()->Size(), axis);
    const float share = lane > 0 ? At(GetNode().Size(), axis) / lane : 0;
    const float pivot = At(GetNode().Pivot(), axis);
    Borders borders{{0.5F, 0.5F}, {0.5F, 0.5F}};
    At(borders.start, axis) = share * pivot;
    At(borders.end, axis) = 1 - share * (1 - pivot);
    return borders;
}

// Points above the maximum stop at the end border, and a maximum of 0 leaves the marker at the
// start.
Vector2 CompetitorView::PositionOf(int points, int max) const {
    const auto [start, end] = BordersFor(points);
    const float share = max == 0 ? 0 : static_cast<float>(points) / static_cast<float>(max);
    return start + (end - start) * std::clamp(share, 0.0F, 1.0F);
}

void CompetitorView::SetNormalizedPosition(Vector2 position) {
    GetNode().SetAnchors(position);
    GetNode().SetAnchoredPosition({});
    // A wide window shows the water beyond the finish, where the view would else be left lying.
    const float along = At(position, TrackAxis());
    // The view is opaque up to 1.5 lanes, half faded at 1.75 and gone at 2, which a flight of
    // FlightLanes reaches from any start within the lane.
    _canvasGroup->SetAlpha(std::clamp((FlightLanes - along) * 2, 0.0F, 1.0F));
    if (!_tag) return;
    // An earlier call may have left the offset negative. Taking its absolute value keeps the
    // distance, so that only the side changes.
    const float distance = std::abs(_tag->AnchoredPosition().x);
    _tag->SetAnchoredPosition({along < _tagAheadUntil ? distance : -distance, _tag->AnchoredPosition().y});
}

void CompetitorView::AnimatePoints(int from, int to, int max, double duration, double delay, bool vibrate) {
    engine::Tween run = Animate(from, to, duration, delay, PositionOf(to, max));
    // The tween has started by now, so even with equal points the start and arrival hooks still
    // run; just the vibration is left out.
    if (!vibrate || from == to) return;
    run.OnUpdate(this, [this, next = 0.0](double time) mutable {
        if (time < next) return;
        next = time + SecondsBetweenVibrations;
        _vibration->Vibrate(CompetitionVibrations::CompetitorPoints);
    });
}

// The end is counted from where the marker stands, not from its points, so the marker must have
// been placed before.
void CompetitorView::FlyAway(int from, int to, double duration, double delay) {
    Vector2 end = GetNormalizedPosition();
    At(end, TrackAxis()) += FlightLanes;
    Animate(from, to, duration, delay, end)
        .OnUpdate(this, [this, hasCrossed = duration == 0](double) mutable {
            // Vibrates once, when the marker passes the end of the lane. With a duration of 0 it
            // counts as crossed from the outset, so showing an old finish stays still.
            if (hasCrossed || At(GetNormalizedPosition(), TrackAxis()) < 1) return;
            hasCrossed = true;
            _vibration->Vibrate(CompetitionVibrations::CompetitorFly);
        });
}

engine::Tween CompetitorView::Animate(int from, int to, double duration, double delay, Vector2 end) {
    engine::KillTweens(this);
    const auto show = [this, from, to, end, start = GetNormalizedPosition()](float progress) {
        SetNormalizedPosition(start + (end - start) * progress);
        // Counting in double keeps large points exact and the difference from overflowing. From
        // 100 to 300, a progress of 0.25 shows 150.
        _pointsText->SetText(engine::ToStringWithDivision(
            static_cast<int>(from + (static_cast<double>(to) - from) * progress)));
    };
    return engine::Animate(this, 0.0F, 1.0F, duration, show)
        .SetEase(engine::Ease::InOutSine)
        .SetDelay(delay)
        .OnStart(this, [this] { OnStartMovement(); })
        .OnComplete(this, [this, to] { OnArrived(to); });
}

}  // namespace events
