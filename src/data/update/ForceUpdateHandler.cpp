/*
 * Loads the remote config, checks the current version against it and, for a hard update only,
 * keeps the load waiting on the open dialog.
 */
#include "data/update/ForceUpdateHandler.h"

#include "data/settings/IRemoteConfigsManager.h"
#include "data/storage/GenericStorage.h"
#include "data/update/ForceUpdateDialog.h"
#include "ui/activities/IDialogsManager.h"

namespace data {

engine::Task<> ForceUpdateHandler::LoadAsync() {
    // The order matters: the settings below are read once this load is over.
    co_await _rcManager.Load();
    const ForceUpdateSettings& settings = _settings.Get();
    const bool isWanted = settings.IsWanted(_database.Get<GenericStorage>().CurrentVersion);
    if (!isWanted || settings.type != ForceUpdateDialogType::Hard) co_return;
    ForceUpdateDialog::OpenDialog(_dialogsManager, settings.type);
    co_await _dialogsManager.WaitUntilClosed<ForceUpdateDialog>();
}

}  // namespace data
