/*
 * Shows a level through a list of views and hands clicks on its two buttons to the callback in its
 * data.
 */
#pragma once

#include "game/play/PauseDialogData.h"
#include "ui/activities/WithData.h"

namespace ui {
class BaseButton;
}

namespace meta {

class LevelDataView;

class PauseDialog final : public ui::DialogWith<game::PauseDialogData> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("views", &PauseDialog::_views);
        f("closeButton", &PauseDialog::_closeButton);
        f("continueButton", &PauseDialog::_continueButton);
    }

    void OnData() override;
    void OnWillShow() override;
    // Answers true without calling closeClicked, so Back alone doesn't run the callback.
    bool Back() override { return true; }

private:
    void OnCloseClicked();

    std::vector<engine::Ref<LevelDataView>> _views;
    engine::Ref<ui::BaseButton> _closeButton;
    engine::Ref<ui::BaseButton> _continueButton;
};

}  // namespace meta
