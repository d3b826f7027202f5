#pragma once

#include <unordered_map>

#include "ui/themes/ThemeValues.h"

namespace ui {

// Places and further groups under their names.
class PlacesGroupTheme final : public engine::Owner, public IThemeBase, public IThemeGroup {
public:
    static void Fields(auto& f) { f("_data", &PlacesGroupTheme::_data); }

    void Validate(const std::vector<std::string>& themes) override;
    ThemePlaces GetPlaces(const std::string& parentKey) const override;

private:
    std::map<std::string, std::shared_ptr<IThemeBase>> _data;
};

// A group in a file of its own.
class PlacesGroupThemeAsset final : public engine::Owner, public IThemeBase, public IThemeGroup {
public:
    static void Fields(auto& f) { f("_groupTheme", &PlacesGroupThemeAsset::_groupTheme); }

    void Validate(const std::vector<std::string>& themes) override;
    ThemePlaces GetPlaces(const std::string& parentKey) const override;

private:
    std::shared_ptr<PlacesGroupTheme> _groupTheme;
};

// What stands at every place in every theme: `assets/settings/ThemesConfig.xml`.
class ThemesConfig final : public engine::Owner, public engine::IValidated {
public:
    static void Fields(auto& f) {
        f("_themes", &ThemesConfig::_themes);
        f("_defaultTheme", &ThemesConfig::_defaultTheme);
        f("_placesGroupTheme", &ThemesConfig::_placesGroupTheme);
    }

    const std::vector<std::string>& GetThemes() const { return _themes; }
    const std::string& DefaultTheme() const { return _defaultTheme; }
    bool HasValue(std::string_view place) const { return Find(place) != nullptr; }
    std::vector<std::string> GetPlaces() const;
    template <class T>
    std::vector<std::string> GetPlaces() const;

    // A place that is missing or of another kind gives a warning and the default value. In a theme that is
    // not listed, such as one of an older version, the default theme's value holds.
    template <class T>
    T GetValue(std::string_view theme, std::string_view place) const {
        if (const auto* leaf = dynamic_cast<const ThemeBase<T>*>(Find(place))) {
            if (const T* value = leaf->GetValue(theme)) return *value;
            if (const T* value = leaf->GetValue(_defaultTheme)) return *value;
        }
        WarnOfMissing(place);
        return Nothing<T>();
    }
    template <class T>
    T GetValueWithDefaultTheme(std::string_view place) const {
        return GetValue<T>(_defaultTheme, place);
    }

    // Turns the tree into the list in which places are looked up.
    void RebuildPlaces();
    void Validate() override { RebuildPlaces(); }

private:
    struct Hash : std::hash<std::string_view> {
        using is_transparent = void;
    };

    const IThemeBase* Find(std::string_view place) const {
        const auto found = _places.find(place);
        return found == _places.end() ? nullptr : found->second;
    }
    static void WarnOfMissing(std::string_view place);
    template <class T>
    static T Nothing() {
        if constexpr (std::same_as<T, engine::Color>) {
            return {0, 0, 0, 0};
        } else {
            return T{};
        }
    }

    std::vector<std::string> _themes;
    std::string _defaultTheme;
    std::shared_ptr<PlacesGroupTheme> _placesGroupTheme;
    std::unordered_map<std::string, const IThemeBase*, Hash, std::equal_to<>> _places;
};

template <class T>
std::vector<std::string> ThemesConfig::GetPlaces() const {
    std::vector<std::string> places;
    for (const auto& [place, leaf] : _places) {
        if (dynamic_cast<const ThemeBase<T>*>(leaf)) places.push_back(place);
    }
    std::ranges::sort(places);
    return places;
}

}  // namespace ui
