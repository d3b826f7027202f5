#pragma once

#include "game/play/LevelTimerRoutine.h"
#include "game/screen/GameServices.h"
#include "meta/dialogs/DefeatDialogSettings.h"
#include "meta/dialogs/ILeaveLevelConfirmation.h"
#include "meta/dialogs/PauseDialogData.h"
#include "ui/activities/SelfControlledActivity.h"

namespace data {
class ILevelInfosManager;
}
namespace ui {
class BaseButton;
class IDialogsManager;
}  // namespace ui

// The dialogs of the game screen with their texts and buttons alone, until they are built.
namespace provisional {

class PlainDialog : public ui::SelfControlledDialog {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_buttons", &PlainDialog::_buttons);
        f.Inject(&PlainDialog::Construct);
    }
    void Construct(ui::IDialogsManager& dialogs, data::ILevelInfosManager& levels) {
        Dialogs = &dialogs;
        Levels = &levels;
    }

    void OnNewData(const ui::ActivityDataPtr& data) override { Data = data; }
    void OnWillShow() override;
    void OnWillHide() override;

protected:
    // Counted from above.
    virtual void Choose(int button) = 0;

    ui::ActivityDataPtr Data;
    ui::IDialogsManager* Dialogs = nullptr;
    data::ILevelInfosManager* Levels = nullptr;

private:
    std::vector<engine::Ref<ui::BaseButton>> _buttons;
};

// Asks in any case.
class LeaveConfirmation final : public meta::ILeaveLevelConfirmation,
                                public virtual game::IGameService,
                                public engine::Owner {
public:
    explicit LeaveConfirmation(ui::IDialogsManager& dialogs) : _dialogs(dialogs) {}

    void Enable(game::GameContext& context) override { _context = &context; }
    void Disable(game::GameContext&) override { _context = nullptr; }
    void Confirm(std::function<void()> exit, meta::ProgressState state) override;

private:
    engine::Task<> HideBoard();

    ui::IDialogsManager& _dialogs;
    game::GameContext* _context = nullptr;
};

void EnterPlainDialogs();

}  // namespace provisional

namespace meta {

class PauseDialog final : public provisional::PlainDialog {
public:
    bool Back() override { return true; }

private:
    void Choose(int) override { std::static_pointer_cast<PauseDialogData>(Data)->closeClicked(); }
};

class DefeatDialog final : public provisional::PlainDialog {
public:
    bool Back() override { return true; }
    void OnWillHide() override;

private:
    void Choose(int button) override;
};

// Nothing is at stake yet, so it never opens.
class DefeatFomoDialog final : public provisional::PlainDialog {
    void Choose(int) override {}
};

class LeaveLevelConfirmationDialog final : public provisional::PlainDialog {
public:
    struct Settings final : ui::DialogData {
        std::function<void()> Exit;
    };

private:
    void Choose(int button) override;
};

}  // namespace meta

namespace game {

class HowToPlaySudokuDialog final : public provisional::PlainDialog {
    void Choose(int) override;
};
class HowToPlayDailyDialog final : public provisional::PlainDialog {
    void Choose(int) override;
};

}  // namespace game
