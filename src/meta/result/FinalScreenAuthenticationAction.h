/*
 * Offers the sign-in prompt as one of the actions that FinalScreen tries after the celebration.
 * GetAction only pairs the attempt with its priority; whether the prompt is due is checked when
 * the attempt runs.
 */
#pragma once

#include "meta/result/FinalScreenPriorityAction.h"
#include "social/account/AuthenticationDialogPrompt.h"

namespace result {

// Suggests signing in after a win, when that is due.
class FinalScreenAuthenticationAction final : public FinalScreenPriorityAction {
public:
    static void Fields(auto& f) {
        FinalScreenPriorityAction::Fields(f);
        f.Inject(&FinalScreenAuthenticationAction::_prompt);
    }

    Action GetAction() override {
        return {[this] { return TryShowAuthenticationDialog(); }, PriorityOf("save_progress")};
    }

private:
    bool TryShowAuthenticationDialog() {
        // False lets FinalScreen try the next action, while true ends the round.
        if (!_prompt->ShouldPrompt()) return false;
        _prompt->Prompt();
        return true;
    }

    social::AuthenticationDialogPrompt* _prompt = nullptr;
};

}  // namespace result
