#pragma once

#include "engine/container/Installer.h"
#include "engine/scene/Component.h"

namespace game {

class AllNotesButton;
class AutoFinishButton;
class EraseButton;
class FastInputToggle;
class GameModesConfig;
class GridsBuilder;
class InputPanelView;
class NoteButton;
class ResourceButton;
class UndoButton;

// Sits on the view of the game screen and fills its scope with what serves every level played there. The
// order of the bindings is the order in which each level calls them.
class GameScreenInstaller final : public engine::Component, public engine::IInstaller {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_gameModesConfig", &GameScreenInstaller::_gameModesConfig);
        f("_gridsBuilder", &GameScreenInstaller::_gridsBuilder);
        f("_inputPanel", &GameScreenInstaller::_inputPanel);
        f("_eraseButton", &GameScreenInstaller::_eraseButton);
        f("_notesButton", &GameScreenInstaller::_notesButton);
        f("_undoButton", &GameScreenInstaller::_undoButton);
        f("_allNotesButton", &GameScreenInstaller::_allNotesButton);
        f("_hintButton", &GameScreenInstaller::_hintButton);
        f("_autoFinishButton", &GameScreenInstaller::_autoFinishButton);
        f("_fastInputToggle", &GameScreenInstaller::_fastInputToggle);
    }

    void InstallBindings(engine::Container& container) override;

private:
    engine::Ref<GameModesConfig> _gameModesConfig;
    engine::Ref<GridsBuilder> _gridsBuilder;
    engine::Ref<InputPanelView> _inputPanel;
    engine::Ref<EraseButton> _eraseButton;
    engine::Ref<NoteButton> _notesButton;
    engine::Ref<UndoButton> _undoButton;
    engine::Ref<AllNotesButton> _allNotesButton;
    engine::Ref<ResourceButton> _hintButton;
    engine::Ref<AutoFinishButton> _autoFinishButton;
    engine::Ref<FastInputToggle> _fastInputToggle;
};

}  // namespace game
