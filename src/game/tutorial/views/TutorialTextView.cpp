/*
 * Fades the label out, swaps its text at alpha 0 and fades it in, so a duration of 0.3 takes 0.6
 * in all.
 */
#include "game/tutorial/views/TutorialTextView.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/ui/Label.h"

namespace game {

using namespace engine;

void FadeText(Label& label, std::string text, double duration) {
    Sequence(&label)
        .Append(FadeTo(label, 0, duration))
        .AppendCallback(&label, [&label, text = std::move(text)] { label.SetText(text); })
        .Append(FadeTo(label, 1, duration));
}

}  // namespace game
