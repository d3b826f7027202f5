#pragma once

#include <string>

#include "TempFolder.h"
#include "robot/Session.h"

namespace robot {

// A signed-in player who has every feature open, and for whom all events run at once: the climb, the dive,
// the paper race, a postcard and the week of battles. He has come by his run folder honestly, in four days of
// play. It is now Thursday, 13 March 2025; he has a streak of four days and a classic level in
// progress, and no dialog waits for him. The events end on Saturday at 00:00, the battles on Monday.
//
//     const Veteran veteran;
//     TempFolder folder;
//     Robot robot(veteran.CopyTo(folder / "run"));
//     robot.Until("main_screen");
class Veteran {
public:
    // This script signs in to the veteran's account, from the hub of any phone.
    static constexpr const char* SignIn = R"(answer facebook.logIn '{"account": 1}'
        tap main_screen/save_progress; tap sign_in_dialog/facebook; gone sign_in_dialog)";

    // Returns the shipped settings, except that the features open with the first win, and the climb, the
    // dive, the paper race and the postcard all last two days from this day of the week; Monday is 1.
    static std::string Settings(int weekDay);

    // The constructor plays the four days, so make one veteran and copy it often.
    Veteran();

    // Replaces the folder with a copy of his, cloud included, and returns the options that start a game on
    // it.
    SessionOptions CopyTo(const std::string& folder) const;

    // These two functions change a copy. The first runs the given functions in a game on the copy's folder;
    // the second overrides his remote settings with the members of the JSON.
    static void Change(const SessionOptions& options, const std::vector<void (*)(app::Game&)>& changes);
    static void ChangeSettings(const SessionOptions& options, const std::string& remote);
    // Changes a copy so that its hub shows an offer of hints for a video.
    static void HaveOffer(SessionOptions& options);
    // Changes a copy so that it is 31 March and he has won the daily puzzles of all other days of the month.
    static void LackOneDayForMedal(SessionOptions& options);

private:
    TempFolder _folder;
};

}  // namespace robot
