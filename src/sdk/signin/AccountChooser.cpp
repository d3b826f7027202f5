/*
 * Turns a prepared answer into an account or an exception, and asks the player through a panel
 * only if the answer names no account.
 */
#include "sdk/signin/AccountChooser.h"

#include "engine/async/Cancellation.h"
#include "engine/base/Clock.h"
#include "sdk/simulation/ServiceError.h"

namespace sdk {

using namespace engine;

namespace {

int CountOfAccounts() {
    return static_cast<int>(Accounts().size());
}

std::vector<std::string> Buttons() {
    std::vector<std::string> buttons;
    for (const Account& account : Accounts()) buttons.push_back(account.DisplayName());
    buttons.insert(buttons.end(), {"Cancel", "Fail"});
    return buttons;
}

}  // namespace

Task<Account> ChooseAccount(Simulation& simulation, IServicePanels& panels, std::string call,
                            std::string title) {
    const Answer answer = co_await simulation.Ask(std::move(call));
    // Comes before the answer's own error and account, so being offline beats both.
    if (simulation.IsOffline()) throw ServiceError(14, "Unavailable");
    ServiceError::ThrowIf(answer);
    if (answer.Is("cancelled")) throw CancelledError();
    // With three accounts, "account": 1 becomes 0, the first; 4 becomes 3, the same as the Cancel
    // button; and a missing one becomes -1, which opens the panel.
    int choice = answer.Get("account", 0) - 1;
    if (choice < 0) {
        const PlayerAway choosing;
        choice = co_await panels.Choose(std::move(title), Buttons()).Wait();
    }
    if (choice == CountOfAccounts()) throw CancelledError();
    if (choice > CountOfAccounts()) throw ServiceError(8, "The sign-in failed");
    co_return Accounts()[choice];
}

}  // namespace sdk
