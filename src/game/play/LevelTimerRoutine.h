#pragma once

#include "engine/async/Task.h"
#include "game/level/GameServices.h"
#include "ui/activities/IActivity.h"

namespace ui {
class IDialogsManager;
}

namespace game {

// A dialog under which the level's clock goes on.
class ILevelTimerUpdatePermission : public virtual ui::IActivity {
public:
    virtual bool AllowTimerUpdate() const { return true; }
};

// Counts the seconds that the player plays.
class LevelTimerRoutine final : public ILevelRoutine {
public:
    explicit LevelTimerRoutine(ui::IDialogsManager& dialogsManager) : _dialogsManager(dialogsManager) {}

    void Enable(GameContext& context) override;
    void Disable(GameContext& context) override;

private:
    engine::Task<> Run(GameContext& context);
    bool MayRun() const;

    ui::IDialogsManager& _dialogsManager;
    engine::Owned<engine::Owner> _stay;  // runs the clock while the routine is enabled
};

}  // namespace game
