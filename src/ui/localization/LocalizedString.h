#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Format.h"

namespace ui {

// A text among the fields of a component or of a settings asset: written as its key, read as the text of that
// key in the current language.
class LocalizedString {
public:
    LocalizedString() = default;
    explicit LocalizedString(std::string key) : _key(std::move(key)) {}

    const std::string& Key() const { return _key; }
    void SetKey(std::string key);
    const std::string& Value() const;
    // The value set here lasts until the language changes.
    void SetValue(std::string value);
    operator const std::string&() const { return Value(); }
    std::string GetFormatted(const std::vector<engine::FormatValue>& args) const;

private:
    std::string _key;
    mutable std::string _value;
    mutable int _version = 0;  // of the texts, when the value was looked up
};

bool FromText(std::string_view text, LocalizedString& string);

}  // namespace ui
