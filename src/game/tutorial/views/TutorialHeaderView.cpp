/*
 * Stops the label's running tweens before each change, so an older fade cannot overwrite the newer
 * text later.
 */
#include "game/tutorial/views/TutorialHeaderView.h"

#include "engine/tween/Tweens.h"
#include "engine/ui/Label.h"

namespace game {

void TutorialHeaderView::SetText(const ui::LocalizedString& text, bool animate) {
    engine::KillTweens(&Text());
    if (animate) {
        FadeText(Text(), text, _fadeDuration);
    } else {
        Text().SetText(text.Value());
    }
}

}  // namespace game
