/*
 * Opens the terms dialog at most once at a time and lets all callers wait for one answer.
 * `_agreement` is filled while an answer is pending, and the dialog's `Agreed` callback completes
 * and clears it.
 */
#include "services/consent/terms/TermsOfUseView.h"

#include <algorithm>

#include "engine/scene/Scenes.h"
#include "services/consent/ConsentSettings.h"
#include "services/consent/terms/TermsOfUseDialog.h"
#include "ui/activities/IDialogsManager.h"

namespace consent {
namespace {

using namespace engine;

// The dialog waits so long, so that the player sees the opening scene first.
constexpr double SecondsOfScene = 1.5;

}  // namespace

Task<> TermsOfUseView::Show() {
    if (_settings.IsTermsUseConfirm()) co_return;
    if (_agreement) {
        co_await _agreement->Wait();
        co_return;
    }
    const Completion<> agreement;
    _agreement = agreement;
    // Only the rest is waited: 0.4 seconds after opening that is 1.1, after 2 seconds it is 0.
    co_await Delay(std::max(SecondsOfScene - _scenes.SecondsOpen(), 0.0));
    auto settings = std::make_shared<TermsOfUseDialog::Settings>();
    settings->Agreed = [this, agreement] {
        agreement.TrySet();
        _agreement.reset();
    };
    co_await _dialogs.OpenAsync<TermsOfUseDialog>(settings, OverLoadingScreen);
    co_await agreement.Wait();
    co_await _dialogs.CloseAsync<TermsOfUseDialog>();
}

}  // namespace consent
