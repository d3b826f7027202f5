#include "sdk/ads/SimulatedAdPartners.h"

#include "engine/async/Combine.h"

namespace sdk {

using namespace engine;

void SimulatedAmazonAds::Initialize(std::string appId) {
    _simulation.Record("amazon.initialize", Json::Object{{"appId", appId}});
}
void SimulatedAmazonAds::SetMediationNetwork(std::string name) {
    _simulation.Record("amazon.setMediationNetwork", Json::Object{{"name", name}});
}

Completion<AmazonAnswer> SimulatedAmazonAds::RequestVideo(int, int, std::string slot) {
    return Share(*this, Refuse(std::move(slot)));
}
Task<AmazonAnswer> SimulatedAmazonAds::Refuse(std::string slot) {
    co_await _simulation.Ask("amazon.requestVideo", Json::Object{{"slot", slot}});
    co_return AmazonAnswer{.error = "Unavailable"};
}

Completion<std::optional<AdQualityError>> SimulatedAdQuality::Initialize(std::string, std::string userId) {
    return Share(*this, InitializeAsync(std::move(userId)));
}
Task<std::optional<AdQualityError>> SimulatedAdQuality::InitializeAsync(std::string userId) {
    const Answer answer = co_await _simulation.Ask("adQuality.initialize", Json::Object{{"userId", userId}});
    if (answer.Error() == 0) co_return std::nullopt;
    co_return AdQualityError{answer.Get<std::string>("name", "Unknown"), answer.Message()};
}

}  // namespace sdk
