/*
 * Shows how far the week has come: a rolling counter, a bar between two trophy thresholds and a
 * line of text. UpdateView() sets a view at once, while Play() animates it from what it shows now
 * to a new number. The bar depends on that order, because Play() works with the thresholds and the
 * count that UpdateView() left behind.
 */
#include "features/battle/screen/BattleProgressViews.h"

#include <algorithm>
#include <cmath>
#include <cstdint>

#include "core/audio/IAudioManager.h"
#include "engine/async/Waits.h"
#include "engine/base/Format.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Node.h"
#include "engine/tween/Tween.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/battle/IBattleStatistics.h"
#include "features/battle/trophies/BattleTrophyStyleConfig.h"
#include "features/battle/week/BattleEvent.h"
#include "ui/kit/effects/ProgressBarView.h"

namespace battle {

using namespace engine;

void BattlePlayerCounterView::UpdateView(int count) {
    _text->SetText(std::to_string(count));
}

Task<> BattlePlayerCounterView::Play(int target) {
    // An earlier roll has to be finished before the positions are read below. Read halfway, they
    // would become the new resting places and the labels would drift.
    CompleteTweens(this);
    _rollText->SetText(std::to_string(target));
    _rollText->GetNode().SetActive(true);
    _audio->PlaySound(core::SoundType::SfxVsCount);
    const Vector2 shown = _text->GetNode().AnchoredPosition();
    const Vector2 waiting = _rollText->GetNode().AnchoredPosition();
    // Both labels sink by the same amount. If the shown one rests at 0 and the waiting one at 60,
    // a way of 60 brings them to -60 and 0.
    const auto lower = [this, shown, waiting](float way) {
        _text->GetNode().SetAnchoredPosition({shown.x, shown.y - way});
        _rollText->GetNode().SetAnchoredPosition({waiting.x, waiting.y - way});
    };
    co_await Animate(this, 0.0F, std::abs(shown.y - waiting.y), _duration, lower)
        .OnComplete(this, [this, lower, target] {
            // The main label takes over the number and both labels go back to their places, so the
            // swap does not show and the next roll can start from the same layout.
            UpdateView(target);
            lower(0);
            _rollText->GetNode().SetActive(false);
        });
    co_await Delay(0.4);
}

void BattleProgressBarView::UpdateView(int wins, const BattleEvent& event) {
    const BattleTrophyType trophy = event.GetTrophy(wins);
    GetNode().SetActive(trophy != BattleTrophyType::Gold);
    // The thresholds have to be in place before SetProgress(), which measures the wins against
    // them.
    std::tie(_minProgress, _maxProgress) = event.GetThresholds(trophy);
    _nextTrophyImage->SetSprite((*_styles)[NextTrophy(trophy)].TrophySprite);
    SetProgress(wins);
}

// With thresholds 5 and 10, 7 wins give (7 - 5) / (10 - 5) = 0.4. Wins outside the range are held
// at 0 or 1, and an empty range counts as full, which also avoids dividing by zero.
float BattleProgressBarView::ShareOf(int wins) const {
    if (_maxProgress <= _minProgress) return 1;
    const auto low = static_cast<double>(_minProgress);
    return static_cast<float>(std::clamp((wins - low) / (_maxProgress - low), 0.0, 1.0));
}

void BattleProgressBarView::SetProgress(int wins) {
    _currentProgress = wins;
    _bar->SetProgress(ShareOf(wins));
    const std::int64_t low = _minProgress;
    // Counts from the lower threshold: with 5 and 10, 7 wins read "2/5".
    _text->SetText(FormatText("{0}/{1}", {wins - low, _maxProgress - low}));
}

// The text counts in whole steps while the bar fills smoothly.
Task<> BattleProgressBarView::Play(int targetWins) {
    CompleteTweens(this);
    // Taken before the animation starts, because SetProgress() overwrites the field on every step.
    const int from = _currentProgress;
    const int to = std::max(targetWins, _minProgress);
    co_await Animate(this, 0.0F, 1.0F, 0.5, [this, from, to](float share) {
        SetProgress(ToInt(AddHalfAndTruncate(from + share * (static_cast<double>(to) - from))));
        // Replaces the stepped fill that SetProgress() has just set, so this line has to come
        // second.
        _bar->SetProgress(Between(ShareOf(from), ShareOf(to), share));
    }).SetEase(Ease::Linear);
}

// The wins passed in choose the trophy. The number in a gold text comes from the event or the
// stored record instead.
void BattleProgressTextView::UpdateView(int wins, const BattleEvent& event) {
    _text->SetText(GetProgressText(event.GetTrophy(wins), event));
}

std::string BattleProgressTextView::GetProgressText(BattleTrophyType trophy, const BattleEvent& event) const {
    const BattleTrophyStyle& style = (*_styles)[trophy];
    const auto format = [&](const ui::LocalizedString& text, int wins) {
        return text.GetFormatted({style.TextTag, style.TextEndTag, wins});
    };
    const int record = _statistics->Record();
    if (trophy != BattleTrophyType::Gold || record == 0) return format(style.DefaultText, 0);
    // With a record of 8 and 11 wins the new record text shows 11. With a record of 12 the current
    // record text shows 12, and a tie counts as the current record.
    return record < event.WinsCount ? format(style.NewRecordText(), event.WinsCount)
                                    : format(style.CurrentRecordText(), record);
}

}  // namespace battle
