/*
 * Hooks up the buttons in OnCreated and fits the screen to the current level in OnWillShow. Both
 * ways into a game end by opening GameScreenView, but a new game first generates a level.
 */
#include "provisional/MainScreenView.h"

#include "core/time/TimeText.h"
#include "data/levels/ILevelInfosManager.h"
#include "engine/scene/Node.h"
#include "engine/ui/Label.h"
#include "model/LevelInfo.h"
#include "ui/activities/IScreensManager.h"

namespace game {
class GameScreenView;
}

namespace meta {

void MainScreenView::OnCreated() {
    _continueButton->OnClickEvent.Subscribe(this, [this] { _screensManager->Open<game::GameScreenView>(); });
    for (const auto& [difficulty, button] : _newGameButtons) {
        // The difficulty is captured by value, so each handler keeps its own after the loop ends.
        button->OnClickEvent.Subscribe(this, [this, difficulty] {
            _levelInfosManager->GenerateNewLevelInfoWithSave(difficulty);
            _screensManager->Open<game::GameScreenView>();
        });
    }
}

void MainScreenView::OnWillShow() {
    const auto level = _levelInfosManager->CurrentLevelInfo();
    // Without a current level the button is hidden and the text stays untouched.
    _continueButton->GetNode().SetActive(level != nullptr);
    if (level) _bottomText->SetText(core::GetTime(level->time, false, true));
}

}  // namespace meta
