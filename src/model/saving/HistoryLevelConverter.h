#pragma once

#include "model/saving/LevelSerializer.h"

namespace model {

// Saves the steps that can be taken back.
class HistoryLevelConverter final : public ILevelJsonConverter {
public:
    void WriteJson(engine::JsonWriter& writer, const LevelInfo& level) override;
    void ReadJson(const engine::Json& root, LevelInfo& level, int version) override;
};

}  // namespace model
