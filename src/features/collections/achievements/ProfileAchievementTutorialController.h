#pragma once

#include <vector>

#include "engine/base/Owner.h"

namespace data {
class IDatabase;
}
namespace ui {
class IDialogsManager;
}

namespace achievements {

class AchievementView;
class AchievementsStorage;
class IAchievementsManager;

// Explains the showcase once, at the first visit to the own profile with something to show in it.
class ProfileAchievementTutorialController final {
public:
    ProfileAchievementTutorialController(ui::IDialogsManager& dialogsManager, data::IDatabase& database,
                                         const IAchievementsManager& manager);

    // Returns true if the tutorial will open with the next `Init`, so that the profile can scroll there.
    bool IsDue() const;
    // Takes the slots of the showcase, of which there are at least two.
    void Init(const std::vector<engine::Ref<AchievementView>>& showcase);

private:
    ui::IDialogsManager& _dialogsManager;
    AchievementsStorage& _storage;
    const IAchievementsManager& _manager;
};

}  // namespace achievements
