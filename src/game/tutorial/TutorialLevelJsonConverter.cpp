/*
 * Carries a level's lesson mark through JSON: WriteJson turns the 4x4 or 6x6 mark into a text
 * property, and ReadJson turns that text back into a component.
 */
#include "game/tutorial/TutorialLevelJsonConverter.h"

#include "engine/data/json/JsonExtensions.h"
#include "game/tutorial/TutorialLevelComponents.h"

namespace game {

using namespace engine;

namespace {

// Shared by both directions; renaming it would make the marks in existing saves unreadable.
constexpr const char* TypeKey = "tutorial_type";

}  // namespace

void TutorialLevelJsonConverter::WriteJson(JsonWriter& writer, const model::LevelInfo& level) {
    if (IsTutorial4X4(level)) WriteProperty(writer, TypeKey, "4x4");
    if (IsTutorial6X6(level)) WriteProperty(writer, TypeKey, "6x6");
}

void TutorialLevelJsonConverter::ReadJson(const Json& root, model::LevelInfo& level, int) {
    const Json* type = root.Find(TypeKey);
    // Levels without a mark are saved without this key, so its absence is no error.
    if (!type || !type->IsText()) return;
    if (type->As<std::string>() == "4x4") level.AddComponent(std::make_shared<Tutorial4X4LevelComponent>());
    if (type->As<std::string>() == "6x6") level.AddComponent(std::make_shared<Tutorial6X6LevelComponent>());
}

}  // namespace game
