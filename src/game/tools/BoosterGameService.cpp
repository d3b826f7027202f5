#include "game/tools/BoosterGameService.h"

#include "game/screen/GameContext.h"
#include "game/screen/IGameScreen.h"
#include "meta/booster/BoosterAppbarButton.h"
#include "meta/booster/IBoosterController.h"

namespace game {

void BoosterGameService::Enable(GameContext& context) {
    auto* indicator = context.GameScreen.GetElement<meta::BoosterAppbarButton>();
    if (indicator) indicator->SetBooster(_boosterController.Booster().get());
}

}  // namespace game
