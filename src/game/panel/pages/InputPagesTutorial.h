#pragma once

#include "game/level/GameServices.h"

namespace data {
class GenericStorage;
template <class T>
class IConfigProvider;
class IDatabase;
}  // namespace data
namespace ui {
class DialogsPrioritySettings;
}

namespace game {

class GameScreenDialogsDispatcher;

// Shows a player who meets several pages of keys for the first time how to turn them.
class InputPagesTutorial final : public virtual IGameService {
public:
    InputPagesTutorial(GameScreenDialogsDispatcher& dialogsDispatcher,
                       data::IConfigProvider<ui::DialogsPrioritySettings>& dialogPriorities,
                       data::IDatabase& database);

    void Enable(GameContext& context) override;

private:
    GameScreenDialogsDispatcher& _dialogsDispatcher;
    data::IConfigProvider<ui::DialogsPrioritySettings>& _dialogPriorities;
    data::GenericStorage& _storage;
};

}  // namespace game
