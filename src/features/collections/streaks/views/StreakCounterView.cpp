/*
 * Shows a streak's length with its flame, and splits a localized day count over two labels.
 * UpdateView sets the number at once, while ChangeStreakAnimate rolls to it from whatever number
 * is on show.
 */
#include "features/collections/streaks/views/StreakCounterView.h"

#include <algorithm>

#include "engine/base/Numbers.h"
#include "engine/base/Text.h"
#include "engine/scene/Node.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "ui/themes/ThemeComponents.h"

namespace streaks {

void StreakCounterView::WhenEnabled() {
    // The roll moves this label, so its height is noted here as the one to come back to.
    _restingY = _numberText->GetNode().AnchoredPosition().y;
}

void StreakCounterView::UpdateView(int streak, bool recordEnable) {
    ShowNumber(streak);
    _recordMark->SetAlpha(recordEnable ? 1 : 0);
}

void StreakCounterView::ShowNumber(int streak) {
    _numberText->SetText(engine::ToStringWithDivision(streak));
    _flame->UpdatePlace({streak > 0 ? "picture.streak.flame" : "picture.streak.flame_off"});
}

engine::Sequence StreakCounterView::ChangeStreakAnimate(int streak) {
    // A roll still under way is finished first, so the new one starts from settled labels.
    engine::CompleteTweens(this);
    // Has to come before ShowNumber, which overwrites the text copied here.
    _previousText->SetText(_numberText->GetText());
    ShowNumber(streak);

    engine::Node& number = _numberText->GetNode();
    const float height = number.Size().y;
    engine::Sequence sequence(this);
    // With a resting y of 10 and a height of 40, the old number goes from 10 to 50 and the new one
    // from -30 to 10.
    sequence.Append(FadeTo(*_previousText, 0, 0.4).From(1))
        .Join(MoveYTo(_previousText->GetNode(), height, 0.7).From(_restingY))
        .Join(FadeTo(*_numberText, 1, 0.7).From(0))
        .Join(MoveYTo(number, _restingY, 0.7).From(_restingY - height).SetEase(engine::Ease::OutBack));
    return sequence;
}

void StreakCounterLocalize::SetValue(int value) {
    const std::string number = engine::ToStringWithDivision(value);
    const std::string text = _text.GetFormatted({number});
    // Where a translation doesn't begin with the number, the split is at 0: the number label stays
    // empty and the other gets the whole text.
    const std::size_t digits = text.starts_with(number) ? number.size() : 0;
    _numberText->SetText(text.substr(0, digits));
    _wordText->SetText(engine::Trim(std::string_view(text).substr(digits)));
}

}  // namespace streaks
