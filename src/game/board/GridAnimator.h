#pragma once

#include <vector>

#include "engine/async/Task.h"
#include "engine/container/Container.h"
#include "game/board/effects/GridAnimation.h"
#include "game/board/effects/GridWaveAnimation.h"
#include "game/board/effects/ItemCheckMark.h"
#include "game/board/effects/ItemOutline.h"
#include "game/level/GameServices.h"

namespace core {
class IAudioManager;
}
namespace model {
class LevelCell;
}
namespace ui {
class IThemesManager;
}

namespace game {

class GridAnimationsConfig;
class GridView;
class GridsBuilder;

// Plays the effects of the board.
class GridAnimator final : public virtual IGameService, public engine::Owner {
public:
    GridAnimator(engine::Container& instantiator, core::IAudioManager& audioManager,
                 ui::IThemesManager& themesManager, const GridAnimationsConfig& config,
                 ItemCheckMark::Factory& checkmarkFactory, ItemOutline::Factory& outlineFactory)
        : _instantiator(instantiator),
          _audioManager(audioManager),
          _themesManager(themesManager),
          _config(config),
          _checkmarkFactory(checkmarkFactory),
          _outlineFactory(outlineFactory) {}

    void Enable(GameContext& gameContext) override;
    // Effects that are playing run to their end, but nobody waits for them any more.
    void Disable(GameContext& gameContext) override;

    engine::Task<> PlayAnimationAsync(GridAnimationPtr animation);
    engine::Task<> WaitForAnimationsCompletion();
    void KillAnimations();

    // Reveals the board.
    engine::Task<> StartAnimation();
    // Plays a wave over all grids, starting from the cell that solved the level.
    engine::Task<> WinAnimation(model::LevelCell& cell);
    // Plays a wave over every row, column, box or pattern that a right digit has completed.
    engine::Task<> SuccessGroupAnimation(model::LevelCell& cell);
    engine::Task<> CollectAnimation(model::LevelCell& cell);
    engine::Task<> WrongAnimation(model::LevelCell& cell);
    engine::Task<> PlayWaveAnimationAsync(GridWave wave);
    // Plays an outline around the cell and around those with the same digit.
    void Outline(model::LevelCell& cell);
    void ShowCells();
    void HideCells();

private:
    engine::Color PlainGround() const;
    std::vector<engine::Color> GetWaveColors(bool isOneColor) const;
    GridAnimationPtr Wave(GridWave wave);
    GridView* GetGrid(const model::LevelCell& cell) const;

    engine::Container& _instantiator;
    core::IAudioManager& _audioManager;
    ui::IThemesManager& _themesManager;
    const GridAnimationsConfig& _config;
    ItemCheckMark::Factory& _checkmarkFactory;
    ItemOutline::Factory& _outlineFactory;
    engine::Ref<GridsBuilder> _gridsBuilder;  // while a level is played
    std::vector<GridAnimationPtr> _animations;
};

}  // namespace game
