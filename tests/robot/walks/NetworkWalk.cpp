/*
 * Looks at the loading, the toasts about missing network and videos, and the dialogs that stop the
 * game.
 */
#include "robot/walks/Steps.h"
#include "ui/toasts/IToastsManager.h"
#include "ui/toasts/InfoToasts.h"

namespace robot {
namespace {

// LookAt takes a plain function pointer, so the kind of toast is a template argument.
template <ui::InfoType Info>
void ShowToast(app::Game& game) {
    game.Services().Resolve<ui::IToastsManager>().Enqueue(ui::InfoToastData::CreateToast(Info));
}

void WalkNetwork(Tour& tour) {
    Robot& robot = tour.Start(R"({"require_internet_connection": true})");
    tour.Look("loading", "wait 1");
    LevelPlayer(robot).BeginFirstLevel();
    LookAt(tour, robot, "toast-offline", ShowToast<ui::InfoType::UnavailableInternet>);
    LookAt(tour, robot, "toast-no-video", ShowToast<ui::InfoType::UnavailableAds>);
    tour.Look("no-network", "offline; until no_network_dialog");
    // A hard update needs other settings, so the tour starts again.
    tour.Start(R"({"force_update_settings": {"enabled": true, "type": "hard", "version": "99.0"}})");
    tour.Look("update-needed", "until force_update_dialog");
}

const TourWalk NetworkWalk("network", WalkNetwork, {"NoNetworkDialog", "ForceUpdateDialog"});

}  // namespace
}  // namespace robot
