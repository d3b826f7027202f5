/*
 * Declares the bubble dialog and its data, a cell and the view of that cell.
 */
#pragma once

#include "ui/activities/WithData.h"
#include "ui/kit/bubbles/Bubble.h"

namespace model {
class LevelCell;
}

namespace game {

class CellView;

class FastInputErrorDialogSettings final : public ui::DialogData {
public:
    FastInputErrorDialogSettings(const model::LevelCell& target, const CellView& targetView);

    // Held by reference, so the cell must outlive these settings.
    const model::LevelCell& Target;
    // May be empty, in which case OnData shows no bubble.
    engine::Ref<const CellView> TargetView;
};

// Says beside a cell that its wrong digit does not count.
class FastInputErrorDialog final : public ui::DialogWith<FastInputErrorDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_bubble", &FastInputErrorDialog::_bubble);
    }

    void OnData() override;

private:
    engine::Ref<ui::Bubble> _bubble;
};

}  // namespace game
