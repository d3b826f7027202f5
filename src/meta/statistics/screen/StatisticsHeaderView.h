#pragma once

#include <vector>

#include "engine/tween/Tween.h"
#include "ui/kit/base/BaseUIBehaviour.h"

namespace core {
class IFeaturesActivator;
}
namespace data {
class IDatabase;
}
namespace engine {
class ScrollView;
}

namespace statistics {

class IStatisticsManager;
class StatisticsItemHeaderView;
class StatisticsView;

// The strip of tabs. The chosen one stands in the middle, as far as the strip allows.
class StatisticsHeaderView final : public ui::BaseUIBehaviour {
public:
    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_scrollRect", &StatisticsHeaderView::_scrollRect);
        f("_statisticsView", &StatisticsHeaderView::_statisticsView);
        f("_items", &StatisticsHeaderView::_items);
        f("_daily", &StatisticsHeaderView::_daily);
        f("_battle", &StatisticsHeaderView::_battle);
        f.Inject(&StatisticsHeaderView::_database, &StatisticsHeaderView::_statistics,
                 &StatisticsHeaderView::_features);
    }

    // This is called when the player taps the tab of another page.
    void Choose(int index);
    // This is called when the pages have moved.
    void OnMoveToItem(int index, bool isMoment);

private:
    void WhenCreated() override;
    void WhenEnabled() override;
    bool HasDailyPuzzles() const;
    bool HasBattles() const;
    float PositionFor(const engine::Node& tab) const;

    engine::Ref<engine::ScrollView> _scrollRect;
    engine::Ref<StatisticsView> _statisticsView;
    std::vector<engine::Ref<StatisticsItemHeaderView>> _items;  // in the order of the pages
    // These tabs are shown only when their feature is open.
    engine::Ref<engine::Node> _daily;
    engine::Ref<engine::Node> _battle;

    data::IDatabase* _database = nullptr;
    IStatisticsManager* _statistics = nullptr;
    core::IFeaturesActivator* _features = nullptr;
    engine::Tween _slide;
};

}  // namespace statistics
