#pragma once

#include "engine/async/Task.h"
#include "features/collections/achievements/CountingAchievementHandler.h"

namespace data {
class IDatabase;
}
namespace game {
class BoosterStorage;
}
namespace ui {
class IScreensManager;
}

namespace achievements {

// This achievement counted the boosters that the player started. Now that the booster never ends, it is given
// to everybody on the first screen.
class BoosterAchievementHandler final : public CountingAchievementHandler {
public:
    BoosterAchievementHandler(data::IDatabase& database, const ui::IScreensManager& screensManager,
                              const core::ITimeProvider& timeProvider);

private:
    void Prepare() override;
    std::int64_t Count() const override;
    void Listen(engine::Owner* listener) override { listener->Start(CompleteOnFirstScreen()); }
    engine::Task<> CompleteOnFirstScreen();

    game::BoosterStorage& _storage;
    const ui::IScreensManager& _screensManager;
    const core::ITimeProvider& _timeProvider;
};

}  // namespace achievements
