#include "engine/data/preferences/PreferencesStamp.h"

#include <bit>
#include <charconv>
#include <cmath>
#include <fmt/format.h>
#include <iterator>

namespace engine {

namespace {

// The FNV-1a hash. Its results are stored in the players' files, so it must not depend on a library's
// version.
class Hash {
public:
    void Add(std::uint64_t number) { _state = (_state ^ number) * 0x100000001B3; }
    void Add(std::string_view text) {
        Add(text.size());
        for (const char byte : text) Add(static_cast<unsigned char>(byte));
    }
    std::uint64_t Value() const { return _state; }

private:
    std::uint64_t _state = 0xCBF29CE484222325;
};

}  // namespace

std::uint64_t PreferencesStamp::Fingerprint(std::string_view key, const PreferenceValue& value) {
    if (std::holds_alternative<std::monostate>(value)) return 0;
    Hash hash;
    if (const auto* text = std::get_if<std::string>(&value)) hash.Add(*text);
    if (const auto* integer = std::get_if<std::int32_t>(&value))
        hash.Add(static_cast<std::uint32_t>(*integer));
    // The database keeps neither the sign of a zero nor the bits of a NaN, so these must not change the hash.
    if (const auto* number = std::get_if<float>(&value); number && *number != 0)
        hash.Add(std::isnan(*number) ? ~0U : std::bit_cast<std::uint32_t>(*number));
    hash.Add(value.index());
    hash.Add(key);
    return hash.Value();
}

void PreferencesStamp::WriteTo(PreferenceValue& value) const {
    if (!std::holds_alternative<std::string>(value)) value = std::string();
    auto& text = std::get<std::string>(value);
    text.clear();
    fmt::format_to(std::back_inserter(text), "{:012} {:016x}", revision, sum + revision);
}

std::optional<std::uint64_t> PreferencesStamp::Verify(PreferenceValues& values) {
    const auto found = values.extract(std::string(Key));
    const auto* text = found ? std::get_if<std::string>(&found.mapped()) : nullptr;
    if (!text) return std::nullopt;
    PreferencesStamp stamp;
    std::from_chars(text->data(), text->data() + text->size(), stamp.revision);
    for (const auto& [key, value] : values) stamp.sum += Fingerprint(key, value);
    PreferenceValue expected;
    stamp.WriteTo(expected);
    return expected == found.mapped() ? std::optional(stamp.revision) : std::nullopt;
}

}  // namespace engine
