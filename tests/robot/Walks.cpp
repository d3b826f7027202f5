/*
 * Leads the game through scripted scenes and has the tour check the screen at each stop. Each walk
 * starts a game of its own with the remote settings it needs, then mixes robot commands that move
 * the game on with calls of Look. The stops of a walk depend on their order, as a script usually
 * begins where the one before it ended. Where play would take too long or not lead at all, a walk
 * asks the game to run one of the small functions at the top, which reach into its services to
 * open a dialog or set a stored number.
 */
#include "app/Game.h"
#include "data/statistics/StatisticsStorage.h"
#include "data/storage/GenericStorage.h"
#include "game/tutorial/HowToPlayDialogs.h"
#include "meta/defeat/CasualtiesController.h"
#include "meta/defeat/DefeatDialogSettings.h"
#include "meta/dialogs/LeaveLevelConfirmationDialog.h"
#include "model/Levels.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"
#include "robot/Tour.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/toasts/IToastsManager.h"
#include "ui/toasts/InfoToasts.h"

namespace robot {

namespace {

// Lets a string literal be a template argument, so that each OpenDialog<"..."> is a plain function
// of the game alone, as the helper in Rare expects. Size counts the closing zero, 13 for
// "PreAttDialog", so the text is a proper C string. The constructor must stay implicit and the
// text public for this to compile.
template <std::size_t Size>
struct ClassName {
    constexpr ClassName(const char (&name)[Size]) { std::ranges::copy(name, text); }
    char text[Size];
};

// For those to which no way leads, or only a long one.
template <ClassName Name>
std::string OpenDialog(app::Game& game) {
    // No settings are passed, so a dialog that needs some has a function of its own below.
    game.Services().Resolve<ui::IDialogsManager>().Open(ui::ActivityType::Named(Name.text), {}, {});
    return {};
}

std::string CloseDialogs(app::Game& game) {
    game.Services().Resolve<ui::IDialogsManager>().Clear();
    return {};
}

template <class Storage>
Storage& Stored(app::Game& game) {
    return game.Services().Resolve<data::IDatabase>().Get<Storage>();
}

// The number is a template argument because the function may take nothing but the game.
// SetSpareLives and ShowToast do the same.
template <int Points>
std::string SetPoints(app::Game& game) {
    Stored<statistics::StatisticsStorage>(game).Points.SetValue(Points);
    return {};
}

template <int Count>
std::string SetSpareLives(app::Game& game) {
    Stored<data::GenericStorage>(game).BonusLives.SetValue(Count);
    return {};
}

template <ui::InfoType Info>
std::string ShowToast(app::Game& game) {
    game.Services().Resolve<ui::IToastsManager>().Enqueue(ui::InfoToastData::CreateToast(Info));
    return {};
}

std::string ExplainCompetition(app::Game& game) {
    using Dialog = game::HowToPlayCompetitionDialog;
    game.Services().Resolve<ui::IDialogsManager>().Open<Dialog>(
        Dialog::Settings(events::CompetitionType::PaperRace));
    return {};
}

// Opens the defeat dialog with no lost level behind it, which is why closing it does nothing. The
// casualties are looked up by key, and at() throws if the settings no longer have one of them.
std::string LoseWithMuchAtStake(app::Game& game) {
    const auto& casualties = game.Services().Resolve<meta::CasualtiesConfig>().Casualties();
    meta::DefeatDialogSettings settings;
    settings.LevelInfo = model::MakeLevel("nine");
    settings.CloseCallback = [] {};
    settings.PossibleCasualties = {casualties.at("space_race"), casualties.at("winrate_achievement")};
    game.Services().Resolve<ui::IDialogsManager>().Open<meta::DefeatDialog>(std::move(settings));
    return {};
}

std::string LeaveWithLoss(app::Game& game) {
    using Dialog = meta::LeaveLevelConfirmationDialog;
    game.Services().Resolve<ui::IDialogsManager>().Open<Dialog>(
        Dialog::Settings(meta::ProgressState::LoseProgress, {}));
    return {};
}

// The last digit is left to EnterRight, so that the level ends with an entry like a player's own.
void Win(Robot& robot) {
    LevelPlayer player(robot);
    player.WaitForInput();
    player.SolveAllButOne();
    player.EnterRight();
}

// The one walk that starts as a new player, which brings up the terms, the skill check and the
// lesson. The cell and the keys are those that the lesson asks for, so they must change along with
// it.
void FirstStart(Tour& tour) {
    Robot& robot = tour.Start("{}", true);
    tour.Look("terms", "until terms");
    tour.Look("skill", "tap agree; until skill_check");
    tour.Look("lesson-cell", "tap novice; until lesson_header; wait 2");
    tour.Look("lesson-row", "tap cell#14; wait 1");
    tour.Look("lesson-box", "tap number_key#2; wait 4");
    tour.Look("lesson-column", "tap number_key#1; wait 4");
    tour.Look("lesson-finish", "tap number_key#4; wait 4");
    // Waiting for the undo tool keeps Win from starting before the tools are there.
    robot.Do("tap 320,150; until tools/undo");
    Win(robot);
    tour.Look("lesson-half", "until lesson_done; wait 2");
    // The wait for lesson_done to go matters: the last stop waits for the same name again, and
    // would be content at once with the old one.
    tour.Look("lesson-second", "tap go_on; gone lesson_done; wait 2");
    Win(robot);
    tour.Look("lesson-done", "until lesson_done; wait 2");
}

void Play(Tour& tour) {
    Robot& robot = tour.Start();
    tour.Look("how-to-play", "until how_to_play_dialog");
    tour.Look("level", "tap how_to_play_dialog/ok; gone how_to_play_dialog");
    LevelPlayer(robot).EnterRight();
    // A hundred steps of 0.3 let 30 pass on the game's clock without an entry, which brings the
    // hint bubble.
    tour.Look("hint-reminder", "tap tools/notes; step 100 0.3; until hint_bubble");
    tour.Look("theme", "tap tools/notes; tap navigation/theme");
    tour.Look("pause", "key escape; gone settings_dialog; tap clock");
    tour.Look("leave", "tap pause_dialog/continue; gone pause_dialog; tap navigation/back");
    robot.Do("tap stay; gone leave_dialog");
    // The lives decide which defeat dialog comes: there are spare ones for the first two defeats
    // and none for the third. Each dialog must be gone before the next Lose, which needs the
    // board.
    robot.Ask(SetSpareLives<12>);
    LevelPlayer(robot).Lose();
    tour.Look("defeat");
    robot.Do("tap one_more_life; gone defeat_dialog");
    LevelPlayer(robot).Lose();
    tour.Look("defeat-spare");
    robot.Do("tap one_more_life; gone defeat_dialog");
    robot.Ask(SetSpareLives<0>);
    LevelPlayer(robot).Lose();
    tour.Look("defeat-video");
    tour.Look("defeat-offline", "offline; wait 1");
    // Goes back online first, or the rest of the walk would be played without a network.
    robot.Do("online; wait 1; tap ways_out/right; gone defeat_dialog; wait 2");
    // The key and the cell are fixed, so this stop depends on the level that the walk is in.
    tour.Look("forgiven", "hold number_key#6 1.2; wait 0.3; tap cell#2; until fast_input_error");
    robot.Do("gone fast_input_error; tap fast_input");
    robot.Ask(OpenLevel<Sixteen>);
    tour.Look("pages", "until pages_tutorial; wait 1");
    // Removes the tutorial, so that the next stop shows the bare board.
    robot.Ask(CloseDialogs);
    tour.Look("sixteen");
    robot.Ask(OpenLevel<Five>);
    tour.Look("grids", "wait 4");
    robot.Ask(CloseDialogs);
    tour.Look("five", "wait 1");
}

void Result(Tour& tour) {
    // One win is enough for the all-notes booster, which the second level needs. The request for a
    // rating waits for 50, far beyond the three wins of this walk, so it cannot cover a stop.
    Robot& robot = tour.Start(R"({
        "offers_settings": {"enabled": true, "always_active": true, "hints": {"enabled": true}},
        "level_statistics_settings": {"probability": 100, "hard": {"min": 51, "max": 59}},
        "features_activation_settings": {"booster_all_notes": 1, "players_percent": 1, "rate_us": 50}})");
    LevelPlayer(robot).BeginFirstLevel();
    robot.Ask(SetPoints<980'000>);  // the longest name of a rank beside the longest numbers
    Win(robot);
    tour.Look("result", "until final_screen; until offer_plate");
    tour.Vary("final_screen/title#1", "victory_screen.title.");
    robot.Ask(CloseDialogs);
    tour.Look("offer", "tap offer_plate; until offer_dialog");
    tour.Look("gift", "tap take; until receive_dialog");
    robot.Do("tap receive_dialog/continue; gone receive_dialog; tap final_screen/new_game; wait 0.5");
    tour.Look("all-notes-pointer", "tap difficulty#3; until all_notes_tutorial; wait 1");
    tour.Look("all-notes", "tap all_notes; wait 1");
    // Enters right digits until the game offers to finish by itself. The limit is the number of
    // cells on a nine by nine board, so the loop ends even if the offer never comes; the tap on
    // auto_finish below then fails.
    for (int i = 0; i < 81 && !robot.Shows("auto_finish"); ++i) LevelPlayer(robot).EnterRight();
    tour.Look("auto-finish");
    // Set just before the level ends, so that the points of this win carry the player over the
    // edge of a rank and open rank_up_dialog.
    robot.Ask(SetPoints<999'999>);
    tour.Look("last-rank", "tap auto_finish; until rank_up_dialog/continue 20");
    tour.Look("result-compared", "tap rank_up_dialog/continue; wait 4");
    robot.Do("tap final_screen/new_game; wait 0.5; tap difficulty#3; until board; wait 3");
    Win(robot);
    // The second wait is for the next stop, which taps the home button.
    tour.Look("result-record", "until final_screen/new; until final_screen/home");
    tour.Look("settings-all",
              "tap final_screen/home; tap main_screen/settings; until privacy; until compare");
}

// A soft update only puts a button on the main screen, and its dialog can be put off with "later".
// The version is high enough to be newer than the game's own.
void Menus(Tour& tour) {
    Robot& robot =
        tour.Start(R"({"force_update_settings": {"enabled": true, "type": "soft", "version": "99.0"}})");
    LevelPlayer(robot).BeginFirstLevel();
    // One entry puts the level in progress. Going back then asks for confirmation, and so does
    // choosing another level at the stop "replace".
    LevelPlayer(robot).EnterRight();
    robot.Ask(SetPoints<123'456>);
    tour.Look("main", "tap navigation/back; tap leave_dialog/leave; until main_screen");
    tour.Vary("rank/name", "ranks.");
    tour.Look("update", "tap update_button; until force_update_dialog");
    tour.Look("difficulty", "tap later; tap main_screen/new_game");
    tour.Look("replace", "tap difficulty#5");
    robot.Ask(CloseDialogs);
    tour.Look("ranks", "tap main_screen/rank");
    tour.Vary("rank_info_dialog/name#3", "ranks.");
    robot.Ask(CloseDialogs);
    tour.Look("settings", "tap main_screen/settings");
    tour.Look("settings-end", "scroll settings_screen -20; wait 0.5; tap player_id");
    tour.Look("languages", "tap settings_screen/language");
    // Leaves the settings screen itself open, for the tap on its back button.
    robot.Ask(CloseDialogs);
    tour.Look("statistics", "tap settings_screen/back; tap bottom_panel/statistics; gone main_screen");
    tour.Look("statistics-easy", "tap easy_tab");
    tour.Look("statistics-master",
              "tap medium_tab; wait 0.5; tap hard_tab; wait 0.5; tap expert_tab; wait 0.5; tap master_tab");
}

// What few players ever meet, and what waits for its feature.
void Rare(Tour& tour) {
    Robot& robot = tour.Start(R"({"require_internet_connection": true})");
    tour.Look("loading", "wait 1");
    LevelPlayer(robot).BeginFirstLevel();
    // Clears away the last dialog before it opens the next, so these stops do not depend on each
    // other. The stop "defeat-stake" is different: it taps a button in the dialog that the line
    // before it opened.
    const auto look = [&](const char* stop, std::string (*open)(app::Game&)) {
        robot.Ask(CloseDialogs);
        robot.Ask(open);
        tour.Look(stop);
    };
    look("tracking", OpenDialog<"PreAttDialog">);
    look("rate-stars", OpenDialog<"RateUsDialog">);
    look("rate-question", OpenDialog<"RateUsRequestDialog">);
    look("how-to-daily", OpenDialog<"HowToPlayDailyDialog">);
    look("how-to-compete", ExplainCompetition);
    look("leave-with-loss", LeaveWithLoss);
    look("defeat-give-up", LoseWithMuchAtStake);
    tour.Look("defeat-stake", "tap ways_out/right; until defeat_warning");
    look("toast-offline", ShowToast<ui::InfoType::UnavailableInternet>);
    look("toast-no-video", ShowToast<ui::InfoType::UnavailableAds>);
    // Being offline opens this dialog because the walk started with a connection required.
    tour.Look("no-network", "offline; until no_network_dialog");
    // A second game, since remote settings are given at the start. This update is a hard one, so
    // its dialog comes without a tap.
    tour.Start(R"({"force_update_settings": {"enabled": true, "type": "hard", "version": "99.0"}})");
    tour.Look("update-needed", "until force_update_dialog");
}

}  // namespace

const std::vector<TourWalk> Walks = {
    {"first", FirstStart}, {"play", Play}, {"result", Result}, {"menus", Menus}, {"rare", Rare}};

}  // namespace robot
