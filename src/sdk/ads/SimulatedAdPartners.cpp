/*
 * Turns answers of the simulation into the results of the two ad partners. Each request asks a
 * question by name, waits for its answer and maps the error to what the interface promises. Share
 * gives the caller a completion for the task that does this.
 */
#include "sdk/ads/SimulatedAdPartners.h"

#include "engine/async/Combine.h"

namespace sdk {

using namespace engine;

Task<> SimulatedAmazonAds::InitializeAsync(std::string appId) {
    const Answer answer = co_await _simulation.Ask("amazon.initialize", Json::Object{{"appId", appId}});
    // After an error the flag stays false, and the caller is not told otherwise.
    _isInitialized = answer.Error() == 0;
}
void SimulatedAmazonAds::SetMediationNetwork(std::string name) {
    _simulation.Record("amazon.setMediationNetwork", Json::Object{{"name", name}});
}

Completion<AmazonAnswer> SimulatedAmazonAds::RequestVideo(int width, int height, std::string slot) {
    return Share(*this, Bid(width, height, std::move(slot)));
}
Task<AmazonAnswer> SimulatedAmazonAds::Bid(int width, int height, std::string slot) {
    const Answer answer = co_await _simulation.Ask(
        "amazon.requestVideo", Json::Object{{"width", width}, {"height", height}, {"slot", slot}});
    // Being offline is tested after the wait and goes before any prepared error.
    if (_simulation.IsOffline()) co_return AmazonAnswer{.error = "NoNetwork"};
    if (answer.Error() != 0) co_return AmazonAnswer{.error = answer.Get<std::string>("message", "NoFill")};
    co_return AmazonAnswer{.response = "sample bid"};
}

// The app key is not used, so it does not appear in the question.
Completion<std::optional<AdQualityError>> SimulatedAdQuality::Initialize(std::string, std::string userId) {
    return Share(*this, InitializeAsync(std::move(userId)));
}
Task<std::optional<AdQualityError>> SimulatedAdQuality::InitializeAsync(std::string userId) {
    const Answer answer = co_await _simulation.Ask("adQuality.initialize", Json::Object{{"userId", userId}});
    if (answer.Error() == 0) co_return std::nullopt;
    co_return AdQualityError{answer.Get<std::string>("name", "Unknown"), answer.Message()};
}

}  // namespace sdk
