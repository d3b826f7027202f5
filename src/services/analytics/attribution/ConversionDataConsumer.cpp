/*
 * Saves the media source, campaign and agency that were accepted for this install, and reports the
 * first two as user properties. Apply writes a new value, and for media source and campaign it
 * also schedules a recalculation of the overall source. That recalculation runs a frame later and
 * saves and reports the source if it differs. The Applied getters read the same storage, so they
 * return what Apply last wrote.
 */
#include "services/analytics/attribution/ConversionDataConsumer.h"

#include "core/logging/ILoggerManager.h"
#include "engine/async/Waits.h"
#include "services/analytics/CommonEvents.h"
#include "services/analytics/attribution/ConversionDataStorage.h"

namespace analytics {

using namespace engine;

namespace {

class ConversionDataUserProperty final : public CommonUserProperty {
public:
    using CommonUserProperty::CommonUserProperty;
    void MediaSource(const std::string& value) const { Set("media_source", value); }
    void Campaign(const std::string& value) const { Set("campaign", value); }
    void Source(const std::string& value) const { Set("source", value); }
};

class ConversionDataEvent final : public AnalyticEvent {
public:
    explicit ConversionDataEvent(IAnalyticsManager& analyticsManager) : AnalyticEvent(analyticsManager) {}
    // The given name becomes a parameter inside the "technical" event: a call with
    // "install_referrer_info" sends "technical" with the data nested under
    // "install_referrer_info".
    void Send(const std::string& eventName, const Json::Object& eventData) const {
        Report(EventData("technical", AnalyticsType::AppMetric).Add(eventName, eventData));
    }
};

class ConversionDataSuccessErrorEvent final : public AnalyticEvent {
public:
    explicit ConversionDataSuccessErrorEvent(IAnalyticsManager& analyticsManager)
        : AnalyticEvent(analyticsManager) {}
    void Send(const std::string& conversionData, const std::string& exceptionMessage) const {
        Report(EventData("conversion_data_success_error", AnalyticsType::AppMetric)
                   .Add("conversion_data", conversionData)
                   .Add("exception_message", exceptionMessage));
    }
};

}  // namespace

// The storage is looked up once and kept by reference, so it must outlive this object.
ConversionDataConsumer::ConversionDataConsumer(AnalyticEvents& analytics, data::IDatabase& database,
                                               core::ILoggerManager& logger)
    : _analytics(analytics), _logger(logger), _storage(database.Get<ConversionDataStorage>()) {}

std::string ConversionDataConsumer::AppliedMediaSource() const {
    return _storage.MediaSource;
}

std::string ConversionDataConsumer::AppliedCampaign() const {
    return _storage.Campaign;
}

std::string ConversionDataConsumer::AppliedAgency() const {
    return _storage.Agency;
}

void ConversionDataConsumer::Apply(const conversion::SetParameters& parameters,
                                   const std::string& previousValue) {
    const std::string& value = parameters.PropertyValue;
    // An unchanged value is neither saved nor reported, and it does not mark the media source as
    // changed.
    if (value == previousValue) return;
    switch (parameters.PropertyType) {
        case conversion::Property::MediaSource:
            _analytics.GetEvent<ConversionDataUserProperty>().MediaSource(value);
            _storage.MediaSource.SetValue(value);
            // This is not reset, so once set it lets SendAnalytics through for the rest of this
            // object's life. It is set within Apply, so a report sent right after the change
            // already passes.
            _mediaSourceChanged = true;
            TryUpdateSource();
            break;
        case conversion::Property::Campaign:
            _analytics.GetEvent<ConversionDataUserProperty>().Campaign(value);
            _storage.Campaign.SetValue(value);
            TryUpdateSource();
            break;
        case conversion::Property::Agency:
            // The agency has no part in GetCurrentSource and is not reported, so saving it is
            // enough.
            _storage.Agency.SetValue(value);
            break;
    }
}

void ConversionDataConsumer::SendAnalytics(const std::string& eventName,
                                           const Json::Object& eventData) const {
    if (_mediaSourceChanged) _analytics.GetEvent<ConversionDataEvent>().Send(eventName, eventData);
}

void ConversionDataConsumer::Log(const std::string& message) const {
    if (const auto log = _logger.CreateLog()) log->Append(message).Log();
}

void ConversionDataConsumer::LogException(const std::string& conversionData,
                                          const std::exception& error) const {
    // The error goes out as an analytics event, not as a log line, along with the text that caused
    // it.
    _analytics.GetEvent<ConversionDataSuccessErrorEvent>().Send(conversionData, error.what());
}

// Media source and campaign come one after the other, and the source depends on both.
Task<> ConversionDataConsumer::TryUpdateSourceDelayed() {
    // The first call sets the flag and waits, and further calls in the meantime return here. A
    // media source and a campaign set in the same frame thus lead to one recalculation.
    if (std::exchange(_updatingSource, true)) co_return;
    co_await NextFrame();
    // The flag is cleared before the source is worked out, so that a change from here on can
    // schedule another update.
    _updatingSource = false;
    const std::string source = GetCurrentSource();
    if (source == _storage.Source.Value()) co_return;
    _storage.Source.SetValue(source);
    _analytics.GetEvent<ConversionDataUserProperty>().Source(source);
}

std::string ConversionDataConsumer::GetCurrentSource() const {
    const std::string mediaSource = AppliedMediaSource();
    // "network_a" with campaign "spring" is paid. "network_a" without a campaign counts as
    // organic, and so does "ORGANIC" with a campaign, since letter case is ignored.
    const bool isPaid =
        !mediaSource.empty() && !ConversionData::IsOrganic(mediaSource) && !AppliedCampaign().empty();
    return isPaid ? ConversionData::PaidSource : ConversionData::OrganicSource;
}

}  // namespace analytics
