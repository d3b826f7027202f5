#pragma once

#include "engine/scene/Component.h"
#include "engine/tween/Sequence.h"
#include "ui/localization/LocalizedString.h"

namespace engine {
class CanvasGroup;
class Label;
}  // namespace engine
namespace ui {
class ThemeIconImageComponent;
}

namespace streaks {

// The length of the streak beside its flame, which is out at 0, and the mark of a record.
class StreakCounterView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_numberText", &StreakCounterView::_numberText);
        f("_previousText", &StreakCounterView::_previousText);
        f("_recordMark", &StreakCounterView::_recordMark);
        f("_flame", &StreakCounterView::_flame);
    }

    void UpdateView(int streak, bool recordEnable);
    // The old number rolls up and away, and the new one follows from below.
    engine::Sequence ChangeStreakAnimate(int streak);

private:
    void WhenEnabled() override;
    void ShowNumber(int streak);

    engine::Ref<engine::Label> _numberText;
    engine::Ref<engine::Label> _previousText;  // only a counter that is animated needs it
    engine::Ref<engine::CanvasGroup> _recordMark;
    engine::Ref<ui::ThemeIconImageComponent> _flame;
    float _restingY = 0;
};

// Shows "12 days in a row" in two labels: the digits at its start in one, the rest in the other.
class StreakCounterLocalize final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &StreakCounterLocalize::_text);
        f("_numberText", &StreakCounterLocalize::_numberText);
        f("_wordText", &StreakCounterLocalize::_wordText);
    }

    void SetValue(int value);

private:
    ui::LocalizedString _text;
    engine::Ref<engine::Label> _numberText;
    engine::Ref<engine::Label> _wordText;
};

}  // namespace streaks
