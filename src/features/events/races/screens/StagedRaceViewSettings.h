/*
 * Holds the pictures and stage templates of the races and looks them up in two steps: first the
 * race by its event name, then a stage by index or a trophy by type. The `Fields` functions bind
 * the members to the names used in the settings file, so the nested structures are filled from
 * there. The lookups differ in how they treat a miss: an unknown race throws, a stage index is
 * clamped, and a trophy gives null.
 */
#pragma once

#include "engine/render/Sprite.h"
#include "engine/scene/Template.h"
#include "features/events/races/StagedRaceEvent.h"

namespace races {

class StagedRaceStageView;

struct StagedRaceStageViewSettings {
    std::shared_ptr<const engine::Sprite> SmallIcon;
    std::shared_ptr<const engine::Sprite> BigIcon;
    engine::TemplateOf<StagedRaceStageView> Stage;

    static void Fields(auto& f) {
        f("SmallIcon", &StagedRaceStageViewSettings::SmallIcon);
        f("BigIcon", &StagedRaceStageViewSettings::BigIcon);
        f("Stage", &StagedRaceStageViewSettings::Stage);
    }
};

struct StagedRaceViewSettings {
    std::string EventName;
    std::string Title;  // the key of a text
    std::shared_ptr<const engine::Sprite> TrophyMask;
    std::vector<std::shared_ptr<const engine::Sprite>> Trophies;  // by `RaceTrophyType`
    std::vector<StagedRaceStageViewSettings> Stages;

    static void Fields(auto& f) {
        f("EventName", &StagedRaceViewSettings::EventName);
        f("Title", &StagedRaceViewSettings::Title);
        f("TrophyMask", &StagedRaceViewSettings::TrophyMask);
        f("Trophies", &StagedRaceViewSettings::Trophies);
        f("Stages", &StagedRaceViewSettings::Stages);
    }

    // An index outside the list gives the nearest stage.
    const StagedRaceStageViewSettings& GetStageView(int stageIndex) const {
        // With three stages, index 5 gives 2 and index -1 gives 0. In an empty list `size() - 1`
        // wraps to the largest value, so the clamp has no effect and `at` throws.
        return Stages.at(std::min<std::size_t>(std::max(stageIndex, 0), Stages.size() - 1));
    }
    // Returns null for a trophy without a picture.
    std::shared_ptr<const engine::Sprite> GetTrophy(RaceTrophyType trophy) const {
        // A negative value turns into a huge one here, so the single comparison below covers both
        // ends of the list.
        const auto index = static_cast<std::size_t>(trophy);
        return index < Trophies.size() ? Trophies[index] : nullptr;
    }
};

// How the races look: `assets/settings/StagedRacesViewSettings.xml`.
class StagedRacesViewSettings final : public engine::Owner {
public:
    static void Fields(auto& f) { f("_races", &StagedRacesViewSettings::_races); }

    // Throws for a race that is not listed.
    const StagedRaceViewSettings& GetRaceConfig(const std::string& eventName) const {
        // The first entry with the name wins. The returned reference points into `_races` and
        // holds only while that list stays unchanged.
        const auto found = std::ranges::find(_races, eventName, &StagedRaceViewSettings::EventName);
        if (found == _races.end()) throw std::out_of_range("there are no pictures for " + eventName);
        return *found;
    }

private:
    std::vector<StagedRaceViewSettings> _races;
};

}  // namespace races
