/*
 * Fills the labels of a race from its event, its view settings and the current theme.
 */
#include "features/events/races/screens/StageLabels.h"

#include "core/time/TimerView.h"
#include "engine/base/Numbers.h"
#include "features/events/races/screens/StagedRaceViewSettings.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/IThemesManager.h"

namespace races {

void StageLabels::Show(const StagedRaceEvent& race) {
    _title->SetKey(_viewSettings->GetRaceConfig(race.Name()).Title);
    ShowStageNumber(*_stage, race.CurrentStageIndex);
    // At most six digits are kept, so an alpha part after them would not reach the colour tag.
    const std::string highlight = _themes->GetValue<engine::Color>(_goalHighlight).ToHex().substr(0, 6);
    _goal->SetFormat(
        {engine::ToStringWithDivision(race.TargetPoints), "<color=#" + highlight + ">", "</color>"});
    _timer->SetTimer(race.Timer);
}

void ShowStageNumber(ui::LocalizedLabel& label, int stageIndex) {
    // Stage index 2 is shown as 3.
    label.SetFormat({std::to_string(stageIndex + 1)});
}

}  // namespace races
