/*
 * Places racers by points and animates them between standings. Init builds one view for each
 * racer; SetPositions then makes them jump, and AnimateToAsync makes them run, each in a task of
 * its own. These tasks share the counter _activeAnimations, and whoever needs a quiet track waits
 * until it is zero. Tweens of a single racer belong to its view, those of the whole group to this
 * object, so either kind can be stopped alone.
 */
#include "features/events/races/screens/StagedRaceStageView.h"

#include "core/audio/IAudioManager.h"
#include "engine/base/Numbers.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "features/events/races/screens/RacerView.h"
#include "features/events/races/screens/Track.h"
#include "ui/localization/LocalizedLabel.h"

namespace races {

namespace {

constexpr double RunDuration = 1.5;
constexpr double PedestalDuration = 0.5;
constexpr double RivalsFadeDuration = 0.5;
constexpr double SecondsBetweenSounds = 0.5;
constexpr double PopInInterval = 0.1;
constexpr double PopInHalfDuration = 0.25;
constexpr float PopInOvershoot = 1.15F;

}  // namespace

// Counts one running animation for as long as it lives.
class StagedRaceStageView::AnimationScope {
public:
    explicit AnimationScope(StagedRaceStageView& stage) : _stage(&stage) { ++stage._activeAnimations; }
    // As a destructor it also runs when a task is dropped halfway, so the count can't stay up. The
    // reference covers a stage that is gone by then.
    ~AnimationScope() {
        if (StagedRaceStageView* stage = _stage.Get()) --stage->_activeAnimations;
    }
    AnimationScope(const AnimationScope&) = delete;
    AnimationScope& operator=(const AnimationScope&) = delete;

private:
    engine::Ref<StagedRaceStageView> _stage;
};

void StagedRaceStageView::Init(std::int64_t targetPoints, const PointsRaceRoster* cachedRoster,
                               const PointsRaceRoster& currentRoster, const Racers& racers) {
    _targetPoints = targetPoints;
    _goal->SetFormat({engine::ToStringWithDivision(targetPoints)});
    Clear();
    _scaleAnimationNeeded = false;
    // Goal and size must be set before the views are made, as Place needs both.
    _rosterSize = static_cast<int>(racers.size());

    int index = 0;
    for (const auto& racer : racers) {
        const RosterEntry* cached = cachedRoster ? cachedRoster->TryGetEntry(racer->ID()) : nullptr;
        CreateRacerView(currentRoster, racer, cached ? cached->Points : 0, index++);
    }
    _drawOrder = _views;
    SortRacers();
}

void StagedRaceStageView::CreateRacerView(const PointsRaceRoster& currentRoster,
                                          std::shared_ptr<const IPointRacer> racer, std::int64_t points,
                                          int index) {
    RacerView& view = _racerTemplate.Create(*_instantiator, _racersParent.Get());
    _views.emplace_back(&view);
    view.Init(std::move(racer), points, index);
    // The racer was moved into the view, so its ID is read back from there.
    Place(view, points, currentRoster.TryGetEntry(view.Racer().ID()));
}

void StagedRaceStageView::Clear() {
    engine::KillTweens(this);
    _drawOrder.clear();
    for (const auto& view : std::exchange(_views, {})) view->GetNode().Destroy();
}

void StagedRaceStageView::Place(RacerView& view, std::int64_t points, const RosterEntry* entry) {
    // A racer at the goal stands on the pedestal by its place in the roster. Without an entry
    // there is no place, so it stays on the path.
    if (points < _targetPoints || !entry) return PlaceOnPath(view, static_cast<double>(points));
    view.GetNode().SetPosition(_pedestal->GetPosition(entry->Place, _rosterSize));
}

void StagedRaceStageView::PlaceOnPath(RacerView& view, double points) {
    // With 30 points of 120 the progress is 0.25. A goal of zero counts as reached, which avoids a
    // division by zero.
    const auto progress =
        static_cast<float>(_targetPoints > 0 ? points / static_cast<double>(_targetPoints) : 1);
    view.GetNode().SetPosition(_path->GetPosition(view.IsPlayer(), view.Index(), _rosterSize, progress));
}

void StagedRaceStageView::SetPositions(const PointsRaceRoster& roster) {
    for (const auto& view : _views) {
        const RosterEntry* entry = roster.TryGetEntry(view->Racer().ID());
        if (!entry) continue;
        // A run still going would overwrite the new position with its next step.
        engine::KillTweens(view.Get());
        view->SetPoints(entry->Points);
        Place(*view, entry->Points, entry);
    }
    SortRacers();
}

engine::Task<> StagedRaceStageView::AnimateToAsync(PointsRaceRoster roster) {
    if (_views.empty()) co_return;
    co_await PlayScaleAnimationAsync(true);
    for (const auto& view : _views) {
        if (const RosterEntry* entry = roster.TryGetEntry(view->Racer().ID())) {
            // The runs are not awaited one by one, so all racers move at the same time.
            Start(AnimateRacer(view, entry->Points, entry->Place, true));
        }
    }
    co_await WaitForAllAnimations();
}

engine::Task<> StagedRaceStageView::AnimateRacer(engine::Ref<RacerView> view, std::int64_t points, int place,
                                                 bool playSound) {
    // If a racer is already on its way to 40 and another pass brings 40 again, its run goes on
    // undisturbed.
    if (view->TargetPoints() == points) co_return;
    if (playSound) PlayMoveSound();
    const AnimationScope running(*this);
    engine::KillTweens(view.Get());
    view->SetTargetPoints(std::min(points, _targetPoints));

    // Starts from the points on display, not from the last target: a racer stopped at 25 on its
    // way to 40 runs on from 25 to 60.
    const auto from = static_cast<double>(view->DisplayPoints());
    const auto to = static_cast<double>(view->TargetPoints());
    const auto runTo = [this, view, from, to](float share) {
        // Halfway from 40 to 45 this is 42.5. The position uses the fraction for a smooth run,
        // while the label shows 43.
        const double shown = std::lerp(from, to, double{share});
        PlaceOnPath(*view, shown);
        view->SetDisplayPoints(engine::AddHalfAndTruncate(shown));
        SortRacers();
    };
    engine::Sequence run(view.Get());
    run.Append(engine::Animate(view.Get(), 0.0F, 1.0F, RunDuration, runTo).SetEase(engine::Ease::InOutSine));
    if (points >= _targetPoints) {
        // The whole screen may move meanwhile, so the way is measured within the track.
        const engine::Vector2 spot = _racersParent->ToLocal(_pedestal->GetPosition(place, _rosterSize));
        run.Append(engine::MoveLocalTo(view->GetNode(), spot, PedestalDuration));
    }
    co_await run;
}

engine::Task<> StagedRaceStageView::WaitForAllAnimations() {
    // The condition holds its own reference, so the wait also ends when the stage is destroyed.
    const engine::Ref<StagedRaceStageView> stage = this;
    co_await engine::Until([stage] { return !stage || stage->_activeAnimations == 0; });
}

void StagedRaceStageView::PlayMoveSound() {
    const double now = engine::FrameLoop::Current().Now(engine::Clock::Game);
    // Racers who start in the same frame are 0 seconds apart and share one sound. After a sound at
    // 10.0 the next can come just after 10.5.
    if (_lastSoundTime && now - *_lastSoundTime <= SecondsBetweenSounds) return;
    _lastSoundTime = now;
    _audioManager->PlaySound(core::SoundType::SfxClimbRaceMove);
}

void StagedRaceStageView::PrepareScaleAnimation(bool scalePlayer) {
    _scaleAnimationNeeded = !_views.empty();
    for (const auto& view : _views) {
        if (scalePlayer || !view->IsPlayer()) view->GetNode().SetLocalScale(0);
    }
}

engine::Task<> StagedRaceStageView::PlayScaleAnimationAsync(bool scalePlayer) {
    // Taking the flag lets one caller play the pop-in, and a repeated call returns at once. The
    // argument must match PrepareScaleAnimation, or a hidden player stays at scale zero.
    if (!std::exchange(_scaleAnimationNeeded, false)) co_return;
    const AnimationScope running(*this);
    engine::Sequence popIn(this);
    double time = 0;
    for (const auto& view : _views) {
        if (view->IsPlayer() && !scalePlayer) continue;
        popIn.Insert(time, engine::ScaleTo(view->GetNode(), PopInOvershoot, PopInHalfDuration))
            .Insert(time, engine::Hop(view->Body()))
            .Insert(time + PopInHalfDuration, engine::ScaleTo(view->GetNode(), 1.0F, PopInHalfDuration));
        // The third racer starts at 0.2, is largest at 0.45 and rests at 0.7. A skipped player
        // takes no slot.
        time += PopInInterval;
    }
    co_await popIn;
}

engine::Task<> StagedRaceStageView::ResetStageAsync(std::int64_t targetPoints, PointsRaceRoster roster,
                                                    Racers racers) {
    {
        engine::Sequence fade(this);
        for (const auto& view : _views) {
            if (view->IsPlayer()) {
                Start(AnimateRacer(view, 0, 0, false));
            } else {
                fade.Insert(0, engine::FadeTo(view->GetCanvasGroup(), 0, RivalsFadeDuration));
            }
        }
        // This scope must close before the wait below, which would otherwise wait for its own
        // count forever.
        const AnimationScope running(*this);
        co_await fade;
    }
    co_await WaitForAllAnimations();
    Init(targetPoints, nullptr, roster, racers);
    // The player's new view stands at the start, where the run back ended, so only the rivals pop
    // in.
    PrepareScaleAnimation(false);
    co_await PlayScaleAnimationAsync(false);
}

// The player is in front of all, and a rival who trails is in front of those who lead.
void StagedRaceStageView::SortRacers() {
    std::ranges::sort(_drawOrder, {}, [](const engine::Ref<RacerView>& view) {
        // Later siblings are drawn in front. Rivals with 30 and 10 points and a player with 20
        // give the order 30, 10, player. On equal points the earlier timestamp is further back,
        // then the higher index.
        return std::tuple(view->IsPlayer(), -view->DisplayPoints(), view->Racer().Timestamp(),
                          -view->Index());
    });
    int place = 0;
    for (const auto& view : _drawOrder) {
        // This runs at each step of each run, so nodes already in place are not touched.
        if (view->GetNode().SiblingIndex() != place) view->GetNode().SetSiblingIndex(place);
        ++place;
    }
}

}  // namespace races
