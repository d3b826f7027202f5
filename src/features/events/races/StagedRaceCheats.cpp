/*
 * Adds a finished race by hand, with a trophy picked from a list. It writes to the counters, the
 * history and the trophies directly, past the race listener, and so sends none of that listener's
 * reports.
 */
#include "features/events/races/StagedRaceCheats.h"

#include "core/time/TimeProvider.h"
#include "features/events/races/record/StagedRaceTrophies.h"
#include "ui/kit/inputs/Dropdown.h"

namespace races {

void StagedRaceCheats::Build(cheats::ICheatsGroupBuilder& builder) {
    const cheats::GroupScope row = Row(builder);
    _trophy = &AddDropdown(builder, engine::EnumExtensions<RaceTrophyType>::ValuesArray(), _kind.EventName());
    AddButton(builder, "Добавить", "", [this] { Complete(); });
}

void StagedRaceCheats::Complete() {
    if (!_trophy) return;
    // The list comes from the same enum, whose numbers run from 0 for None to 3 for Gold without a
    // gap.
    const auto trophy = static_cast<RaceTrophyType>(_trophy->Value());
    const engine::DateTime today = _timeProvider.Now().Date();
    _statistics.Complete(trophy);
    _history.SaveEvent({today, today, trophy});
    // Takes no argument, so the race must be in the counters and the history before.
    _trophies.GrantTrophy();
}

}  // namespace races
