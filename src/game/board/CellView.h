#pragma once

#include <string_view>
#include <vector>

#include "engine/base/Event.h"
#include "engine/scene/Component.h"
#include "engine/scene/ViewPool.h"
#include "engine/ui/PointerHandlers.h"
#include "model/LevelCell.h"
#include "model/Point.h"

namespace engine {
class CanvasGroup;
struct Color;
class Graphic;
class Label;
}  // namespace engine
namespace ui {
class IThemesManager;
}

namespace game {

class FontSizeConfig;
class GameState;
class GridNoteItemView;

// Shows one cell of the board: its background and a digit or, as long as it is empty, its notes. Where grids
// overlap, one view shows the cell for all of them.
class CellView final : public engine::Component, public engine::IPointerClickHandler {
public:
    using Pool = engine::ViewPool<CellView>;
    using NotesPool = engine::ViewPool<GridNoteItemView>;

    static void Fields(auto& f) {
        Component::Fields(f);
        f("_bodyTextCanvasGroup", &CellView::_bodyTextCanvasGroup);
        f("_noteContainerCanvasGroup", &CellView::_noteContainerCanvasGroup);
        f("_bodyText", &CellView::_bodyText);
        f("_backgroundImage", &CellView::_backgroundImage);
        f("_patternMark", &CellView::_patternMark);
        f.Inject(&CellView::_themesManager, &CellView::_noteItemPool, &CellView::_fontSizeConfig);
    }

    engine::Event<> Clicked;
    void OnPointerClick(const engine::PointerData&) override { Clicked.Raise(); }

    engine::CanvasGroup& BodyTextCanvasGroup() const { return *_bodyTextCanvasGroup; }
    engine::CanvasGroup& NoteContainerCanvasGroup() const { return *_noteContainerCanvasGroup; }
    engine::Label& BodyText() const { return *_bodyText; }
    engine::Graphic& BackgroundImage() const { return *_backgroundImage; }

    // Without a game the digits are shown, but no notes.
    void SetData(const model::LevelCell& cell, const GameState* gameState);
    void UpdateTheme(const model::LevelCell& cell, const GameState* gameState);
    void UpdateBackground(model::SelectType type);
    engine::Color GetBackgroundColor(model::SelectType type) const;
    // Sets the digit size by the index that the player has chosen.
    void SetFontSize(int index);
    void ClearNotes();

    // The pool calls these. Nothing of the view's last use may remain visible.
    void OnSpawned(Pool& pool);
    void OnDespawned();

private:
    struct Note {
        int mask;
        engine::Ref<GridNoteItemView> view;
    };

    void SetNotes(const model::LevelCell& cell, const GameState* gameState);
    void AddNote(int mask, model::Point quadSize);
    void UpdateNotesTheme(const model::LevelCell& cell, const GameState* gameState);

    engine::Ref<engine::CanvasGroup> _bodyTextCanvasGroup;
    engine::Ref<engine::CanvasGroup> _noteContainerCanvasGroup;
    engine::Ref<engine::Label> _bodyText;
    engine::Ref<engine::Graphic> _backgroundImage;
    engine::Ref<engine::Graphic> _patternMark;  // stays when a selection covers the pattern's background

    ui::IThemesManager* _themesManager = nullptr;
    NotesPool* _noteItemPool = nullptr;
    const FontSizeConfig* _fontSizeConfig = nullptr;
    std::vector<Note> _notes;
    int _fontSize = 0;
};

}  // namespace game
