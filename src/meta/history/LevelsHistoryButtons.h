#pragma once

#include "core/features/IMainScreenPart.h"
#include "engine/render/Sprite.h"
#include "ui/activities/ActivityButtons.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace engine {
class Image;
class Label;
}  // namespace engine
namespace ui {
class ProgressBarView;
}

namespace meta {

class LevelsHistoryService;

// Opens the history and tells it from which screen.
class LevelsHistoryButton : public ui::ChangeScreenButton {
public:
    static void Fields(auto& f) {
        ChangeScreenButton::Fields(f);
        f("_openFromType", &LevelsHistoryButton::_openFromType);
    }

private:
    std::shared_ptr<ui::ScreenData> GetData() override;

    ui::ActivityKey _openFromType;
};

// The button of the main screen. Its badge counts the entries that the player has not seen yet.
class LevelsHistoryCounterButton final : public LevelsHistoryButton, public core::IMainScreenPart {
public:
    static void Fields(auto& f) {
        LevelsHistoryButton::Fields(f);
        f("_counter", &LevelsHistoryCounterButton::_counter);
        f("_counterBackground", &LevelsHistoryCounterButton::_counterBackground);
        f.Inject(&LevelsHistoryCounterButton::_history);
    }

    void Refresh();
    void OnWillShow() override { Refresh(); }
    void OnWillHide() override {}

private:
    void SetCounter(int count);

    engine::Ref<engine::Label> _counter;
    engine::Ref<engine::Node> _counterBackground;
    LevelsHistoryService* _history = nullptr;
};

// The block of a profile that shows how near its player is to a perfect record.
class LevelsHistoryProfileStatisticsView final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_button", &LevelsHistoryProfileStatisticsView::_button);
        f("_reward", &LevelsHistoryProfileStatisticsView::_reward);
        f("_bar", &LevelsHistoryProfileStatisticsView::_bar);
        f("_percent", &LevelsHistoryProfileStatisticsView::_percent);
        f("_lockedReward", &LevelsHistoryProfileStatisticsView::_lockedReward);
        f("_unlockedReward", &LevelsHistoryProfileStatisticsView::_unlockedReward);
        f("_completeMark", &LevelsHistoryProfileStatisticsView::_completeMark);
    }

    // Takes the finished and the started levels. Only one's own profile leads to the history.
    void UpdateView(int current, int max, bool enableButton);

private:
    engine::Ref<engine::Node> _button;
    engine::Ref<engine::Image> _reward;
    engine::Ref<ui::ProgressBarView> _bar;
    engine::Ref<engine::Label> _percent;
    std::shared_ptr<const engine::Sprite> _lockedReward;
    std::shared_ptr<const engine::Sprite> _unlockedReward;
    engine::Ref<engine::Node> _completeMark;
};

}  // namespace meta
