/*
 * Hands each component the place that belongs to the chosen style, so that they change their look
 * together, while two further methods lengthen or shorten the lists of places to fit the number of
 * styles.
 */
#include "ui/themes/StyleSwitch.h"

namespace ui {

void StyleSwitch::SetStyle(int style) {
    if (_stylesCount == 0) return;
    // With three styles, both 3 and -1 become 0.
    _style = style >= 0 && style < _stylesCount ? style : 0;
    const auto place = static_cast<std::size_t>(_style);
    for (const StyleEntry& entry : _entries) {
        if (entry._component && entry._places.size() > place)
            entry._component->UpdatePlace(entry._places[place]);
    }
}

void StyleSwitch::Validate() {
    const auto count = static_cast<std::size_t>(std::max(_stylesCount, 0));
    for (StyleEntry& entry : _entries) entry._places.resize(std::max(entry._places.size(), count));
    // Views begin in the style that stands in their template.
    const auto place = static_cast<std::size_t>(_style);
    for (const StyleEntry& entry : _entries) {
        // Only the field is set, not through UpdatePlace, so no theme value is read or applied
        // here.
        if (entry._component && place < count) entry._component->Place = entry._places[place];
    }
}

void StyleSwitch::ClearExtraStyles() {
    const auto count = static_cast<std::size_t>(std::max(_stylesCount, 0));
    for (StyleEntry& entry : _entries) entry._places.resize(std::min(entry._places.size(), count));
}

}  // namespace ui
