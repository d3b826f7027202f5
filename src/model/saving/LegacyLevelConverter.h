#pragma once

#include "model/saving/LevelSerializer.h"

namespace model {

// Saves counters, lives and hints, all as members of the saved object itself, as the first releases did.
class LegacyLevelConverter final : public ILevelJsonConverter {
public:
    void WriteJson(engine::JsonWriter& writer, const LevelInfo& level) override;
    void ReadJson(const engine::Json& root, LevelInfo& level, int version) override;
};

}  // namespace model
