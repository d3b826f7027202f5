/*
 * Supplies the "country" entry of a document and asks a web service for the code in the
 * background. Building a document never waits for the answer: it takes the stored code and, if
 * needed, starts a request whose result serves later documents. One flag keeps a second request
 * from starting while the first is running.
 */
#include "services/analytics/pipeline/document/CountryCodeProperty.h"

#include "engine/data/http/HttpClient.h"
#include "sdk/device/Device.h"
#include "services/analytics/pipeline/IInternalLogger.h"
#include "services/analytics/pipeline/settings/BiConfig.h"
#include "services/analytics/pipeline/store/IDataContainer.h"

namespace bi {

using namespace engine;

CountryCodeProperty::CountryCodeProperty(const Surroundings& around)
    : BaseProperty("country"), _around(around) {
    TryUpdateValue();
}

Json CountryCodeProperty::Value() {
    TryUpdateValue();
    // Reads the stored code, not _currentCountry, so the code of an earlier run serves until a new
    // one arrives.
    return _around.data.GetString(BiSavedKeys::CountryCode, Unknown);
}

void CountryCodeProperty::TryUpdateValue() {
    if (_currentCountry == Unknown && !_isAsking) _around.owner.Start(Request());
}

Task<> CountryCodeProperty::Request() {
    _isAsking = true;
    try {
        _currentCountry = co_await GetUserLocation();
    } catch (const std::exception& error) {
        // Being offline is an expected failure and is not logged. The code stays "Unknown", so the
        // next document tries again.
        if (_around.device.IsNetworkReachable()) {
            _around.logger.Log(LogTag::System, "Location request was error");
            _around.logger.LogException(error);
        }
    }
    _isAsking = false;
    // An empty or unknown answer must not overwrite a code that was stored before.
    if (IsCodeKnown()) _around.data.SetString(BiSavedKeys::CountryCode, _currentCountry);
}

Task<std::string> CountryCodeProperty::GetUserLocation() const {
    const HttpResponse response = co_await _around.http.Send(
        {.address = _around.config.LocationRequestUrl, .timeout = _around.config.LocationRequestTimeout});
    const Json locationInfo = Json::Parse(response.body);
    const Json* country = locationInfo.Find("country");
    co_return country && !country->IsNull() ? country->As<std::string>() : Unknown;
}

}  // namespace bi
