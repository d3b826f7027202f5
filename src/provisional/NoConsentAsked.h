#pragma once

#include "services/consent/IConsentLoader.h"

namespace provisional {

// Until the player is asked, the start does not wait for an answer.
class NoConsentAsked final : public consent::IConsentLoader {
public:
    engine::Task<core::LoadingResult> Load() override { co_return core::LoadingResult::Succeeded; }
};

}  // namespace provisional
