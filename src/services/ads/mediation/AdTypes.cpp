/*
 * Gives the name of an ad format from the engine's enum table, such as "AppOpen" or "appopen".
 */
#include "services/ads/mediation/AdTypes.h"

#include "engine/base/EnumExtensions.h"
#include "engine/base/Text.h"

namespace ads {

const std::string& NameOf(AdTypes type) {
    return engine::EnumExtensions<AdTypes>::ToString(type);
}

std::string LowerNameOf(AdTypes type) {
    return engine::ToLowerAscii(NameOf(type));
}

}  // namespace ads
