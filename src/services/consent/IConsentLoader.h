#pragma once

#include "core/loading/Loadable.h"

namespace consent {

// Asks the player for consent at the start. Whatever tracks or advertises waits for it:
//
//     if (co_await _consentLoader.Load() != core::LoadingResult::Succeeded) co_return;
//
// Any other result means that the player was not asked to the end, which is no consent: such a service then
// stays quiet until the next start.
class IConsentLoader : public core::IAsyncLoadable {};

}  // namespace consent
