#pragma once

#include "engine/async/Task.h"
#include "sdk/consent/ConsentInformation.h"
#include "sdk/panels/ServicePanels.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

// The status is "NotRequired" unless "consent.update" is told to answer "Required". Then a form asks the
// player, and what it obtained holds for later runs.
class SimulatedConsent final : public IConsentInformation, public engine::Owner {
public:
    SimulatedConsent(Simulation& simulation, IServicePanels& panels)
        : _simulation(simulation), _panels(panels) {}

    // This is raised with whether the player has consented in the form.
    engine::Event<bool> Chosen;

    engine::Completion<std::optional<FormError>> Update(const ConsentRequestParameters& parameters) override;
    engine::Completion<std::optional<FormError>> LoadAndShowConsentFormIfRequired(
        engine::CancellationToken loading) override;
    engine::Completion<std::optional<FormError>> ShowPrivacyOptionsForm(
        engine::CancellationToken loading) override;
    ConsentStatus GetConsentStatus() const override { return _status; }
    PrivacyOptionsRequirementStatus GetPrivacyOptionsRequirementStatus() const override;
    void Reset() override;

private:
    engine::Task<std::optional<FormError>> UpdateAsync(ConsentRequestParameters parameters);
    engine::Task<std::optional<FormError>> ShowForm(std::string call, bool isNeeded,
                                                    engine::CancellationToken loading);

    Simulation& _simulation;
    IServicePanels& _panels;
    ConsentStatus _status = ConsentStatus::Unknown;
};

}  // namespace sdk
