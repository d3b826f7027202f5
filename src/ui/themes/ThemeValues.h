#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Color.h"
#include "engine/base/Owner.h"
#include "engine/render/Sprite.h"
#include "engine/scene/FieldValues.h"

namespace ui {

// Runs evenly from one colour to another.
struct Gradient {
    engine::Color start;
    engine::Color end;

    engine::Color Evaluate(float time) const { return engine::Lerp(start, end, time); }
    bool operator==(const Gradient&) const = default;
};
// Reads a gradient such as "#FBE0C3>#F6F1E9".
bool FromText(std::string_view text, Gradient& gradient);

// A group of places or the values of one place.
class IThemeBase {
public:
    virtual ~IThemeBase() = default;
    // Brings the values in line with the themes that there are.
    virtual void Validate(const std::vector<std::string>& themes) = 0;
};

using ThemePlaces = std::map<std::string, const IThemeBase*, std::less<>>;

class IThemeGroup {
public:
    virtual ~IThemeGroup() = default;
    // Returns all single places below this group, by their whole path.
    virtual ThemePlaces GetPlaces(const std::string& parentKey) const = 0;
};

// One value for each theme, written as "light=#FFFFFF dark=#000000".
template <class T>
struct ValuesByTheme {
    std::map<std::string, T, std::less<>> values;
};
template <class T>
bool FromText(std::string_view text, ValuesByTheme<T>& byTheme) {
    using engine::FromText;
    while (!(text = text.substr(std::min(text.find_first_not_of(" \n\t"), text.size()))).empty()) {
        const std::string_view word = text.substr(0, text.find_first_of(" \n\t"));
        text.remove_prefix(word.size());
        const std::size_t sign = word.find('=');
        if (sign == std::string_view::npos) return false;
        if (!FromText(word.substr(sign + 1), byTheme.values[std::string(word.substr(0, sign))])) return false;
    }
    return true;
}

// The values of one place.
template <class T>
class ThemeBase : public engine::Owner, public IThemeBase {
public:
    static void Fields(auto& f) { f("_data", &ThemeBase::_data); }

    // Returns null for a theme that is not listed.
    const T* GetValue(std::string_view theme) const {
        const auto found = _data.values.find(theme);
        return found == _data.values.end() ? nullptr : &found->second;
    }

    void Validate(const std::vector<std::string>& themes) override {
        std::erase_if(_data.values, [&](const auto& entry) {
            return std::ranges::find(themes, entry.first) == themes.end();
        });
        for (const std::string& theme : themes) _data.values.try_emplace(theme, T{});
    }

private:
    ValuesByTheme<T> _data;
};

class ThemeColor final : public ThemeBase<engine::Color> {};
class ThemeGradient final : public ThemeBase<Gradient> {};
class ThemeSprite final : public ThemeBase<std::shared_ptr<const engine::Sprite>> {};
class ThemeString final : public ThemeBase<std::string> {};
class ThemeBool final : public ThemeBase<bool> {};
class ThemeFloat final : public ThemeBase<float> {};

}  // namespace ui
