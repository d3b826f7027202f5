#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "game/play/ICasualtiesController.h"
#include "ui/activities/ActivityData.h"

namespace meta {
class DefeatDialog;
class DefeatFomoDialog;  // names what the player would lose by giving up
}  // namespace meta
namespace model {
class LevelInfo;
}

namespace game {

// What a player can do when no life is left.
class DefeatDialogSettings final : public ui::DialogData {
public:
    std::shared_ptr<model::LevelInfo> LevelInfo;
    std::vector<Casualty> PossibleCasualties;

    std::function<void()> CancelCallback;  // go on; the life is paid for
    std::function<void()> CloseCallback;   // the dialog was closed
    // Restarts the level or, if a level is passed, plays that one instead.
    std::function<void(std::shared_ptr<model::LevelInfo>)> ResetOrNewGameCallback;
};

}  // namespace game
