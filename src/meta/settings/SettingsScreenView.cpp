/*
 * Connects the rows of the settings screen that depend on each other or on a service. Construct
 * keeps the services and binds the two fast input toggles to their stored values; it must run
 * before OnWillShow, which uses those services to decide which rows are visible. A tap on the
 * privacy row starts the consent flow as a task, and a flag keeps a second one from starting
 * meanwhile.
 */
#include "meta/settings/SettingsScreenView.h"

#include "engine/base/Log.h"
#include "engine/scene/Node.h"
#include "engine/ui/CanvasGroup.h"
#include "game/input/FastInputEvents.h"
#include "game/input/FastInputSettings.h"
#include "game/input/FastInputStorage.h"
#include "meta/settings/SettingToggles.h"
#include "services/consent/ConsentFlows.h"
#include "ui/activities/LongWait.h"

namespace meta {

using namespace engine;

void SettingsScreenView::Construct(consent::ConsentFlowPrivacy& consentFlow,
                                   analytics::AnalyticEvents& events, data::IDatabase& database,
                                   data::IConfigProvider<game::FastInputSettings>& fastInputSettings,
                                   ui::IInputBlock& inputBlock) {
    _consentFlow = &consentFlow;
    _events = &events;
    _fastInputSettings = &fastInputSettings;
    _inputBlock = &inputBlock;
    SetupFastInput(database.Get<game::FastInputStorage>());
}

// Fast input with notes makes sense only with fast input.
void SettingsScreenView::SetupFastInput(game::FastInputStorage& storage) {
    _fastInputToggle->SetToggleData(&storage.Visible);
    _enableWithNotesToggle->SetToggleData(&storage.EnableWithNotes);
    // Applies the stored value at once, so the notes toggle looks right before the player touches
    // anything.
    AllowWithNotes(storage.Visible);
    // The handler holds the storage by reference, so the storage must outlive this subscription.
    _fastInputToggle->Toggled.Subscribe(this, [this, &storage](bool isOn) {
        _events->GetEvent<game::FastInputSettingsEvents>().ToggleFastInput(isOn);
        AllowWithNotes(isOn);
        if (isOn) return;
        // Switching fast input off also clears the notes setting. Switching it on again allows the
        // notes toggle but leaves it off.
        storage.EnableWithNotes.SetValue(false);
        _enableWithNotesToggle->UpdateState(true);
    });
    _enableWithNotesToggle->Toggled.Subscribe(this, [this](bool isOn) {
        _events->GetEvent<game::FastInputSettingsEvents>().ToggleEnableWithNotes(isOn);
    });
}

void SettingsScreenView::AllowWithNotes(bool isAllowed) {
    ui::BaseToggleView& view = _enableWithNotesToggle->View();
    view.IsActive = isAllowed;
    view.GetCanvasGroup().SetAlpha(isAllowed ? 1 : 0.45F);
}

void SettingsScreenView::OnWillShow() {
    // The row is hidden where no consent flow is required.
    _gdprView->GetNode().SetActive(_consentFlow->IsFlowRequired());
    _isChangingPrivacy = false;
    _gdprView->OnClickEvent.Subscribe(Showing(), [this] { Start(OnGdprClicked()); });
    // Acts on the parent, so the whole group disappears and not just this toggle.
    _fastInputToggle->GetNode().Parent()->SetActive(_fastInputSettings->Get().Enabled);
    _levelStatisticsToggle->ReInit();
}

// The player waits here for the form, or it would cover the puzzle that he has begun meanwhile.
Task<> SettingsScreenView::OnGdprClicked() {
    // The first tap gets false back and goes on; a tap during the flow gets true and ends here.
    if (std::exchange(_isChangingPrivacy, true)) co_return;
    const ui::LongWait waiting(*_inputBlock);
    try {
        co_await _consentFlow->ExecuteConsentFlow();
    } catch (...) {
        // The exception stops here, so the flag below is reset after a failure too.
        LogException(std::current_exception());
    }
    _isChangingPrivacy = false;
}

}  // namespace meta
