/*
 * Reports the tutorial and its steps through two events, and keeps the running step both in memory
 * and in storage. SetStep opens a step, and completing or skipping it goes through EndStep, which
 * reports it and removes the stored copy.
 */
#include "game/tutorial/TutorialAnalytics.h"

#include <utility>

#include "game/tutorial/OnboardingTutorialEvent.h"
#include "game/tutorial/TutorialStorage.h"
#include "services/analytics/TutorialEvent.h"

namespace game {

using analytics::TutorialEvent;

TutorialAnalytics::TutorialAnalytics(analytics::AnalyticEvents& events, data::IDatabase& database)
    : _events(events), _storage(database.Get<TutorialStorage>()) {}

void TutorialAnalytics::StartTutorial() {
    _events.GetEvent<OnboardingTutorialEvent>().Send("start");
    _events.GetEvent<TutorialEvent>().Send("start", BITutorialKey, BITutorialKey);
}

// A step still running is replaced without a report, so it has to be ended first if it should
// count.
void TutorialAnalytics::SetStep(int number, const std::string& name) {
    _storage.CurrentStepName.SetValue(name);
    _storage.CurrentStepNumber.SetValue(number);
    _step = Step{number, name};
}

void TutorialAnalytics::CompleteStep() {
    EndStep("step_completed", "complete");
}
void TutorialAnalytics::SkipCurrentState() {
    EndStep("skipped", "skip");
}

void TutorialAnalytics::EndStep(const char* result, const char* action) {
    if (!_step) return;
    // Takes the step and empties _step in one go, so a second call reports nothing.
    const Step step = *std::exchange(_step, std::nullopt);
    _events.GetEvent<OnboardingTutorialEvent>().Send(result, step.number, step.name);
    _events.GetEvent<TutorialEvent>().Send(action, BITutorialKey, step.name);
    _storage.CurrentStepName.DeleteValue();
    _storage.CurrentStepNumber.DeleteValue();
}

void TutorialAnalytics::CompleteTutorial() {
    _events.GetEvent<OnboardingTutorialEvent>().Send("finished");
    _events.GetEvent<TutorialEvent>().Send("complete", BITutorialKey, BITutorialKey);
}

}  // namespace game
