#pragma once

#include "engine/scene/Component.h"
#include "game/screen/ElementsContainer.h"
#include "ui/localization/LocalizedString.h"
#include "ui/themes/ThemePlace.h"

namespace engine {
class Label;
}
namespace ui {
class IThemesManager;
}

namespace game {

// Explains a rule under the board. {0} and {1} stand around the words that matter.
class TutorialBottomText final : public engine::Component, public virtual IGameScreenElement {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &TutorialBottomText::_text);
        f("_row", &TutorialBottomText::_row);
        f("_column", &TutorialBottomText::_column);
        f("_quad", &TutorialBottomText::_quad);
        f("_finish", &TutorialBottomText::_finish);
        f("_highlight", &TutorialBottomText::_highlight);
        f.Inject(&TutorialBottomText::Construct);
    }
    void Construct(ui::IThemesManager& themesManager) { _themesManager = &themesManager; }

    void SetText(const ui::LocalizedString& text, double duration);
    void Row(double duration) { SetText(_row, duration); }
    void Column(double duration) { SetText(_column, duration); }
    void Quad(double duration) { SetText(_quad, duration); }
    void Finish(double duration) { SetText(_finish, duration); }

private:
    engine::Ref<engine::Label> _text;
    ui::LocalizedString _row;
    ui::LocalizedString _column;
    ui::LocalizedString _quad;
    ui::LocalizedString _finish;
    ui::ThemePlace _highlight;
    ui::IThemesManager* _themesManager = nullptr;
};

}  // namespace game
