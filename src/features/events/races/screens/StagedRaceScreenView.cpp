/*
 * Builds the track of the current stage from the template in the view settings, and keeps labels
 * and buttons in step with it. Init must come before the other stage methods, as they work on the
 * track it makes. A new stage gets a track of its own, while a reset reuses the present one.
 */
#include "features/events/races/screens/StagedRaceScreenView.h"

#include "core/time/TimerView.h"
#include "engine/tween/Motions.h"
#include "features/events/races/screens/StageLabels.h"
#include "features/events/races/screens/StagedRaceStageView.h"
#include "features/events/races/screens/StagedRaceViewSettings.h"
#include "game/result/ButtonController.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"

namespace races {

engine::Event<>& StagedRaceScreenView::TutorialClicked() const {
    return _tutorialButton->OnClickEvent;
}

void StagedRaceScreenView::Init(const StagedRaceEvent& race, const PointsRaceRoster* cachedRoster) {
    _labels->Show(race);
    CreateStage(race, cachedRoster);
}

void StagedRaceScreenView::CreateStage(const StagedRaceEvent& race, const PointsRaceRoster* cachedRoster) {
    const auto& look = _viewSettings->GetRaceConfig(race.Name()).GetStageView(race.CurrentStageIndex);
    const Racers& racers = race.CurrentStage->Racers();
    _stage = &look.Stage.Create(*_instantiator, _stageParent.Get());
    _stage->Init(race.TargetPoints, cachedRoster, PointsRaceRoster(racers), racers);
    // Hides all racers until the next pop-in, since there are no earlier places to show.
    if (!cachedRoster) _stage->PrepareScaleAnimation(true);
}

void StagedRaceScreenView::InitButtons(bool hasActiveLevel, game::ButtonController* buttonController) {
    // Exactly one of the three buttons is active: the custom one if there is a controller,
    // otherwise the one that fits whether a level is active.
    _continueButton->SetActive(!buttonController && hasActiveLevel);
    _newGameButton->SetActive(!buttonController && !hasActiveLevel);
    _customButton->GetNode().SetActive(buttonController != nullptr);
    if (!buttonController) return;
    buttonController->Clear();
    buttonController->Init(*_customButton, *_customButtonLabel);
}

engine::Task<> StagedRaceScreenView::NewStageAsync(std::shared_ptr<const StagedRaceEvent> race) {
    constexpr double SlideDuration = 0.5;
    const float width = _stageParent->Size().x;
    // CreateStage replaces _stage, so the old node is kept here. With a width of 1000 it moves to
    // -1000 while the new one comes from 1000 to 0.
    const engine::Ref<engine::Node> old = &_stage->GetNode();
    CreateStage(*race, nullptr);

    engine::MoveXTo(*old, -width, SlideDuration);
    co_await engine::MoveXTo(_stage->GetNode(), 0, SlideDuration).From(width);
    old->Destroy();
    _labels->Show(*race);
    co_await _stage->PlayScaleAnimationAsync(true);
}

engine::Task<> StagedRaceScreenView::ResetStageAsync(std::shared_ptr<const StagedRaceEvent> race,
                                                     PointsRaceRoster roster) {
    _labels->Show(*race);
    co_await _stage->ResetStageAsync(race->TargetPoints, std::move(roster), race->CurrentStage->Racers());
}

void StagedRaceScreenView::Clear() {
    _labels->Timer().RemoveTimer();
    // A slide that was cut off can leave two tracks under the parent, so all children go.
    for (engine::Node* stage : _stageParent->Children()) stage->Destroy();
}

}  // namespace races
