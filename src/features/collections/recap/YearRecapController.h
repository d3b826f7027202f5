#pragma once

#include "core/lifecycle/AppListeners.h"
#include "data/settings/DataShellRemoteConfig.h"
#include "engine/base/DateTime.h"
#include "engine/base/Owner.h"
#include "features/collections/recap/IYearRecapController.h"
#include "features/collections/recap/YearRecapSettings.h"

namespace core {
class ISessionInfo;
class ITimeProvider;
}  // namespace core
namespace data {
class IDatabase;
}
namespace ui {
class IScreensManager;
}

namespace recap {

class YearRecapDataProvider;
class YearRecapStorage;

// Follows the calendar: it has a year's snapshot stored when that year is over, and knows which year is
// looked back on.
class YearRecapController final : public engine::Owner,
                                  public IYearRecapController,
                                  public core::IAppLoadedListener,
                                  public IYearRecapSyncListener {
public:
    YearRecapController(ui::IScreensManager& screens, core::ITimeProvider& time, YearRecapDataProvider& years,
                        core::ISessionInfo& session, data::IConfigProvider<YearRecapSettings>& settings,
                        data::IDatabase& database);

    bool IsShown() const override;
    bool IsAvailable() const override;
    void Show() override;
    std::shared_ptr<const YearRecapDataCalculator> GetCalculator() override;

    void OnAppLoaded() override;
    void OnRemoteStorageSynced() override { UpdateData(); }
    void UpdateData();

private:
    void UpdateRecapYear();
    void TrySaveSnapshot();

    ui::IScreensManager& _screens;
    core::ITimeProvider& _time;
    YearRecapDataProvider& _years;
    core::ISessionInfo& _session;
    data::IConfigProvider<YearRecapSettings>& _settings;
    YearRecapStorage& _storage;
    // This date lies in year 1 until the game has loaded, so a check before that counts as a new year.
    engine::DateTime _lastCheck;
};

}  // namespace recap
