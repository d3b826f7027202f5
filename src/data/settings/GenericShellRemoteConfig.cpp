/*
 * Converts the text of a setting to its type, and the default back to text. Parse stores the value
 * as the pending one only after it was read and checked, so a throw leaves the pending value
 * alone.
 */
#include "data/settings/GenericShellRemoteConfig.h"

#include <stdexcept>

#include "engine/base/Format.h"
#include "engine/base/Numbers.h"
#include "engine/base/Text.h"

namespace data {

using namespace engine;

namespace {

template <class T>
T FromText(const std::string& text) {
    if constexpr (std::same_as<T, std::string>) {
        return text;
    } else if constexpr (std::same_as<T, bool>) {
        const std::string word = ToLowerAscii(Trim(text));
        // " True " is accepted, while "1" or "yes" falls through to the throw at the end.
        if (word == "true" || word == "false") return word == "true";
    } else if constexpr (std::same_as<T, float>) {
        if (const auto number = ParseFloat(text)) return *number;
    } else if (const auto number = ParseInt(text)) {
        return *number;
    }
    throw std::invalid_argument("the text is of the wrong kind");
}

}  // namespace

template <class T>
std::string GenericShellRemoteConfig<T>::DefaultText() const {
    return FormatValue(_default).ToText();
}

template <class T>
void GenericShellRemoteConfig<T>::Parse(const std::string& text) {
    T value = FromText<T>(text);
    Check(value);
    _temporaryRemoteValue = std::move(value);
}

// The template bodies are visible only here, so a setting of another type needs its own line or it
// will not link.
template class GenericShellRemoteConfig<bool>;
template class GenericShellRemoteConfig<int>;
template class GenericShellRemoteConfig<float>;
template class GenericShellRemoteConfig<std::string>;

void IntShellRemoteConfig::Check(const int& value) const {
    // Clamping serves as the test: with bounds 1 to 5, a 7 becomes 5, differs and is refused
    // rather than corrected. The bias plays no part here.
    if (CheckValid(value) != value) throw std::out_of_range("ParseRemoteDataException");
}

}  // namespace data
