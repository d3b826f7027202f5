/*
 * Declares the controller behind IAccountDeletion. Only DeleteAccount can be called from outside;
 * the private methods follow it in the order of their declaration, from the player's answer
 * through the coroutine to its preconditions. The services are held by reference and must outlive
 * the controller.
 */
#pragma once

#include "engine/container/Container.h"
#include "social/account/deletion/IAccountDeletion.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class IAccountDeletionListener;
}
namespace data {
class IInternetManager;
}
namespace engine {
class Application;
}
namespace ui {
class IDialogsManager;
class IInputBlock;
class IToastsManager;
}  // namespace ui

namespace social {

class IAuthenticationManager;

// Asks the player, runs the steps of the deletion one after the other, and ends the game.
class AccountDeletionController final : public engine::Owner, public IAccountDeletion {
public:
    AccountDeletionController(const IAuthenticationManager& authentication,
                              ui::IDialogsManager& dialogsManager, ui::IToastsManager& toastsManager,
                              const data::IInternetManager& internetManager,
                              const engine::All<IAccountDeletionStep>& steps,
                              const engine::All<core::IAccountDeletionListener>& listeners,
                              analytics::AnalyticEvents& analytics, ui::IInputBlock& inputBlock,
                              engine::Application& application);

    void DeleteAccount() override;

private:
    void AccountDeletionConfirmed(bool isConfirmed);
    // Runs from the player's yes to the last dialog, or stops early if MeetPreconditions gives
    // false.
    engine::Task<> PerformAccountDeletion();
    // Gives false instead of throwing when a step fails with a std::exception, which it logs.
    engine::Task<bool> MeetPreconditions();
    // Takes a pointer to the listener method, so the notices of start and end share one loop.
    void Tell(void (core::IAccountDeletionListener::*notice)());

    const IAuthenticationManager& _authentication;
    ui::IDialogsManager& _dialogsManager;
    ui::IToastsManager& _toastsManager;
    const data::IInternetManager& _internetManager;
    // Sorted by Order once, in the constructor; both phases walk through it and rely on that.
    std::vector<IAccountDeletionStep*> _steps;
    std::vector<core::IAccountDeletionListener*> _listeners;
    analytics::AnalyticEvents& _analytics;
    ui::IInputBlock& _inputBlock;
    engine::Application& _application;
};

}  // namespace social
