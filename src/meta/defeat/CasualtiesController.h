#pragma once

#include <map>

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/container/Container.h"
#include "meta/defeat/ICasualtiesController.h"

namespace meta {

class FomoSettings;
class ICasualtyStateProvider;

// How the dialog shows each type of casualty: assets/settings/CasualtiesConfig.xml.
class CasualtiesConfig final : public engine::Owner {
public:
    static void Fields(auto& f) { f("_casualties", &CasualtiesConfig::_casualties); }
    const std::map<std::string, Casualty>& Casualties() const { return _casualties; }

private:
    std::map<std::string, Casualty> _casualties;
};

class CasualtiesController final : public ICasualtiesController {
public:
    CasualtiesController(const engine::All<ICasualtyStateProvider>& providers,
                         data::IConfigProvider<FomoSettings>& settings, const CasualtiesConfig& config)
        : _providers(providers), _settings(settings), _config(config) {}

    std::vector<Casualty> GetActualCasualtiesSortedByPriority() override;

private:
    const engine::All<ICasualtyStateProvider> _providers;
    data::IConfigProvider<FomoSettings>& _settings;
    const CasualtiesConfig& _config;
};

}  // namespace meta
