#pragma once

#include "core/lifecycle/AppListeners.h"
#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/base/DateTime.h"
#include "engine/base/Owner.h"
#include "features/collections/streaks/IRecoverStreakMessageScheduler.h"
#include "services/ads/AdWatcher.h"

namespace core {
class ITimeProvider;
}
namespace data {
class IDatabase;
class IInternetManager;
}  // namespace data
namespace ui {
class IDialogsManager;
class MessagesScheduler;
}  // namespace ui

namespace streaks {

class IStreakService;
class StreaksSettings;
class StreaksStorage;
enum class StreakAnswer;

// Makes the offer on the day after the missed one, before all other messages, until the player has answered.
class RecoverStreakMessageScheduler final : public IRecoverStreakMessageScheduler,
                                            public core::IAppPauseListener,
                                            public engine::Owner {
public:
    RecoverStreakMessageScheduler(ui::IDialogsManager& dialogs, ui::MessagesScheduler& messages,
                                  const core::ITimeProvider& timeProvider, IStreakService& service,
                                  data::IDatabase& database, data::IConfigProvider<StreaksSettings>& settings,
                                  ads::AdWatcherFactory& adWatchers, const data::IInternetManager& internet);

    void Schedule() override;
    void OnAppPause(bool isPaused) override;

private:
    bool IsDue() const;
    bool ShowOffer();
    void StreakRecoverDialogResultCallback(StreakAnswer answer);
    void OfferAgainWithVideo();

    ui::IDialogsManager& _dialogs;
    ui::MessagesScheduler& _messages;
    const core::ITimeProvider& _timeProvider;
    IStreakService& _service;
    StreaksStorage& _storage;
    data::IConfigProvider<StreaksSettings>& _settings;
    ads::AdWatcherFactory& _adWatchers;
    const data::IInternetManager& _internet;
    bool _dialogScheduled = false;
    // When the player declined in this run, for good or for want of a video. Progress from the cloud deletes
    // only the stored answer.
    engine::DateTime _declinedDate;
    engine::Owned<ads::AdWatcher> _adWatcher;
};

}  // namespace streaks
