#pragma once

#include "core/lifecycle/AppListeners.h"
#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/base/Owner.h"
#include "features/collections/streaks/IRecoverStreakMessageScheduler.h"

namespace core {
class ITimeProvider;
}
namespace data {
class IDatabase;
}
namespace meta {
class MessagesScheduler;
}
namespace ui {
class IDialogsManager;
}

namespace streaks {

class IStreakService;
class StreaksSettings;
class StreaksStorage;

// Makes the offer on the day after the missed one, before all other messages, until the player has answered.
class RecoverStreakMessageScheduler final : public IRecoverStreakMessageScheduler,
                                            public core::IAppPauseListener,
                                            public engine::Owner {
public:
    RecoverStreakMessageScheduler(ui::IDialogsManager& dialogs, meta::MessagesScheduler& messages,
                                  const core::ITimeProvider& timeProvider, IStreakService& service,
                                  data::IDatabase& database,
                                  data::IConfigProvider<StreaksSettings>& settings);

    void Schedule() override;
    void OnAppPause(bool isPaused) override;

private:
    bool IsDue() const;
    bool ShowOffer();
    void StreakRecoverDialogResultCallback(bool restore);

    ui::IDialogsManager& _dialogs;
    meta::MessagesScheduler& _messages;
    const core::ITimeProvider& _timeProvider;
    IStreakService& _service;
    StreaksStorage& _storage;
    data::IConfigProvider<StreaksSettings>& _settings;
    bool _dialogScheduled = false;
};

}  // namespace streaks
