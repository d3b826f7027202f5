#pragma once

#include "engine/async/Task.h"
#include "engine/container/Installer.h"
#include "engine/scene/Component.h"
#include "game/screen/GameServices.h"
#include "game/screen/IGameScreen.h"

namespace game {
class GridsBuilder;
class IGridController;
}  // namespace game
namespace model {
class LevelCell;
}

namespace ui {

// Plays a level without its screen, to look at the board and its effects. The page says what its buttons do
// by their names.
class GalleryBoard final : public engine::Component,
                           public engine::IInstaller,
                           public game::IGameScreen,
                           public game::IGameScreenBuilder,
                           public game::IGameSaver {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_level", &GalleryBoard::_level);
        f("_board", &GalleryBoard::_board);
        f("_actions", &GalleryBoard::_actions);
    }

    void InstallBindings(engine::Container& container) override;

    bool IsVisible() const override { return true; }
    void StartLevel(std::shared_ptr<model::LevelInfo>) override {}
    engine::Node& HeaderParent() override { return GetNode(); }
    engine::Node& GameNavigationParent() override { return GetNode(); }
    game::ElementsContainer& Elements() override { return _elements; }
    void Build(game::GameContext&) override {}
    void Clear(game::GameContext&) override {}
    void Save(const std::shared_ptr<model::LevelInfo>&) override {}
    void Clear(const std::shared_ptr<model::LevelInfo>&) override {}

private:
    void WhenStarted() override;
    void WhenDestroyed() override;
    engine::Task<> Play();
    void Do(const std::string& action);
    // The selected cell, or the first one that is open.
    model::LevelCell& ChosenCell() const;
    void Enter(int mask);
    void WriteNotes();
    void SolveAllBut(const model::LevelCell& cell, bool isOnlyItsDigit);

    std::string _level;  // as the level files have it
    engine::Ref<game::GridsBuilder> _board;
    engine::Ref<engine::Node> _actions;

    game::ElementsContainer _elements;
    game::GameContext* _context = nullptr;
    game::IGridController* _controller = nullptr;
};

}  // namespace ui
