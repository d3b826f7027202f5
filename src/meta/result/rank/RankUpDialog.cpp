/*
 * Runs the celebration of one rank on views that belong to the result screen. OnData prepares the
 * state, OnWillShow lifts the icon and bar into the dialog and starts Animate, and Animate runs
 * Celebrate, reports through Completed and closes the dialog unless the rank is the last. In that
 * case the text and button remain for ConfirmRank, which the screen calls. PutBack returns the
 * borrowed views, whichever way the dialog ends.
 */
#include "meta/result/rank/RankUpDialog.h"

#include "core/audio/IAudioManager.h"
#include "core/vibration/IVibrationService.h"
#include "engine/async/Waits.h"
#include "engine/base/Log.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/ui/CanvasGroup.h"
#include "features/collections/ranks/RankConfig.h"
#include "features/collections/ranks/RankProgressView.h"
#include "features/collections/ranks/RankView.h"
#include "game/result/FinalScreenVibrations.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IInputBlock.h"
#include "ui/kit/base/RectTransformFollower.h"
#include "ui/kit/buttons/BaseButton.h"

namespace result {
namespace {

using namespace engine;

constexpr double StepDuration = 0.3;
constexpr float IconScale = 1.1F;
constexpr Vector2 RiseFrom{0, -50};

// Fades the group in while it rises into its place.
Tween Appear(CanvasGroup& group) {
    Node& node = group.GetNode();
    // The resting place has to be read before the node is moved down by 50, because the tween ends
    // there.
    const Vector2 place = node.AnchoredPosition();
    node.SetAnchoredPosition(place + RiseFrom);
    return Sequence(&group).Append(FadeTo(group, 1, StepDuration)).Join(MoveTo(node, place, StepDuration));
}

}  // namespace

void RankUpDialog::OnData() {
    _isMaster = _rankConfig->IsLastItem(*Data().Rank);
    _substituteGroup.emplace(GetNode());
}

void RankUpDialog::OnWillShow() {
    _card->SetTarget(&Data().ProgressBar->GetNode());
    _substituteGroup->Add(Data().RankView->GetNode());
    _substituteGroup->Add(Data().ProgressBar->GetNode());
    _substituteGroup->Enable();
    Start(Animate());
}

// Both OnHidden and Dispose lead here, so the emptied optional makes a second call do nothing. The
// title's alpha is set directly, since the celebration may have been cut short while the title was
// faded out.
void RankUpDialog::PutBack() {
    if (!_substituteGroup) return;
    _card->SetTarget(nullptr);
    _substituteGroup->Clear();
    _substituteGroup.reset();
    if (Data().TitleCanvasGroup) Data().TitleCanvasGroup->SetAlpha(1);
}

Task<> RankUpDialog::Animate() {
    // A failure is only logged, so that Completed is still called and the counting that waits for
    // it can go on.
    try {
        co_await Celebrate();
    } catch (...) {
        LogException(std::current_exception(), "a new rank could not be celebrated");
    }
    if (Data().ProgressBar) Data().ProgressBar->UpdateProgressBackground(*Data().Rank);
    if (Data().Completed) Data().Completed();
    if (!_isMaster) _dialogsManager->Close<RankUpDialog>();
}

Task<> RankUpDialog::Celebrate() {
    const ranks::RankItem& rank = *Data().Rank;
    ranks::RankView& icon = *Data().RankView;
    ranks::RankProgressView& bar = *Data().ProgressBar;

    // At the last rank the text and button become active but stay transparent until ConfirmRank
    // brings them in.
    _masterText->GetNode().SetActive(_isMaster);
    _masterText->SetAlpha(0);
    _continueButton->GetNode().SetActive(_isMaster);
    _continueButton->GetCanvasGroup().SetAlpha(0);

    // The icon's scaling is not awaited: it takes 0.5 seconds, while the fade awaited next takes
    // 0.3.
    icon.DoScale(IconScale, Ease::OutQuad, 0.5);
    co_await ChangeVisibility(true);
    _audioManager->PlaySound(_isMaster ? core::SoundType::SfxLevelUpMaster
                                       : core::SoundType::SfxLevelUpRegular);
    co_await bar.AnimateRank(icon.GetNode().Position(), IconScale);
    _vibrationService->Vibrate(game::FinalScreenVibrations::RankUp);
    // The title and icon change to the new rank only after AnimateRank has finished.
    bar.UpdateTitleText(rank);
    icon.UpdateState(rank.StartPoints);
    if (!_isMaster) co_await Delay(0.5);

    Sequence finish(this);
    finish.Append(icon.DoScale(1, Ease::OutQuad, StepDuration));
    // At the last rank the screen stays dark here; ConfirmRank lifts the darkness after the button
    // is pressed.
    if (!_isMaster) finish.Join(ChangeVisibility(false));
    const Tween next = bar.RankToDefaultWithShowAnimation(rank, rank.StartPoints, Data().HasBooster);
    if (next.IsActive()) finish.Join(next);
    co_await finish;
}

// The screen's title makes room meanwhile.
Tween RankUpDialog::ChangeVisibility(bool isVisible) {
    Sequence change(this);
    change.Append(FadeTo(*_dimmerCanvasGroup, isVisible ? 1.0F : 0.0F, StepDuration));
    change.Join(FadeTo(*Data().TitleCanvasGroup, isVisible ? 0.0F : 1.0F, StepDuration));
    // Only hiding touches the text and button. Showing leaves them transparent, as they appear
    // later, one after the other.
    if (!isVisible) {
        change.Join(FadeTo(*_masterText, 0, StepDuration));
        change.Join(FadeTo(_continueButton->GetCanvasGroup(), 0, StepDuration));
    }
    return change;
}

Task<> RankUpDialog::ConfirmRank() {
    if (!_isMaster) co_return;
    co_await Delay(StepDuration);
    co_await Appear(*_masterText);
    co_await Appear(_continueButton->GetCanvasGroup());
    {
        // The handler refers to isPressed, so waiting is declared after it and is destroyed first.
        // The inner block ends the subscription and the input scope before the closing fade
        // starts.
        bool isPressed = false;
        Owner waiting;
        _continueButton->OnClickEvent.Subscribe(&waiting, [&] { isPressed = true; });
        const ui::InputBlockScope open(*_inputBlock, false);
        co_await Until([&] { return isPressed; });
    }
    co_await ChangeVisibility(false);
}

}  // namespace result
