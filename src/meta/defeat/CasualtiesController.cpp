#include "meta/defeat/CasualtiesController.h"

#include <set>

#include "meta/defeat/FomoSettings.h"
#include "meta/defeat/ICasualtyStateProvider.h"

namespace meta {

std::vector<Casualty> CasualtiesController::GetActualCasualtiesSortedByPriority() {
    const FomoSettings& settings = _settings.Get();
    if (!settings.Enabled) return {};
    std::set<std::string> atStake;
    for (ICasualtyStateProvider* provider : _providers) atStake.insert(provider->GetCasualtyState());

    std::vector<Casualty> casualties;
    for (const std::string& type : settings.Priorities) {
        const auto casualty = _config.Casualties().find(type);
        if (atStake.contains(type) && casualty != _config.Casualties().end()) {
            casualties.push_back(casualty->second);
        }
    }
    return casualties;
}

}  // namespace meta
