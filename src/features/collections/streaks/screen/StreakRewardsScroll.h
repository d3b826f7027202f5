/*
 * Lays out streak rewards as a scrolling row of icons and names, split into pages with an
 * indicator. The scroll component turns its config into models and refers to both the list adapter
 * and the indicator. The adapter keeps the models in its list data and announces page changes
 * through an event.
 */
#pragma once

#include <memory>
#include <vector>

#include "engine/render/Sprite.h"
#include "engine/ui/controls/ListView.h"

namespace achievements {
class IAchievementsContainer;
}
namespace engine {
class Image;
class Label;
}  // namespace engine
namespace ui {
class IThemesManager;
}

namespace streaks {

class StreakScrollPageIndicator;
class StreaksRewardsConfig;

struct StreakRewardModel {
    // Shared, so the sprite lives as long as a model or a view still holds it.
    std::shared_ptr<const engine::Sprite> Image;
    std::string Name;
};

class StreakRewardView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_icon", &StreakRewardView::_icon);
        f("_nameText", &StreakRewardView::_nameText);
    }

    void SetData(std::shared_ptr<const engine::Sprite> icon, std::string_view name);

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Label> _nameText;
};

// The row of rewards. A page counts as reached as soon as its first item comes into sight.
class StreakRewardsListAdapter final : public engine::ListView {
public:
    engine::Event<int> PageChanged;

    void Setup(int itemsPerPage);
    // Takes the vector by value and moves it on, so a caller with a temporary pays for no copy.
    void SetItems(std::vector<StreakRewardModel> items) { _data.ResetItems(std::move(items)); }
    void Clear() { SetItems({}); }

private:
    engine::Owned<engine::ViewsHolder> CreateViewsHolder(int itemIndex) override;
    void UpdateViewsHolder(engine::ViewsHolder& holder) override;
    void WhenScrolled() override;

    engine::ListData<StreakRewardModel> _data{*this};
    int _itemsPerPage = 0;
    // Equal to no page index, as those start at 0, so page 0 also differs from it at first.
    int _lastPage = -1;
};

// Shows all rewards, those in colour that the achievement has passed, with a dot for each page.
class StreakRewardsScroll final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_adapter", &StreakRewardsScroll::_adapter);
        f("_pageIndicator", &StreakRewardsScroll::_pageIndicator);
        f("_rewardsOnPage", &StreakRewardsScroll::_rewardsOnPage);
        f.Inject(&StreakRewardsScroll::Construct);
    }
    void Construct(const ui::IThemesManager& themes, const achievements::IAchievementsContainer& achievements,
                   const StreaksRewardsConfig& config);

    void Init();
    void Clear();

private:
    std::vector<StreakRewardModel> BuildModelsFromConfig() const;

    engine::Ref<StreakRewardsListAdapter> _adapter;
    engine::Ref<StreakScrollPageIndicator> _pageIndicator;
    // The default of 1 keeps the page size above zero when the field is left unset.
    int _rewardsOnPage = 1;

    // These three start as null, so whatever reads them has to wait until injection has called
    // Construct.
    const ui::IThemesManager* _themes = nullptr;
    const achievements::IAchievementsContainer* _achievements = nullptr;
    const StreaksRewardsConfig* _config = nullptr;
};

}  // namespace streaks
