/*
 * Shows the player's new wins and losses on the battle screen. `Prepare` must come first: it
 * stores the counts and the event and sets the views to the old state, from which `PlayAnimation`
 * rolls the counters and the bar to the new one. If the wins reach the next trophy, a dialog is
 * given the bar, the trophy and the text before the views are set to the final counts.
 */
#include "features/battle/screen/BattleAnimationPipeline.h"

#include <utility>
#include <vector>

#include "engine/async/Combine.h"
#include "engine/scene/Node.h"
#include "features/battle/IBattleStatistics.h"
#include "features/battle/screen/BattleProgressViews.h"
#include "features/battle/screen/BattleTrophyUpgradeDialog.h"
#include "features/battle/trophies/BattleTrophyView.h"
#include "features/battle/week/BattleEvent.h"
#include "ui/activities/Ask.h"

namespace battle {

bool BattleAnimationPipeline::HadGold() const {
    return _event->GetTrophy(_context.Previous.WinsCount) == BattleTrophyType::Gold;
}

bool BattleAnimationPipeline::WillUpgrade() const {
    // The bound is taken for the old count: if it is 10, going from 8 to 10 upgrades and from 8 to
    // 9 does not. With gold it is not asked for.
    return !HadGold() &&
           _context.Current.WinsCount >= _event->GetThresholds(_context.Previous.WinsCount).second;
}

void BattleAnimationPipeline::Prepare(const BattleContext& context,
                                      std::shared_ptr<const BattleEvent> event) {
    _context = context;
    _event = std::move(event);
    UpdateView(context.Previous);
    if (WillUpgrade()) _particles->SetActive(false);

    // With gold there is no flight that would bring the text and the trophy up to date.
    const int wins = (HadGold() ? context.Current : context.Previous).WinsCount;
    _progressText->UpdateView(wins, *_event);
    _trophy->UpdateView(wins, *_event);
    const int record = _statistics->Record();
    // Given gold before, a record of 12 shows the panel at 13 wins but not at 12. A record of 0
    // does not count as one to beat.
    _newRecordPanel->SetActive(HadGold() && record > 0 && record < wins);
}

void BattleAnimationPipeline::UpdateView(BattleViewContext counts) {
    _particles->SetActive(_event->GetTrophy(counts.WinsCount) != BattleTrophyType::None);
    _wins->UpdateView(counts.WinsCount);
    _losses->UpdateView(counts.LoseCount);
    _progressBar->UpdateView(counts.WinsCount, *_event);
    _trophy->UpdateView(counts.WinsCount, *_event);
}

engine::Task<> BattleAnimationPipeline::PlayAnimation() {
    const auto [previous, current] = _context;
    std::vector<engine::Task<>> rolls;
    if (previous.WinsCount != current.WinsCount) {
        rolls.push_back(_wins->Play(current.WinsCount));
        rolls.push_back(_progressBar->Play(current.WinsCount));
    }
    if (previous.LoseCount != current.LoseCount) rolls.push_back(_losses->Play(current.LoseCount));
    // With equal counts the views stay as `Prepare` left them.
    if (rolls.empty()) co_return;

    co_await engine::WhenAll(std::move(rolls));
    // Must precede `UpdateView`, which would show the new trophy at once.
    if (WillUpgrade()) co_await Upgrade();
    UpdateView(current);
}

engine::Task<> BattleAnimationPipeline::Upgrade() {
    BattleTrophyUpgradeSettings settings;
    settings.Event = _event;
    settings.Wins = _context.Current.WinsCount;
    settings.ProgressBar = _progressBar;
    settings.TrophyView = _trophy;
    settings.ProgressTextView = _progressText;
    co_await ui::Ask<BattleTrophyUpgradeDialog>(*_dialogs, &BattleTrophyUpgradeSettings::Completed, settings);
}

}  // namespace battle
