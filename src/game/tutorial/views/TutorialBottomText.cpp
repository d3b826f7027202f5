/*
 * Puts highlight markup around the marked words, then fades the text in or sets it at once.
 */
#include "game/tutorial/views/TutorialBottomText.h"

#include "engine/tween/Tweens.h"
#include "engine/ui/Label.h"
#include "ui/themes/IThemesManager.h"

namespace game {

using namespace engine;

void TutorialBottomText::SetText(const ui::LocalizedString& text, double duration) {
    // Running tweens are finished first, so that an earlier fade cannot interfere with the new
    // text.
    CompleteTweens(&Text());
    const std::string color = _themesManager->GetValue<Color>(_highlight).ToHex();
    const std::string formatted =
        text.GetFormatted({"<font=\"RobotoBold SDF\"><color=#" + color + ">", "</color></font>"});
    if (duration > 0) {
        FadeText(Text(), formatted, duration);
    } else {
        Text().SetAlpha(1);
        Text().SetText(formatted);
    }
}

}  // namespace game
