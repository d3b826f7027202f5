#pragma once

#include "engine/async/Task.h"
#include "sdk/panels/ServicePanels.h"
#include "sdk/simulation/Simulation.h"
#include "sdk/store/InAppReview.h"

namespace sdk {

// "review.request" and "review.launch" may be told to answer with the name of an error.
class SimulatedInAppReview final : public IInAppReview, public engine::Owner {
public:
    SimulatedInAppReview(Simulation& simulation, IServicePanels& panels)
        : _simulation(simulation), _panels(panels) {}
    engine::Completion<ReviewFlow> RequestReviewFlow() override;
    engine::Completion<ReviewErrorCode> LaunchReviewFlow(std::string info) override;

private:
    engine::Task<ReviewFlow> Request();
    engine::Task<ReviewErrorCode> Launch();

    Simulation& _simulation;
    IServicePanels& _panels;
};

}  // namespace sdk
