/*
 * Builds a level from the text in its field, opens the game screen with it, and then hides the
 * gallery, which it finds by searching upwards.
 */
#include "tools/gallery/GalleryLevel.h"

#include "game/screen/GameScreenData.h"
#include "game/screen/GameScreenView.h"
#include "model/LevelFactory.h"
#include "tools/gallery/Gallery.h"
#include "ui/activities/IScreensManager.h"

namespace ui {

void GalleryLevel::OnClick() {
    game::GameScreenData data;
    data.Level = model::LevelFactory::FromJson(_level, 0, model::ComplexityType::Easy);
    _screensManager->Open<game::GameScreenView>(std::move(data));
    GetNode().FindUp<Gallery>()->GetNode().SetActive(false);
}

}  // namespace ui
