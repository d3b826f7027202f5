/*
 * Compares the language and theme with what the assets folder offers, and parses the JSON texts
 * only to see whether they can be read. The paths are relative, so the working directory must
 * contain that folder.
 */
#include "robot/CheckOptions.h"

#include <algorithm>
#include <fmt/format.h>
#include <pugixml.hpp>
#include <stdexcept>

#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "engine/data/json/Json.h"
#include "robot/Session.h"

namespace robot {

namespace {

std::vector<std::string> ThemeNames() {
    pugi::xml_document config;
    config.load_file("assets/settings/ThemesConfig.xml");
    // A missing file, node or attribute gives an empty text here, not an exception.
    return engine::Split(config.child("ThemesConfig").attribute("_themes").value(), " ");
}

void CheckChoice(const char* what, const std::string& choice, const std::vector<std::string>& known) {
    if (std::ranges::find(known, choice) != known.end()) return;
    throw std::invalid_argument(
        fmt::format("there is no {} '{}'; there are: {}", what, choice, engine::Join(known, ", ")));
}

void CheckJson(const char* what, const std::string& text) {
    try {
        // The parsed value is dropped, since only a failure matters.
        engine::Json::Parse(text);
    } catch (const std::exception& error) {
        throw std::invalid_argument(fmt::format("the {} are no JSON: {}", what, error.what()));
    }
}

}  // namespace

void CheckOptions(const SessionOptions& options) {
    // An empty option counts as not given. The first mistake throws, so later ones go unreported.
    if (!options.language.empty())
        CheckChoice("language", options.language, engine::ListFolders("assets/texts"));
    if (!options.theme.empty()) CheckChoice("theme", options.theme, ThemeNames());
    if (!options.remote.empty()) CheckJson("remote settings", options.remote);
    if (!options.answers.empty()) CheckJson("answers", options.answers);
}

}  // namespace robot
