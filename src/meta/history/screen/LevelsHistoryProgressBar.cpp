/*
 * Shows won against started levels on a bar, as a percentage and as two counts, either at once or
 * as a movement from one count to another. Both ways end in Apply, which sets all three parts
 * together so that they agree.
 */
#include "meta/history/screen/LevelsHistoryProgressBar.h"

#include <cmath>

#include "engine/base/Numbers.h"
#include "engine/tween/Tween.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/Label.h"
#include "meta/history/WinRate.h"
#include "ui/kit/effects/ProgressBarView.h"
#include "ui/localization/LocalizedLabel.h"

namespace meta {

void LevelsHistoryProgressBar::UpdateView(int current, int max) {
    // A movement still running would otherwise overwrite these values with its next step.
    engine::KillTweens(this);
    Apply(WinRate::Of(current, max), current, max);
}

// The count comes from the integers: computed back from the share, 13 of 22 would read 12.
void LevelsHistoryProgressBar::UpdateViewAnimate(int current, int target, int max, double duration) {
    UpdateView(current, max);
    engine::Animate(this, 0.0F, 1.0F, duration, [=, this](float way) {
        const float share = std::lerp(WinRate::Of(current, max).Share, WinRate::Of(target, max).Share, way);
        // The cast drops the fraction, so going from 12 to 13 shows 12 until the movement reaches
        // its end, while the bar and the percentage move on the way.
        Apply({share}, current + static_cast<int>(static_cast<float>(target - current) * way), max);
    }).SetEase(engine::Ease::OutCubic);
}

void LevelsHistoryProgressBar::Apply(WinRate rate, int count, int max) {
    _bar->SetProgress(rate.Share);
    _percent->SetText(rate.Text());
    _count->SetFormat({engine::ToStringWithDivision(count), engine::ToStringWithDivision(max)});
}

}  // namespace meta
