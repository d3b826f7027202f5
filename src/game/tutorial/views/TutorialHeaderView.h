#pragma once

#include "game/header/IGameHeader.h"
#include "game/tutorial/views/TutorialTextView.h"

namespace game {

// The header of the first lesson: names what it is about just now.
class TutorialHeaderView final : public TutorialTextView<bool>, public IGameHeader {
public:
    static void Fields(auto& f) {
        TutorialTextView::Fields(f);
        f("_fadeDuration", &TutorialHeaderView::_fadeDuration);
    }

    void SetText(const ui::LocalizedString& text, bool animate) override;

private:
    double _fadeDuration = 0.3;
};

}  // namespace game
