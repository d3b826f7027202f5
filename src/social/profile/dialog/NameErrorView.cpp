/*
 * Fades a bubble and an underlay in and out to tell the player what is wrong with a name. Show
 * picks the text for the result, places the bubble and runs one sequence for both, and Visible
 * reports whether that sequence is still active.
 */
#include "social/profile/dialog/NameErrorView.h"

#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/ui/CanvasGroup.h"
#include "social/profile/IProfile.h"
#include "ui/kit/bubbles/TextBubble.h"

namespace social {

namespace {

constexpr double ErrorFadeTime = 0.2;
constexpr double ErrorReadingTime = 2;

}  // namespace

void NameErrorView::Show(NameValidationResult result, engine::Vector2 worldPosition) {
    _result = result;
    const std::string message = MessageFor(result);
    if (message.empty()) return;
    _bubble->ShowWorldSpace(message, worldPosition, ui::Bubble::RelativePosition::Top);
    // The old sequence must be gone and both alphas 0 before the new fades start.
    Hide();
    engine::CanvasGroup& bubble = _bubble->GetCanvasGroup();
    // Join runs beside the step before it: both fade in until 0.2 s, stay until 2.2 s and are gone
    // at 2.4 s.
    _fades = engine::Sequence(this)
                 .Append(FadeTo(*_underlay, 1, ErrorFadeTime))
                 .Join(FadeTo(bubble, 1, ErrorFadeTime))
                 .AppendInterval(ErrorReadingTime)
                 .Append(FadeTo(*_underlay, 0, ErrorFadeTime))
                 .Join(FadeTo(bubble, 0, ErrorFadeTime));
}

void NameErrorView::Hide() {
    // Goes first, as a running sequence would set the alphas again.
    _fades.Kill();
    _bubble->GetCanvasGroup().SetAlpha(0);
    _underlay->SetAlpha(0);
}

std::string NameErrorView::MessageFor(NameValidationResult result) const {
    switch (result) {
        case NameValidationResult::Invalid:
            return _invalid;
        case NameValidationResult::TooShort:
            return _tooShort.GetFormatted({std::to_string(IProfile::MinNameLength)});
        case NameValidationResult::ForbiddenSymbols:
            return _forbiddenSymbols;
        case NameValidationResult::ForbiddenWords:
            return _forbiddenWords;
        // Valid and TooLong come here.
        default:
            return {};
    }
}

}  // namespace social
