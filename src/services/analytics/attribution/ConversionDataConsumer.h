#pragma once

#include "engine/async/Task.h"
#include "services/analytics/conversion/IConversionDataProvider.h"

namespace core {
class ILoggerManager;
}
namespace data {
class IDatabase;
}

namespace analytics {

class AnalyticEvents;
class ConversionDataStorage;

// The names for the source of an install.
namespace ConversionData {
inline constexpr const char* OrganicSource = "Organic";
inline constexpr const char* PaidSource = "paid";
inline constexpr const char* Undefined = "Undefined";
using conversion::IsOrganic;
inline bool IsValid(std::string_view data) {
    return !data.empty() && data != Undefined;
}
}  // namespace ConversionData

// Keeps and reports what was found out about the origin of this install, and tells from it whether the
// install was paid for.
class ConversionDataConsumer final : public conversion::IConversionDataInfoStorageProvider,
                                     public engine::Owner {
public:
    ConversionDataConsumer(AnalyticEvents& analytics, data::IDatabase& database,
                           core::ILoggerManager& logger);

    std::string AppliedMediaSource() const override;
    std::string AppliedCampaign() const override;
    std::string AppliedAgency() const override;

    void Apply(const conversion::SetParameters& parameters, const std::string& previousValue);
    // Technical events are of interest only in a run in which the media source has changed.
    void SendAnalytics(const std::string& eventName, const engine::Json::Object& eventData) const;
    void Log(const std::string& message) const;
    void LogException(const std::string& conversionData, const std::exception& error) const;

    void TryUpdateSource() { Start(TryUpdateSourceDelayed()); }

private:
    engine::Task<> TryUpdateSourceDelayed();
    std::string GetCurrentSource() const;

    AnalyticEvents& _analytics;
    core::ILoggerManager& _logger;
    ConversionDataStorage& _storage;
    bool _updatingSource = false;
    bool _mediaSourceChanged = false;
};

}  // namespace analytics
