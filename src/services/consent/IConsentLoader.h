#pragma once

#include "core/loading/Loadable.h"

namespace consent {

// Asks the player for consent at the start. Whatever tracks or advertises awaits its `Load` before it begins,
// and begins whatever the result.
class IConsentLoader : public core::IAsyncLoadable {};

}  // namespace consent
