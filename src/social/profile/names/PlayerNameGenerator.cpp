/*
 * Builds a default player name by putting the last four characters of the device's id into a
 * format chosen by the current language.
 */
#include "social/profile/names/PlayerNameGenerator.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "services/analytics/IAppsflyerManager.h"
#include "social/profile/names/LocaleNames.h"
#include "ui/localization/ILocalization.h"

namespace social {

std::string PlayerNameGenerator::GetDefaultName() const {
    return NameFor(_attribution.AppsFlyerId());
}

std::string PlayerNameGenerator::NameFor(const std::string& id) const {
    // Shorter ids are used whole: "42" stays "42", while "a1b2c3" gives "b2c3".
    const std::string end = id.empty() ? "0000" : id.substr(id.size() - std::min<std::size_t>(id.size(), 4));
    return engine::FormatText(DefaultNameFormat(_language.GetActualLanguage()), {end});
}

}  // namespace social
