#pragma once

#include <string>
#include <vector>

namespace data {
class IDatabase;
}

namespace achievements {

class AchievementsStorage;

// The achievements that the player shows on his profile, one Id for each slot.
class IFavoriteAchievementsService {
public:
    virtual ~IFavoriteAchievementsService() = default;
    // An empty slot reads as "none", which is the Id of no achievement.
    virtual std::vector<std::string> GetFavoriteAchievementsId() const = 0;
    // An empty Id leaves its slot empty.
    virtual void SetFavoriteAchievementsId(const std::vector<std::string>& ids) = 0;
};

class FavoriteAchievementsService final : public IFavoriteAchievementsService {
public:
    explicit FavoriteAchievementsService(data::IDatabase& database);

    std::vector<std::string> GetFavoriteAchievementsId() const override;
    void SetFavoriteAchievementsId(const std::vector<std::string>& ids) override;

private:
    AchievementsStorage& _storage;
};

}  // namespace achievements
