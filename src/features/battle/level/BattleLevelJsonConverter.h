#pragma once

#include "model/saving/LevelSerializer.h"

namespace social {
class IProfile;
}

namespace battle {

// Keeps the rival and the result in the saved level. It reads after the converter of the level's lives,
// from which the player's side is made again.
class BattleLevelJsonConverter final : public model::ILevelJsonConverter {
public:
    explicit BattleLevelJsonConverter(social::IProfile& profile) : _profile(profile) {}

    void WriteJson(engine::JsonWriter& writer, const model::LevelInfo& level) override;
    void ReadJson(const engine::Json& root, model::LevelInfo& level, int version) override;

private:
    social::IProfile& _profile;
};

}  // namespace battle
