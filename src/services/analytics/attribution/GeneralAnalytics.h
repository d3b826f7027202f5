/*
 * Declares a listener that sends installation facts when loading ends and then keeps watching the
 * first session's date. The object must therefore stay alive after loading.
 */
#pragma once

#include "core/lifecycle/AppListeners.h"
#include "data/storage/ValueContainers.h"
#include "engine/base/DateTime.h"

namespace data {
class BuildInfoService;
class IDatabase;
}  // namespace data
namespace sdk {
struct DeviceFacts;
}

namespace analytics {

class AnalyticEvents;

// Reports when the game was installed, and from which store.
class GeneralAnalytics final : public core::IAppLoadedListener, public engine::Owner {
public:
    GeneralAnalytics(AnalyticEvents& analytics, data::IDatabase& database,
                     const data::BuildInfoService& buildInfo, const sdk::DeviceFacts& device);

    void OnAppLoaded() override;

private:
    void UpdateInstallDate() const;

    AnalyticEvents& _analytics;
    // This stands for the install date. It is not const, unlike the other data sources here, and
    // OnAppLoaded subscribes to its changes.
    data::IValueContainer<engine::DateTime>& _firstSession;
    const data::BuildInfoService& _buildInfo;
    const sdk::DeviceFacts& _device;
};

}  // namespace analytics
