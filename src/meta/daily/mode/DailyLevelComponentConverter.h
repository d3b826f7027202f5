#pragma once

#include "model/saving/LevelSerializer.h"

namespace daily {

// Saves with a level the day whose puzzle it is.
class DailyLevelComponentConverter final : public model::ILevelJsonConverter {
public:
    void WriteJson(engine::JsonWriter& writer, const model::LevelInfo& level) override;
    void ReadJson(const engine::Json& root, model::LevelInfo& level, int version) override;
};

}  // namespace daily
