#pragma once

#include "data/storage/IDatabase.h"
#include "data/storage/IStorage.h"
#include "data/storage/ValueData.h"
#include "engine/base/Text.h"

namespace achievements {

class AchievementsStorage final : public data::ISaveSource {
public:
    explicit AchievementsStorage(data::IStorage& storage)
        : FavoriteAchievements(storage, "achievements_favorite"),
          TutorialShown(storage, "achievements_tutorial_shown"),
          State(storage, "achievements_state"),
          QueuedToasts(storage, "achievements_queued_toasts"),
          ShowNewAchievements(storage, "achievements_show_new_achievements", true) {}

    data::ValueData<std::string> FavoriteAchievements;  // the Ids on show, each followed by a comma
    data::ValueData<bool> TutorialShown;
    data::ValueData<std::string> State;         // all achievements as JSON
    data::ValueData<std::string> QueuedToasts;  // the Ids whose toasts are still to come, with commas between
    data::ValueData<bool> ShowNewAchievements;  // the player is still to hear of them after an update
};

// Splits a stored list of Ids at its commas and drops the empty parts.
inline std::vector<std::string> SplitIds(std::string_view text) {
    std::vector<std::string> ids = engine::Split(text, ",");
    std::erase(ids, "");
    return ids;
}

}  // namespace achievements
