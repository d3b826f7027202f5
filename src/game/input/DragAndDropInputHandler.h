/*
 * Declares the input handler for dragging keys. Enable fetches the board of the level and Disable
 * lets it go; in between, the remembered key and the ghost flag describe the drag under way.
 */
#pragma once

#include "game/input/IInputHandler.h"
#include "game/level/GameServices.h"

namespace engine {
struct Vector2;
}
namespace model {
class LevelCell;
}
namespace ui {
class IThemesManager;
}

namespace game {

class GridsBuilder;
class InputConfig;
class InputPanelView;
class ISelectionService;

// A key that is dragged onto a cell enters its digit there.
class DragAndDropInputHandler final : public IInputHandler, public virtual IGameService {
public:
    DragAndDropInputHandler(ISelectionService& selectionService, const InputConfig& config,
                            InputPanelView& inputPanel, ui::IThemesManager& themesManager)
        : _selectionService(selectionService),
          _config(config),
          _inputPanel(inputPanel),
          _themesManager(themesManager) {}

    void Enable(GameContext& context) override;
    void Disable(GameContext& context) override;

    FocusChange Handle(const InputEvent& event) override;
    // A key that went away under the finger cannot be dropped any more.
    FocusChange Tick() override;
    void OnLostFocus() override;

private:
    void EnableGhost(const InputEvent& event);
    void Move(const InputEvent& event);
    void Drop(const InputEvent& event);
    model::LevelCell* FindCellBelowGhost(GameState& gameState) const;

    ISelectionService& _selectionService;
    const InputConfig& _config;
    InputPanelView& _inputPanel;
    ui::IThemesManager& _themesManager;
    // Null after Disable or when the screen has no board; then no cell is found.
    engine::Ref<GridsBuilder> _gridsBuilder;
    // The key being dragged, null between drags.
    engine::Ref<InputItemView> _selected;
    // Keeps Move from setting up the ghost again on each event.
    bool _ghostEnabled = false;
};

}  // namespace game
