#pragma once

#include <string>
#include <string_view>

namespace ui {

// Names one place of the colour themes, such as "panel.card". What stands there depends on the theme.
struct ThemePlace {
    std::string _place;

    const std::string& Place() const { return _place; }
    operator std::string_view() const { return _place; }
    bool operator==(const ThemePlace&) const = default;
};

inline bool FromText(std::string_view text, ThemePlace& place) {
    place._place = text;
    return true;
}

}  // namespace ui
