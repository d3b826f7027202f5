#include "meta/dialogs/PauseDialog.h"

#include "game/play/GameState.h"
#include "meta/dialogs/LevelDataView.h"
#include "ui/kit/buttons/BaseButton.h"

namespace meta {

void PauseDialog::OnNewData(const ui::ActivityDataPtr& data) {
    auto newData = std::dynamic_pointer_cast<PauseDialogData>(data);
    if (!newData) return;
    _data = std::move(newData);
    for (const auto& view : _views) view->UpdateView(_data->gameState.LevelInfo());
}

void PauseDialog::OnWillShow() {
    _closeButton->OnClickEvent.Subscribe(this, &PauseDialog::OnCloseClicked);
    _continueButton->OnClickEvent.Subscribe(this, &PauseDialog::OnCloseClicked);
}

void PauseDialog::OnWillHide() {
    _closeButton->OnClickEvent.Unsubscribe(this);
    _continueButton->OnClickEvent.Unsubscribe(this);
}

void PauseDialog::OnCloseClicked() {
    if (_data && _data->closeClicked) _data->closeClicked();
}

}  // namespace meta
