#pragma once

#include "model/saving/LevelSerializer.h"

namespace game {

// Keeps the mark of a lesson in the saved level.
class TutorialLevelJsonConverter final : public model::ILevelJsonConverter {
public:
    void WriteJson(engine::JsonWriter& writer, const model::LevelInfo& level) override;
    void ReadJson(const engine::Json& root, model::LevelInfo& level, int version) override;
};

}  // namespace game
