#pragma once

#include "ui/kit/base/BaseUIBehaviour.h"

namespace engine {
class Label;
}
namespace ui {
class LocalizedLabel;
class ProgressBarView;
}  // namespace ui

namespace meta {

struct WinRate;

// How many of the started levels are won: as a bar, as two counts and in percent.
class LevelsHistoryProgressBar final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_bar", &LevelsHistoryProgressBar::_bar);
        f("_percent", &LevelsHistoryProgressBar::_percent);
        f("_count", &LevelsHistoryProgressBar::_count);
    }

    void UpdateView(int current, int max);
    void UpdateViewAnimate(int current, int target, int max, double duration);

private:
    void Apply(WinRate rate, int count, int max);

    engine::Ref<ui::ProgressBarView> _bar;
    engine::Ref<engine::Label> _percent;
    engine::Ref<ui::LocalizedLabel> _count;
};

}  // namespace meta
