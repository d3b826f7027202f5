#pragma once

#include <string>
#include <string_view>

#include "ui/themes/ThemePlace.h"

namespace ui {
class ILocalization;
class IThemesManager;
}  // namespace ui

namespace meta {

struct ResourceViewSettings;

// A sentence about an amount of something. In its text {0} is the amount; what stands between {1} and {2} is
// highlighted, keeps together and is followed by the picture.
std::string DescribeResource(const ui::ILocalization& localization, const ui::IThemesManager& themesManager,
                             std::string_view key, int amount, const ui::ThemePlace& highlight,
                             const ResourceViewSettings& resource);

}  // namespace meta
