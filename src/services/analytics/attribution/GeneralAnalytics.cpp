/*
 * Reports facts about the installation as user properties once the game has loaded. The installing
 * package and its validity are sent from OnAppLoaded alone. The install date is taken from the
 * first session and is sent again whenever that value changes.
 */
#include "services/analytics/attribution/GeneralAnalytics.h"

#include "data/device/BuildInfoService.h"
#include "data/statistics/StatisticsStorage.h"
#include "engine/base/Format.h"
#include "sdk/device/DeviceFacts.h"
#include "services/analytics/CommonEvents.h"

namespace analytics {

using namespace engine;

namespace {

class InstallDateUserProperty final : public CommonUserProperty {
public:
    using CommonUserProperty::CommonUserProperty;
    void Send(DateTime date, const std::string& localeTag) const {
        // The date is sent as text formatted for the locale tag, so the same day can read
        // differently from one device to another.
        Set("install_date", ShortDateText(date, localeTag));
    }
};

class InstallPackageNameUserProperty final : public CommonUserProperty {
public:
    using CommonUserProperty::CommonUserProperty;
    void Send(const std::string& installPackage) const { Set("install_package_name", installPackage); }
};

class ValidInstallUserProperty final : public CommonUserProperty {
public:
    using CommonUserProperty::CommonUserProperty;
    void Send(bool isValidInstall) const { Set("valid_install", isValidInstall); }
};

}  // namespace

// The first session's container belongs to StatisticsStorage and is kept by reference, so that
// storage must outlive this object.
GeneralAnalytics::GeneralAnalytics(AnalyticEvents& analytics, data::IDatabase& database,
                                   const data::BuildInfoService& buildInfo, const sdk::DeviceFacts& device)
    : _analytics(analytics),
      _firstSession(database.Get<statistics::StatisticsStorage>().FirstSession),
      _buildInfo(buildInfo),
      _device(device) {}

void GeneralAnalytics::OnAppLoaded() {
    // The current date is sent here because the subscription below covers just the changes that
    // follow.
    UpdateInstallDate();
    _analytics.GetEvent<InstallPackageNameUserProperty>().Send(_buildInfo.GetInstallingPackageName());
    _analytics.GetEvent<ValidInstallUserProperty>().Send(_buildInfo.IsValidInstallPackageName());
    // A save from the cloud may bring an earlier date.
    _firstSession.Changed.Subscribe(this, [this](DateTime, DateTime) { UpdateInstallDate(); });
}

void GeneralAnalytics::UpdateInstallDate() const {
    // The value is read afresh from the container, so the first report and the later ones take the
    // same path.
    _analytics.GetEvent<InstallDateUserProperty>().Send(_firstSession.Value(), _device.localeTag);
}

}  // namespace analytics
