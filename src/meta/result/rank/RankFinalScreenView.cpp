/*
 * Replays the winning of points on the rank bar. Init shows the state before the win and prepares
 * a hidden booster badge; Play then counts up to the final points, in two passes if there is a
 * booster. Each pass goes rank by rank and stops at every new rank for a RankUpDialog, which
 * borrows this screen's rank icon, bar and title. Init has to run before Play, because the start
 * and finish points and the booster are kept in members between them.
 */
#include "meta/result/rank/RankFinalScreenView.h"

#include <algorithm>

#include "core/audio/IAudioManager.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/async/Combine.h"
#include "engine/base/Numbers.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/ui/CanvasGroup.h"
#include "features/collections/ranks/RankConfig.h"
#include "features/collections/ranks/RankProgressView.h"
#include "features/collections/ranks/RankView.h"
#include "game/booster/Booster.h"
#include "game/booster/BoosterView.h"
#include "game/result/FinalScreenData.h"
#include "meta/result/rank/BoostLineAnimation.h"
#include "meta/result/rank/RankUpDialog.h"
#include "ui/activities/Ask.h"

namespace result {
namespace {

using namespace engine;

constexpr double BadgeDuration = 0.6;

}  // namespace

// Without a points reward, start and finish both equal the player's own points and the bar is
// switched off, which makes Play return at once.
void RankFinalScreenView::Init(const game::FinalScreenData& data) {
    const auto* points = game::HasPointsReward(data);
    const std::int64_t own = _statistics->Get<statistics::IGeneralStatistics>()->Points();
    _booster = points ? points->Booster : nullptr;
    _startPoints = points ? points->StartPoints : own;
    _finishPoints = points ? points->FinishPoints : own;

    const ranks::RankItem& rank = _rankConfig->GetRankItem(_startPoints);
    _rankView->UpdateState(_startPoints);
    _progressBar->SetActive(points != nullptr);
    _rankProgressView->UpdateState(_startPoints, false);
    _rankProgressView->TryRollbackProgress(rank, _startPoints, _finishPoints, _booster != nullptr);
    InitBooster();
}

// Scale and alpha start at 0 even with a booster, so the badge stays unseen until ShowBooster runs
// in the boosted pass.
void RankFinalScreenView::InitBooster() const {
    _boosterView->GetNode().SetActive(_booster != nullptr);
    _boosterView->GetNode().SetLocalScale(0);
    _boosterView->SetActive(_booster != nullptr);
    _boosterView->GetCanvasGroup().SetAlpha(0);
    _boosterEffects->SetAlpha(0);
    for (const Ref<CanvasGroup>& outline : _boosterOutlines) {
        outline->SetAlpha(0);
        outline->GetNode().SetActive(_booster != nullptr);
    }
}

// CountAll stops the particles only when it reaches its end, so leaving the screen midway has to
// clear them here.
void RankFinalScreenView::Disable() {
    _effectParticleSystem->StopAndClear();
    _rankProgressView->DisableBooster();
}

Task<> RankFinalScreenView::Play() {
    if (!_progressBar->IsActiveInHierarchy()) co_return;
    co_await Share(*this, CountAll()).Wait();
}

Task<> RankFinalScreenView::CountAll() {
    co_await Delay(0.1);
    _effectParticleSystem->Play();
    if (_booster) {
        // Splits the gain into a plain and a boosted part. With a multiplier of 2, going from 100
        // to 125 gives 12.5, truncated to 12: the first pass counts to 112 and the second adds the
        // other 13. The second pass ends at the exact finish, so rounding loses no points.
        const float plain = static_cast<float>(_finishPoints - _startPoints) / game::Booster::Multiplier;
        const std::int64_t withoutBooster = _startPoints + Truncate(plain);
        co_await Count(_startPoints, withoutBooster, false);
        co_await Count(withoutBooster, _finishPoints, true);
    } else {
        co_await Count(_startPoints, _finishPoints, false);
    }
    _effectParticleSystem->Stop();
}

// Animates one stretch per rank. If a rank ends at 100, counting from 80 to 130 fills the bar from
// 80 to 100, celebrates the next rank and goes on from its start to 130. This needs GetRankItem to
// return the next rank for the upper bound of the current one; otherwise the loop would not
// advance.
Task<> RankFinalScreenView::Count(std::int64_t start, std::int64_t finish, bool isBoosted) {
    const ranks::RankItem* rank = &_rankConfig->GetRankItem(start);
    bool isBadgeShown = false;
    while (true) {
        const bool isLast = _rankConfig->IsLastItem(*rank);
        const std::int64_t bound = _rankConfig->GetMaxPointsRankItem(*rank);
        const std::int64_t current = std::min(finish, bound);
        // A stretch can be empty, for instance when the finish lies exactly on a rank's bound and
        // the new rank has just been celebrated. Then there is no sound, badge or line.
        if (isBoosted && current != start) {
            _audioManager->PlaySound(core::SoundType::SfxBoosterX2);
            // The exchange returns the old value, so the badge comes in only once per pass,
            // however many ranks follow.
            if (!std::exchange(isBadgeShown, true)) co_await ShowBooster();
            // The lines are started but not awaited; the short delay gives them a head start on
            // the bar.
            _boostLineAnimation->Start(_boostLineAnimation->Play(0.4, 0.1, 0));
            co_await Delay(0.23);
        }
        co_await _rankProgressView->AnimateProgress(*rank, start, current, isBoosted, false, 0.5);
        // A finish equal to the bound does not end the loop, because it already reaches the next
        // rank. The last rank ends it even if the finish lies beyond its bound.
        if (isLast || finish < bound) break;
        rank = &_rankConfig->GetRankItem(bound);
        start = rank->StartPoints;
        co_await RankUp(*rank);
    }
    if (isBoosted) {
        // The buttons do not wait until the badge has faded; only the celebration of the last rank does.
        const Completion<> hidden = Share(*this, HideBooster());
        if (_dialogsManager->IsOpened<RankUpDialog>()) co_await hidden.End();
    }
    // The dialog closes itself after a regular rank, but at the last one it stays open, so the
    // player's confirmation is awaited here before it is closed.
    if (auto* dialog = dynamic_cast<RankUpDialog*>(_dialogsManager->Current())) {
        co_await Share(*dialog, dialog->ConfirmRank()).End();
        _dialogsManager->Close<RankUpDialog>();
    }
}

Task<> RankFinalScreenView::RankUp(const ranks::RankItem& rank) {
    RankUpDialogData data;
    data.Rank = &rank;
    data.RankView = _rankView;
    data.ProgressBar = _rankProgressView;
    data.TitleCanvasGroup = _titleCanvasGroup;
    data.HasBooster = _booster != nullptr;
    // The dialog answers through Completed, which it calls after the celebration but before it
    // closes.
    if (co_await ui::Ask<RankUpDialog>(*_dialogsManager, &RankUpDialogData::Completed, data)) co_return;
    // If the dialog does not open, the counting goes on all the same.
    _rankView->UpdateState(rank.StartPoints);
    _rankProgressView->UpdateState(rank.StartPoints, false);
}

// The badge starts oversized and settles at 1.2, slightly overshooting because of OutBack. The
// joined fades run at the same time, so all of it takes 0.6 seconds.
Task<> RankFinalScreenView::ShowBooster() {
    Node& badge = _boosterView->GetNode();
    badge.SetLocalScale(1.5F);
    Sequence show(this);
    show.Append(ScaleTo(badge, 1.2F, BadgeDuration).SetEase(Ease::OutBack));
    show.Join(FadeTo(_boosterView->GetCanvasGroup(), 1, BadgeDuration));
    show.Join(FadeTo(*_boosterEffects, 1, BadgeDuration));
    for (const Ref<CanvasGroup>& outline : _boosterOutlines) show.Join(FadeTo(*outline, 1, BadgeDuration));
    co_await show;
}

// Also runs after a boosted pass that had nothing to count; the alphas are then already 0 and
// nothing is seen.
Task<> RankFinalScreenView::HideBooster() {
    Sequence hide(this);
    hide.Append(ScaleTo(_boosterView->GetNode(), 1.5F, BadgeDuration));
    hide.Join(FadeTo(_boosterView->GetCanvasGroup(), 0, BadgeDuration));
    hide.Join(FadeTo(*_boosterEffects, 0, BadgeDuration));
    for (const Ref<CanvasGroup>& outline : _boosterOutlines) hide.Join(FadeTo(*outline, 0, BadgeDuration));
    co_await hide;
}

}  // namespace result
