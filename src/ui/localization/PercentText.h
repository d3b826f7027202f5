#pragma once

#include <string>

#include "ui/localization/LocalizedString.h"

namespace ui {

// Returns the number with its percent sign, as the current language writes it: 92%, 92 % or %92.
inline std::string PercentText(int percent) {
    return LocalizedString("language.percent").GetFormatted({percent});
}

}  // namespace ui
