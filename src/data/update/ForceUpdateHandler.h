/*
 * Offers the version check to the game's loading as one `IAsyncLoadable`; `Load` hands out the
 * status of `_load`, which runs `LoadAsync` through a callback.
 */
#pragma once

#include "core/loading/AsyncLoadOperation.h"

namespace ui {
class IDialogsManager;
}

namespace data {

class ForceUpdateSettings;
class IDatabase;
class IRemoteConfigsManager;
template <class T>
class IConfigProvider;

// Blocks the start of a version that must not be played any more: its load never ends.
class ForceUpdateHandler final : public engine::Owner, public core::IAsyncLoadable {
public:
    ForceUpdateHandler(ui::IDialogsManager& dialogsManager, IConfigProvider<ForceUpdateSettings>& settings,
                       IDatabase& database, IRemoteConfigsManager& rcManager)
        : _dialogsManager(dialogsManager), _settings(settings), _database(database), _rcManager(rcManager) {}

    engine::Task<core::LoadingResult> Load() override { return _load.AwaitStatus(); }

private:
    engine::Task<> LoadAsync();

    // The handler owns none of these four, so they have to outlive it.
    ui::IDialogsManager& _dialogsManager;
    IConfigProvider<ForceUpdateSettings>& _settings;
    IDatabase& _database;
    IRemoteConfigsManager& _rcManager;
    // The callback holds `this`, so the handler must stay alive while the load runs. Declared
    // last, this member is built after the references that `LoadAsync` uses.
    core::AsyncLoadOperation _load{*this, "ForceUpdateHandler.LoadAsync", [this] { return LoadAsync(); }};
};

}  // namespace data
