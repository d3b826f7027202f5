/*
 * Builds the cheat controls of the competitions: two stored switches for the bots, and a row per
 * race type that adds a finished competition with a chosen place. Such a cup goes into the
 * counters, the history and the trophies together, so that the three agree.
 */
#include "features/events/competitions/CompetitiveCheatsBuilder.h"

#include "core/time/TimeProvider.h"
#include "features/events/competitions/record/CompetitionTrophies.h"
#include "features/events/competitions/record/CompetitionsHistory.h"
#include "ui/kit/inputs/Dropdown.h"

namespace events {

void CompetitiveCheatsBuilder::Build(cheats::ICheatsGroupBuilder& builder) {
    {
        const cheats::GroupScope group = Group(builder, "Гонка");
        AddToggle(builder, "Смещения учитывают длительность уровня", _storage.ShiftsAccountForLevelDuration);
        AddToggle(builder, "Логировать доходы ботов", _storage.LogBotsIncomes);
    }
    AddCupRow(builder, "Paper race", CompetitionType::PaperRace);
    AddCupRow(builder, "Space race", CompetitionType::SpaceRace);
}

void CompetitiveCheatsBuilder::AddCupRow(cheats::ICheatsGroupBuilder& builder, const char* label,
                                         CompetitionType type) {
    const cheats::GroupScope row = Row(builder);
    const engine::Ref place = &AddDropdown(builder, engine::EnumExtensions<RacePlace>::ValuesArray(), label);
    // The dropdown is read when the button is pressed, so the place is the one chosen at that
    // moment.
    AddButton(builder, "Добавить", "",
              [this, type, place] { ConfirmCompetition(type, static_cast<RacePlace>(place->Value())); });
}

void CompetitiveCheatsBuilder::ConfirmCompetition(CompetitionType type, RacePlace place) {
    // The order must match RacePlace, whose values count from 0: value 0 raises the first counter
    // and is saved as place 1.
    const std::array places{&_storage.FirstPlaceCount, &_storage.SecondPlaceCount, &_storage.ThirdPlaceCount};
    CountOneMore(_storage.CompletedCount, type);
    CountOneMore(*places.at(static_cast<std::size_t>(place)), type);
    const engine::DateTime now = core::TimeProvider::Now();
    // All three dates are the present moment, so the schedule then treats this type as played
    // around today.
    _history.Save({type, now, now, now, static_cast<int>(place) + 1});
    _trophies.GrantTrophy(type);
}

}  // namespace events
