/*
 * Keeps texts in three layers: defaults, fetched and active. A fetch copies the settings into
 * _fetched, and an activation copies that to _active and into the simulation's memory. GetValue
 * looks in _active first, then in the defaults, so a fetched text stays invisible until
 * activation.
 */
#include "sdk/firebase/SimulatedRemoteConfig.h"

#include "engine/async/Combine.h"

namespace sdk {

using namespace engine;

namespace {

constexpr const char* ActiveValues = "remote_config";

Json TextsOf(const Json& settings) {
    Json texts = Json::Object();
    for (const auto& [key, value] : settings.Members()) {
        // Everything ends up as text, which GetValue relies on: the number 5 becomes "5", while a
        // text is taken without its quotes.
        texts[key] = value.IsText() ? value.As<std::string>() : value.ToText();
    }
    return texts;
}

}  // namespace

SimulatedRemoteConfig::SimulatedRemoteConfig(Simulation& simulation)
    : _simulation(simulation), _active(simulation.Recall(ActiveValues)) {
    if (!_active.IsObject()) _active = Json::Object();
    // Starting out equal, the two make an activation without a fetch return false.
    _fetched = _active;
}

Completion<> SimulatedRemoteConfig::SetDefaultsAsync(std::map<std::string, std::string> defaults) {
    return Share(*this, SetDefaults(std::move(defaults)));
}
Completion<> SimulatedRemoteConfig::FetchAsync(double cacheExpirationSeconds) {
    return Share(*this, Fetch(cacheExpirationSeconds));
}
Completion<bool> SimulatedRemoteConfig::ActivateAsync() {
    return Share(*this, Activate());
}

Task<> SimulatedRemoteConfig::SetDefaults(std::map<std::string, std::string> defaults) {
    co_await _simulation.Ask("remoteConfig.setDefaults", Json::Object{{"count", defaults.size()}});
    _defaults = std::move(defaults);
}

Task<> SimulatedRemoteConfig::Fetch(double cacheExpirationSeconds) {
    _status = LastFetchStatus::Pending;
    const Answer answer = co_await _simulation.Ask("remoteConfig.fetch",
                                                   Json::Object{{"cacheExpiration", cacheExpirationSeconds}});
    if (_simulation.IsOffline() || answer.Error() != 0) {
        // Fails without an exception and leaves _fetched as it was, so callers must look at the
        // status.
        _status = LastFetchStatus::Failure;
        co_return;
    }
    // Replaces the whole set: a key gone from the settings falls back to its default after the
    // next activation.
    _fetched = TextsOf(_simulation.Settings("remote"));
    _status = LastFetchStatus::Success;
}

Task<bool> SimulatedRemoteConfig::Activate() {
    co_await _simulation.Ask("remoteConfig.activate");
    if (_fetched == _active) co_return false;
    _active = _fetched;
    _simulation.Remember(ActiveValues, _active);
    co_return true;
}

std::string SimulatedRemoteConfig::GetValue(std::string_view key) const {
    if (const Json* text = _active.Find(key)) return text->As<std::string>();
    const auto found = _defaults.find(std::string(key));
    return found == _defaults.end() ? "" : found->second;
}

}  // namespace sdk
