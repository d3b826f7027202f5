#pragma once

#include "game/modes/GameScreenBuilder.h"

namespace game {

class TutorialGameScreenViewConfig;

// In the first lesson there is nothing but the board, the keys, and what explains them.
class Tutorial4X4GameScreenBuilder final : public GameScreenBuilderBase {
public:
    Tutorial4X4GameScreenBuilder(engine::Container& instantiator, const GameModesConfig& gameModesConfig,
                                 const TutorialGameScreenViewConfig& viewConfig)
        : GameScreenBuilderBase(instantiator, gameModesConfig), _viewConfig(viewConfig) {}

    void Clear(GameContext& context) override;

protected:
    void Build(GameContext& context, const GameModeConfig& config, IGameScreen& screen) override;

private:
    static void ShowOwnElements(IGameScreen& screen, bool isShown);

    const TutorialGameScreenViewConfig& _viewConfig;
};

}  // namespace game
