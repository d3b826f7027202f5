#pragma once

#include <string>

#include "engine/scene/Component.h"
#include "ui/localization/LocalizedString.h"

namespace engine {
class Label;
}

namespace game {

// The text fades out, and the new one comes in its place.
void FadeText(engine::Label& label, std::string text, double duration);

// A label with a text for each part of the first lesson. `Change` says how one takes the place of another.
template <class Change>
class TutorialTextView : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_text", &TutorialTextView::_text);
        f("_row", &TutorialTextView::_row);
        f("_column", &TutorialTextView::_column);
        f("_quad", &TutorialTextView::_quad);
        f("_finish", &TutorialTextView::_finish);
    }

    virtual void SetText(const ui::LocalizedString& text, Change change) = 0;
    void Row(Change change) { SetText(_row, change); }
    void Column(Change change) { SetText(_column, change); }
    void Quad(Change change) { SetText(_quad, change); }
    void Finish(Change change) { SetText(_finish, change); }

protected:
    engine::Label& Text() const { return *_text; }

private:
    engine::Ref<engine::Label> _text;
    ui::LocalizedString _row;
    ui::LocalizedString _column;
    ui::LocalizedString _quad;
    ui::LocalizedString _finish;
};

}  // namespace game
