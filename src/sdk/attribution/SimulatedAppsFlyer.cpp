/*
 * Answers attribution calls out of a simulation: calls are recorded with it, and where a result is
 * due, it is asked for the answer. StartSDK settles the install's id and starts the task that
 * reports conversion data. Links come in through OpenLink and wait in a queue until
 * SubscribeForDeepLink; from then on Resolve turns them into events. Invite links and Resolve both
 * depend on the list of domains, so SetOneLinkCustomDomains has to come before either can succeed.
 */
#include "sdk/attribution/SimulatedAppsFlyer.h"

#include <algorithm>
#include <fmt/format.h>

#include "engine/async/Combine.h"
#include "engine/base/Clock.h"
#include "engine/base/Crypto.h"
#include "engine/base/DateTime.h"
#include "engine/data/http/Address.h"
#include "sdk/simulation/ServiceError.h"

namespace sdk {

using namespace engine;

namespace {

using Texts = OrderedMap<std::string, std::string>;

Json JsonOf(const Texts& texts) {
    Json json = Json::Object();
    for (const auto& [name, value] : texts) json[name] = value;
    return json;
}

}  // namespace

void SimulatedAppsFlyer::InitSDK(std::string, std::string appId) {
    _simulation.Record("appsFlyer.init", Json::Object{{"appId", appId}});
}
void SimulatedAppsFlyer::SetIsDebug(bool isDebug) {
    _simulation.Record("appsFlyer.setIsDebug", Json::Object{{"isDebug", isDebug}});
}
void SimulatedAppsFlyer::SetHost(std::string prefix, std::string name) {
    _simulation.Record("appsFlyer.setHost", Json::Object{{"prefix", prefix}, {"name", name}});
}
void SimulatedAppsFlyer::EnableTCFDataCollection(bool isEnabled) {
    _simulation.Record("appsFlyer.enableTCFDataCollection", Json::Object{{"isEnabled", isEnabled}});
}

void SimulatedAppsFlyer::StartSDK() {
    _simulation.Record("appsFlyer.start");
    const Json known = _simulation.Recall("appsflyer_id");
    // Anything but a non-empty text counts as no id, and a new one is made and remembered in its
    // place.
    if (known.IsText() && !known.As<std::string>().empty()) {
        _id = known.As<std::string>();
    } else {
        // The random bytes keep apart two installs that start within the same millisecond.
        _id = fmt::format("{}-{}", DateTime::UtcNow().ToUnixMilliseconds(), ToHex(SecureBytes(8)));
        _simulation.Remember("appsflyer_id", _id);
    }
    // The delay is not waited for here but turned into a point in time. With a delay of 3 at clock
    // 100, GetAppsFlyerId returns an empty text until the clock reaches 103.
    _idTime = RealTime() + _simulation.TakeAnswer("appsFlyer.getId").Delay(0);
    Start(SendConversionData());
}

std::string SimulatedAppsFlyer::GetAppsFlyerId() const {
    return RealTime() >= _idTime ? _id : "";
}

Task<> SimulatedAppsFlyer::SendConversionData() {
    const Answer answer = co_await _simulation.Ask("appsFlyer.conversion");
    // Being offline outweighs the answer: even one without an error is then reported as a failure.
    const bool isOffline = _simulation.IsOffline();
    Simulation::CallBack(answer, Simulation::Thread::Worker, [&] {
        if (isOffline || answer.Error() != 0) {
            ConversionDataFailed.RaiseAll(isOffline ? "no connection" : answer.Message());
        } else {
            const Json* data = answer.Find("data");
            ConversionDataSucceeded.RaiseAll(data ? data->ToText() : R"({"af_status":"Organic"})");
        }
    });
}

void SimulatedAppsFlyer::SendEvent(std::string name, Texts values) {
    _simulation.Record("appsFlyer.sendEvent", Json::Object{{"name", name}, {"values", JsonOf(values)}});
}

void SimulatedAppsFlyer::LogAdRevenue(const AdRevenue& revenue) {
    _simulation.Record("appsFlyer.logAdRevenue",
                       Json::Object{{"monetizationNetwork", revenue.monetizationNetwork},
                                    {"mediationNetwork", revenue.mediationNetwork},
                                    {"currency", revenue.currency},
                                    {"revenue", revenue.revenue},
                                    {"parameters", JsonOf(revenue.parameters)}});
}

void SimulatedAppsFlyer::Log(std::string tag, std::string text) {
    _simulation.Record("appsFlyer.log", Json::Object{{"tag", tag}, {"text", text}});
}

void SimulatedAppsFlyer::SetOneLinkCustomDomains(std::vector<std::string> domains) {
    _domains = std::move(domains);
    // The parameter has been moved from by now, so the record must read the member.
    _simulation.Record("appsFlyer.setOneLinkCustomDomains",
                       Json::Object{{"domains", Json::Array(_domains.begin(), _domains.end())}});
}
void SimulatedAppsFlyer::SetAppInviteOneLinkId(std::string id) {
    _inviteId = std::move(id);
    _simulation.Record("appsFlyer.setAppInviteOneLinkId", Json::Object{{"id", _inviteId}});
}

Completion<std::string> SimulatedAppsFlyer::GenerateUserInviteLink(Texts parameters) {
    return Share(*this, AnswerInviteLink(std::move(parameters)));
}

// The parameters are taken by value because they are needed again after the wait, when a caller's
// own map may be gone.
Task<std::string> SimulatedAppsFlyer::AnswerInviteLink(Texts parameters) {
    const Answer answer = co_await _simulation.Ask("appsFlyer.generateInviteLink", JsonOf(parameters));
    // Without a domain there is nothing to build a link on, and `_domains[0]` below relies on this
    // check.
    if (answer.Error() != 0 || _simulation.IsOffline() || _domains.empty()) {
        throw ServiceError(answer.Error(), answer.Message());
    }
    std::string link = fmt::format("https://{}/{}", _domains[0], _inviteId);
    // The first parameter is joined with '?' and later ones with '&', as in "?a=1&b=2". Without
    // parameters the link ends after the invite id.
    char separator = '?';
    for (const auto& [name, value] : parameters) {
        link += fmt::format("{}{}={}", std::exchange(separator, '&'), UrlEncode(name), UrlEncode(value));
    }
    co_return link;
}

void SimulatedAppsFlyer::SubscribeForDeepLink() {
    _simulation.Record("appsFlyer.subscribeForDeepLink");
    _isSubscribed = true;
    // The flag is already set and the queue is emptied before the first link is resolved. So a
    // link opened meanwhile goes straight to Resolve, and a second subscription does not resolve
    // the old ones again.
    for (std::string& address : std::exchange(_unresolved, {})) Start(Resolve(std::move(address)));
}

void SimulatedAppsFlyer::OpenLink(std::string address) {
    if (_isSubscribed) {
        Start(Resolve(std::move(address)));
    } else {
        // The domain is not checked until Resolve runs, so domains set between the opening and the
        // subscription still count.
        _unresolved.push_back(std::move(address));
    }
}

Task<> SimulatedAppsFlyer::Resolve(std::string text) {
    const auto address = Address::Parse(text);
    // An address that cannot be parsed or has a foreign host ends here without an event, and the
    // simulation is not asked.
    if (!address || std::ranges::find(_domains, address->host) == _domains.end()) co_return;
    const Answer answer = co_await _simulation.Ask("appsFlyer.resolveLink", Json::Object{{"link", text}});
    DeepLinkResult result;
    if (_simulation.IsOffline() || answer.Error() != 0) {
        result.status = DeepLinkStatus::Error;
    } else if (address->query.empty()) {
        // One of our links without a query carries nothing to act on. With "?deep_link_value=shop"
        // the status stays at its default, Found.
        result.status = DeepLinkStatus::NotFound;
    } else {
        for (const auto& [name, value] : address->query) result.deepLink[name] = value;
        // Set last, so that a query parameter that is itself named "link" cannot replace the full
        // address.
        result.deepLink["link"] = text;
    }
    DeepLinkReceived.RaiseAll(result);
}

}  // namespace sdk
