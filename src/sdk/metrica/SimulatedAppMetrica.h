/*
 * Declares a metrics client that records its calls in the simulation and holds events back until a
 * session begins.
 */
#pragma once

#include <vector>

#include "engine/async/Task.h"
#include "sdk/metrica/AppMetrica.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

class SimulatedAppMetrica final : public IAppMetrica, public engine::Owner {
public:
    explicit SimulatedAppMetrica(Simulation& simulation) : _simulation(simulation) {}

    void Activate(const AppMetricaConfig& config) override;
    void ResumeSession() override;
    // Leaves _hasSession set, so events reported during a pause are recorded at once, not queued.
    void PauseSession() override { _simulation.Record("appMetrica.pauseSession"); }
    void ReportEvent(std::string_view name) override;
    void ReportEvent(std::string_view name, std::string_view json) override;
    void ReportUserProfile(const AppMetricaProfileUpdate& update) override;
    engine::Completion<AppMetricaStartupParams> RequestStartupParams(
        std::vector<std::string> identifiers) override;

private:
    void Send(std::string call, engine::Json arguments);
    engine::Task<AppMetricaStartupParams> AnswerStartupParams(std::vector<std::string> identifiers);

    Simulation& _simulation;
    // Turns true at the first resume and stays so.
    bool _hasSession = false;
    // Calls made before the first resume, oldest first; nothing is added after it.
    std::vector<ServiceCall> _waiting;
};

}  // namespace sdk
