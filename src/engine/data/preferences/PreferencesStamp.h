#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <variant>

#include "engine/base/StringMap.h"

namespace engine {

// `std::monostate` stands for a deleted value.
using PreferenceValue = std::variant<std::monostate, std::string, std::int32_t, float>;
using PreferenceValues = StringMap<PreferenceValue>;

// The stamp is stored with the preferences and tells how new they are, and whether they are still what was
// written. The database notices damage to its structure, but not a changed digit or a lost end of its log.
struct PreferencesStamp {
    static constexpr std::string_view Key = "#stamp";

    std::uint64_t revision = 0;
    std::uint64_t sum = 0;  // of the fingerprints of all values, so that a change costs only its own

    static std::uint64_t Fingerprint(std::string_view key, const PreferenceValue& value);

    // Writes into a value that is reused, since a stamp is stored every second.
    void WriteTo(PreferenceValue& value) const;
    // Takes the stamp out of the values and returns its revision, or nothing if the stamp is missing or does
    // not match them.
    static std::optional<std::uint64_t> Verify(PreferenceValues& values);
};

}  // namespace engine
