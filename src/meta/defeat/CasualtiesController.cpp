/*
 * Lists what is at stake for the player, by matching the types the providers report against the
 * settings' priorities and the config.
 */
#include "meta/defeat/CasualtiesController.h"

#include <set>

#include "game/play/ICasualtyStateProvider.h"
#include "meta/defeat/FomoSettings.h"

namespace meta {

std::vector<game::Casualty> CasualtiesController::GetActualCasualtiesSortedByPriority() {
    const FomoSettings& settings = _settings.Get();
    if (!settings.Enabled) return {};
    std::set<std::string> atStake;
    for (game::ICasualtyStateProvider* provider : _providers) atStake.insert(provider->GetCasualtyState());

    std::vector<game::Casualty> casualties;
    // The priorities set the order. A type that is at stake but lacks a priority or a config entry
    // is left out.
    for (const std::string& type : settings.Priorities) {
        const auto casualty = _config.Casualties().find(type);
        if (atStake.contains(type) && casualty != _config.Casualties().end()) {
            casualties.push_back(casualty->second);
        }
    }
    return casualties;
}

}  // namespace meta
