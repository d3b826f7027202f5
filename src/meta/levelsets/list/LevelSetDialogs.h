#pragma once

#include "ui/activities/WithData.h"

namespace engine {
class Container;
}

namespace levelsets {

class ILevelSet;
class LevelSetCompletedDialogAnalytics;
class LevelSetsConfig;

struct LevelSetCompletedDialogSettings final : ui::DialogData {
    explicit LevelSetCompletedDialogSettings(const ILevelSet& set) : LevelSet(set) {}
    const ILevelSet& LevelSet;
};

// Congratulates the player on the last level of a set, with the set's card. Only its button closes it.
class LevelSetCompletedDialog final : public ui::DialogWith<LevelSetCompletedDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_analytics", &LevelSetCompletedDialog::_analytics);
        f("_widgetParent", &LevelSetCompletedDialog::_widgetParent);
        f.Inject(&LevelSetCompletedDialog::_container, &LevelSetCompletedDialog::_config);
    }

    void OnWillShow() override;
    bool Back() override { return true; }

private:
    void OnData() override;

    engine::Ref<LevelSetCompletedDialogAnalytics> _analytics;
    engine::Ref<engine::Node> _widgetParent;
    engine::Container* _container = nullptr;
    const LevelSetsConfig* _config = nullptr;
};

// Explains the sets; all that it says is in its view.
class LevelSetsTutorialDialog final : public ui::SelfControlledDialog {};

}  // namespace levelsets
