#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Color.h"

namespace engine {

// How a stretch of text differs from the label it stands in.
struct TextLook {
    std::optional<Color> color;
    std::string font;
    float size = 1;  // a factor
    bool isUnderlined = false;
    bool staysTogether = false;  // never broken into two lines
    int link = -1;               // in `RichText::links`

    // A picture in place of its one character.
    std::string sprite;
    bool spriteTakesTextColor = false;
    std::optional<Color> spriteColor;

    bool operator==(const TextLook&) const = default;
};

// A text with its looks, free of tags.
struct RichText {
    struct Stretch {
        std::size_t start = 0;  // in `text`
        TextLook look;
    };

    std::string text;  // UTF-8
    std::vector<Stretch> stretches;
    std::vector<std::string> links;  // the ids
    int characterCount = 0;

    // Takes the text literally, without reading tags. This is for names that players have chosen.
    static RichText Plain(std::string_view text);
    // Understands <color=#RRGGBB>, <size=80%>, <font="Name">, <nobr>, <u>, <link="id">, <br> and
    // <sprite name="Name" tint=1 color=#RRGGBBAA>. All else is text.
    static RichText WithTags(std::string_view text);
};

}  // namespace engine
