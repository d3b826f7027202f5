#pragma once

#include <functional>
#include <optional>
#include <string>

#include "engine/base/DateTime.h"

namespace robot::year {

// When a player comes, how much he plays, and what the game owes him for it.
struct Habits {
    // Returns how many puzzles the player plays on a day, counted from day 1. No value means that he stays
    // away, and 0 that he only looks in. `chance` is drawn anew for each day, from 0 to 1.
    using Calendar = std::function<std::optional<int>(int day, double chance)>;

    // The name is "daily", "weekends", "absent" or "idle". Any other name throws.
    static Habits Named(const std::string& name);

    engine::DateTime firstDay;
    Calendar puzzlesOn;
    // A hurried player needs seconds for a puzzle and turns to battles as soon as he can, which keeps a test
    // short.
    bool isHurried = false;
    // He must have met every feature but the year's recap by this day.
    std::optional<int> allMetBy;
    // The hints, lives and all-notes that events may pay him in an average week of a long run.
    double leastPrizes = 0;
    double mostPrizes = 1000;
    // In a long run he must both win and miss something in every kind of event.
    bool isSteady = false;
};

}  // namespace robot::year
