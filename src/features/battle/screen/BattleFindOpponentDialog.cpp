/*
 * Plays the search for a rival as one chain of coroutines: the cards slide in, random profiles
 * flash past until the time is up, the cards slide out, and the profile drawn last goes to the
 * caller's callback. AnimateAsync() holds the chain together and ends by closing the dialog.
 * Sliding in and sliding out share Slide(), which builds the same set of tweens for either
 * direction.
 */
#include "features/battle/screen/BattleFindOpponentDialog.h"

#include <utility>

#include "core/audio/IAudioManager.h"
#include "engine/async/Waits.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/scene/Node.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "features/battle/views/BattleProfileView.h"
#include "social/profile/IProfileFactory.h"
#include "ui/activities/IDialogsManager.h"

namespace battle {

using namespace engine;
using core::SoundType;

namespace {

// The faces come ever more slowly.
constexpr double FirstFaceSeconds = 0.05;
constexpr double LastFaceSeconds = 0.2;

}  // namespace

void BattleFindOpponentDialog::OnWillShow() {
    _player.ProfileView->UpdateView(*Data().PlayerInfo, true, true);
}

Task<> BattleFindOpponentDialog::AnimateAsync() {
    try {
        co_await ShowAsync();
        social::ProfileData found = co_await FindOpponentAsync();
        co_await HideAsync();
        Data().OpponentFound(std::move(found));
    } catch (const std::exception& error) {
        LogException(error, "no rival was found");
    }
    // Stands outside the try block, so a failed search closes the dialog too, though without the
    // callback.
    _dialogs->Close<BattleFindOpponentDialog>();
}

// Half the dialog's width plus the card's skew: a width of 1080 and a skew of 40 give 580.
float BattleFindOpponentDialog::WayOf(const Opponent& card) const {
    return GetNode().Size().x / 2 + card.horizontalSkew;
}

// The cards meet at x = 0. With a way of 580, hiding sends the player's card to (0 - 1) * 580 =
// -580 and the rival's to 580, while showing multiplies both ways by 0.
Sequence BattleFindOpponentDialog::Slide(bool isShown) {
    const float shown = isShown ? 1 : 0;
    return Sequence(Showing())
        .Append(MoveXTo(*_player.Background, (shown - 1) * WayOf(_player), _duration))
        .Join(MoveXTo(*_opponent.Background, (1 - shown) * WayOf(_opponent), _duration))
        .Join(FadeTo(*_background, shown, _duration))
        .Join(ScaleTo(_versus->GetNode(), shown, _duration))
        .Join(FadeTo(*_versus, shown, _versusFadeDuration));
}

Task<> BattleFindOpponentDialog::ShowAsync() {
    _opponent.ProfileView->Name().SetText(_findOpponentString.Value());
    for (const Ref<Node>& node : _disabledObjectsOnShowing) node->SetActive(false);
    _audio->PlaySound(SoundType::SfxVsShow);
    // Completing the outward slide at once puts everything in its parted state, which is where the
    // inward slide has to start.
    Slide(false).Complete();
    co_await Slide(true);
    Data().Lobby->SetAlpha(0);
    for (const Ref<Node>& node : _disabledObjectsOnShowing) node->SetActive(true);
}

Task<social::ProfileData> BattleFindOpponentDialog::FindOpponentAsync() {
    const double duration = Random::Shared().Range(2.0F, 4.0F);
    social::ProfileData found;
    for (double elapsed = 0; elapsed < duration;) {
        // With a duration of 3 seconds the first step is 0.05, and at 1.5 seconds elapsed it is
        // 0.05 + 0.15 * 0.5 = 0.125.
        const double step = FirstFaceSeconds + (LastFaceSeconds - FirstFaceSeconds) * elapsed / duration;
        elapsed += step;
        found = _profiles->GetRandomProfile();
        _opponent.ProfileView->UpdateAvatar(found, false, false);
        _audio->PlaySound(SoundType::SfxVsSearchClick);
        co_await Delay(step);
    }
    // The profile drawn last is the rival, so the full view agrees with the face that the search
    // stopped at. A duration of at least 2 seconds guarantees one draw.
    _opponent.ProfileView->UpdateView(found, false, false);
    _audio->PlaySound(SoundType::SfxVsFound);
    Node& name = _opponent.ProfileView->Name().GetNode();
    const float place = name.AnchoredPosition().x;
    co_await MoveXTo(name, place, 0.5).From(place + GetNode().Size().x);
    co_await Delay(1);
    co_return found;
}

Task<> BattleFindOpponentDialog::HideAsync() {
    _audio->PlaySound(SoundType::SfxVsHide);
    // The cards start slowly, so that nothing is left empty for long until the board comes.
    co_await Slide(false).SetEase(Ease::InQuad);
}

}  // namespace battle
