#include "robot/year/Habits.h"

#include <stdexcept>

namespace robot::year {

namespace {

const engine::DateTime AMonday(2025, 3, 17);
const engine::DateTime ASaturday(2025, 3, 15);

int ThreeOrFour(double chance) {
    return chance < 0.5 ? 3 : 4;
}

// He misses one day early on, and later about one in a month.
std::optional<int> EveryDay(int day, double chance) {
    if (day == 12 || (day > 21 && chance < 0.03)) return std::nullopt;
    return ThreeOrFour(chance);
}

std::optional<int> AtWeekends(int day, double chance) {
    if ((day - 1) % 7 > 1) return std::nullopt;
    return ThreeOrFour(chance) + 2;
}

// He stays away for three months, and later for five, in which the year turns.
std::optional<int> WithLongBreaks(int day, double chance) {
    if ((day > 24 && day <= 115) || (day > 190 && day <= 340)) return std::nullopt;
    return EveryDay(day, chance);
}

// After a keen first week he still opens the game each day, but plays one puzzle in five days.
std::optional<int> HardlyEver(int day, double chance) {
    return day <= 7 ? ThreeOrFour(chance) : chance < 0.2 ? 1 : 0;
}

}  // namespace

Habits Habits::Named(const std::string& name) {
    if (name == "daily")
        return {.firstDay = AMonday,
                .puzzlesOn = EveryDay,
                .allMetBy = 21,
                .leastPrizes = 4,
                .mostPrizes = 12,
                .isSteady = true};
    if (name == "weekends")
        return {.firstDay = ASaturday, .puzzlesOn = AtWeekends, .leastPrizes = 1, .mostPrizes = 10};
    if (name == "absent") return {.firstDay = AMonday, .puzzlesOn = WithLongBreaks, .allMetBy = 21};
    if (name == "idle") return {.firstDay = AMonday, .puzzlesOn = HardlyEver, .mostPrizes = 1};
    throw std::invalid_argument("say it like this: year daily|weekends|absent|idle [400] [seed] [2.5]");
}

}  // namespace robot::year
