/*
 * Builds the tutorial reports, all under one key and one group.
 */
#include "game/tutorial/OnboardingTutorialEvent.h"

namespace game {

using analytics::EventData;

namespace {

constexpr const char* Key = "tutorial";
constexpr const char* Group = "onboarding_tutorial";

}  // namespace

void OnboardingTutorialEvent::Send(const char* what) const {
    Report(EventData(Key, analytics::AnalyticsType::AppMetric).Add(Group, what));
}

// Nests the step inside its result: a skipped step 2 gives "onboarding_tutorial", then "skipped",
// then step_number 2 and its step_name.
void OnboardingTutorialEvent::Send(const char* result, int stepNumber, const std::string& stepName) const {
    Report(EventData(Key, analytics::AnalyticsType::AppMetric)
               .StartGroup(Group)
               .StartGroup(result)
               .Add("step_number", stepNumber)
               .Add("step_name", stepName));
}

}  // namespace game
