#pragma once

#include <functional>
#include <vector>

#include "game/level/GameServices.h"
#include "ui/activities/ActivityData.h"
#include "ui/activities/ActivityType.h"

namespace ui {
class IDialogsManager;
}

namespace game {

// Several features may want to explain something when a level starts. Only the most important dialog is
// shown, once; the others have to ask again.
class GameScreenDialogsDispatcher final : public IGameStartedListener {
public:
    explicit GameScreenDialogsDispatcher(ui::IDialogsManager& dialogsManager)
        : _dialogsManager(dialogsManager) {}

    // The largest priority wins, and of equals the last. `dispatched` is called as soon as the dialog opens.
    template <class Dialog>
    void Schedule(int priority, std::shared_ptr<ui::DialogData> settings = {},
                  std::function<void()> dispatched = {}) {
        Schedule({ui::ActivityType::Of<Dialog>(), priority, std::move(settings), std::move(dispatched)});
    }

    void OnGameStarted(GameState& gameState) override;

private:
    struct ScheduledDialog {
        ui::ActivityType DialogType;
        int Priority = 0;
        std::shared_ptr<ui::DialogData> Settings;
        std::function<void()> DispatchCallback;
    };

    void Schedule(ScheduledDialog dialog);

    ui::IDialogsManager& _dialogsManager;
    std::vector<ScheduledDialog> _dialogs;  // by rising priority
};

}  // namespace game
