/*
 * Gathers link parameters in a builder and asks AppsFlyer for an invite link with them. The
 * builder's Build passes its parameters to Generate, which waits for the answer for a limited time
 * and turns a service error or a cancelled wait into an empty text.
 */
#include "services/analytics/attribution/AppsFlyerDeepLinksGenerator.h"

#include <stdexcept>

#include "engine/async/Within.h"
#include "sdk/attribution/AppsFlyer.h"
#include "sdk/simulation/ServiceError.h"

namespace analytics {

using namespace engine;

namespace {

constexpr double LongestWaitForLink = 15;  // in seconds

}  // namespace

Task<std::string> AppsFlyerDeepLinksGenerator::Generate(Parameters parameters) {
    // If request 2 starts while request 1 waits, the counter is 2 when the first answer comes; 1
    // does not match, so that link is dropped.
    const int request = ++_latestRequest;
    const Completion<std::string> answer = _appsFlyer.GenerateUserInviteLink(std::move(parameters));
    try {
        const std::string link = co_await answer.Wait({.token = Within(LongestWaitForLink)});
        co_return request == _latestRequest ? link : "";
    } catch (const sdk::ServiceError&) {
        co_return "";
    } catch (const CancelledError&) {
        co_return "";
    }
}

core::IDeepLinksParametersBuilder& AppsFlyerDeepLinksGenerator::Generator::WithTopic(
    const std::string& topic) {
    return WithNamedParameter("deep_link_value", topic);
}

core::IDeepLinksParametersBuilder& AppsFlyerDeepLinksGenerator::Generator::WithParameter(
    const std::string& value) {
    // The number rises before use, so unnamed values become "deep_link_sub1", "deep_link_sub2" and
    // so on in the order of the calls.
    return WithNamedParameter("deep_link_sub" + std::to_string(++_genericParameterIndex), value);
}

core::IDeepLinksParametersBuilder& AppsFlyerDeepLinksGenerator::Generator::WithNamedParameter(
    const std::string& name, const std::string& value) {
    // Covers the topic and the numbered names too: a second WithTopic on the same builder throws.
    if (_parameters.contains(name))
        throw std::invalid_argument("the link has this parameter already: " + name);
    _parameters.Append(name, value);
    return *this;
}

}  // namespace analytics
