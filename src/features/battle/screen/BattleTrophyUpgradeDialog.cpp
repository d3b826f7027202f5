/*
 * Flies a newly won trophy from the end of the progress bar to the middle and on to the place of
 * the old one. The dialog moves its own copy of the picture and hides the screen's pictures
 * meanwhile, so that one trophy seems to travel. LiftOff(), Shine() and Land() run strictly in
 * turn, each starting from where the last left the copy. The screen's views are borrowed, and
 * their transparency is put back when the dialog hides.
 */
#include "features/battle/screen/BattleTrophyUpgradeDialog.h"

#include <numbers>
#include <utility>

#include "core/audio/IAudioManager.h"
#include "engine/base/Log.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/scene/Node.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "features/battle/BattleAnalytics.h"
#include "features/battle/screen/BattleProgressViews.h"
#include "features/battle/trophies/BattleTrophyStyleConfig.h"
#include "features/battle/trophies/BattleTrophyView.h"
#include "features/battle/week/BattleEvent.h"
#include "ui/activities/IDialogsManager.h"

namespace battle {

using namespace engine;

namespace {

constexpr double FlightStep = 0.5;

}  // namespace

void TrophyShineAnimation::SetMask(std::shared_ptr<const Sprite> shape) {
    _mask->SetSprite(std::move(shape));
}

Tween TrophyShineAnimation::Animate() {
    // Ends a sweep that is still running, so two of them do not move the same stripe.
    CompleteTweens(this);
    Node& mask = _mask->GetNode();
    const Rect area = mask.LocalRect();
    // The stripe's thickness split evenly over both axes, as it lies at 45 degrees. A thickness of
    // 28.28 gives 20, so the offset is 20 to the right and 20 down.
    const float reach = _stripe->Size().y / std::numbers::sqrt2_v<float>;
    const Vector2 offset{reach, -reach};
    const Vector2 half{mask.Size().x / 2, -mask.Size().y / 2};
    // As long as the mask's diagonal, so that the tilted stripe spans the shape: a mask of 300 by
    // 400 gives 500.
    _stripe->SetSize(Axis::Horizontal, mask.Size().Length());
    _stripe->SetLocalRotation(45);
    // The centre minus half is the upper left corner. For a mask of 200 by 200 around 0 and an
    // offset of 20, the stripe goes from (-80, 80) to (120, -120).
    _stripe->SetLocalPosition(area.Center() - half + offset);
    mask.SetActive(true);
    return Sequence(this)
        .Append(MoveLocalTo(*_stripe, area.Center() + half + offset, 1).SetEase(Ease::Linear))
        .OnComplete(&mask, [&mask] { mask.SetActive(false); });
}

void BattleTrophyUpgradeDialog::OnWillShow() {
    _analytics->GetEvent<BattleTrophyUpgradeEvent>().Send();
    const BattleTrophyStyle& style = (*_styles)[Data().Event->GetTrophy(Data().Wins)];
    _trophy->SetSprite(style.TrophySprite);
    _shine->SetMask(style.TrophyMask);
    // Shine() fades the rays in from here.
    _rays->SetAlpha(0);
    Showing()->Start(PlayAsync());
}

// The screen gets its pictures back also when the flight is cut short.
void BattleTrophyUpgradeDialog::OnWillHide() {
    // After a full flight both pictures are already opaque and this changes nothing.
    if (Data().ProgressBar) Data().ProgressBar->NextTrophyImage().SetAlpha(1);
    if (Data().TrophyView) Data().TrophyView->Image().SetAlpha(1);
}

Task<> BattleTrophyUpgradeDialog::PlayAsync() {
    try {
        co_await LiftOff();
        co_await Shine();
        co_await Land();
    } catch (const std::exception& error) {
        LogException(error, "the trophy did not fly to its place");
    }
    // Comes after the try block, so whoever waits for the flight is told even when it fails. The
    // callback is optional and runs before the dialog closes.
    if (Data().Completed) Data().Completed();
    _dialogs->Close<BattleTrophyUpgradeDialog>();
}

Task<> BattleTrophyUpgradeDialog::LiftOff() {
    Image& next = Data().ProgressBar->NextTrophyImage();
    Node& trophy = _trophy->GetNode();
    // The copy takes the exact size and place of the bar's picture before that one vanishes, so
    // the change from one to the other does not show.
    trophy.SetSize(next.GetNode().Size());
    trophy.SetPosition(next.GetNode().Position());
    next.SetAlpha(0);
    _audio->PlaySound(core::SoundType::SfxVsTrophyShow);
    co_await Sequence(Showing())
        .Append(FadeTo(*_dim, 1, FlightStep).SetEase(Ease::InOutQuad))
        .Join(ResizeTo(trophy, _endPosition->Size() * 1.1F, FlightStep))
        .Join(MoveInWorldTo(trophy, _endPosition->Position(), FlightStep))
        .Join(FadeTo(Data().TrophyView->Image(), 0, FlightStep));
}

Task<> BattleTrophyUpgradeDialog::Shine() {
    _particles->Play();
    co_await Sequence(Showing())
        .Append(ResizeTo(_trophy->GetNode(), _endPosition->Size(), FlightStep))
        .Join(FadeTo(*_rays, 0.5F, FlightStep));
    // Waits for the resize to end, because Animate() measures the mask once, at its start.
    co_await _shine->Animate();
}

Task<> BattleTrophyUpgradeDialog::Land() {
    const Settings& screen = Data();
    // The bar's picture is still transparent from LiftOff(), so its sprite can change to the
    // following trophy unseen before it fades in below.
    screen.ProgressBar->UpdateView(screen.Wins, *screen.Event);
    screen.ProgressTextView->UpdateView(screen.Wins, *screen.Event);
    const Node& place = screen.TrophyView->Image().GetNode();
    _audio->PlaySound(core::SoundType::SfxVsTrophyToPlace);
    co_await Sequence(Showing())
        .Append(FadeTo(*_dim, 0, FlightStep).SetEase(Ease::InOutQuad))
        .Join(MoveInWorldTo(_trophy->GetNode(), place.Position(), FlightStep))
        .Join(ResizeTo(_trophy->GetNode(), place.Size(), FlightStep))
        .Join(FadeTo(screen.ProgressBar->NextTrophyImage(), 1, FlightStep));

    // No wait separates these three lines, so the copy gives way to the screen's own trophy
    // without a gap. The view gets its new content before it becomes opaque, or the old trophy
    // would show again.
    _trophy->GetNode().SetActive(false);
    screen.TrophyView->UpdateView(screen.Wins, *screen.Event);
    screen.TrophyView->Image().SetAlpha(1);
    co_await screen.TrophyView->AnimateShowCounter();
}

}  // namespace battle
