#pragma once

#include "game/screen/GameServices.h"

namespace data {
class GenericStorage;
class IDatabase;
template <class T>
class IConfigProvider;
}  // namespace data
namespace meta {
class DialogsPrioritySettings;
}

namespace game {

class GameScreenDialogsDispatcher;

// Shows a player who meets several pages of keys for the first time how to turn them.
class InputPagesTutorial final : public virtual IGameService {
public:
    InputPagesTutorial(GameScreenDialogsDispatcher& dialogsDispatcher,
                       data::IConfigProvider<meta::DialogsPrioritySettings>& dialogPriorities,
                       data::IDatabase& database);

    void Enable(GameContext& context) override;

private:
    GameScreenDialogsDispatcher& _dialogsDispatcher;
    data::IConfigProvider<meta::DialogsPrioritySettings>& _dialogPriorities;
    data::GenericStorage& _storage;
};

}  // namespace game
