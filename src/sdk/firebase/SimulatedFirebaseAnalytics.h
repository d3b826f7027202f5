/*
 * Turns each analytics call into a record of the simulation and sends nothing itself.
 */
#pragma once

#include "sdk/firebase/FirebaseAnalytics.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

class SimulatedFirebaseAnalytics final : public IFirebaseAnalytics {
public:
    explicit SimulatedFirebaseAnalytics(Simulation& simulation) : _simulation(simulation) {}

    void LogEvent(std::string_view name, const engine::Json::Object& parameters) override {
        _simulation.Record("firebase.logEvent",
                           engine::Json::Object{{"name", name}, {"parameters", parameters}});
    }
    // Leaves the key "parameters" out, so the record differs from that of a call with an empty
    // object.
    void LogEvent(std::string_view name) override {
        _simulation.Record("firebase.logEvent", engine::Json::Object{{"name", name}});
    }
    void SetUserProperty(std::string_view name, std::string_view value) override {
        _simulation.Record("firebase.setUserProperty",
                           engine::Json::Object{{"name", name}, {"value", value}});
    }

private:
    // Held by reference, so the simulation must outlive this object.
    Simulation& _simulation;
};

}  // namespace sdk
