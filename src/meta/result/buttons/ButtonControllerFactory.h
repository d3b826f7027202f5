#pragma once

#include <memory>

#include "ui/activities/ActivityData.h"
#include "ui/activities/ActivityType.h"

namespace battle {
class BattleStorage;
}
namespace core {
class IReadOnlyEventsContainer;
}
namespace daily {
class DailyStorage;
}
namespace data {
class IDatabase;
}
namespace engine {
class Container;
}
namespace events {
class EventsStorage;
}
namespace game {
class ButtonController;
class FinalScreenData;
}  // namespace game

namespace result {

// Chooses where the player goes from a result.
class ButtonControllerFactory final {
public:
    ButtonControllerFactory(engine::Container& container, core::IReadOnlyEventsContainer& eventMachine,
                            data::IDatabase& database);

    // Returns null if the screen's normal buttons will do.
    std::shared_ptr<game::ButtonController> GetButtonController(const game::FinalScreenData& data) const;
    std::shared_ptr<game::ButtonController> CreateContinueButton(ui::ActivityType screen,
                                                                 std::shared_ptr<ui::ScreenData> data) const;

private:
    // Returns true if something new waits for the player on the main screen.
    bool ReturnToMainScreen() const;

    engine::Container& _container;
    core::IReadOnlyEventsContainer& _eventMachine;
    daily::DailyStorage& _daily;
    battle::BattleStorage& _battle;
    events::EventsStorage& _events;
};

}  // namespace result
