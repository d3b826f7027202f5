/*
 * Binds input fields and a toggle to values in the database's storages, so the section keeps no
 * state of its own. The containers are handed over themselves, not copies of their numbers.
 */
#include "tools/debug/sections/DefaultCheatsBuilder.h"

#include "data/statistics/StatisticsStorage.h"
#include "data/storage/GenericStorage.h"

namespace cheats {

void DefaultCheatsBuilder::Build(ICheatsGroupBuilder& builder) {
    auto& storage = _database.Get<data::GenericStorage>();
    {
        const GroupScope group = Group(builder, "Расходники");
        AddInputField(builder, "Подсказки", storage.Hints, 0);
        AddInputField(builder, "Все заметки", storage.AllNotesCount, 0);
        AddInputField(builder, "Бонусные жизни", storage.BonusLives, 0);
    }
    // The inner scope has closed the group by now, so the points and the log switch stand outside
    // it.
    AddInputField(builder, "Очки", _database.Get<statistics::StatisticsStorage>().Points, 0,
                  data::StoredCounts::Largest);
    AddToggle(builder, "Расширенное логирование", storage.IsLoggerEnable);
}

}  // namespace cheats
