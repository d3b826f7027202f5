#pragma once

#include <string>

#include "engine/async/Task.h"
#include "engine/base/Geometry.h"
#include "engine/scene/Component.h"
#include "features/battle/BattleTrophyType.h"

namespace core {
class IAudioManager;
}

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace ui {
class ProgressBarView;
}

namespace battle {

class BattleEvent;
class BattleTrophyStyleConfig;
class IBattleStatistics;

// A count of wins or losses. A new number rolls in from above.
class BattlePlayerCounterView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &BattlePlayerCounterView::_text);
        f("tempAnimationText", &BattlePlayerCounterView::_rollText);
        f("animationDuration", &BattlePlayerCounterView::_duration);
        f.Inject(&BattlePlayerCounterView::_audio);
    }

    void UpdateView(int count);
    engine::Task<> Play(int target);

private:
    engine::Ref<engine::Label> _text;
    engine::Ref<engine::Label> _rollText;  // waits above the other, out of sight
    double _duration = 0.5;
    core::IAudioManager* _audio = nullptr;
};

// The way from one trophy to the next, which stands at its end. It is gone once gold is won.
class BattleProgressBarView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_bar", &BattleProgressBarView::_bar);
        f("_text", &BattleProgressBarView::_text);
        f("NextTrophyImage", &BattleProgressBarView::_nextTrophyImage);
        f.Inject(&BattleProgressBarView::_styles);
    }

    engine::Image& NextTrophyImage() const { return *_nextTrophyImage; }

    void UpdateView(int wins, const BattleEvent& event);
    // Counts on to so many wins, also past the end of the bar: "6/5".
    engine::Task<> Play(int targetWins);

private:
    void SetProgress(int wins);
    float ShareOf(int wins) const;

    engine::Ref<ui::ProgressBarView> _bar;
    engine::Ref<engine::Label> _text;
    engine::Ref<engine::Image> _nextTrophyImage;
    const BattleTrophyStyleConfig* _styles = nullptr;
    // The wins at the beginning of the bar, those that it shows, and those at its end.
    int _minProgress = 0;
    int _currentProgress = 0;
    int _maxProgress = 0;
};

// Says what is to be won next and, with gold, how the week stands against the record.
class BattleProgressTextView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &BattleProgressTextView::_text);
        f.Inject(&BattleProgressTextView::_statistics, &BattleProgressTextView::_styles);
    }

    void UpdateView(int wins, const BattleEvent& event);

private:
    std::string GetProgressText(BattleTrophyType trophy, const BattleEvent& event) const;

    engine::Ref<engine::Label> _text;
    IBattleStatistics* _statistics = nullptr;
    const BattleTrophyStyleConfig* _styles = nullptr;
};

}  // namespace battle
