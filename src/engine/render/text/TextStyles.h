#pragma once

#include <map>
#include <string>
#include <string_view>

namespace engine {

// How a text is set: a line of the style sheet.
struct TextStyle {
    std::string font;
    float size = 24;
    // Height of a line and space between letters, for text of this size.
    float line = 34;
    float tracking = 0;
    // All digits take the same room, so that running clocks do not tremble.
    bool hasEqualDigits = false;
};

// The style sheet of the game's texts, `assets/text-styles.xml`. Beside the styles it names the pictures that
// stand inside texts, and further names for fonts.
class TextStyles {
public:
    static TextStyles& Shared();

    // An unknown name gives the style "body" and one warning.
    const TextStyle& Find(std::string_view name);
    // Returns the sprite behind <sprite name="…">. A name that the sheet does not list is the sprite's own.
    std::string SpriteFor(std::string_view name) const;
    std::string FontFor(std::string_view name) const;

private:
    TextStyles();

    std::map<std::string, TextStyle, std::less<>> _styles;
    std::map<std::string, std::string, std::less<>> _sprites;
    std::map<std::string, std::string, std::less<>> _fonts;
};

}  // namespace engine
