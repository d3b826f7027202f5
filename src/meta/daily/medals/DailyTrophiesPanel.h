#pragma once

#include <vector>

#include "data/levels/InfoMonth.h"
#include "features/collections/trophies/TrophiesPanel.h"

namespace data {
class IDailyManager;
class IDatabase;
}  // namespace data

namespace daily {

class DailyStorage;
class YearItemView;

struct YearsConfig {
    static constexpr int AmountInLine = 3;
    static constexpr float Margin = 15;  // above, between and below the years

    static void Fields(auto& f) {
        f("_heightLine", &YearsConfig::_heightLine);
        f("_defaultHeightYear", &YearsConfig::_defaultHeightYear);
    }
    float GetYearHeight(int amountMonths) const {
        const int lines = (amountMonths - 1) / AmountInLine + 1;
        return _defaultHeightYear + _heightLine * static_cast<float>(lines);
    }

    float _heightLine = 0;
    float _defaultHeightYear = 0;  // without any month
};

// All years one below the other, the newest first. A few views take turns at showing those in sight.
class YearsView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_scrollRect", &YearsView::_scrollRect);
        f("_yearItemViews", &YearsView::_yearItemViews);
        f("_yearsConfig", &YearsView::_yearsConfig);
        f.Inject(&YearsView::_manager);
    }

    // Reads the years anew and scrolls to the top.
    void Setup();

private:
    struct Year {
        std::vector<data::InfoMonth> months;
        float top = 0;  // below the top of the list
        float height = 0;
    };

    void WhenCreated() override;
    void GenerateYears();
    std::size_t GetItemIndex(float offset) const;
    void UpdateView(bool isInit);

    engine::Ref<engine::ScrollView> _scrollRect;  // this node is the scroll view's content
    std::vector<engine::Ref<YearItemView>> _yearItemViews;
    YearsConfig _yearsConfig;

    data::IDailyManager* _manager = nullptr;
    std::vector<Year> _years;
};

// The medals of the months on the trophies screen.
class DailyTrophiesPanel final : public trophies::TrophiesPanel {
public:
    static void Fields(auto& f) {
        TrophiesPanel::Fields(f);
        f("_emptyView", &DailyTrophiesPanel::_emptyView);
        f("_yearsView", &DailyTrophiesPanel::_yearsView);
        f.Inject(&DailyTrophiesPanel::Construct);
    }
    void Construct(data::IDatabase& database);

    void Show(const trophies::TrophiesScreenData& screenData) override;

private:
    engine::Ref<engine::Node> _emptyView;
    engine::Ref<YearsView> _yearsView;
    DailyStorage* _storage = nullptr;
};

}  // namespace daily
