/*
 * Records metrics calls in the simulation. Events and profile updates go through Send, which holds
 * them in _waiting until the first ResumeSession passes them on in order; activation and session
 * calls are recorded at once. The request for start-up parameters waits for the simulation's
 * answer and yields either an error reason or a lasting device id.
 */
#include "sdk/metrica/SimulatedAppMetrica.h"

#include "engine/async/Combine.h"
#include "engine/base/Crypto.h"

namespace sdk {

using namespace engine;

namespace {

Json ValueOf(const AppMetricaProfileUpdate& update) {
    return std::visit(
        [](const auto& value) -> Json {
            // Only Counter has a member delta. A change by 2 becomes {"delta": 2}, while a number
            // set outright stays a plain 2.
            if constexpr (requires { value.delta; }) {
                return Json::Object{{"delta", value.delta}};
            } else {
                return value;
            }
        },
        update.value);
}

}  // namespace

void SimulatedAppMetrica::Activate(const AppMetricaConfig& config) {
    _simulation.Record("appMetrica.activate", Json::Object{{"sessionTimeout", config.SessionTimeout}});
}

void SimulatedAppMetrica::ResumeSession() {
    _simulation.Record("appMetrica.resumeSession");
    _hasSession = true;
    // The exchange empties the queue before the loop, so a later resume repeats nothing. The held
    // calls come after the record of the resume.
    for (const ServiceCall& call : std::exchange(_waiting, {})) _simulation.Record(call.name, call.arguments);
}

void SimulatedAppMetrica::Send(std::string call, Json arguments) {
    if (_hasSession) {
        _simulation.Record(call, arguments);
    } else {
        _waiting.push_back({std::move(call), std::move(arguments)});
    }
}

void SimulatedAppMetrica::ReportEvent(std::string_view name) {
    Send("appMetrica.reportEvent", Json::Object{{"name", name}});
}
void SimulatedAppMetrica::ReportEvent(std::string_view name, std::string_view json) {
    // Parsed at once, so malformed JSON shows up at this call and not when the queue is passed on.
    Send("appMetrica.reportEvent", Json::Object{{"name", name}, {"parameters", Json::Parse(json)}});
}
void SimulatedAppMetrica::ReportUserProfile(const AppMetricaProfileUpdate& update) {
    Send("appMetrica.reportUserProfile", Json::Object{{"name", update.name}, {"value", ValueOf(update)}});
}

Completion<AppMetricaStartupParams> SimulatedAppMetrica::RequestStartupParams(
    std::vector<std::string> identifiers) {
    return Share(*this, AnswerStartupParams(std::move(identifiers)));
}

Task<AppMetricaStartupParams> SimulatedAppMetrica::AnswerStartupParams(std::vector<std::string> identifiers) {
    const Answer answer = co_await _simulation.Ask(
        "appMetrica.requestStartupParams",
        Json::Object{{"identifiers", Json::Array(identifiers.begin(), identifiers.end())}});
    if (answer.Error() != 0 || _simulation.IsOffline()) {
        // An error in the answer goes before the offline state: "NETWORK" is given only when the
        // answer has none.
        co_return AppMetricaStartupParams{.ErrorReason = answer.Error() != 0 ? answer.Message() : "NETWORK"};
    }
    Json id = _simulation.Recall("appmetrica_id");
    // Made at the first successful request and remembered: 16 random bytes, written as 32 hex
    // digits.
    if (!id.IsText()) _simulation.Remember("appmetrica_id", id = ToHex(SecureBytes(16)));
    co_return AppMetricaStartupParams{.DeviceIdHash = id.As<std::string>()};
}

}  // namespace sdk
