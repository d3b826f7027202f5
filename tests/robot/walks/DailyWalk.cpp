/*
 * Plays today's level, wins the missing day of an earlier month for its medal, and then shows the
 * calendar with no day left and the daily statistics. The days won beforehand are counted back
 * from the clock, so the date has to be set first.
 */
#include "meta/daily/DailySteps.h"

namespace robot {
namespace {

void WalkDaily(Tour& tour) {
    // Turns the year recap off so that it can't come up in between.
    Robot& robot = tour.Start(R"({"year_recap_settings": {"enabled": false}})");
    robot.Do("date 2026-09-23T10:00:00");
    // The numbers after 300 are days left unwon. Counted back from 23 September, 30 is 24 August,
    // the only gap in August, so winning that one day completes the month.
    daily::ReachCalendar(robot, daily::WinPastDays<300, 0, 4, 9, 30, 70, 71, 72, 100>);
    tour.Look("daily");
    robot.Do("tap play_day; gone daily_screen");
    LevelPlayer(robot).EnterRight();
    tour.Look("daily-level");
    tour.Look("daily-begun", "tap navigation/back; tap leave_dialog/leave; gone game_screen");

    robot.Do("tap earlier; wait 0.5");
    daily::WinChosenDay(robot);
    tour.Look("daily-result", "wait 3");
    robot.Ask(CloseDialogs);
    tour.Look("daily-flight", "tap final_screen/on; until complete_day_dialog");
    tour.Look("daily-medal", "until complete_month_dialog");
    tour.Look("daily-complete", "tap take_medal; gone complete_month_dialog");
    tour.Look("daily-medals", "tap daily_screen/action; gone daily_screen");
    // Repeats the call without gaps while the trophies screen is on top, so the calendar appears
    // solved after the escape.
    robot.Ask(daily::WinPastDays<300>);
    tour.Look("daily-countdown", "key escape; gone trophies_screen");
    tour.Look("daily-solved", "tap daily_screen/back; gone daily_screen");
    tour.Look("daily-tile", "date 2026-09-30T10:00:00");
    robot.Ask(CloseDialogs);
    robot.Do("open StatisticsScreenView; gone main_screen; wait 0.5");
    // Six drags of 300 to the left bring the daily page into view.
    for (int page = 0; page < 6; ++page) robot.Do("drag 500,700 200,700 0.1; step 4 0.1");
    tour.Look("daily-statistics", "until statistics_screen/daily");
}

const TourWalk DailyWalk("daily", WalkDaily,
                         {"DailyScreenView", "CompleteDayDailyDialog", "CompleteMonthDailyDialog"});

}  // namespace
}  // namespace robot
