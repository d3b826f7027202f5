#pragma once

#include "model/saving/LevelSerializer.h"

namespace model {

// Saves the values and notes that the player has entered.
class LevelStateConverter final : public ILevelJsonConverter {
public:
    void WriteJson(engine::JsonWriter& writer, const LevelInfo& level) override;
    void ReadJson(const engine::Json& root, LevelInfo& level, int version) override;
};

}  // namespace model
