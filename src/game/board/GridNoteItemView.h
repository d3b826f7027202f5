#pragma once

#include "engine/scene/Component.h"

namespace engine {
struct Color;
class Graphic;
class Label;
}  // namespace engine

namespace game {

class FontSizeConfig;

// One note in a cell.
class GridNoteItemView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_background", &GridNoteItemView::_background);
        f("_text", &GridNoteItemView::_text);
        f.Inject(&GridNoteItemView::_fontSizeConfig);
    }

    // Only the note of the chosen digit has a background.
    void UpdateTheme(const engine::Color& notesColor, const engine::Color& backgroundColor, bool isSelected);
    void SetFontSize(int index);
    void UpdateText(int noteMask);

private:
    engine::Ref<engine::Graphic> _background;
    engine::Ref<engine::Label> _text;
    const FontSizeConfig* _fontSizeConfig = nullptr;
};

}  // namespace game
