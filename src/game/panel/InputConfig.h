#pragma once

#include <map>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/base/Owner.h"
#include "ui/themes/ThemePlace.h"

namespace game {

// How a key of the number panel looks. In fast input one digit is chosen and all others are dimmed.
enum class InputItemState { Default, Active, Inactive };

// The look of the number panel: assets/settings/Input.xml.
class InputConfig final : public engine::Owner {
public:
    // The colours of a key.
    struct KeyThemes {
        const ui::ThemePlace& background;
        const ui::ThemePlace& edge;
        const ui::ThemePlace& text;
        const ui::ThemePlace& info;
    };

    struct InputState {
        ui::ThemePlace UnderlayTheme;  // behind all keys
        ui::ThemePlace BackgroundTheme, EdgeTheme, TextTheme, InfoTheme;
        ui::ThemePlace ActiveBackgroundTheme, ActiveEdgeTheme, ActiveTextTheme, ActiveInfoTheme;
        ui::ThemePlace InactiveBackgroundTheme, InactiveEdgeTheme, InactiveTextTheme, InactiveInfoTheme;
        // The colours of the digit that is being held.
        ui::ThemePlace InputBackgroundTheme, InputTextTheme;
        ui::ThemePlace InputProgressBarBackgroundTheme, InputProgressBarForegroundTheme;
        ui::ThemePlace GhostTheme;  // of the dragged digit

        // Throws for an unknown state.
        KeyThemes ThemesOf(InputItemState state) const;

        static void Fields(auto& f) {
            f("UnderlayTheme", &InputState::UnderlayTheme);
            f("BackgroundTheme", &InputState::BackgroundTheme);
            f("EdgeTheme", &InputState::EdgeTheme);
            f("TextTheme", &InputState::TextTheme);
            f("InfoTheme", &InputState::InfoTheme);
            f("ActiveBackgroundTheme", &InputState::ActiveBackgroundTheme);
            f("ActiveEdgeTheme", &InputState::ActiveEdgeTheme);
            f("ActiveTextTheme", &InputState::ActiveTextTheme);
            f("ActiveInfoTheme", &InputState::ActiveInfoTheme);
            f("InactiveBackgroundTheme", &InputState::InactiveBackgroundTheme);
            f("InactiveEdgeTheme", &InputState::InactiveEdgeTheme);
            f("InactiveTextTheme", &InputState::InactiveTextTheme);
            f("InactiveInfoTheme", &InputState::InactiveInfoTheme);
            f("InputBackgroundTheme", &InputState::InputBackgroundTheme);
            f("InputTextTheme", &InputState::InputTextTheme);
            f("InputProgressBarBackgroundTheme", &InputState::InputProgressBarBackgroundTheme);
            f("InputProgressBarForegroundTheme", &InputState::InputProgressBarForegroundTheme);
            f("GhostTheme", &InputState::GhostTheme);
        }
    };

    // The keys of levels with up to so many values.
    struct KeySize {
        int _values = 0;
        engine::Vector2 _size;
        float _spacing = 0;

        static void Fields(auto& f) {
            f("_values", &KeySize::_values);
            f("_size", &KeySize::_size);
            f("_spacing", &KeySize::_spacing);
        }
    };

    static void Fields(auto& f) {
        f("_stateSettings", &InputConfig::_stateSettings);
        f("_draggedItemUIOffset", &InputConfig::_draggedItemUIOffset);
        f("_keySizes", &InputConfig::_keySizes);
    }

    // Returns the look in notes mode, or outside of it.
    const InputState& StateSettings(bool isNote) const { return _stateSettings.at(isNote); }
    // Returns how far a dragged digit stands above the finger.
    float DraggedItemUIOffset() const { return _draggedItemUIOffset; }
    const KeySize& KeySizeFor(int values) const;

private:
    std::map<bool, InputState> _stateSettings;
    float _draggedItemUIOffset = 0;
    std::vector<KeySize> _keySizes;  // ascending; the last one is for all that are larger
};

}  // namespace game
