/*
 * Presents a received resource and plays its way to the counter after a tap. The content fades
 * out, a copy of the icon flies to the end point, then the counter runs to the current amount and
 * the dialog closes. These steps are coroutines that await each other, so their order in the code
 * is the order on the screen.
 */
#include "meta/offers/dialogs/ReceiveResourceDialog.h"

#include "core/audio/IAudioManager.h"
#include "meta/offers/OfferEvents.h"
#include "meta/offers/dialogs/FlyAnimation.h"
#include "meta/offers/dialogs/PlayerItemCounterView.h"
#include "meta/offers/dialogs/ResourceContentView.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IInputBlock.h"
#include "ui/kit/buttons/BaseButton.h"

namespace meta {

using namespace engine;

void ReceiveResourceDialog::OnWillShow() {
    const ResourceViewSettings& view = _resources->GetViewSettings(Data().ResourceType);
    _contentView->SetupView(view, Data());
    _counterView->SetupView(view.Sprite, Data().OldAmount);
    for (const auto& button : _continueButtons) {
        button->OnClickEvent.Subscribe(Showing(), [this] { OnClickButton(); });
    }
    _counterView->PlayShowAnimation();
    _audioManager->PlaySound(core::SoundType::SfxPopupResource);
}

void ReceiveResourceDialog::OnWillHide() {
    _counterView->PlayHideAnimation();
}

void ReceiveResourceDialog::OnClickButton() {
    Showing()->Start(CollectResourceAsync());
}

Task<> ReceiveResourceDialog::CollectResourceAsync() {
    // Held until the coroutine ends, so a second tap can't start the collection again while the
    // animation runs.
    const ui::InputBlockScope blocked(*_inputBlock);
    _events->GetEvent<ClaimAnalyticEvent>().Send();
    co_await PlayReceiveAnimation();
    _dialogsManager->Close<ReceiveResourceDialog>();
}

Task<> ReceiveResourceDialog::PlayReceiveAnimation() {
    {
        // The destructor removes the copied icon at the end of the block, also when an exception
        // or the destruction of the coroutine cuts the animation short.
        struct Copy {
            ~Copy() {
                if (icon) icon->Destroy();
            }
            Ref<Node> icon;
        } const copy{&_contentView->CloneResourceIcon()};
        co_await _contentView->HideContent();
        co_await _flyAnimation->Play(*copy.icon);
    }
    // Stands after the block, so the copy is destroyed before the number changes.
    co_await _counterView->PlayChangeAmountAnimation(Data().CurrentAmount);
}

}  // namespace meta
