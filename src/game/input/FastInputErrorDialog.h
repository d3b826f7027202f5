#pragma once

#include "ui/activities/SelfControlledActivity.h"
#include "ui/kit/bubbles/Bubble.h"

namespace model {
class LevelCell;
}

namespace game {

class CellView;

// Says beside a cell that its wrong digit does not count.
class FastInputErrorDialog final : public ui::SelfControlledDialog {
public:
    class Settings final : public ui::DialogData {
    public:
        Settings(const model::LevelCell& target, const CellView& targetView);

        const model::LevelCell& Target;
        engine::Ref<const CellView> TargetView;
    };

    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_bubble", &FastInputErrorDialog::_bubble);
    }

    void OnNewData(const ui::ActivityDataPtr& data) override;

private:
    engine::Ref<ui::Bubble> _bubble;
};

}  // namespace game
