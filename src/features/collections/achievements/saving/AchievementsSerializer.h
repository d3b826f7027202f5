#pragma once

#include "engine/base/OrderedMap.h"
#include "features/collections/achievements/saving/IAchievementsSerializer.h"

namespace achievements {

// The text looks like this, and every state names its kind first:
//
//     {"Achievements":[{"Id":"rank","Status":2,"Components":[{"$Type":"notification"}]}]}
class AchievementsSerializer final : public IAchievementsSerializer {
public:
    AchievementsSerializer();

    std::string Serialize(const AchievementsSaveState& state) const override;
    std::optional<AchievementsSaveState> Deserialize(std::string_view text) const override;

private:
    void RegisterKind(const std::string& id, StateKind kind) override { _kinds[id] = kind; }
    void AddConverter(std::type_index type,
                      std::shared_ptr<const IAchievementStateConverter> converter) override {
        _converters[type] = std::move(converter);
    }

    void WriteAchievement(engine::JsonWriter& writer, const Achievement& achievement) const;
    void WriteState(engine::JsonWriter& writer, const IAchievementState& state) const;
    AchievementPtr ReadAchievement(const engine::Json& object) const;
    std::shared_ptr<IAchievementState> ReadState(const engine::Json& object) const;

    engine::OrderedMap<std::string, StateKind> _kinds;
    engine::OrderedMap<std::type_index, std::shared_ptr<const IAchievementStateConverter>> _converters;
};

}  // namespace achievements
