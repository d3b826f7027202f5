/*
 * Asks the player to update, in a soft or a hard form, and reports what is done with the request.
 * The type given to `OpenDialog` travels in the dialog's settings; the texts, the visible parts
 * and the analytics read it back through `Data()`.
 */
#include "data/update/ForceUpdateDialog.h"

#include "engine/scene/Node.h"
#include "sdk/device/DeviceFacts.h"
#include "sdk/system/SystemActions.h"
#include "services/analytics/AnalyticEvent.h"
#include "ui/activities/IDialogsManager.h"

namespace data {

using namespace engine;

namespace {

class ForceUpdateEvent final : public analytics::AnalyticEvent {
public:
    explicit ForceUpdateEvent(analytics::IAnalyticsManager& analyticsManager)
        : AnalyticEvent(analyticsManager) {}

    void Open(ForceUpdateDialogType type) const { Send("open", type); }
    void Close(ForceUpdateDialogType type) const { Send("close", type); }
    void ClickUpdate(ForceUpdateDialogType type) const { Send("click_update", type); }

private:
    // The action itself serves as a key, with `Undefined` as its value. Opening a soft dialog thus
    // reports to `dialogs` the group `update_dialog` with `open` and with `type` set to `soft`.
    void Send(const char* action, ForceUpdateDialogType type) const {
        Report(analytics::EventData("dialogs", analytics::AnalyticsType::AppMetric)
                   .StartGroup("update_dialog")
                   .Add(action, Undefined)
                   .Add("type", type == ForceUpdateDialogType::Hard ? "hard" : "soft"));
    }
};

}  // namespace

void ForceUpdateDialog::OpenDialog(ui::IDialogsManager& dialogsManager, ForceUpdateDialogType type) {
    // A request made while the dialog is open is dropped together with its type, so an open soft
    // dialog does not turn hard.
    if (dialogsManager.IsOpened<ForceUpdateDialog>()) return;
    dialogsManager.Open<ForceUpdateDialog>(Settings(type));
}

void ForceUpdateDialog::OnCreated() {
    _updateButton->OnClickEvent.Subscribe(this, &ForceUpdateDialog::OnUpdateClicked);
    _laterButton->OnClickEvent.Subscribe(this, &ForceUpdateDialog::OnCloseClicked);
    _closeButton->OnClickEvent.Subscribe(this, &ForceUpdateDialog::OnCloseClicked);
}

void ForceUpdateDialog::OnWillShow() {
    const bool isClosable = Data().Type == ForceUpdateDialogType::Soft;
    _title->SetKey(isClosable ? "update.soft.title" : "update.hard.title");
    _message->SetKey(isClosable ? "update.soft.message" : "update.hard.message");
    // The nodes are switched both ways, so the result does not depend on how they were left
    // before.
    for (const Ref<Node>& part : _closableView) part->SetActive(isClosable);
}

// The dialog is not closed here, so a player who comes back from the store without the update
// still finds it open.
void ForceUpdateDialog::OnUpdateClicked() {
    _analytics->GetEvent<ForceUpdateEvent>().ClickUpdate(Data().Type);
    _system->OpenAddress("market://details?id=" + _device->packageName);
}

void ForceUpdateDialog::OnCloseClicked() {
    _dialogsManager->Close<ForceUpdateDialog>();
}

void ForceUpdateDialog::SendOpenAnalytics() {
    _analytics->GetEvent<ForceUpdateEvent>().Open(Data().Type);
}

void ForceUpdateDialog::SendCloseAnalytics() {
    _analytics->GetEvent<ForceUpdateEvent>().Close(Data().Type);
}

}  // namespace data
