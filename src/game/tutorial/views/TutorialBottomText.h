#pragma once

#include "game/level/ElementsContainer.h"
#include "game/tutorial/views/TutorialTextView.h"
#include "ui/themes/ThemePlace.h"

namespace ui {
class IThemesManager;
}

namespace game {

// Explains a rule under the board. {0} and {1} stand around the words that matter.
class TutorialBottomText final : public TutorialTextView<double>, public virtual IGameScreenElement {
public:
    static void Fields(auto& f) {
        TutorialTextView::Fields(f);
        f("_highlight", &TutorialBottomText::_highlight);
        f.Inject(&TutorialBottomText::_themesManager);
    }

    void SetText(const ui::LocalizedString& text, double duration) override;

private:
    ui::ThemePlace _highlight;
    ui::IThemesManager* _themesManager = nullptr;
};

}  // namespace game
