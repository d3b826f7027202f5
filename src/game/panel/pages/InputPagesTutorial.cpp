/*
 * Schedules the page-turning tutorial when a game service is enabled, unless storage says it was
 * shown or the panel has fewer than two pages. The dispatcher receives the priority, the dialog's
 * data and a callback that records the showing.
 */
#include "game/panel/pages/InputPagesTutorial.h"

#include "data/settings/BaseDataRemoteConfig.h"
#include "data/storage/GenericStorage.h"
#include "game/level/GameContext.h"
#include "game/level/GameScreenDialogsDispatcher.h"
#include "game/panel/InputPanelView.h"
#include "game/panel/pages/InputPagesTutorialDialog.h"
#include "ui/messages/DialogsPrioritySettings.h"

namespace game {

InputPagesTutorial::InputPagesTutorial(GameScreenDialogsDispatcher& dialogsDispatcher,
                                       data::IConfigProvider<ui::DialogsPrioritySettings>& dialogPriorities,
                                       data::IDatabase& database)
    : _dialogsDispatcher(dialogsDispatcher),
      _dialogPriorities(dialogPriorities),
      _storage(database.Get<data::GenericStorage>()) {}

void InputPagesTutorial::Enable(GameContext& context) {
    if (_storage.InputPagesTutorialShown) return;
    auto* inputPanel = context.GameScreen.GetElement<InputPanelView>();
    if (!inputPanel || inputPanel->PagesCount() < 2) return;
    // Scheduling alone does not mark the tutorial as shown; only the callback does. It captures
    // the stored flag by reference and not this service, so the storage has to outlive it.
    _dialogsDispatcher.Schedule<InputPagesTutorialDialog>(
        _dialogPriorities.Get().GetPriority("game_screen", "16x16_scroll"),
        std::make_shared<InputPagesTutorialDialog::Settings>(*inputPanel),
        [&shown = _storage.InputPagesTutorialShown] { shown.SetValue(true); });
}

}  // namespace game
