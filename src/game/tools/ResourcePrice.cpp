/*
 * Derives the name from the enumerator itself, so renaming `Rewarded` would change the reported
 * "rewarded".
 */
#include "game/tools/ResourcePrice.h"

#include "engine/base/EnumExtensions.h"
#include "engine/base/Text.h"

namespace game {

std::string ToAnalyticName(ResourcePrice price) {
    return engine::ToLowerAscii(engine::EnumExtensions<ResourcePrice>::ToString(price));
}

}  // namespace game
