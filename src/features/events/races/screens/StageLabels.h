#pragma once

#include "engine/scene/Component.h"
#include "ui/themes/ThemePlace.h"

namespace core {
class TimerView;
}
namespace ui {
class IThemesManager;
class LocalizedLabel;
}  // namespace ui

namespace races {

class StagedRaceEvent;
class StagedRacesViewSettings;

// Tells the name of a race, the number and the goal of its stage, and the time that is left.
class StageLabels final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_title", &StageLabels::_title);
        f("_stage", &StageLabels::_stage);
        f("_goal", &StageLabels::_goal);
        f("_goalHighlight", &StageLabels::_goalHighlight);
        f("_timer", &StageLabels::_timer);
        f.Inject(&StageLabels::_viewSettings, &StageLabels::_themes);
    }

    void Show(const StagedRaceEvent& race);
    core::TimerView& Timer() const { return *_timer; }

private:
    engine::Ref<ui::LocalizedLabel> _title;
    engine::Ref<ui::LocalizedLabel> _stage;
    engine::Ref<ui::LocalizedLabel> _goal;  // its text takes the points, and two tags that colour them
    ui::ThemePlace _goalHighlight;
    engine::Ref<core::TimerView> _timer;
    const StagedRacesViewSettings* _viewSettings = nullptr;
    ui::IThemesManager* _themes = nullptr;
};

// Puts the number that the player knows, counted from 1, into the text of the label.
void ShowStageNumber(ui::LocalizedLabel& label, int stageIndex);

}  // namespace races
