#pragma once

#include "engine/async/Task.h"
#include "engine/scene/Template.h"
#include "features/events/races/points/PointsRaceRoster.h"

namespace core {
class IAudioManager;
}
namespace ui {
class LocalizedLabel;
}

namespace races {

class Pedestal;
class RacerView;
class WaypointsPath;

// The track of one stage. Each racer stands on it by its share of the goal, or on the pedestal at its end.
class StagedRaceStageView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_goal", &StagedRaceStageView::_goal);
        f("_path", &StagedRaceStageView::_path);
        f("_pedestal", &StagedRaceStageView::_pedestal);
        f("_racersParent", &StagedRaceStageView::_racersParent);
        f("_racerTemplate", &StagedRaceStageView::_racerTemplate);
        f.Inject(&StagedRaceStageView::_instantiator, &StagedRaceStageView::_audioManager);
    }

    // The racers stand where the cached roster has them, and without one at the start.
    void Init(std::int64_t targetPoints, const PointsRaceRoster* cachedRoster,
              const PointsRaceRoster& currentRoster, const Racers& racers);
    void Clear();

    // These leave a racer alone who is not in the roster.
    void SetPositions(const PointsRaceRoster& roster);
    engine::Task<> AnimateToAsync(PointsRaceRoster roster);

    // The player runs back to the start, and new rivals take the place of the old ones.
    engine::Task<> ResetStageAsync(std::int64_t targetPoints, PointsRaceRoster roster, Racers racers);

    // Hides the racers until they pop in, one after the other.
    void PrepareScaleAnimation(bool scalePlayer);
    engine::Task<> PlayScaleAnimationAsync(bool scalePlayer);

private:
    class AnimationScope;

    void CreateRacerView(const PointsRaceRoster& currentRoster, std::shared_ptr<const IPointRacer> racer,
                         std::int64_t points, int index);
    void Place(RacerView& view, std::int64_t points, const RosterEntry* entry);
    void PlaceOnPath(RacerView& view, double points);
    engine::Task<> AnimateRacer(engine::Ref<RacerView> view, std::int64_t points, int place, bool playSound);
    engine::Task<> WaitForAllAnimations();
    void PlayMoveSound();
    void SortRacers();

    engine::Ref<ui::LocalizedLabel> _goal;
    engine::Ref<WaypointsPath> _path;
    engine::Ref<Pedestal> _pedestal;
    engine::Ref<engine::Node> _racersParent;
    engine::TemplateOf<RacerView> _racerTemplate;
    engine::Container* _instantiator = nullptr;
    core::IAudioManager* _audioManager = nullptr;

    std::vector<engine::Ref<RacerView>> _views;      // in the order of the race's list
    std::vector<engine::Ref<RacerView>> _drawOrder;  // the same, from the back to the front
    int _rosterSize = 0;
    std::int64_t _targetPoints = 0;
    std::optional<double> _lastSoundTime;
    bool _scaleAnimationNeeded = false;
    int _activeAnimations = 0;
};

}  // namespace races
