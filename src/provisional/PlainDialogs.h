#pragma once

#include <vector>

#include "ui/activities/SelfControlledActivity.h"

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
    void Construct(ui::IDialogsManager& dialogs) { Dialogs = &dialogs; }

    void OnWillShow() override;
    void OnWillHide() override;

protected:
    // Counted from above.
    virtual void Choose(int button) = 0;

    ui::IDialogsManager* Dialogs = nullptr;

private:
    std::vector<engine::Ref<ui::BaseButton>> _buttons;
};

void EnterPlainDialogs();

}  // namespace provisional

namespace game {

class HowToPlaySudokuDialog final : public provisional::PlainDialog {
    void Choose(int) override;
};
class HowToPlayDailyDialog final : public provisional::PlainDialog {
    void Choose(int) override;
};

}  // namespace game
