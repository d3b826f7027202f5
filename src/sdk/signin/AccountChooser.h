#pragma once

#include <string>

#include "engine/async/Task.h"
#include "sdk/panels/ServicePanels.h"
#include "sdk/signin/Accounts.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

// Lets the player, or the answer prepared for this call, choose who signs in: {"account": 1}, "cancelled" or
// an error. Throws `CancelledError` or `ServiceError` if no account is chosen.
//
// As on a phone, the time of the choice does not count as time in front of the game. But the game neither
// pauses nor loses the focus: a login that is under way at a return to the game gets cancelled.
engine::Task<Account> ChooseAccount(Simulation& simulation, IServicePanels& panels, std::string call,
                                    std::string title);

}  // namespace sdk
