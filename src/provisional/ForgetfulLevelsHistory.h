#pragma once

#include "data/levels/ILevelsHistoryService.h"

namespace provisional {

// Until there is a history, levels that were left are gone.
class ForgetfulLevelsHistory final : public data::ILevelsHistoryService {
public:
    void AddLevelToHistory(const model::LevelInfo&) override {}
    void RemoveLevelFromHistory(const model::LevelInfo&) override {}
    void CompleteHistoryLevel(const model::LevelInfo&) override {}
};

}  // namespace provisional
