#pragma once

#include "features/events/competitions/screen/CompetitionScreen.h"
#include "features/events/competitions/screen/CompetitorView.h"

namespace engine {
class LayoutGroup;
class ParticleSystem;
}  // namespace engine
namespace ui {
class ParticleSystemEmitterAdapter;
}

namespace events {

class SinusoidIdleAnimation;
class TrackView;

// The lines between the lanes of the rockets. There is none behind the last lane.
class SpaceRaceBorderView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_borders", &SpaceRaceBorderView::_borders);
        f("_layoutGroup", &SpaceRaceBorderView::_layoutGroup);
        f("_borderShadow", &SpaceRaceBorderView::_borderShadow);
    }

    void Setup() { Start(SetupAsync()); }

private:
    engine::Task<> SetupAsync();

    engine::Ref<engine::Node> _borders;
    engine::Ref<engine::LayoutGroup> _layoutGroup;
    float _borderShadow = 0;  // the last line reaches so far into the last lane
};

// The competition screen of the space race, with rockets that fly upwards.
class SpaceRaceScreenView final : public CompetitionScreen {
public:
    static void Fields(auto& f) {
        CompetitionScreen::Fields(f);
        f("_borderView", &SpaceRaceScreenView::_borderView);
    }

    void OnWillShow() override;

private:
    CompetitionType Type() const override { return CompetitionType::SpaceRace; }

    engine::Ref<SpaceRaceBorderView> _borderView;
};

// Fills its node with stars that drift from one edge to the other, equally dense on every screen.
class StarsParticle final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_particleSystem", &StarsParticle::_particleSystem);
        f("_emitterAdapter", &StarsParticle::_emitterAdapter);
    }

private:
    void WhenStarted() override { Restart(); }
    void WhenEnabled() override { Restart(); }
    void WhenResized() override { Restart(); }
    void Restart();
    void Adjust();

    engine::Ref<engine::ParticleSystem> _particleSystem;
    engine::Ref<ui::ParticleSystemEmitterAdapter> _emitterAdapter;
};

// Lets the exhaust on its node flicker.
class SpaceRaceRocketFireIdleAnimation final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_magnitude", &SpaceRaceRocketFireIdleAnimation::_magnitude);
    }

private:
    void WhenCreated() override { _restPosition = GetNode().AnchoredPosition(); }
    void Update() override;
    void WhenDisabled() override { GetNode().SetAnchoredPosition(_restPosition); }

    float _magnitude = 0.1F;
    engine::Vector2 _restPosition;
};

// A rocket. It stands still until it has points, and then hovers above its exhaust.
class VerticalCompetitorView final : public CompetitorView {
public:
    static void Fields(auto& f) {
        CompetitorView::Fields(f);
        f("_fireView", &VerticalCompetitorView::_fireView);
        f("_sinusoidIdleAnimation", &VerticalCompetitorView::_sinusoidIdleAnimation);
    }

    void Init(int startingPoints, int max) override;

private:
    Borders BordersFor(int points) const override;
    void OnStartMovement() override;
    void OnArrived(int points) override { SetFlying(points > 0); }
    void SetFlying(bool isFlying);
    float GetFireNormalizedSize() const;

    engine::Ref<engine::Node> _fireView;
    engine::Ref<SinusoidIdleAnimation> _sinusoidIdleAnimation;
};

// The final points come down from the top, and further where a medal is in their way.
class SpaceRaceFinalPointsView final : public FinalPointsView {
public:
    static void Fields(auto& f) {
        FinalPointsView::Fields(f);
        f("_minHeight", &SpaceRaceFinalPointsView::_minHeight);
        f("_middleHeight", &SpaceRaceFinalPointsView::_middleHeight);
        f("_maxHeight", &SpaceRaceFinalPointsView::_maxHeight);
    }

private:
    engine::Vector2 Way(int maxPoints, int points, int place) const override;

    float _minHeight = 80;
    float _middleHeight = 135;
    float _maxHeight = 150;
};

}  // namespace events
