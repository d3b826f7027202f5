/*
 * Turns the command line into a running game and its outcome into an exit code. Play checks the
 * options, moves to the folder with the assets and looks for a running instance before it builds
 * the application and the game on top of it. Paths from the command line are resolved first,
 * against the folder that GoToAssets then leaves. Failures travel as exceptions up to main, which
 * prints them and returns 1.
 */
#include <cstdio>
#include <cstdlib>
#include <exception>
#include <filesystem>
#include <string>
#include <vector>

#include "app/Game.h"
#include "engine/app/Application.h"
#include "engine/app/SingleInstance.h"
#include "engine/base/Text.h"

namespace {

namespace fs = std::filesystem;

constexpr const char* Usage = R"(sudoku [options]

  --size 540x960    the size of the window
  --root FOLDER     keep what the game stores there
  --link ADDRESS    start as a tap on this link would
  --locale de-DE    the language of the played phone; otherwise that of the desktop
  --answers FILE    what the stand-ins of the outside services answer
  --cloud FILE      the file that plays the cloud; games with different roots can share one
  --gallery         show all common parts of the interface instead of the game
  --help            show this text
)";

// Throws for an option that the game does not have. Paths become absolute, since the program leaves the
// folder in which it was started.
void CheckOptions(engine::StartOptions& options) {
    if (!options.root.empty()) options.root = fs::absolute(options.root);
    for (auto option = options.others.begin(); option != options.others.end(); ++option) {
        const std::string& name = *option;
        if (name == "--gallery") continue;
        if (name != "--answers" && name != "--cloud" && name != "--locale") {
            throw std::invalid_argument("There is no option " + name + ".\n\n" + Usage);
        }
        // The value is consumed together with its option and is not checked as one itself: in
        // "--cloud --gallery" the second word becomes a path.
        if (++option == options.others.end()) throw std::invalid_argument(name + " needs a value behind it.");
        if (name != "--locale") *option = fs::absolute(*option);
    }
}

// Makes "de-DE" of "de_DE.UTF-8". It is empty if the desktop names no language.
std::string DesktopLocale() {
    for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* value = std::getenv(variable);
        if (!value || !*value) continue;
        const std::string tag = engine::Replace(value, "_", "-");
        // A plain C locale ends the search instead of passing it on: with LC_ALL=C and
        // LANG=de_DE.UTF-8 the result is empty.
        if (tag == "C" || tag == "POSIX" || tag.starts_with("C.")) break;
        // Cuts off the encoding or variant, so "de-DE.UTF-8" gives "de-DE". Without either mark
        // the whole tag is kept.
        return tag.substr(0, tag.find_first_of(".@"));
    }
    return {};
}

// The assets lie beside the program or in a folder above it, as they do for a build within the project.
void GoToAssets() {
    // Each round steps up before it looks, so /a/build/game tries /a/build, /a and then /, where
    // no relative path is left and the loop ends.
    for (fs::path folder = fs::read_symlink("/proc/self/exe"); folder.has_relative_path();) {
        folder = folder.parent_path();
        if (fs::exists(folder / "assets/views")) return fs::current_path(folder);
    }
    if (!fs::exists("assets/views")) throw std::runtime_error("The game's folder 'assets' was not found.");
}

int Play(const std::vector<std::string>& arguments) {
    engine::StartOptions options = engine::StartOptions::Parse(arguments);
    if (options.Has("--help")) {
        std::fputs(Usage, stdout);
        return 0;
    }
    CheckOptions(options);
    if (!options.Has("--locale")) options.others.insert(options.others.end(), {"--locale", DesktopLocale()});
    GoToAssets();
    const engine::RunFolder folder =
        options.root.empty() ? engine::RunFolder() : engine::RunFolder(options.root);
    engine::SingleInstance instance(folder.Root());
    if (!instance.IsFirst()) {
        std::puts("The game runs already.");
        // The second start hands its link over and ends; its exit code tells whether that worked.
        return instance.Send(options.link) ? 0 : 1;
    }
    // The options are moved away here, so anything that reads them belongs above. The game is
    // declared after the application and therefore destroyed before it.
    engine::Application application(std::move(options), folder, instance);
    app::Game game(application);
    application.Run();
    return 0;
}

}  // namespace

int main(int count, char** arguments) {
    try {
        return Play({arguments + 1, arguments + count});
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
