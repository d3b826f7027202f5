/*
 * Leads the robot through named walks and collects everything that looks wrong as lines of text.
 * Each TourWalk enters itself in a common map when it is constructed, and Tour::Walk runs one or
 * all of them in the order of their names. A walk has to call Start before Look or Vary, since
 * these use the running game. Flaws come from proofreading, from the game's complaints, from
 * missed stops and from exceptions.
 */
#include "robot/Tour.h"

#include <fmt/format.h>

#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "robot/Questions.h"
#include "ui/localization/LanguageData.h"

namespace robot {

using namespace engine;

namespace {

std::map<std::string, const TourWalk*>& EnteredWalks() {
    // A static inside the function is created at its first use, so walks that are global objects
    // can enter themselves before main starts. The map holds plain pointers, so a walk must stay
    // alive and in place.
    static std::map<std::string, const TourWalk*> walks;
    return walks;
}

}  // namespace

TourWalk::TourWalk(const std::string& name, void (*walk)(Tour&), std::vector<std::string> activities)
    : walk(walk), activities(std::move(activities)) {
    if (!EnteredWalks().emplace(name, this).second) throw std::logic_error("two walks are named " + name);
}

const std::map<std::string, const TourWalk*>& TourWalk::All() {
    return EnteredWalks();
}

std::string Tour::Walk(const std::string& only) {
    if (!only.empty() && !TourWalk::All().contains(only)) {
        std::string names;
        for (const auto& [name, walk] : TourWalk::All()) names += " " + name;
        throw std::invalid_argument("there is no walk '" + only + "', only these:" + names);
    }
    if (!_folder.empty()) CreateFolder(_folder);
    for (const auto& [name, entry] : TourWalk::All()) {
        if (!only.empty() && only != name) continue;
        _visited.clear();
        try {
            entry->walk(*this);
            for (const std::string& activity : entry->activities) {
                if (_visited.contains(activity)) continue;
                _flaws += fmt::format("the walk '{}' has no stop at {}\n", name, activity);
            }
        } catch (const std::exception& error) {
            _flaws += fmt::format("the walk '{}' ended early: {}\n", name, error.what());
        }
        EndGame();
        WriteSheets(name);
    }
    // Hands the flaws over and leaves none behind for the next call.
    return std::exchange(_flaws, {});
}

Robot& Tour::Start(const std::string& remote, bool isNew) {
    // The old game must be closed before its run folder is replaced. The returned robot is valid
    // until the next Start or EndGame.
    EndGame();
    _run.emplace();
    SessionOptions options = _options;
    options.folder = _run->Path();
    options.isNew = isNew;
    options.remote = remote;
    // The settings show the consent only to a player who has been asked for it.
    options.answers = R"({"consent.update": {"default": "Obtained"}})";
    return _robot.emplace(options);
}

void Tour::EndGame() {
    if (!_robot) return;
    // The complaints have to be fetched while the robot still exists.
    for (const std::string& complaint : _robot->Complaints()) _flaws += "the game: " + complaint + "\n";
    _robot.reset();
}

void Tour::Look(const std::string& stop, const std::string& script, Robot::Line line) {
    _robot->Do(script + "; step 12 0.06", line);
    Proofread(stop);
    _visited.insert(_robot->Ask(CurrentScreen));
    _visited.insert(_robot->Ask(CurrentDialog));
    // Without a folder the stop is proofread and counted as visited, but no picture is taken.
    if (_folder.empty()) return;
    _shots.push_back({stop, _robot->Shoot()});
    WriteFile(_folder + "/" + stop + ".png", EncodePng(_shots.back().picture));
}

// Puts each English text whose key starts with `keys` into the label in turn, and reports flaws
// under that key.
void Tour::Vary(const std::string& label, const std::string& keys) {
    for (const auto& [key, text] : ui::ReadLanguage("assets/texts/English", "").Values) {
        if (!key.starts_with(keys)) continue;
        _robot->Do("retext " + label + " " + key);
        Proofread(key);
    }
}

void Tour::Proofread(const std::string& stop) {
    for (const std::string& flaw : Split(_robot->Do("proofread"), "\n")) {
        // A flaw that is already listed is not repeated, so it appears only with the first stop
        // that shows it.
        if (!flaw.empty() && !_flaws.contains(flaw)) _flaws += stop + ": " + flaw + "\n";
    }
}

void Tour::WriteSheets(const std::string& walk) {
    constexpr std::size_t OnOneSheet = 10;
    // 23 shots make sheets 1 to 3 with 10, 10 and 3 pictures. Without shots the loop does not run,
    // so MakeSheet never gets an empty list.
    for (std::size_t first = 0; first < _shots.size(); first += OnOneSheet) {
        const auto shots = std::span(_shots).subspan(first, std::min(OnOneSheet, _shots.size() - first));
        const int columns = shots[0].picture.width > shots[0].picture.height ? 3 : 5;
        WriteFile(fmt::format("{}/sheet-{}-{}.png", _folder, walk, first / OnOneSheet + 1),
                  EncodePng(MakeSheet(shots, columns)));
    }
    _shots.clear();
}

}  // namespace robot
