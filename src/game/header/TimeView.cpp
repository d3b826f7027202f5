/*
 * Formats the seconds as clock text and puts it into the label.
 */
#include "game/header/TimeView.h"

#include "core/time/TimeText.h"
#include "engine/ui/Label.h"

namespace game {

void TimeView::UpdateTimer(std::int64_t seconds) {
    _timeBodyText->SetText(core::GetTime(seconds, false, true));
}

}  // namespace game
