#pragma once

#include "ui/activities/SelfControlledActivity.h"
#include "ui/kit/scrolls/InfiniteScrollElementsView.h"

namespace engine {
class Label;
}
namespace statistics {
class IStatisticsManager;
}
namespace ui {
class ILocalization;
class IThemesManager;
class StyleSwitch;
}  // namespace ui

namespace ranks {

class RankConfig;
class RankView;

// Lists all ranks, with the points that each asks for.
class RankInfoDialog final : public ui::SelfControlledDialog {};

// The list of ranks, which opens at the player's own rank.
class RankInfiniteScrollElementsView final : public ui::InfiniteScrollElementsView {
public:
    static void Fields(auto& f) {
        InfiniteScrollElementsView::Fields(f);
        f.Inject(&RankInfiniteScrollElementsView::_rankConfig, &RankInfiniteScrollElementsView::_statistics);
    }

private:
    void WhenEnabled() override;

    const RankConfig* _rankConfig = nullptr;
    statistics::IStatisticsManager* _statistics = nullptr;
};

// A rank that the player had, has or is still to reach.
class RankInfoElementView final : public ui::ElementBaseView {
public:
    static void Fields(auto& f) {
        ElementBaseView::Fields(f);
        f("_nameText", &RankInfoElementView::_nameText);
        f("_pointsText", &RankInfoElementView::_pointsText);
        f("_rankView", &RankInfoElementView::_rankView);
        f("_style", &RankInfoElementView::_style);
        f("_lockPlacementThemeKey", &RankInfoElementView::_lockPlacementThemeKey);
        f("_marks", &RankInfoElementView::_marks);
        f.Inject(&RankInfoElementView::_rankConfig, &RankInfoElementView::_statistics,
                 &RankInfoElementView::_localization, &RankInfoElementView::_themes);
    }

private:
    void UpdateStateState() override;

    engine::Ref<engine::Label> _nameText;
    engine::Ref<engine::Label> _pointsText;
    engine::Ref<RankView> _rankView;
    // The styles and the marks stand for a past, the present and a future rank, in this order.
    engine::Ref<ui::StyleSwitch> _style;
    std::vector<engine::Ref<engine::Node>> _marks;
    std::string _lockPlacementThemeKey;  // the colour of icons that are still locked

    const RankConfig* _rankConfig = nullptr;
    statistics::IStatisticsManager* _statistics = nullptr;
    ui::ILocalization* _localization = nullptr;
    ui::IThemesManager* _themes = nullptr;
};

}  // namespace ranks
