#include "game/tutorial/views/TutorialBottomText.h"

#include "engine/tween/Tweens.h"
#include "engine/ui/Label.h"
#include "game/tutorial/views/FadeText.h"
#include "ui/themes/IThemesManager.h"

namespace game {

using namespace engine;

void TutorialBottomText::SetText(const ui::LocalizedString& text, double duration) {
    CompleteTweens(_text.Get());
    const std::string color = _themesManager->GetValue<Color>(_highlight).ToHex();
    const std::string formatted =
        text.GetFormatted({"<font=\"RobotoBold SDF\"><color=#" + color + ">", "</color></font>"});
    if (duration > 0) {
        FadeText(*_text, formatted, duration);
    } else {
        _text->SetAlpha(1);
        _text->SetText(formatted);
    }
}

}  // namespace game
