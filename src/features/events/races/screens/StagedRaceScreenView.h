#pragma once

#include "engine/async/Task.h"
#include "engine/scene/Node.h"
#include "features/events/races/points/PointsRaceRoster.h"

namespace game {
class ButtonController;
}
namespace ui {
class BaseButton;
class LocalizedLabel;
}  // namespace ui

namespace races {

class StagedRaceEvent;
class StagedRaceStageView;
class StagedRacesViewSettings;
class StageLabels;

// The labels, the buttons and the track of `StagedRaceScreen`, which says what they show.
class StagedRaceScreenView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_labels", &StagedRaceScreenView::_labels);
        f("_stageParent", &StagedRaceScreenView::_stageParent);
        f("_tutorialButton", &StagedRaceScreenView::_tutorialButton);
        f("_continueButton", &StagedRaceScreenView::_continueButton);
        f("_newGameButton", &StagedRaceScreenView::_newGameButton);
        f("_customButton", &StagedRaceScreenView::_customButton);
        f("_customButtonLabel", &StagedRaceScreenView::_customButtonLabel);
        f.Inject(&StagedRaceScreenView::_instantiator, &StagedRaceScreenView::_viewSettings);
    }

    engine::Event<>& TutorialClicked() const;
    // The stage view exists from `Init` to `Clear`.
    StagedRaceStageView& Stage() const { return *_stage; }

    // Shows the current stage of the race. Without a cached roster the racers wait to pop in.
    void Init(const StagedRaceEvent& race, const PointsRaceRoster* cachedRoster);
    void InitButtons(bool hasActiveLevel, game::ButtonController* buttonController);
    // The current stage of the race slides in from the right and pushes the old one out.
    engine::Task<> NewStageAsync(std::shared_ptr<const StagedRaceEvent> race);
    // Restarts the same stage with new rivals. Its goal may have changed, too.
    engine::Task<> ResetStageAsync(std::shared_ptr<const StagedRaceEvent> race, PointsRaceRoster roster);
    void Clear();

private:
    void CreateStage(const StagedRaceEvent& race, const PointsRaceRoster* cachedRoster);

    engine::Ref<StageLabels> _labels;
    engine::Ref<engine::Node> _stageParent;
    engine::Ref<ui::BaseButton> _tutorialButton;
    engine::Ref<engine::Node> _continueButton;
    engine::Ref<engine::Node> _newGameButton;
    engine::Ref<ui::BaseButton> _customButton;
    engine::Ref<ui::LocalizedLabel> _customButtonLabel;
    engine::Container* _instantiator = nullptr;
    const StagedRacesViewSettings* _viewSettings = nullptr;
    engine::Ref<StagedRaceStageView> _stage;
};

}  // namespace races
