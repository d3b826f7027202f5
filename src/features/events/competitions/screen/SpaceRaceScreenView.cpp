/*
 * Drives the parts of a race that runs upwards: the lines between lanes, the stars, the exhaust,
 * the rocket and the final points. The rocket reuses the movement of CompetitorView and adds room
 * for its exhaust at the lower border. It switches exhaust and sway together when placed and on
 * arrival, while a start lights just the exhaust. Lines and stars are measured from the laid out
 * nodes, so their setup follows the layout.
 */
#include "features/events/competitions/screen/SpaceRaceScreenView.h"

#include <algorithm>

#include "engine/async/Waits.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/ui/LayoutGroups.h"
#include "features/events/competitions/screen/SinusoidIdleAnimation.h"
#include "features/events/competitions/screen/TrackView.h"
#include "ui/kit/effects/ParticleSystemEmitterAdapter.h"

namespace events {

// The lines stay hidden until they are measured, and remain so if there is no track.
engine::Task<> SpaceRaceBorderView::SetupAsync() {
    _borders->SetActive(false);
    co_await engine::NextFrame();  // The tracks have their width only in the next frame.
    const auto* track = GetNode().Parent()->FindDown<TrackView>();
    if (!track) co_return;
    engine::Padding padding = _layoutGroup->GetPadding();
    // Keeps the lines out of the last lane, except for the shadow. A track of 200 with a shadow of
    // 10 gives a padding of 190.
    padding.right = static_cast<int>(track->GetNode().Size().x - _borderShadow);
    _layoutGroup->SetPadding(padding);
    _borders->SetActive(true);
}

void SpaceRaceScreenView::OnWillShow() {
    CompetitionScreen::OnWillShow();
    _borderView->Setup();
}

void StarsParticle::Restart() {
    _particleSystem->StopAndClear();
    Adjust();
    _particleSystem->Play();
}

void StarsParticle::Adjust() {
    engine::ParticleSystem& stars = *_particleSystem;
    const auto corners = GetNode().WorldCorners();
    const engine::Vector2 area = corners[2] - corners[0];
    const float count = _emitterAdapter->CalculateParticleCount(corners);
    // Leaves room for a started star: a count of 12.4 gives 13.
    const int wholeCount = engine::ToInt(engine::Truncate(count + 1));
    const float speed = stars.startSpeed.min;
    // A star lives until it has crossed the area. Stars that stand still come once and stay.
    const float lifetime =
        speed == 0 ? engine::Particle::Endless : (area.y + 2 * stars.startSize.max) / speed;

    stars.radius = area.x / 2;
    stars.lifetime = {lifetime, lifetime};
    stars.maxParticles = wholeCount;
    // Births balance deaths at this rate. With 42 stars and a lifetime of 10.5 seconds, 4 appear a
    // second and about 42 are alive.
    stars.emissionRate = speed == 0 ? 0 : count / lifetime;
    stars.burst = {
        .count = speed == 0 ? std::min(wholeCount - 1, ui::ParticleSystemEmitterAdapter::LargestBurst) : 0};
}

// Each offset starts from the rest position, so the flicker can't add up to a drift.
void SpaceRaceRocketFireIdleAnimation::Update() {
    GetNode().SetAnchoredPosition(
        _restPosition + engine::Vector2{engine::Random::Shared().Range(-_magnitude, _magnitude), 0});
}

void VerticalCompetitorView::Init(int startingPoints, int max) {
    CompetitorView::Init(startingPoints, max);
    SetFlying(startingPoints > 0);
}

// With points the exhaust burns below the rocket, so the start border rises by its height. An
// exhaust of 50 in a lane of 500 adds 0.1.
CompetitorView::Borders VerticalCompetitorView::BordersFor(int points) const {
    Borders borders = CompetitorView::BordersFor(points);
    if (points > 0) borders.start.y += GetFireNormalizedSize();
    return borders;
}

float VerticalCompetitorView::GetFireNormalizedSize() const {
    const float lane = GetNode().Parent()->Size().y;
    return lane == 0 ? 0 : _fireView->Size().y / lane;
}

void VerticalCompetitorView::OnStartMovement() {
    CompetitorView::OnStartMovement();
    _fireView->SetActive(true);
}

void VerticalCompetitorView::SetFlying(bool isFlying) {
    _sinusoidIdleAnimation->SetEnabled(isFlying);
    _fireView->SetActive(isFlying);
}

engine::Vector2 SpaceRaceFinalPointsView::Way(int maxPoints, int points, int place) const {
    // Places without a medal need just the short way. For the first three, half of the maximum
    // points gives 142.5 with the default heights, midway between 135 and 150.
    if (place < 1 || place > 3) return {0, -_minHeight};
    const float share = maxPoints > 0 ? static_cast<float>(points) / static_cast<float>(maxPoints) : 0;
    return {0, -std::lerp(_middleHeight, _maxHeight, std::clamp(share, 0.0F, 1.0F))};
}

}  // namespace events
