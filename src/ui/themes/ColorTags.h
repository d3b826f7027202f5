#pragma once

#include <string>

#include "ui/themes/IThemesManager.h"

namespace ui {

// These tags give a few words in a text the colour of a place in the theme, and keep them on one line:
//
//     _text->SetText(_localization->GetFormatted("leave.lose", {tags.Open, tags.Close}));
struct ColorTags {
    ColorTags(const IThemesManager& themes, std::string_view place)
        : Open("<nobr><color=#" + themes.GetValue<engine::Color>(place).ToHex() + ">") {}

    const std::string Open;
    const std::string Close = "</color></nobr>";
};

}  // namespace ui
