/*
 * Fills a localized sentence with an amount and the rich text tags that colour it and put the
 * resource's picture behind it.
 */
#include "meta/offers/ResourceText.h"

#include "engine/base/Color.h"
#include "meta/offers/GameResourcesConfig.h"
#include "ui/localization/ILocalization.h"
#include "ui/themes/IThemesManager.h"

namespace meta {

std::string DescribeResource(const ui::ILocalization& localization, const ui::IThemesManager& themesManager,
                             std::string_view key, int amount, const ui::ThemePlace& highlight,
                             const ResourceViewSettings& resource) {
    // With amount 5 the text "{1}{0}{2}" becomes a coloured 5, a space and the sprite, which the
    // nobr tag keeps on one line. The # is added below, so ToHex has to give the bare digits.
    const std::string color = themesManager.GetValue<engine::Color>(highlight).ToHex();
    return localization.GetFormatted(key, {amount, "<nobr><color=#" + color + ">",
                                           "</color> <sprite name=\"" + resource.SpriteName + "\"></nobr>"});
}

}  // namespace meta
