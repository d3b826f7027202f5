#include "game/tutorial/views/TutorialHeaderView.h"

#include "engine/tween/Tweens.h"
#include "engine/ui/Label.h"
#include "game/tutorial/views/FadeText.h"

namespace game {

void TutorialHeaderView::SetText(const std::string& text, bool animate) {
    engine::KillTweens(_text.Get());
    if (animate) {
        FadeText(*_text, text, _fadeDuration);
    } else {
        _text->SetText(text);
    }
}

}  // namespace game
