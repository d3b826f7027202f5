/*
 * Flattens the tree of groups into a list in which a place is found by its whole path.
 * RebuildPlaces first validates the tree, which fills empty children and gives every value the
 * listed themes, and then collects the leaves. The list holds plain pointers into the tree, so it
 * must be rebuilt when children are replaced or removed.
 */
#include "ui/themes/ThemesConfig.h"

#include <stdexcept>

#include "engine/base/Log.h"

namespace ui {

using namespace engine;

bool FromText(std::string_view text, Gradient& gradient) {
    const std::size_t sign = text.find('>');
    if (sign == std::string_view::npos) return false;
    const auto start = Color::FromHex(text.substr(0, sign));
    const auto end = Color::FromHex(text.substr(sign + 1));
    // The gradient is changed only if both colours can be read.
    if (start && end) gradient = {*start, *end};
    return start && end;
}

void PlacesGroupTheme::Validate(const std::vector<std::string>& themes) {
    for (auto& [name, child] : _data) {
        // An empty child becomes an empty group, so that GetPlaces meets no leaf without an
        // object.
        if (!child) child = std::make_shared<PlacesGroupTheme>();
        child->Validate(themes);
    }
}

ThemePlaces PlacesGroupTheme::GetPlaces(const std::string& parentKey) const {
    ThemePlaces places;
    for (const auto& [name, child] : _data) {
        // Below "panel" the child "card" becomes "panel.card"; at the top the name stands alone.
        const std::string path = parentKey.empty() ? name : parentKey + "." + name;
        if (const auto* group = dynamic_cast<const IThemeGroup*>(child.get())) {
            for (const auto& [inner, leaf] : group->GetPlaces(path)) places[inner] = leaf;
        } else if (!places.emplace(path, child.get()).second) {
            // Names may hold dots themselves: a leaf "a.b" beside a group "a" with a leaf "b" ends
            // up here.
            throw std::runtime_error("the theme place " + path + " is there twice");
        }
    }
    return places;
}

void PlacesGroupThemeAsset::Validate(const std::vector<std::string>& themes) {
    if (_groupTheme) _groupTheme->Validate(themes);
}

ThemePlaces PlacesGroupThemeAsset::GetPlaces(const std::string& parentKey) const {
    // The asset adds no name of its own, so its places stand right below the path that the parent
    // passes in.
    return _groupTheme ? _groupTheme->GetPlaces(parentKey) : ThemePlaces();
}

std::vector<std::string> ThemesConfig::GetPlaces() const {
    std::vector<std::string> places;
    for (const auto& [place, leaf] : _places) places.push_back(place);
    std::ranges::sort(places);
    return places;
}

void ThemesConfig::RebuildPlaces() {
    if (!_placesGroupTheme) _placesGroupTheme = std::make_shared<PlacesGroupTheme>();
    _placesGroupTheme->Validate(_themes);
    _places.clear();
    for (const auto& [place, leaf] : _placesGroupTheme->GetPlaces({})) _places.emplace(place, leaf);
}

void ThemesConfig::WarnOfMissing(std::string_view place) {
    LogWarning("[Theme] Config key not found " + std::string(place));
}

}  // namespace ui
