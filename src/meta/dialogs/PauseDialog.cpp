/*
 * Fills the views from the level of the running game and leads both buttons to one callback in the
 * dialog's data.
 */
#include "meta/dialogs/PauseDialog.h"

#include "game/level/GameState.h"
#include "meta/dialogs/LevelDataView.h"
#include "ui/kit/buttons/BaseButton.h"

namespace meta {

void PauseDialog::OnData() {
    for (const auto& view : _views) view->UpdateView(Data().gameState.LevelInfo());
}

void PauseDialog::OnWillShow() {
    _closeButton->OnClickEvent.Subscribe(Showing(), [this] { OnCloseClicked(); });
    _continueButton->OnClickEvent.Subscribe(Showing(), [this] { OnCloseClicked(); });
}

void PauseDialog::OnCloseClicked() {
    // The callback may be empty, and calling an empty std::function throws.
    if (Data().closeClicked) Data().closeClicked();
}

}  // namespace meta
