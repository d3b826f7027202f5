#pragma once

#include <string>

#include "engine/base/EnumExtensions.h"

namespace bi {

// The currencies that the collector knows from all our games.
enum class CurrencyTypes {
    Coins,
    HintOpenFirstLetter,
    HintOpenSeveralLetters,
    HintOpenAnyLetter,
    WheelSpin,
    ElementOfCollection,
    AutoOpener,
    AutoOpenerUnlimited,
    HintMagnet,
    HintCancel,
    HintShuffle,
    HintClear,
    Lives
};

namespace BiEventsEnums {

// Returns how the collector spells a currency, a source or a kind of monetization: `DailyLevel` is
// "daily_level". A value without a name is its number.
template <class Enum>
std::string ToString(Enum value) {
    if (!engine::EnumExtensions<Enum>::IsMember(value)) return std::to_string(static_cast<int>(value));
    std::string text;
    for (const char letter : engine::EnumExtensions<Enum>::ToString(value)) {
        const bool isCapital = letter >= 'A' && letter <= 'Z';
        if (isCapital && !text.empty()) text += '_';
        text += isCapital ? static_cast<char>(letter - 'A' + 'a') : letter;
    }
    return text;
}

}  // namespace BiEventsEnums

}  // namespace bi
