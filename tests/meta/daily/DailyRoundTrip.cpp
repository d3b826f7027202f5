/*
 * Supplies the daily part of the cloud round trip: one function fills five years of won days with
 * gaps, the other sums them up in a short text.
 */
#include "meta/daily/DailySteps.h"
#include "social/cloud/RoundTrip.h"

namespace daily {
namespace {

constexpr int FiveYears = 5 * 365;

void FillDays(app::Game& game) {
    WinPastDays<FiveYears, 0, 40>(game);
}

std::string DescribeDays(app::Game& game) {
    data::IDailyManager& manager = ManagerOf(game);
    int won = 0;
    // Days 0 to 1825 ago are 1826 days. Today and the day 40 back are open, so the text is "1824
    // days with a gap".
    for (int ago = 0; ago <= FiveYears; ++ago) won += manager.IsCompleted(manager.CurrentDay() - ago);
    return std::to_string(won) +
           (manager.IsCompleted(manager.CurrentDay() - 40) ? " days" : " days with a gap");
}

const social::RoundTripPart DailyPart("daily", FillDays, DescribeDays);

}  // namespace
}  // namespace daily
