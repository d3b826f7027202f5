/*
 * Opens the trophies screen at a panel chosen by the template argument, so each instance is a
 * plain step on the game.
 */
#pragma once

#include <string>

#include "app/Game.h"
#include "features/collections/trophies/TrophiesScreenView.h"
#include "ui/activities/IScreensManager.h"

namespace trophies {

template <TrophiesPanelType Panel>
void OpenPanel(app::Game& game) {
    TrophiesScreenData data;
    data.Panel = Panel;
    game.Services().Resolve<ui::IScreensManager>().Open<TrophiesScreenView>(data);
}

}  // namespace trophies
