#pragma once

#include <optional>

#include "game/tutorial/ITutorialAnalytics.h"

namespace analytics {
class AnalyticEvents;
}
namespace data {
class IDatabase;
}

namespace game {

class TutorialStorage;

// Also stores the current step, so that a step cut short by quitting the game is reported at the next start.
class TutorialAnalytics final : public ITutorialAnalytics {
public:
    static constexpr const char* BITutorialKey = "onboarding_tutorial";

    TutorialAnalytics(analytics::AnalyticEvents& events, data::IDatabase& database);

    using ITutorialAnalytics::CompleteStep;
    void StartTutorial() override;
    void SetStep(int number, const std::string& name) override;
    void CompleteStep() override;
    void SkipCurrentState() override;
    void CompleteTutorial() override;

private:
    struct Step {
        int number;
        std::string name;
    };
    void EndStep(const char* result, const char* action);

    analytics::AnalyticEvents& _events;
    TutorialStorage& _storage;
    std::optional<Step> _step;
};

}  // namespace game
