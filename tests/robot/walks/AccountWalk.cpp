/*
 * Leads one session through a cancelled sign-in, a successful one, signing out and deleting the
 * account. Every stage starts on the screen or dialog that the one before left open, so the looks
 * can't change places.
 */
#include "robot/walks/Steps.h"
#include "ui/localization/ILocalization.h"

namespace robot {
namespace {

void WalkAccount(Tour& tour) {
    Robot& robot = tour.Start();
    ReachMainScreen(robot);
    tour.Look("sign-in", "tap main_screen/save_progress; until sign_in_dialog");
    // A cancelled login leaves the sign-in dialog open, and the next look taps the same button
    // again.
    tour.Look("sign-in-failed",
              "answer facebook.logIn cancelled; tap sign_in_dialog/facebook; until text_toast");
    tour.Look("signed-in",
              R"(answer facebook.logIn '{"account": 1}'; tap sign_in_dialog/facebook; gone sign_in_dialog)");
    tour.Look("account-rows",
              "wait 6; open SettingsScreenView; gone main_screen; scroll settings_screen -20; wait 0.5");
    // While an account is signed in, the sign_in row leads to the sign-out dialog.
    tour.Look("sign-out", "tap settings_screen/sign_in; until sign_out_dialog");
    tour.Look("signed-out", "tap sign_out_dialog/sign_out; until text_toast");
    tour.Look("delete", "gone text_toast; tap delete_account; until delete_dialog");
    robot.Tap("delete_dialog/word");
    // The word depends on the language, so it is read from the running game.
    robot.Type(robot.Ask([](app::Game& game) -> std::string {
        return game.Services().Resolve<ui::ILocalization>().Get("account.delete_word");
    }));
    tour.Look("delete-typed");
    tour.Look("deleted", "tap delete_dialog/delete; until deleted_dialog");
}

const TourWalk AccountWalk("account", WalkAccount,
                           {"SignInDialog", "SignOutDialog", "DeleteAccountConfirmationDialog",
                            "AccountDeletedDialog"});

}  // namespace
}  // namespace robot
