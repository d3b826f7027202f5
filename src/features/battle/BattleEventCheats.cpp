/*
 * Builds the battle section of the debug screen: the win chance, the bot's forced result and the
 * counts of the running week. The input fields work on containers that the constructor makes from
 * a name, a getter and a setter, so reads and writes reach the statistics or the week itself. The
 * bot's options go straight to the storage instead.
 */
#include "features/battle/BattleEventCheats.h"

#include <utility>

#include "core/eventmachine/IEventMachine.h"
#include "engine/base/EnumExtensions.h"
#include "features/battle/BattleStorage.h"
#include "features/battle/IBattleStatistics.h"
#include "features/battle/week/BattleEventRunner.h"

namespace battle {
namespace {

// The week may end while the debug screen is open, so it is looked up at each use.
data::FuncValueContainer<int> CountOfWeek(std::string name, core::IEventMachine& machine,
                                          int BattleEvent::* count, void (BattleEventRunner::*set)(int)) {
    // One pointer to member picks the field to read and another the setter to call, so wins and
    // losses share this code. The lambdas keep a reference to the machine, which must outlive the
    // container.
    return {std::move(name),
            [&machine, count] {
                // Reading goes to the event but writing to its runner. Without a week the getter
                // gives 0 and the setter does nothing.
                const auto week = machine.TryGetEvent<BattleEvent>();
                return week ? (*week).*count : 0;
            },
            [&machine, set](int value) {
                if (auto* runner = machine.TryGetRunner<BattleEventRunner>()) (runner->*set)(value);
            }};
}

}  // namespace

BattleEventCheats::BattleEventCheats(core::IEventMachine& machine, IBattleStatistics& statistics,
                                     data::IDatabase& database)
    : _machine(machine),
      _storage(database.Get<BattleStorage>()),
      _winChance(
          "IBattleStatistics.WinChance", [&statistics] { return statistics.WinChance(); },
          [&statistics](int percent) { statistics.SetWinChance(percent); }),
      _wins(CountOfWeek("BattleEvent.WinsCount", machine, &BattleEvent::WinsCount,
                        &BattleEventRunner::SetWins)),
      _losses(CountOfWeek("BattleEvent.LoseCount", machine, &BattleEvent::LoseCount,
                          &BattleEventRunner::SetLose)) {}

void BattleEventCheats::Build(cheats::ICheatsGroupBuilder& builder) {
    // The scope lives until the method returns, so it also spans the groups that the two helpers
    // open.
    const cheats::GroupScope group = Group(builder, "Битва");
    AddInputField(builder, "Вероятность победы", _winChance, 0);
    BuildBot(builder);
    BuildWeek(builder);
}

void BattleEventCheats::BuildBot(cheats::ICheatsGroupBuilder& builder) {
    const cheats::GroupScope group = Group(builder);
    AddToggle(builder, "Использовать настройки бота", _storage.UseCheats);
    // The dropdown is handed the stored int, and the callback stores the int that was picked; the
    // enum serves only to list the choices.
    AddDropdown(builder, engine::EnumExtensions<BotCheatResult>::ValuesArray(),
                _storage.CheatsBotResult.Value(), "Победа бота",
                [this](int value) { _storage.CheatsBotResult.SetValue(value); });
    AddDropdown(builder, engine::EnumExtensions<CheatWinType>::ValuesArray(),
                _storage.CheatsBotWinType.Value(), "Тип победы",
                [this](int value) { _storage.CheatsBotWinType.SetValue(value); });
}

void BattleEventCheats::BuildWeek(cheats::ICheatsGroupBuilder& builder) {
    const cheats::GroupScope group = Group(builder);
    // Checked once, while the section is built. A week that starts later gets its fields only when
    // the section is built again.
    if (!_machine.HasEvent<BattleEvent>()) {
        builder.AddLabel(*this, "Битва не активна");
        return;
    }
    AddInputField(builder, "Победы", _wins, 0);
    AddInputField(builder, "Поражения", _losses, 0);
}

}  // namespace battle
