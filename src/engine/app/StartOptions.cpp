/*
 * Sorts the command line into start options in a single pass. `Parse` takes the options it knows
 * together with the argument behind each and keeps the rest in order in `others`, which `Has` and
 * `ValueOf` search later. A missing value or a malformed size ends the parse with an exception.
 */
#include "engine/app/StartOptions.h"

#include <algorithm>
#include <charconv>
#include <stdexcept>

namespace engine {

namespace {

// For 540x960 the first number stops at the x and the second must reach the end of the text, so
// 540x, 540x960px and 0x960 all throw. Each side may be 1 to 8192.
void ReadSize(const std::string& text, StartOptions& options) {
    const char* end = text.data() + text.size();
    const auto width = std::from_chars(text.data(), end, options.width);
    if (width.ec == std::errc() && width.ptr != end && *width.ptr == 'x') {
        const auto height = std::from_chars(width.ptr + 1, end, options.height);
        const bool isWhole = height.ec == std::errc() && height.ptr == end;
        if (isWhole && std::min(options.width, options.height) > 0 &&
            std::max(options.width, options.height) <= 8192) {
            return;
        }
    }
    throw std::invalid_argument("A window's size looks like 540x960, not " + text + ".");
}

}  // namespace

bool StartOptions::Has(std::string_view option) const {
    return std::ranges::find(others, option) != others.end();
}

std::string StartOptions::ValueOf(std::string_view option) const {
    const auto found = std::ranges::find(others, option);
    // The distance is 0 for an absent option and 1 for the last one, so neither reads past the
    // list.
    return others.end() - found > 1 ? found[1] : "";
}

StartOptions StartOptions::Parse(const std::vector<std::string>& arguments) {
    StartOptions options;
    for (std::size_t i = 0; i < arguments.size(); ++i) {
        const std::string& name = arguments[i];
        const auto value = [&]() -> const std::string& {
            if (i + 1 == arguments.size()) throw std::invalid_argument(name + " needs a value behind it.");
            // Moving `i` on keeps the loop from taking the value for an option; `name` still
            // refers to the option itself.
            return arguments[++i];
        };
        if (name == "--root") {
            options.root = value();
        } else if (name == "--link") {
            options.link = value();
        } else if (name == "--size") {
            ReadSize(value(), options);
        } else {
            options.others.push_back(name);
        }
    }
    return options;
}

}  // namespace engine
