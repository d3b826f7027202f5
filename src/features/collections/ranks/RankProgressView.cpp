/*
 * Draws points as a share of their rank and animates what was won. Two bars lie over each other: a
 * plain update sets both, while a count moves only the rear one, so the part that looks out is the
 * gain. The animations read their starting lengths back from the anchors of these bars, so a state
 * must be drawn before them. When a rank is complete, its icon can fly away, and the return resets
 * the view to the start of the given rank.
 */
#include "features/collections/ranks/RankProgressView.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "core/audio/IAudioManager.h"
#include "core/audio/SoundsCounter.h"
#include "core/vibration/IVibrationService.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/async/FrameLoop.h"
#include "engine/base/Numbers.h"
#include "engine/tween/Motions.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "features/collections/ranks/RankConfig.h"
#include "features/collections/ranks/RankView.h"
#include "game/booster/Booster.h"
#include "game/booster/BoosterView.h"
#include "game/booster/IBoosterController.h"
#include "game/result/FinalScreenVibrations.h"
#include "ui/localization/ILocalization.h"

namespace ranks {
namespace {

using namespace engine;

// The shortest gap between two vibrations during a count, measured on the game clock.
constexpr double TimeBetweenVibrations = 0.1;
constexpr double FlightDuration = 0.3;

// Sets a bar's length, measured from its left end.
void SetLength(Node& bar, float share) {
    // An empty bar is switched off rather than drawn with no width.
    bar.SetActive(share > 0);
    bar.SetAnchors({}, {share, 1});
}

}  // namespace

void RankProgressView::Construct(const RankConfig& rankConfig, ui::ILocalization& localization,
                                 core::IAudioManager& audioManager, core::IVibrationService& vibrationService,
                                 statistics::IStatisticsManager& statistics,
                                 game::IBoosterController& boosterController) {
    _rankConfig = &rankConfig;
    _localization = &localization;
    _audioManager = &audioManager;
    _vibrationService = &vibrationService;
    _statistics = &statistics;
    _boosterController = &boosterController;
    _clicks = MakeOwned<core::SoundsCounter>(audioManager);
}

void RankProgressView::WhenCreated() {
    // Remembers the icon's resting place and size before a flight changes them, so that
    // RankToDefaultWithShowAnimation can restore both.
    _rankPosition = _rankView->GetNode().AnchoredPosition();
    _rankScale = _rankView->GetNode().LocalScale();
}

void RankProgressView::WhenEnabled() {
    _boosterController->Activated.Subscribe(this, [this](const auto&) { UpdateBooster(); });
    _boosterController->Expired.Subscribe(this, &RankProgressView::UpdateBooster);
    if (_isAutoInit) UpdateState();
}

void RankProgressView::WhenDisabled() {
    _boosterController->Activated.Unsubscribe(this);
    _boosterController->Expired.Unsubscribe(this);
}

void RankProgressView::UpdateBooster() {
    if (!_booster) return;
    const auto booster = _boosterController->Booster();
    // The timer is updated before the early return, so an expired booster loses its countdown even
    // where its mark stays visible.
    _booster->SetTimer(booster ? booster->Timer : nullptr);
    if (!booster && !_hideBoosterWhenExpired) return;
    _booster->GetNode().SetActive(booster != nullptr);
    _booster->SetActive(booster != nullptr);
}

void RankProgressView::DisableBooster() {
    if (_booster) _booster->SetTimer(nullptr);
}

void RankProgressView::UpdateProgressBackground(const RankItem& rank) {
    // The template's sprite is saved before the first replacement. Otherwise a rank without a
    // sprite of its own would keep that of the rank shown before.
    if (!_usualForeground) _usualForeground = _foregroundProgressImage->GetSprite();
    const auto& own = rank.ForegroundProgressBarSprite;
    _foregroundProgressImage->SetSprite(own ? own : _usualForeground);
}

void RankProgressView::UpdateState() {
    UpdateState(_statistics->Get<statistics::IGeneralStatistics>()->Points(),
                _boosterController->Booster() != nullptr);
}

void RankProgressView::UpdateState(std::int64_t points, bool hasBooster) {
    const RankItem& rank = _rankConfig->GetRankItem(points);
    const bool isLast = _rankConfig->IsLastItem(rank);
    UpdateProgressBackground(rank);
    UpdateTitleText(rank);
    UpdateBodyText(rank, points, hasBooster);
    UpdateBooster();
    _rankView->GetNode().SetActive(!isLast);
    // RankToDefaultWithShowAnimation leaves the icon transparent for the last rank, and a fade may
    // have been cut short, so the alpha is restored here.
    _rankView->GetCanvasGroup().SetAlpha(1);
    if (!isLast) _rankView->UpdateState(points, true);
}

void RankProgressView::UpdateTitleText(const RankItem& rank) {
    const bool isLast = _rankConfig->IsLastItem(rank);
    _progressObject->SetActive(!isLast);
    _masterObject->SetActive(isLast);
    // The flag serves as the index: 0 is the usual label and 1 that of the last rank. A list
    // without the needed entry throws.
    _titleTexts.at(isLast)->SetText(rank.Name(*_localization));
}

void RankProgressView::UpdateBodyText(const RankItem& rank, std::int64_t points, bool hasBooster) {
    ShowPoints(rank, points);
    if (_rankConfig->IsLastItem(rank)) return;
    SetFill(CalculateProgressFill(rank, points - rank.StartPoints, false, hasBooster));
}

void RankProgressView::ShowPoints(const RankItem& rank, std::int64_t points) {
    const bool isLast = _rankConfig->IsLastItem(rank);
    // With a rank of 200 points that starts at 100, a total of 150 reads "50 / 200". The last rank
    // shows the whole total.
    const std::string shown = isLast ? ToStringWithDivision(points)
                                     : ToStringWithDivision(points - rank.StartPoints) + " / " +
                                           ToStringWithDivision(rank.AmountPoints);
    _bodyTexts.at(isLast)->SetText(_localization->GetFormatted(_rankConfig->KeyPointsProgress(), {shown}));
}

float RankProgressView::CalculateProgressFill(const RankItem& rank, std::int64_t points,
                                              bool isBoosterAnimation, bool hasBooster) const {
    // The lower limit of 1 prevents a division by zero for a rank without points.
    const auto amount = static_cast<double>(std::max<std::int64_t>(rank.AmountPoints, 1));
    const float share =
        points == rank.AmountPoints ? 1 : static_cast<float>(static_cast<double>(points) / amount);
    // An empty or a full bar stays exact, with or without a booster. In between, with a rollback
    // of 0.1, a share of 0.5 is drawn as 0.4 until the booster's own count brings it to 0.5. The
    // result never falls below the minimum.
    if (share == 0 || std::abs(share - 1) < 1e-6F || !hasBooster) return share;
    return std::max(_minProgress, isBoosterAnimation ? share : share - _rollbackAmount);
}

void RankProgressView::SetFill(float fill) {
    // Both bars get the same length, which hides the rear one until the next count.
    SetLength(*_progress, fill);
    SetGain(fill);
}

void RankProgressView::SetGain(float fill) {
    SetLength(*_gain, fill);
}

void RankProgressView::TryRollbackProgress(const RankItem& rank, std::int64_t currentPoints,
                                           std::int64_t points, bool hasBooster) {
    const auto amount = static_cast<float>(std::max<std::int64_t>(rank.AmountPoints, 1));
    const auto inRank =
        static_cast<float>(_rankConfig->IsLastItem(rank) ? points : points - rank.StartPoints);
    const float target = currentPoints == rank.AmountPoints ? 1 : inRank / amount;
    const float fill = _progress->AnchorMax().x;
    // A target further away than the threshold already gives a visible movement.
    if (std::abs(target - fill) > _rollbackThreshold) return;
    // With a rollback of 0.1, a bar at 0.5 goes back to 0.4, or to 0.3 with a booster, which needs
    // room for two counts. The lower limit keeps the length from going negative.
    SetFill(std::max(hasBooster ? _rollbackMinProgress : 0, fill - _rollbackAmount * (hasBooster ? 2 : 1)));
}

Tween RankProgressView::AnimateProgress(const RankItem& rank, std::int64_t currentPoints, std::int64_t points,
                                        bool isBooster, bool hasBooster, double duration) {
    // The sound comes before the check for equal points, so it plays even when there is nothing to
    // count.
    if (isBooster) _audioManager->PlaySound(core::SoundType::SfxBoosterPointIncome);
    if (points == currentPoints) {
        ShowPoints(rank, points);
        return {};
    }
    // Starts from the rear bar, so a second count continues where the first one ended. For the
    // last rank the bar stays put and only the number runs.
    const float from = _gain->AnchorMax().x;
    const float to = _rankConfig->IsLastItem(rank)
                         ? from
                         : CalculateProgressFill(rank, points - rank.StartPoints, isBooster, hasBooster);
    const auto won = static_cast<double>(points - currentPoints);
    // The rank is captured by reference and must outlive the tween, while the numbers are copied.
    return Animate(this, 0.0F, 1.0F, duration,
                   [=, this, &rank, shown = currentPoints](float share) mutable {
                       SetGain(std::lerp(from, to, share));
                       // The last step takes the exact total instead of a product that rounding
                       // could leave one short. Before that, a count from 100 to 110 shows 105 at
                       // a share of 0.55.
                       const std::int64_t now =
                           share == 1 ? points : currentPoints + Truncate(won * static_cast<double>(share));
                       // Many frames can fall on the same whole number, and those redraw no text
                       // and make no tick.
                       if (std::exchange(shown, now) == now) return;
                       ShowPoints(rank, now);
                       TickAndVibrate();
                   })
        .SetEase(Ease::InOutQuad);
}

void RankProgressView::TickAndVibrate() {
    _clicks->Play();
    const double now = FrameLoop::Current().Now(Clock::Game);
    // Clicks are requested for each new number, but vibrations that come too soon are dropped.
    if (now < _lastVibration + TimeBetweenVibrations) return;
    _lastVibration = now;
    _vibrationService->Vibrate(game::FinalScreenVibrations::ProgressAnimate);
}

Tween RankProgressView::AnimateRank(Vector2 position, float scale) {
    Node& icon = _rankView->GetNode();
    // Join runs the scaling alongside the movement, and its easing overshoots the target size a
    // little before it settles.
    return Sequence(this)
        .Append(MoveInWorldTo(icon, position, FlightDuration).SetEase(Ease::OutQuad))
        .Join(ScaleTo(icon, scale, FlightDuration).SetEase(Ease::OutBack));
}

Tween RankProgressView::RankToDefaultWithShowAnimation(const RankItem& rank, std::int64_t startPoints,
                                                       bool hasBooster) {
    const bool isLast = _rankConfig->IsLastItem(rank);
    // The icon is put back while it is transparent, so the jump home is not seen.
    _rankView->GetNode().SetAnchoredPosition(_rankPosition);
    _rankView->GetNode().SetLocalScale(_rankScale);
    _rankView->GetNode().SetActive(!isLast);
    _rankView->GetCanvasGroup().SetAlpha(0);
    UpdateTitleText(rank);
    // A usual rank starts out empty, at its first point. The last rank shows the real total, but
    // not less than its own start.
    UpdateBodyText(rank, isLast ? std::max(startPoints, rank.StartPoints) : rank.StartPoints, hasBooster);
    if (isLast) return {};
    // The start of the rank lies within that rank, so the icon becomes that of the one after it.
    _rankView->UpdateState(rank.StartPoints, true);
    return FadeTo(_rankView->GetCanvasGroup(), 1, FlightDuration).SetEase(Ease::OutQuad);
}

}  // namespace ranks
