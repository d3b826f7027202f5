/*
 * A click parses the level text, opens the game screen with the result and switches off the
 * gallery that contains this node.
 */
#include "ui/gallery/GalleryLevel.h"

#include "game/screen/GameScreenData.h"
#include "game/screen/GameScreenView.h"
#include "model/LevelFactory.h"
#include "ui/activities/IScreensManager.h"
#include "ui/gallery/Gallery.h"

namespace ui {

void GalleryLevel::OnClick() {
    game::GameScreenData data;
    data.Level = model::LevelFactory::FromJson(_level, 0, model::ComplexityType::Easy);
    _screensManager->Open<game::GameScreenView>(std::move(data));
    // The gallery is found by searching upwards, so this node must lie inside one.
    GetNode().FindUp<Gallery>()->GetNode().SetActive(false);
}

}  // namespace ui
