#pragma once

#include <functional>
#include <optional>

#include "engine/async/Completion.h"
#include "ui/activities/WithData.h"

namespace ui {
class BaseButton;
class IDialogsManager;
}  // namespace ui

namespace consent {

struct PreAttDialogSettings final : ui::DialogData {
    static constexpr bool IsOptional = true;

    std::function<void()> ContinueClicked;
};

// Explains the system's question that comes next. Only its button leads on.
class PreAttDialog final : public ui::DialogWith<PreAttDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_continue", &PreAttDialog::_continue);
        f.Inject(&PreAttDialog::_dialogs);
    }

    void OnWillShow() override;
    bool Back() override { return true; }

private:
    void CloseDialog();

    engine::Ref<ui::BaseButton> _continue;
    ui::IDialogsManager* _dialogs = nullptr;
};

class PreAttDialogProvider final {
public:
    explicit PreAttDialogProvider(ui::IDialogsManager& dialogs) : _dialogs(dialogs) {}

    // The task ends when the player has read the explanation.
    engine::Task<> Show();

private:
    ui::IDialogsManager& _dialogs;
};

}  // namespace consent
