/*
 * Fills the game screen for a level and empties it again. The public Build finds the configuration
 * by the level's mode name and passes it to the protected overload, where a mode adds its
 * elements; Clear undoes this.
 */
#include "game/modes/GameScreenBuilder.h"

#include "game/board/GridsBuilder.h"
#include "game/header/IGameHeader.h"
#include "game/level/GameContext.h"
#include "game/level/GameModeLevelComponent.h"
#include "game/modes/GameModesConfig.h"
#include "game/panel/InputPanelView.h"

namespace game {

void GameScreenBuilderBase::Build(GameContext& context) {
    Build(context, _gameModesConfig.Get(GetGameModeName(context.LevelInfo())), context.GameScreen);
}

void GameScreenBuilderBase::Clear(GameContext& context) {
    context.GameScreen.Elements().Reset();
}

// The grids and the input panel are already on the screen and only get their content. The header
// alone is created, and a mode without a header template goes without one.
void GameScreenBuilderBase::BuildDefaultElements(GameContext& context, const GameModeConfig& config,
                                                 IGameScreen& screen) {
    screen.GetElement<GridsBuilder>()->Build(context);
    screen.GetElement<InputPanelView>()->Build(context);
    if (config.header) AddElement<IGameHeader>(screen, config.header, screen.HeaderParent());
}

void GameScreenBuilderBase::ClearDefaultElements(IGameScreen& screen) {
    screen.GetElement<GridsBuilder>()->Clear();
    screen.GetElement<InputPanelView>()->Clear();
    // This does nothing when no header was built.
    DestroyElement<IGameHeader>(screen);
}

// The base call must come last: it resets the screen's elements, among which the default ones are
// looked up first.
void DefaultGameScreenBuilder::Clear(GameContext& context) {
    ClearDefaultElements(context.GameScreen);
    GameScreenBuilderBase::Clear(context);
}

}  // namespace game
