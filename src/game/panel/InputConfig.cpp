/*
 * Answers two lookups in the panel's settings: the colours for a key's state and the key size for
 * a number of values.
 */
#include "game/panel/InputConfig.h"

#include <algorithm>
#include <stdexcept>

namespace game {

// The result holds references into this InputState and must not outlive it.
InputConfig::KeyThemes InputConfig::InputState::ThemesOf(InputItemState state) const {
    switch (state) {
        case InputItemState::Default:
            return {BackgroundTheme, EdgeTheme, TextTheme, InfoTheme};
        case InputItemState::Active:
            return {ActiveBackgroundTheme, ActiveEdgeTheme, ActiveTextTheme, ActiveInfoTheme};
        case InputItemState::Inactive:
            return {InactiveBackgroundTheme, InactiveEdgeTheme, InactiveTextTheme, InactiveInfoTheme};
    }
    // Only a value outside the enum gets here.
    throw std::out_of_range("a key has no state " + std::to_string(static_cast<int>(state)));
}

// Takes the first size that is large enough, which relies on the ascending order. With entries for
// 6, 9 and 16, 8 values get the entry for 9 and 20 get the one for 16. The list must not be empty.
const InputConfig::KeySize& InputConfig::KeySizeFor(int values) const {
    const auto found =
        std::ranges::find_if(_keySizes, [&](const KeySize& size) { return size._values >= values; });
    return found == _keySizes.end() ? _keySizes.back() : *found;
}

}  // namespace game
