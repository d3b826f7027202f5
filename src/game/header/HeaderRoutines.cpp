/*
 * Connects the level data to the header. Each routine asks the game screen for the part it needs
 * and leaves that part out when it gets null. InitHeaderRoutine writes its values once, while the
 * other two subscribe under their own address in Enable and take that back in Disable.
 */
#include "game/header/HeaderRoutines.h"

#include "game/header/GridHeaderView.h"
#include "game/header/ITimeView.h"
#include "game/header/LivesView.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/level/IGameScreen.h"
#include "game/level/LevelStates.h"
#include "model/LevelLivesComponent.h"
#include "ui/kit/CommonGameConfig.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedLabel.h"

namespace game {

void InitHeaderRoutine::Enable(GameContext& context) {
    const model::LevelInfo& level = context.LevelInfo();
    if (auto* clock = context.GameScreen.GetElement<ITimeView>()) clock->UpdateTimer(level.time);
    if (auto* header = context.GameScreen.GetElement<GridHeaderView>()) {
        header->Difficulty().SetKey(_gameConfig.Settings().at(level.complexityType).KeyBody());
    }
}

void LevelLivesRoutine::Enable(GameContext& context) {
    model::LevelLivesComponent* lives = model::HasLives(context.LevelInfo());
    auto* view = context.GameScreen.GetElement<LivesView>();
    if (!lives || !view) return;
    // The first values appear at once; later changes are animated.
    view->UpdateLives(lives, false);
    // The callback keeps plain pointers to the component and the view, so Disable has to remove it
    // before either is gone.
    lives->Changed.Subscribe(this, [lives, view] { view->UpdateLives(lives, true); });
}

void LevelLivesRoutine::Disable(GameContext& context) {
    if (model::LevelLivesComponent* lives = model::HasLives(context.LevelInfo()))
        lives->Changed.Unsubscribe(this);
}

void LevelPauseRoutine::Enable(GameContext& context) {
    auto* header = context.GameScreen.GetElement<GridHeaderView>();
    if (!header) return;
    // The context is held by reference here and must outlive the subscription.
    header->PauseButton().OnClickEvent.Subscribe(this, [&context] { context.Enter<IPauseLevelState>(); });
}

void LevelPauseRoutine::Disable(GameContext& context) {
    if (auto* header = context.GameScreen.GetElement<GridHeaderView>())
        header->PauseButton().OnClickEvent.Unsubscribe(this);
}

}  // namespace game
