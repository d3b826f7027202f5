#pragma once

#include "engine/async/Task.h"
#include "engine/base/DateTime.h"
#include "engine/base/Geometry.h"
#include "engine/base/Owner.h"
#include "game/level/GameServices.h"

namespace core {
class ITimeProvider;
}

namespace battle {

class BattleHeaderView;

// The clock of a battle. It goes by the wall clock, so nothing stops it.
class BattleTimerRoutine final : public game::ILevelRoutine {
public:
    explicit BattleTimerRoutine(core::ITimeProvider& time) : _time(time) {}

    void Enable(game::GameContext& context) override;
    void Disable(game::GameContext& context) override;

private:
    engine::Task<> Run(game::GameContext& context);
    void Advance(game::GameContext& context);

    core::ITimeProvider& _time;
    double _seconds = 0;
    engine::DateTime _countedUntil;
    engine::Owned<engine::Owner> _stay;
};

// Hides the way to the settings, which would end the battle, and puts the other buttons between the two
// cards.
class BattleNavigationRoutine final : public game::ILevelRoutine {
public:
    void Enable(game::GameContext& context) override;
    void Disable(game::GameContext& context) override;

private:
    engine::Vector2 _backPosition;
    engine::Vector2 _themePosition;
};

// Shows both sides on the cards of the header.
class BattleOpponentsUIService final : public game::IGameService {
public:
    void Enable(game::GameContext& context) override;
    void Disable(game::GameContext& context) override;

    // The cards stand still while this is off, and catch up when it is on again.
    void AllowUpdates(bool allow);

private:
    engine::Ref<BattleHeaderView> _header;
};

}  // namespace battle
