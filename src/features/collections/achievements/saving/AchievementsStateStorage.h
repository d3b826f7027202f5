#pragma once

#include "features/collections/achievements/saving/IAchievementsStorage.h"

namespace data {
class IDatabase;
}

namespace achievements {

class AchievementsStorage;
class IAchievementsSerializer;

// Keeps the achievements on the device. What goes wrong in that is logged and never thrown.
class AchievementsStateStorage final : public IAchievementsStorage {
public:
    AchievementsStateStorage(const IAchievementsSerializer& serializer, data::IDatabase& database);

    bool HasValue() const override;
    AchievementsSaveState Load() override;
    void Save(const std::optional<AchievementsSaveState>& state) override;

    // These give and take the stored text.
    std::string GetState() const;
    void SetState(std::string_view text) { Save(Deserialize(text)); }

private:
    AchievementsSaveState Deserialize(std::string_view text) const;

    const IAchievementsSerializer& _serializer;
    AchievementsStorage& _storage;
    std::optional<AchievementsSaveState> _cache;
};

}  // namespace achievements
