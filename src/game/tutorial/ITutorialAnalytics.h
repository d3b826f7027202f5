#pragma once

#include <string>

namespace game {

// Reports how a new player gets through the tutorial, step by step.
class ITutorialAnalytics {
public:
    virtual ~ITutorialAnalytics() = default;
    virtual void StartTutorial() = 0;
    // Begins a step, of which nothing is reported yet.
    virtual void SetStep(int number, const std::string& name) = 0;
    void CompleteStep(int number, const std::string& name) {
        SetStep(number, name);
        CompleteStep();
    }
    // Both end the current step, if there is one.
    virtual void CompleteStep() = 0;
    void SkipState(int number, const std::string& name) {
        SetStep(number, name);
        SkipCurrentState();
    }
    virtual void SkipCurrentState() = 0;
    virtual void CompleteTutorial() = 0;
};

}  // namespace game
