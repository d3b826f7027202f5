/*
 * Holds the config that maps a casualty type to its display data, and the controller that joins it
 * with remote settings and the state providers into a sorted list.
 */
#pragma once

#include <map>

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/container/Container.h"
#include "game/play/ICasualtiesController.h"

namespace game {
class ICasualtyStateProvider;
}

namespace meta {

class FomoSettings;

// How the dialog shows each type of casualty: assets/settings/CasualtiesConfig.xml.
class CasualtiesConfig final : public engine::Owner {
public:
    static void Fields(auto& f) { f("_casualties", &CasualtiesConfig::_casualties); }
    const std::map<std::string, game::Casualty>& Casualties() const { return _casualties; }

private:
    // The keys must match the strings of `GetCasualtyState` and of the settings' priorities, or
    // the type is not listed.
    std::map<std::string, game::Casualty> _casualties;
};

class CasualtiesController final : public game::ICasualtiesController {
public:
    CasualtiesController(const engine::All<game::ICasualtyStateProvider>& providers,
                         data::IConfigProvider<FomoSettings>& settings, const CasualtiesConfig& config)
        : _providers(providers), _settings(settings), _config(config) {}

    std::vector<game::Casualty> GetActualCasualtiesSortedByPriority() override;

private:
    const engine::All<game::ICasualtyStateProvider> _providers;
    // Asked anew in each call instead of being copied once. Like the config below it is a plain
    // reference, so both must outlive the controller.
    data::IConfigProvider<FomoSettings>& _settings;
    const CasualtiesConfig& _config;
};

}  // namespace meta
