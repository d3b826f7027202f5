/*
 * Shows the AppsFlyer id on a button that copies it to the clipboard and briefly fades into a
 * notice.
 */
#include "meta/settings/IdView.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/tween/Tweens.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "sdk/system/SystemActions.h"
#include "services/analytics/IAppsflyerManager.h"

namespace meta {

using namespace engine;

void IdView::WhenEnabled() {
    BaseButton::WhenEnabled();
    // An earlier copy animation may still be running, so it is killed and its state is set anew.
    KillTweens(this);
    IsActive = _appsflyerManager->HasAppsFlyerId();
    GetCanvasGroup().SetAlpha(IsActive ? 1 : 0);
    _copiedCanvasGroup->SetAlpha(0);
    if (IsActive) _idText->SetText("ID: " + _appsflyerManager->AppsFlyerId());
}

void IdView::OnClick() {
    _system->SetClipboard(_appsflyerManager->AppsFlyerId());
    IsActive = false;
    KillTweens(this);
    // The notice is in by 0.3 seconds, starts to leave at 1.3 and is gone at 1.6, when IsActive
    // becomes true again.
    Sequence(this)
        .Append(FadeTo(*_copiedCanvasGroup, 1, 0.3))
        .Join(FadeTo(GetCanvasGroup(), 0, 0.3))
        .Insert(1.3, FadeTo(*_copiedCanvasGroup, 0, 0.3))
        .Insert(1.3, FadeTo(GetCanvasGroup(), 1, 0.3))
        .OnComplete(this, [this] { IsActive = true; });
}

}  // namespace meta
