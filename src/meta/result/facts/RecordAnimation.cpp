/*
 * Brings up the record mark and recolours the graphics when there is a new record. Init puts the
 * mark into its hidden start state, and Play animates out of it.
 */
#include "meta/result/facts/RecordAnimation.h"

#include "data/settings/RecordSettings.h"
#include "engine/tween/Motions.h"
#include "engine/tween/Sequence.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "ui/themes/IThemesManager.h"
#include "ui/themes/ThemeComponents.h"

namespace result {

using namespace engine;

bool RecordAnimation::Available() const {
    return _isRecord && _settings->Get().enabled;
}

void RecordAnimation::Init(bool isRecord) {
    _isRecord = isRecord;
    _recordCanvasGroup->GetNode().SetActive(Available());
    _recordCanvasGroup->SetAlpha(0);
    _recordCanvasGroup->GetNode().SetLocalScale(0);
    // Undoes the record colour that an earlier Play may have left.
    SetPlace(_baseColor);
}

// The colour belongs to the theme, which would undo a mere change of it when the player comes back to the
// result.
void RecordAnimation::SetPlace(const ui::ThemePlace& place) const {
    for (const auto& graphic : _changedColorGraphic) graphic->UpdatePlace(place);
}

Task<> RecordAnimation::Play() {
    if (!Available()) co_return;
    const auto color = _themes->GetValue<Color>(_color.Place());
    Sequence show(this);
    // Append opens the sequence and the joined tweens start with it, so fade, growth and colour
    // run together for _duration.
    show.Append(FadeTo(*_recordCanvasGroup, 1, _duration));
    show.Join(ScaleTo(_recordCanvasGroup->GetNode(), 1, _duration));
    for (const auto& graphic : _changedColorGraphic) {
        // The graphic is looked up from the theme component's node and must be present, as the
        // result is dereferenced at once.
        show.Join(ColorTo(*graphic->GetNode().Find<Graphic>(), color, _duration));
    }
    show.OnComplete(this, [this] { SetPlace(_color); });
    co_await show;
}

}  // namespace result
