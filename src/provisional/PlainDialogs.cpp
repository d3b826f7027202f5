#include "provisional/PlainDialogs.h"

#include "data/levels/ILevelInfosManager.h"
#include "game/board/IGridController.h"
#include "game/screen/GameContext.h"
#include "model/LevelInfo.h"
#include "ui/activities/EnterActivity.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/buttons/BaseButton.h"

using namespace engine;

namespace provisional {

void PlainDialog::OnWillShow() {
    for (int i = 0; i < std::ssize(_buttons); ++i) {
        _buttons[static_cast<std::size_t>(i)]->OnClickEvent.Subscribe(this, [this, i] { Choose(i); });
    }
}

void PlainDialog::OnWillHide() {
    for (const Ref<ui::BaseButton>& button : _buttons) button->OnClickEvent.Unsubscribe(this);
}

void LeaveConfirmation::Confirm(std::function<void()> exit, meta::ProgressState) {
    auto settings = std::make_shared<meta::LeaveLevelConfirmationDialog::Settings>();
    settings->Exit = std::move(exit);
    _dialogs.Open<meta::LeaveLevelConfirmationDialog>(settings);
    Start(HideBoard());
}

Task<> LeaveConfirmation::HideBoard() {
    auto* board = _context ? _context->GetService<game::IGridController>() : nullptr;
    if (!board) co_return;
    board->HideCells();
    co_await _dialogs.WaitUntilClosed<meta::LeaveLevelConfirmationDialog>();
    if (_context) board->ShowCells();
}

void EnterPlainDialogs() {
    ui::EnterActivity<meta::PauseDialog>();
    ui::EnterActivity<meta::DefeatDialog>();
    ui::EnterActivity<meta::DefeatFomoDialog>();
    ui::EnterActivity<meta::LeaveLevelConfirmationDialog>();
    ui::EnterActivity<game::HowToPlaySudokuDialog>();
    ui::EnterActivity<game::HowToPlayDailyDialog>();
}

}  // namespace provisional

namespace meta {

void DefeatDialog::OnWillHide() {
    PlainDialog::OnWillHide();
    std::static_pointer_cast<DefeatDialogSettings>(Data)->CloseCallback();
}

void DefeatDialog::Choose(int button) {
    const auto settings = std::static_pointer_cast<DefeatDialogSettings>(Data);
    if (button == 0) {
        settings->CancelCallback();
    } else if (button == 1) {
        settings->ResetOrNewGameCallback(nullptr);
    } else {
        // Another one of the same difficulty.
        Levels->GenerateNewLevelInfoWithSave(settings->LevelInfo->complexityType);
        if (const auto level = Levels->CurrentLevelInfo()) settings->ResetOrNewGameCallback(level);
    }
}

void LeaveLevelConfirmationDialog::Choose(int button) {
    if (button == 1) std::static_pointer_cast<Settings>(Data)->Exit();
    Dialogs->Close<LeaveLevelConfirmationDialog>();
}

}  // namespace meta

namespace game {

void HowToPlaySudokuDialog::Choose(int) {
    Dialogs->Close<HowToPlaySudokuDialog>();
}
void HowToPlayDailyDialog::Choose(int) {
    Dialogs->Close<HowToPlayDailyDialog>();
}

}  // namespace game
