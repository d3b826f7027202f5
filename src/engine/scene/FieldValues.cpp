/*
 * Turns the texts of view and asset files into field values for ReadValue, which complains when a
 * FromText returns false. Vectors and rectangles share ReadNumbers, which demands exactly as many
 * numbers as the type has. Apart from bool, a text that fails leaves the old value in place.
 */
#include "engine/scene/FieldValues.h"

#include <array>

namespace engine {

namespace {

// Reads numbers that are separated by white space.
template <std::size_t Count>
bool ReadNumbers(std::string_view text, std::array<float, Count>& numbers) {
    for (float& number : numbers) {
        const std::size_t start = text.find_first_not_of(' ');
        if (start == std::string_view::npos) return false;
        text.remove_prefix(start);
        // The last number has no space behind it; then find gives npos, and min makes that the
        // rest of the text.
        const std::size_t end = std::min(text.find(' '), text.size());
        if (!FromText(text.substr(0, end), number)) return false;
        text.remove_prefix(end);
    }
    // Nothing but spaces may be left, so "1 2 3" fails for a Vector2.
    return text.find_first_not_of(' ') == std::string_view::npos;
}

}  // namespace

bool FromText(std::string_view text, bool& value) {
    // An unreadable text also sets false here; the result alone tells it from a written "false".
    value = text == "true";
    return value || text == "false";
}

bool FromText(std::string_view text, std::string& value) {
    value = text;
    return true;
}

bool FromText(std::string_view text, Vector2& value) {
    std::array<float, 2> numbers;
    if (!ReadNumbers(text, numbers)) return false;
    value = {numbers[0], numbers[1]};
    return true;
}

bool FromText(std::string_view text, Vector3& value) {
    std::array<float, 3> numbers;
    if (!ReadNumbers(text, numbers)) return false;
    value = {numbers[0], numbers[1], numbers[2]};
    return true;
}

bool FromText(std::string_view text, Rect& value) {
    std::array<float, 4> numbers;
    if (!ReadNumbers(text, numbers)) return false;
    value = {numbers[0], numbers[1], numbers[2], numbers[3]};
    return true;
}

bool FromText(std::string_view text, Color& value) {
    const std::optional<Color> color = Color::FromHex(text);
    if (color) value = *color;
    return color.has_value();
}

}  // namespace engine
