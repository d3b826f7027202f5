/*
 * Holds the look and name of the cups that competitions award, filled through Fields. Cups are
 * looked up by competition and place, and a competition without a list of its own uses the cups of
 * the paper race.
 */
#pragma once

#include <map>
#include <memory>
#include <vector>

#include "engine/base/Owner.h"
#include "features/events/CompetitionType.h"
#include "ui/localization/LocalizedString.h"
#include "ui/themes/ThemePlace.h"

namespace engine {
class Sprite;
}

namespace events {

struct Cup {
    std::shared_ptr<const engine::Sprite> Sprite;
    ui::ThemePlace Theme;
    ui::LocalizedString Name;

    static void Fields(auto& f) {
        f("Sprite", &Cup::Sprite);
        f("Theme", &Cup::Theme);
        f("Name", &Cup::Name);
    }
};

// What is won in the competitions: `assets/settings/CupsConfig.xml`.
class CupsConfig final : public engine::Owner {
public:
    static void Fields(auto& f) {
        f("EmptyCup", &CupsConfig::EmptyCup);
        f("PaperRaceMask", &CupsConfig::PaperRaceMask);
        f("SpaceRaceMask", &CupsConfig::SpaceRaceMask);
        f("_cups", &CupsConfig::_cups);
    }

    Cup EmptyCup;  // stands where none was won
    std::shared_ptr<const engine::Sprite> PaperRaceMask;
    std::shared_ptr<const engine::Sprite> SpaceRaceMask;

    // The paper race's list gives the number for all competitions. `at` throws if that list is
    // missing.
    int Places() const { return static_cast<int>(_cups.at(CompetitionType::PaperRace).size()); }
    // Places are counted from 1. Returns null for a place without a cup.
    const Cup* GetCup(CompetitionType type, int place) const {
        const auto found = _cups.find(type);
        // Both branches refer to a stored vector, so nothing is copied and the pointer returned
        // below points into this config. It must not outlive the config.
        const std::vector<Cup>& cups =
            found == _cups.end() ? _cups.at(CompetitionType::PaperRace) : found->second;
        const bool hasCup = place >= 1 && place <= static_cast<int>(cups.size());
        // With three cups, place 3 gives the cup at index 2, while places 0 and 4 give null.
        return hasCup ? &cups[static_cast<std::size_t>(place) - 1] : nullptr;
    }

private:
    // Each list is ordered by place, the first place at index 0.
    std::map<CompetitionType, std::vector<Cup>> _cups;
};

}  // namespace events
