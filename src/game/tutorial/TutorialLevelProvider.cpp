/*
 * Builds a fresh lesson from the JSON text stored under its index, then marks it, sets its version
 * and makes it free.
 */
#include "game/tutorial/TutorialLevelProvider.h"

#include <algorithm>

#include "engine/data/Resources.h"
#include "game/tutorial/TutorialLevelComponents.h"
#include "model/LevelDefinition.h"
#include "model/LevelFactory.h"

namespace game {

std::shared_ptr<model::LevelInfo> TutorialLevelProvider::Get(int index) {
    index = std::clamp(index, 0, _levelsCount);
    const auto text = _resources.Text(_levelsResourcesPath + "/" + std::to_string(index));
    // Missing or empty text gives null, which callers must handle.
    if (!text || text->empty()) return nullptr;
    auto level = model::LevelFactory::FromJson(*text, index, model::ComplexityType::Easy);
    if (!level) return nullptr;
    // The mark later selects the game settings: index 0 gives the 4x4 lesson, index 1 the 6x6 one.
    if (index == 0) {
        level->AddComponent(std::make_shared<Tutorial4X4LevelComponent>());
    } else {
        level->AddComponent(std::make_shared<Tutorial6X6LevelComponent>());
    }
    level->Definition()->version = "0";
    level->price = model::LevelPrice::Free;
    return level;
}

}  // namespace game
