/*
 * Switches to the theme that follows the present one in the configured list, and from the last to
 * the first.
 */
#include "tools/gallery/GalleryNextTheme.h"

#include <algorithm>

#include "ui/themes/IThemesManager.h"

namespace ui {

void GalleryNextTheme::OnClick() {
    const std::vector<std::string>& names = _themes->Config().GetThemes();
    const auto next = std::ranges::find(names, _themes->Theme()) + 1;
    _themes->ChangeTheme(next < names.end() ? *next : names.front());
}

}  // namespace ui
