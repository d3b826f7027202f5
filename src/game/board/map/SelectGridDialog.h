#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "engine/scene/Template.h"
#include "game/play/LevelTimerRoutine.h"
#include "ui/activities/WithData.h"
#include "ui/kit/base/SubstituteGroup.h"

namespace game {

class GridSelectionView;
class GridView;

struct SelectGridDialogSettings final : ui::DialogData {
    SelectGridDialogSettings(std::vector<GridView*> grids, engine::Node& container,
                             std::function<void(GridView&)> clicked)
        : Grids(std::move(grids)), GridsContainer(&container), Clicked(std::move(clicked)) {}

    std::vector<GridView*> Grids;
    engine::Ref<engine::Node> GridsContainer;
    std::function<void(GridView&)> Clicked;  // has to close the dialog
};

// Asks in which grid of a level the player goes on. The grids of the board themselves are lifted above the
// dim background, and each gets its number.
class SelectGridDialog final : public ui::DialogWith<SelectGridDialogSettings>,
                               public ILevelTimerUpdatePermission {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("parent", &SelectGridDialog::_parent);
        f("message", &SelectGridDialog::_message);
        f("selectionView", &SelectGridDialog::_selectionView);
        f.Inject(&SelectGridDialog::_instantiator);
    }

    void OnData() override;
    void OnWillShow() override;
    void OnHidden() override;
    // The back key does nothing: the player has to choose a grid.
    bool Back() override { return true; }

private:
    void AddViews();
    void PositionMessage();
    engine::Task<> LiftGrids();
    void WhenResized() override;
    engine::Task<> PlaceAgain();
    void Clear();

    engine::Ref<engine::Node> _parent;
    engine::Ref<engine::Node> _message;
    engine::TemplateOf<GridSelectionView> _selectionView;
    engine::Container* _instantiator = nullptr;

    std::optional<ui::SubstituteGroup> _substituteGroup;
    std::vector<GridSelectionView*> _selectionViews;
    bool _followsResize = false;  // the grids are lifted
};

}  // namespace game
