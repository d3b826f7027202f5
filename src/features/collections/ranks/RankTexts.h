#pragma once

#include <cstdint>

#include "ui/kit/base/BaseUIBehaviour.h"

namespace engine {
class Label;
}
namespace statistics {
class IStatisticsManager;
}
namespace ui {
class ILocalization;
}

namespace ranks {

class RankConfig;
class RankView;

// Base of the small views that tell of a rank. They show the player's own whenever they appear; whoever
// wants another player's calls `UpdateState` after that.
class RankTextView : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f.Inject(&RankTextView::_rankConfig, &RankTextView::_statistics, &RankTextView::_localization);
    }

    void UpdateState();
    void UpdateState(std::int64_t points) { Show(points, *_rankConfig, *_localization); }

private:
    void WhenEnabled() override { UpdateState(); }
    virtual void Show(std::int64_t points, const RankConfig& ranks,
                      const ui::ILocalization& localization) = 0;

    const RankConfig* _rankConfig = nullptr;
    statistics::IStatisticsManager* _statistics = nullptr;
    ui::ILocalization* _localization = nullptr;
};

// Writes the name of the rank into the label on its node.
class RankNameView final : public RankTextView {
    void Show(std::int64_t points, const RankConfig& ranks, const ui::ILocalization& localization) override;
};

// Shows the icon of the rank and the points that were won within it.
class SimpleRankProgressBar final : public RankTextView {
public:
    static void Fields(auto& f) {
        RankTextView::Fields(f);
        f("_progressText", &SimpleRankProgressBar::_progressText);
        f("_rankView", &SimpleRankProgressBar::_rankView);
    }

private:
    void Show(std::int64_t points, const RankConfig& ranks, const ui::ILocalization& localization) override;

    engine::Ref<engine::Label> _progressText;
    engine::Ref<RankView> _rankView;
};

}  // namespace ranks
