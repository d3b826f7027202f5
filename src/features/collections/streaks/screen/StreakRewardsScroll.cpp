/*
 * Shows the streak rewards in a horizontal list with a page indicator. StreakRewardsScroll builds
 * the models from the config and the progress of the streak achievement, and the adapter binds
 * them to reused item views. As the list scrolls, the adapter works out the page and raises
 * PageChanged, which moves the indicator.
 */
#include "features/collections/streaks/screen/StreakRewardsScroll.h"

#include <utility>

#include "engine/base/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/collections/streaks/StreaksAchievementHandler.h"
#include "features/collections/streaks/StreaksRewardsConfig.h"
#include "features/collections/streaks/screen/StreakScrollPageIndicator.h"
#include "ui/themes/IThemesManager.h"

namespace streaks {
namespace {

struct StreakRewardItemViewsHolder final : engine::ViewsHolder {
    engine::Ref<StreakRewardView> View;

    // The view is looked up once per holder, and Bind then refills it for whichever item the
    // holder shows.
    void CollectViews() override { View = Root().Find<StreakRewardView>(); }
    void Bind(const StreakRewardModel& model) const { View->SetData(model.Image, model.Name); }
};

}  // namespace

void StreakRewardView::SetData(std::shared_ptr<const engine::Sprite> icon, std::string_view name) {
    _icon->SetSprite(std::move(icon));
    _nameText->SetText(name);
}

void StreakRewardsListAdapter::Setup(int itemsPerPage) {
    _itemsPerPage = itemsPerPage;
    Init();
    StopMovement();
}

engine::Owned<engine::ViewsHolder> StreakRewardsListAdapter::CreateViewsHolder(int /*itemIndex*/) {
    return MakeHolder<StreakRewardItemViewsHolder>(CreateView(ItemTemplate()));
}

void StreakRewardsListAdapter::UpdateViewsHolder(engine::ViewsHolder& holder) {
    // The cast holds because CreateViewsHolder makes no other kind of holder.
    static_cast<StreakRewardItemViewsHolder&>(holder).Bind(_data[holder.ItemIndex()]);
}

void StreakRewardsListAdapter::WhenScrolled() {
    ListView::WhenScrolled();
    if (VisibleCount() == 0) return;
    // The last visible item decides the page: with 3 to a page, item 5 gives page 1. The check
    // avoids a division by zero while no page size is set.
    const int page = _itemsPerPage > 0 ? VisibleHolder(VisibleCount() - 1).ItemIndex() / _itemsPerPage : 0;
    // Scrolling within a page raises nothing.
    if (std::exchange(_lastPage, page) != page) PageChanged.Raise(page);
}

void StreakRewardsScroll::Construct(const ui::IThemesManager& themes,
                                    const achievements::IAchievementsContainer& achievements,
                                    const StreaksRewardsConfig& config) {
    _themes = &themes;
    _achievements = &achievements;
    _config = &config;
    _adapter->PageChanged.Subscribe(this, [this](int page) { _pageIndicator->SetActivePage(page); });
}

void StreakRewardsScroll::Init() {
    _adapter->Setup(_rewardsOnPage);
    _adapter->SetItems(BuildModelsFromConfig());
    _adapter->SetNormalizedPosition(engine::Axis::Horizontal, 0);
    // Rounds up, so that a part-filled page counts: 7 rewards at 3 to a page give (7 + 2) / 3 = 3.
    // It reads the item count and so must follow SetItems.
    _pageIndicator->Init((_adapter->ItemCount() + _rewardsOnPage - 1) / _rewardsOnPage);
}

void StreakRewardsScroll::Clear() {
    _adapter->Clear();
    _pageIndicator->Clear();
}

std::vector<StreakRewardModel> StreakRewardsScroll::BuildModelsFromConfig() const {
    const achievements::AchievementPtr achievement =
        _achievements->GetAchievement(StreaksAchievementHandler::ID);
    const auto* staged =
        achievement ? achievement->GetComponent<achievements::StagedAchievementState>() : nullptr;
    // Without the achievement or its stages the list stays empty, and Init then counts no pages.
    if (!staged || staged->Stages.empty()) return {};

    const int nextGoal = staged->GetStageTarget(staged->CurrentStage);
    std::vector<StreakRewardModel> models;
    for (const StreakRewardConfig& reward : _config->StreakDayViewConfig) {
        // A reward at the current goal is still locked. With a goal of 30, those for 7 and 14 days
        // are reached and the one for 30 is not. Once the achievement is completed there is no
        // goal ahead, so all are reached.
        const bool isReached = achievement->IsCompleted() || reward.StreakCount < nextGoal;
        // The unlocked picture comes straight from the config, while the locked one is a key that
        // the current theme resolves.
        models.emplace_back(
            isReached ? reward.SpriteUnlocked
                      : _themes->GetValue<std::shared_ptr<const engine::Sprite>>(reward.SpriteLocked),
            reward.Name.GetFormatted({engine::ToStringWithDivision(reward.StreakCount)}));
    }
    return models;
}

}  // namespace streaks
