#pragma once

#include "meta/levelsets/ILevelSetsManager.h"

namespace provisional {

// There are only the classic levels so far.
class NoLevelSets final : public levelsets::ILevelSetsManager {
public:
    levelsets::ILevelSet* FindByID(std::string_view) override { return nullptr; }
};

}  // namespace provisional
