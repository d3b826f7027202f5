#pragma once

#include "game/tutorial/ITutorialAnalytics.h"
#include "game/tutorial/ITutorialService.h"

namespace provisional {

// New players find their way alone, until there are lessons.
class NoTutorial final : public game::ITutorialService, public game::ITutorialAnalytics {
public:
    bool CanSkip() const override { return false; }
    void MarkTutorialSkipped() override {}
    std::shared_ptr<model::LevelInfo> GetLevel(int) override { return nullptr; }
    void SkipState(int, const std::string&) override {}
};

}  // namespace provisional
