#include "services/analytics/attribution/AppsFlyerDeepLinksGenerator.h"

#include <stdexcept>

#include "engine/async/Within.h"
#include "sdk/attribution/AppsFlyer.h"

namespace analytics {

using namespace engine;

namespace {

constexpr double LongestWaitForLink = 15;  // in seconds

}  // namespace

AppsFlyerDeepLinksGenerator::AppsFlyerDeepLinksGenerator(sdk::IAppsFlyer& appsFlyer) : _appsFlyer(appsFlyer) {
    appsFlyer.InviteLinkGenerated.Subscribe(this, &AppsFlyerDeepLinksGenerator::OnInviteLinkGenerated);
    appsFlyer.InviteLinkFailed.Subscribe(this, [this](const std::string&) { OnInviteLinkGenerated(""); });
}

Task<std::string> AppsFlyerDeepLinksGenerator::Generate(Parameters parameters) {
    _answer.TrySet("");
    const Completion<std::string> answer = _answer = {};
    ++_openRequests;
    _appsFlyer.GenerateUserInviteLink(std::move(parameters));
    try {
        co_return co_await answer.Wait({.token = Within(LongestWaitForLink)});
    } catch (const CancelledError&) {
        _openRequests = 0;
        co_return "";
    }
}

// An answer does not say to which request it belongs. They come in order, so only the last one is wanted.
void AppsFlyerDeepLinksGenerator::OnInviteLinkGenerated(const std::string& link) {
    if (_openRequests > 0 && --_openRequests == 0) _answer.TrySet(link);
}

core::IDeepLinksParametersBuilder& AppsFlyerDeepLinksGenerator::Generator::WithTopic(
    const std::string& topic) {
    return WithNamedParameter("deep_link_value", topic);
}

core::IDeepLinksParametersBuilder& AppsFlyerDeepLinksGenerator::Generator::WithParameter(
    const std::string& value) {
    return WithNamedParameter("deep_link_sub" + std::to_string(++_genericParameterIndex), value);
}

core::IDeepLinksParametersBuilder& AppsFlyerDeepLinksGenerator::Generator::WithNamedParameter(
    const std::string& name, const std::string& value) {
    if (_parameters.contains(name))
        throw std::invalid_argument("the link has this parameter already: " + name);
    _parameters.Append(name, value);
    return *this;
}

}  // namespace analytics
