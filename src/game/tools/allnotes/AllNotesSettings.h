#pragma once

#include <set>

#include "data/settings/BaseDataRemoteConfig.h"
#include "model/ComplexityType.h"

namespace game {

class AllNotesSettings final : public data::BaseDataRemoteConfig {
public:
    // Throws if the text names an unknown difficulty.
    void Parse(std::string_view json) override;

    bool Enabled = false;
    bool IsTutorialNeeded = false;
    std::set<model::ComplexityType> DisabledDifficulties;
};

}  // namespace game
