#pragma once

#include "engine/scene/Component.h"
#include "game/header/IGameHeader.h"
#include "ui/localization/LocalizedString.h"

namespace engine {
class Label;
}

namespace game {

// The header of the first lesson: names what it is about just now.
class TutorialHeaderView final : public engine::Component, public IGameHeader {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &TutorialHeaderView::_text);
        f("_row", &TutorialHeaderView::_row);
        f("_column", &TutorialHeaderView::_column);
        f("_quad", &TutorialHeaderView::_quad);
        f("_finish", &TutorialHeaderView::_finish);
        f("_fadeDuration", &TutorialHeaderView::_fadeDuration);
    }

    void SetText(const std::string& text, bool animate);
    void Row(bool animate) { SetText(_row, animate); }
    void Column(bool animate) { SetText(_column, animate); }
    void Quad(bool animate) { SetText(_quad, animate); }
    void Finish(bool animate) { SetText(_finish, animate); }

private:
    engine::Ref<engine::Label> _text;
    ui::LocalizedString _row;
    ui::LocalizedString _column;
    ui::LocalizedString _quad;
    ui::LocalizedString _finish;
    double _fadeDuration = 0.3;
};

}  // namespace game
